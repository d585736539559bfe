#pragma once
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// 同步的文件操作。做不成时抛出 文件错误，说明里有路径与原因；由存档这样的边界接住。
struct 文件错误 : std::runtime_error {
  文件错误(const std::string& 说明, std::string 原因) : std::runtime_error(说明), 原因(std::move(原因)) {}
  std::string 原因;  // 给玩家看的："磁盘已满"
};

namespace 文件 {
std::string 读(const std::string& 路径);
// 别处来的文件夹里什么都可能有：不是普通文件、比 至多 大的，都不读。
std::string 读(const std::string& 路径, size_t 至多);
// 不抄进内存，直到进程结束都看得见。这份文件只能整份换掉，不能就地改写。
std::string_view 映出(const std::string& 路径);
// 先写在旁边、落盘、再改名：中途失败时旧文件原样，断电也不会只剩一半。上级目录没有时造出来。
void 写(const std::string& 路径, std::string_view 内容);
// 两份配成一对：都落了盘才改名，后一份在先。此前失败什么也没变，此后不再需要空间。
void 写一对(const std::string& 甲, std::string_view 甲内容, const std::string& 乙, std::string_view 乙内容);
void 改名(const std::string& 从, const std::string& 到);  // 盖过旧的；不需要空间
void 复制(const std::string& 从, const std::string& 到);  // 盖过旧的，同样不会只剩一半
bool 存在(const std::string& 路径);  // 看不到有没有时答 真：那里也许有要紧的东西
void 删除(const std::string& 路径);                       // 文件，或目录连同内容；本来没有也算做成
void 建目录(const std::string& 路径);

struct 条目 {
  std::string 名;
  std::string 路径;
  bool 是目录;
  int64_t 写入时刻;  // UTC，纳秒
};
// 目录里直接的各条，按名字排列；模样如 "*.log"。目录不存在时为空。
std::vector<条目> 列出(const std::string& 目录, const std::string& 模样 = "*");
}  // namespace 文件

// 游戏自己的两个目录，用到时才造出来。
namespace 目录 {
std::string 数据();  // 存档、偏好、日志
std::string 缓存();  // 随时可以删
// 启动时占住数据目录，直到进程结束，崩溃也算。另一个进程占着时答 假：那里的文件一概别动。
// 上次没有好好结束的，它的日志留作缓存目录 Crashes 里最新的一份。
bool 占住();
void 好好结束();                  // 此后断掉不算崩溃
const std::string& 写不了();      // 空 = 写得了；否则是目录与原因，存档与设置都留不下来
void 改用(std::string 数据, std::string 缓存);  // 测试用；留空恢复原处
}  // namespace 目录
