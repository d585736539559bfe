#include "存档管理器.hpp"

int 存档管理器::当前槽位 = -1;

// 未写：存档文件的读写
std::string 存档管理器::存档目录路径() { return {}; }
std::string 存档管理器::槽位路径(int) { return {}; }
std::string 存档管理器::备份路径(int) { return {}; }
bool 存档管理器::是否有存档(int) { return false; }
bool 存档管理器::是否有回滚备份(int) { return false; }
玩家数据* 存档管理器::确保玩家数据存在() { return nullptr; }
std::shared_ptr<存档数据> 存档管理器::获取存档(int) { return {}; }
std::shared_ptr<存档数据> 存档管理器::获取备份(int) { return {}; }
std::shared_ptr<存档数据> 存档管理器::解析存档文件(const std::string&) { return {}; }
bool 存档管理器::保存(int, 玩家数据*, bool) { return false; }
bool 存档管理器::保存游戏() { return false; }
bool 存档管理器::自动保存(bool) { return false; }
bool 存档管理器::自动保存已关闭() { return false; }
bool 存档管理器::读取(int) { return false; }
bool 存档管理器::回滚到上一份(int) { return false; }
bool 存档管理器::新建游戏(int) { return false; }
void 存档管理器::删除存档(int) {}
