#pragma once
#include "../platform/任务.hpp"
#include <cstdint>
#include <string>

struct 存档数据;

// 平台上的一份云存档。
struct 云端存档 {
  std::string 存档编号, 文件编号;
  std::string 名称, 摘要, 附注;
  int64_t 创建时间 = 0, 修改时间 = 0;  // Unix 秒
};

// 每个存档槽在玩家的平台账号下至多有一份云存档。
//
// 都不向外抛：做不成时答空或 假，原因在 最近错误。
class 云存档管理器 {
public:
  static std::string 最近错误;

  static 任务<bool> 已登录();
  static 任务<std::optional<std::vector<云端存档>>> 获取列表();
  static std::optional<云端存档> 查找槽位(const std::vector<云端存档>& 列表, int 槽位);
  static 任务<std::optional<云端存档>> 上传(int 槽位, std::shared_ptr<存档数据> 数据);
  static 任务<bool> 下载覆盖本地(int 槽位);
  static 任务<bool> 删除槽位(int 槽位);
  static std::string 摘要文本(const 云端存档& 档);
};
