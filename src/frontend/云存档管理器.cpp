#include "云存档管理器.hpp"

std::string 云存档管理器::最近错误;

// 未写：平台账号与云存档。在那之前总是没有登录
任务<bool> 云存档管理器::已登录() { co_return false; }
任务<std::optional<std::vector<云端存档>>> 云存档管理器::获取列表() { co_return std::nullopt; }
std::optional<云端存档> 云存档管理器::查找槽位(const std::vector<云端存档>&, int) { return {}; }
任务<std::optional<云端存档>> 云存档管理器::上传(int, std::shared_ptr<存档数据>) { co_return std::nullopt; }
任务<bool> 云存档管理器::下载覆盖本地(int) { co_return false; }
任务<bool> 云存档管理器::删除槽位(int) { co_return false; }
std::string 云存档管理器::摘要文本(const 云端存档&) { return {}; }
