/*
 * Declares the cloud side of the save slots as static operations whose only shared state is the
 * error text.
 */
#pragma once
#include "平台服务.hpp"

struct 存档数据;

// 每个存档槽在玩家的平台账号下至多有一份云存档。云端存的就是本地存档文件的字节。
//
// 都不向外抛：做不成时答空或 假，原因在 最近错误。每次都重新列出，什么也不缓存。
class 云存档管理器 {
public:
  // Listing, transfers and deletion clear it when they start, so read it before starting another.
  static std::string 最近错误;

  // False can also mean that the startup or the query failed or took too long.
  static 任务<bool> 已登录();
  static 任务<std::optional<std::vector<云端存档>>> 获取列表();
  static std::optional<云端存档> 查找槽位(const std::vector<云端存档>& 列表, int 槽位);
  static 任务<std::optional<云端存档>> 上传(int 槽位, std::shared_ptr<存档数据> 数据);
  static 任务<bool> 下载覆盖本地(int 槽位);  // 原来的存档留作上一份
  static 任务<bool> 删除槽位(int 槽位);

  static std::string 槽位云名称(int 槽位);
  static std::string 摘要文本(const 存档数据& 数据);   // 随存档上传
  static std::string 摘要文本(const 云端存档& 档);     // 显示在云端的槽位上
  static std::string 时间文本(int64_t unix秒);
  static std::string 错误文本(const std::exception& 错);
};
