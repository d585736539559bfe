/*
 * Static access to the save slots: it builds their paths, parses and writes the files, and takes
 * in saves from elsewhere. Calls without a slot number work on 当前槽位. The reason for a failed save
 * waits in 最近错误, so that a later scene can still show it.
 */
#pragma once
#include <memory>
#include <string>

class 玩家数据;
struct 存档数据;

// 三个存档槽，各有一份文件与至多一份"上一份"。
//
// 不论磁盘满了还是途中断电，文件与上一份总有一个读得回来。做不成的原因记入日志，也告诉玩家；不向调用者抛出。
class 存档管理器 {
public:
  static constexpr int 槽位数量 = 3;
  static int 当前槽位;  // 正在玩的那一个；-1 = 没有
  static std::string 最近错误;  // 上一次没有存成的原因；此后存成或读出了一局就清空

  static std::string 存档目录路径();
  static std::string 槽位路径(int 槽位);
  static std::string 备份路径(int 槽位);
  // Slots count from 1, so 0, 4 and the idle value -1 are all refused.
  static bool 槽位合法(int 槽位) { return 槽位 >= 1 && 槽位 <= 槽位数量; }
  static bool 是否有存档(int 槽位);
  static bool 是否有回滚备份(int 槽位);
  static 玩家数据* 确保玩家数据存在();

  // ---- 只看不玩；读不了时为空 ----
  static std::shared_ptr<存档数据> 获取存档(int 槽位);
  static std::shared_ptr<存档数据> 获取备份(int 槽位);
  static std::shared_ptr<存档数据> 解析存档文件(const std::string& 路径);  // 唯一会抛出文件与数据错误的

  // ---- 存 ----
  static bool 保存(int 槽位, 玩家数据* 数据 = nullptr, bool 保留上一份 = true);
  static bool 保存游戏();                      // 存进当前槽位
  static bool 自动保存(bool 弹提示 = true);  // 玩家关掉了自动保存时什么也不做，也算成功
  static bool 自动保存已关闭();
  static bool 有改动();  // 正在玩的与当前槽位里的不同；没有当前槽位时无从说起，答 假

  // ---- 取 ----
  static bool 读取(int 槽位);
  static bool 回滚到上一份(int 槽位);
  static bool 新建游戏(int 槽位);
  static void 删除存档(int 槽位);
  // 一份别处来的存档原样放进槽位；原来的没有坏就留作上一份。做不成时抛出 文件错误，什么也没变。
  static void 换入(int 槽位, const std::string& 字节);
};
