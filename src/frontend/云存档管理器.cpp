/*
 * Copies save files between local slots and the player's platform account. Upload, download and
 * delete each fetch the list afresh, let 查找槽位 pick the entry, and then make one platform call
 * under a time limit. Exceptions are caught in the public operations, which answer empty or false
 * instead; 记下 and 不能 put the reason in the shared 最近错误 and log it. A download is decrypted and
 * parsed before it may replace anything local.
 */
#include "云存档管理器.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/数据值.hpp"
#include "../platform/文件.hpp"
#include "../platform/日志.hpp"
#include "../player/静态工具.hpp"
#include "GameSDKManager.hpp"
#include "存档加密.hpp"
#include "存档数据.hpp"
#include "存档管理器.hpp"

std::string 云存档管理器::最近错误;
static const bool 已登记复位 = 引擎::登记复位([] { 云存档管理器::最近错误.clear(); });

namespace {
constexpr const char* 槽位标记前缀 = "slot=";

// 过了时限就不再等；平台那边仍可能做完，那时的答复没有人听。
template <class T> 任务<T> 限时(任务<T> 做, int 毫秒, std::string 操作名) {
  auto 钟 = 任务组::延时(毫秒);
  auto 先到 = 任务组::先到(做, 钟);
  // Gives the position of the task that finished first: 0 for the work, 1 for the clock.
  int 谁 = co_await 先到;
  if (谁 == 1) throw 任务失败(文本::格式("{0}超过{1}秒无响应", 操作名, 毫秒 / 1000), "超时");
  // The work has finished by now, so awaiting it fetches its value or passes on its error. void
  // needs a branch of its own, having no value to return.
  if constexpr (std::is_void_v<T>)
    co_await 做;
  else
    co_return co_await 做;
}

任务<std::vector<云端存档>> 列出() { return 限时(平台服务::当前().列出存档(), 15000, "获取云存档列表"); }

// Only 数据错误 means unreadable content; any other exception goes on to the handler of the download.
bool 读得懂(const std::string& 明文) {
  try {
    return 存档数据::读自文本(明文) != nullptr;
  } catch (const 数据错误&) {
    return false;
  }
}

void 记下(const char* 什么, const std::exception& 错) {
  云存档管理器::最近错误 = 云存档管理器::错误文本(错);
  日志::错误("[云存档] " + std::string(什么) + "失败：" + 云存档管理器::最近错误);
}

// 不是平台的错：说得出原因，云端与本地都没有动。
void 不能(const char* 什么, const std::string& 原因) {
  云存档管理器::最近错误 = 原因;
  日志::警告("[云存档] " + std::string(什么) + "失败：" + 原因);
}
}  // namespace

std::string 云存档管理器::错误文本(const std::exception& 错) {
  auto* 失败 = dynamic_cast<const 任务失败*>(&错);
  std::string 说明 = 错.what();
  // An empty message falls back to the kind of failure, then to a fixed text, so the result is
  // never blank. A nonzero code goes in front: code 7 gives "[7] " and the message.
  if (说明.empty()) 说明 = 失败 && !失败->种类.empty() ? 失败->种类 : "未知的错误";
  return 失败 && 失败->代码 != 0 ? 文本::格式("[{0}] {1}", 失败->代码, 说明) : 说明;
}

任务<bool> 云存档管理器::已登录() {
  try {
    // Startup gets 6 seconds and the account query 5, so a silent platform delays the answer by
    // about 11 at most.
    co_await 限时(GameSDKManager::Instance()->WaitForSdkInit(), 6000, "SDK初始化");
  } catch (const std::exception& 错) {
    日志::警告("[云存档] SDK 初始化未就绪，按未登录处理：" + std::string(错.what()));
    co_return false;
  }
  try {
    auto 账号 = co_await 限时(平台服务::当前().当前账号(), 5000, "查询登录状态");
    co_return 账号.has_value();
  } catch (const std::exception& 错) {
    最近错误 = 错误文本(错);
    日志::警告("[云存档] 查询登录状态失败：" + 最近错误);
    co_return false;
  }
}

任务<std::optional<std::vector<云端存档>>> 云存档管理器::获取列表() {
  最近错误.clear();
  try {
    co_return co_await 列出();
  } catch (const std::exception& 错) {
    记下("获取云存档列表", 错);
  }
  co_return std::nullopt;
}

// 标记在哪里都算数；没有标记时认第一个名字相符的，早先的名字也认。
std::string 云存档管理器::槽位云名称(int 槽位) { return "save_slot" + 文本::数(槽位); }
std::optional<云端存档> 云存档管理器::查找槽位(const std::vector<云端存档>& 列表, int 槽位) {
  std::string 标记 = 槽位标记前缀 + 文本::数(槽位), 旧名 = "存档" + 文本::数(槽位);
  const 云端存档* 候选 = nullptr;
  for (auto& 档 : 列表) {
    // The mark wins even over a name found earlier in the list, so the loop keeps going after a
    // name match. For slot 2 the mark is "slot=2" and the accepted names are "save_slot2" and
    // "存档2".
    if (档.附注 == 标记) return 档;
    if (!候选 && (档.名称 == 槽位云名称(槽位) || 档.名称 == 旧名)) 候选 = &档;
  }
  // Returns a copy, so the result stays valid after the caller's list is gone.
  return 候选 ? std::optional(*候选) : std::nullopt;
}

任务<std::optional<云端存档>> 云存档管理器::上传(int 槽位, std::shared_ptr<存档数据> 数据) {
  最近错误.clear();
  std::string 路径 = 存档管理器::槽位路径(槽位);
  // 数据 supplies only the summary. The content is handed over as the path of the file on disk, so
  // that file must already be there.
  if (!数据 || !文件::存在(路径)) {
    不能("上传", "本地存档文件不存在");
    co_return std::nullopt;
  }
  云端资料 资料{槽位云名称(槽位), 摘要文本(*数据), 槽位标记前缀 + 文本::数(槽位)};
  try {
    auto 列表 = co_await 列出();
    auto 有 = 查找槽位(列表, 槽位);
    // An entry without an id cannot be addressed by an update, so it is treated like none and a
    // new one is created.
    bool 更新 = 有 && !有->存档编号.empty();
    auto 做 = 更新 ? 平台服务::当前().更新存档(有->存档编号, 资料, 路径) : 平台服务::当前().新建存档(资料, 路径);
    auto 限 = 限时(做, 30000, 更新 ? "更新云存档" : "创建云存档");
    co_return co_await 限;
  } catch (const std::exception& 错) {
    记下("上传", 错);
  }
  co_return std::nullopt;
}

任务<bool> 云存档管理器::下载覆盖本地(int 槽位) {
  最近错误.clear();
  try {
    auto 列表 = co_await 列出();
    auto 有 = 查找槽位(列表, 槽位);
    if (!有 || 有->存档编号.empty() || 有->文件编号.empty()) {
      不能("读取", 文本::格式("云端没有槽位{0}的存档", 槽位));
      co_return false;
    }
    auto 下载 = 限时(平台服务::当前().下载存档(有->存档编号, 有->文件编号), 30000, "下载云存档");
    std::string 字节 = co_await 下载, 明文 = 存档加密::解密(字节);
    // The order matters: an empty download would also decrypt to nothing, and parsing needs
    // decrypted text. The first test that fails gives the reason, and up to here no local file has
    // been written.
    const char* 不对 = 字节.empty()                ? "云端存档内容为空"
                     : 明文.empty()                ? "云端内容不是有效的加密存档或已被修改"
                     : !读得懂(明文)              ? "云端内容不是合法的存档格式"
                                                 : nullptr;
    if (不对) {
      不能("读取", 不对);
      co_return false;
    }
    // The bytes go in as received, still encrypted. 换入 also detaches the running game from this
    // slot, so its next save cannot overwrite the download.
    存档管理器::换入(槽位, 字节);
    co_return true;
  } catch (const std::exception& 错) {
    记下("读取", 错);
  }
  co_return false;
}

任务<bool> 云存档管理器::删除槽位(int 槽位) {
  最近错误.clear();
  try {
    auto 列表 = co_await 列出();
    auto 有 = 查找槽位(列表, 槽位);
    if (!有 || 有->存档编号.empty()) {
      日志::警告(文本::格式("[云存档] 删除失败：云端没有槽位{0}的存档", 槽位));
      co_return false;
    }
    auto 删除 = 限时(平台服务::当前().删除存档(有->存档编号), 20000, "删除云存档");
    co_await 删除;
    co_return true;
  } catch (const std::exception& 错) {
    记下("删除", 错);
  }
  co_return false;
}

// ---- 显示 ----

std::string 云存档管理器::摘要文本(const 存档数据& 数据) {
  std::string 名 = 数据.摘要主控角色名;
  // Without a name, three characters read "3名角色" and none at all gives a dash.
  if (名.empty()) 名 = 数据.摘要角色数量 > 0 ? 文本::格式("{0}名角色", 数据.摘要角色数量) : "——";
  return 文本::格式("{0}  金币{1}  最高{2}层", 名, 静态工具::格式化大数(数据.摘要金币), 数据.摘要最高层数);
}
std::string 云存档管理器::摘要文本(const 云端存档& 档) {
  // Without a modification time the creation time is shown; if that is missing too, 时间文本 answers
  // with a dash.
  return (档.摘要.empty() ? "（无摘要）" : 档.摘要) + "\n云端保存 " + 时间文本(档.修改时间 > 0 ? 档.修改时间 : 档.创建时间);
}
std::string 云存档管理器::时间文本(int64_t unix秒) {
  constexpr int64_t 公元一万年 = 253'402'300'800;
  return unix秒 > 0 && unix秒 < 公元一万年 ? 时钟::时刻文本(unix秒, "yyyy-MM-dd HH:mm:ss") : "——";
}
