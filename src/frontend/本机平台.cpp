/*
 * Stands in for a platform with local files: login and certification succeed at once, and cloud
 * saves are pairs of a .json description and a .存档 content file. The time and checksum in the
 * description give the content its name. Listing starts from the descriptions, an update writes a
 * new pair before removing the old content, and a download is checked against the checksum.
 */
#include "本机平台.hpp"
#include "../platform/引擎.hpp"
#include "../platform/数值.hpp"
#include "../platform/密码.hpp"
#include "../platform/数据值.hpp"
#include "../platform/文件.hpp"
#include "../platform/日志.hpp"
#include "../platform/网页.hpp"
#include "平台配置.hpp"
#include <algorithm>
#include <cstring>

void 本机平台::启动(const 启动选项&, std::function<void()> 成功, std::function<void(int, std::string)>) { 成功(); }

任务<std::optional<平台账号>> 本机平台::登录(std::vector<std::string>) { return 当前账号(); }
任务<std::optional<平台账号>> 本机平台::当前账号() { co_return 平台账号{"本机"}; }
void 本机平台::开始合规认证(const std::string&) {
  if (合规结果) 合规结果(500, "");
}

// ---- 云存档：每份两个文件，说明指向内容 ----
// 内容每次另起一名，说明最后才改指过去：途中断了电、文件先后到来、两台电脑同时上传，各份说明仍配各自的内容。
namespace {
// 16 KiB for reading a description, 64 MiB for downloading a content file.
constexpr size_t 说明最大 = 16 << 10, 存档最大 = 64 << 20;

struct 说明书 {
  std::string 名称, 摘要, 附注;
  int64_t 创建时间 = 0, 修改时间 = 0;
  int64_t 校验 = 0;  // 早先的说明没有，内容与它同名
  字段表(名称, 摘要, 附注, 创建时间, 修改时间, 校验)

  std::string 内容编号(const std::string& 编号) const {
    // The unsigned cast avoids a second minus sign: time 500 and checksum -1 give
    // 500-18446744073709551615.
    return 校验 == 0 ? 编号 : std::to_string(修改时间) + "-" + std::to_string(uint64_t(校验));
  }
};

int64_t 算校验(std::string_view 内容) {
  int64_t 数;
  // Only the first eight bytes of the digest are kept. The digest is a temporary, so it has to be
  // copied within this statement.
  std::memcpy(&数, 密码::校验码("云存档", 内容).data(), sizeof 数);
  return 数;
}

std::string 路径(const std::string& 编号, const char* 后缀) { return 平台服务::当前().云端位置() + "/" + 编号 + 后缀; }

说明书 读说明(const std::string& 编号) {
  说明书 书;
  字段::来处 处;
  字段::读(数据文本::解析JSON(文件::读(路径(编号, ".json"), 说明最大)), 书, 处);
  return 书;
}
云端存档 存档条(const std::string& 编号, const 说明书& 书) {
  return {编号, 书.内容编号(编号), 书.名称, 书.摘要, 书.附注, 书.创建时间, 书.修改时间};
}

云端存档 放上(const std::string& 编号, const 云端资料& 资料, const std::string& 文件路径, int64_t 创建时间, int64_t 晚于 = 0) {
  std::string 内容 = 文件::读(文件路径);
  // The time moves forward even if the clock went back: old 500 and now 480 give 501. So an update
  // still sorts as newer than what it replaces.
  说明书 书{资料.名称, 资料.摘要, 资料.附注, 创建时间, std::max(时钟::现在秒(), 晚于 + 1), 算校验(内容)};
  文件::写一对(路径(编号, ".json"), 数据文本::写JSON(字段::写(书)), 路径(书.内容编号(编号), ".存档"), 内容);
  return 存档条(编号, 书);
}
}  // namespace

std::string 本机平台::云端位置() const {
  const char* 指定 = std::getenv("YUANTU_CLOUD");
  // A variable that is set but empty counts as not set.
  return 指定 && *指定 ? 指定 : 目录::数据() + "/云存档";
}

// 内容到了的在前，新的在前：同步的文件夹留下的冲突副本，挡不住读得到的那一份。
任务<std::vector<云端存档>> 本机平台::列出存档() {
  std::vector<云端存档> 出;
  // The try stands inside the loop, so an unreadable description drops only its own entry.
  for (auto& 条 : 文件::列出(云端位置(), "*.json")) try {
      std::string 编号 = 条.名.substr(0, 条.名.size() - 5);
      出.push_back(存档条(编号, 读说明(编号)));
    } catch (const std::runtime_error& 错) {
      日志::警告("[云存档] 跳过一份：" + std::string(错.what()));
    }
  std::ranges::stable_sort(出, std::greater(), &云端存档::修改时间);
  // The partition is stable, so both groups stay sorted with the newest first.
  std::stable_partition(出.begin(), 出.end(), [](auto& 档) { return 文件::存在(路径(档.文件编号, ".存档")); });
  co_return 出;
}
任务<云端存档> 本机平台::新建存档(云端资料 资料, std::string 文件路径) {
  int64_t 现在 = 时钟::现在秒();
  co_return 放上(资料.名称 + "-" + std::to_string(现在), 资料, 文件路径, 现在);
}
任务<云端存档> 本机平台::更新存档(std::string 存档编号, 云端资料 资料, std::string 文件路径) {
  // Read before 放上 replaces the description, because afterwards the old content's name could no
  // longer be worked out.
  auto 旧 = 读说明(存档编号);
  auto 新 = 放上(存档编号, 资料, 文件路径, 旧.创建时间, 旧.修改时间);
  // The old content goes only once the new pair is written. With equal names this would delete the
  // content just uploaded.
  if (旧.内容编号(存档编号) != 新.文件编号) 文件::删除(路径(旧.内容编号(存档编号), ".存档"));
  co_return 新;
}
任务<std::string> 本机平台::下载存档(std::string 存档编号, std::string 文件编号) {
  std::string 处 = 路径(文件编号, ".存档"), 内容 = 文件::存在(处) ? 文件::读(处, 存档最大) : "";
  int64_t 校验 = 读说明(存档编号).校验;
  // Missing, empty and mismatched content all get the same answer. A checksum of 0 has nothing to
  // compare, so there any content that is not empty passes.
  if (内容.empty() || (校验 != 0 && 校验 != 算校验(内容))) throw 任务失败("云端的存档还没有同步完，请过一会儿再试");
  co_return 内容;
}
任务<> 本机平台::删除存档(std::string 存档编号) {
  // The content's name comes from the description, so it is worked out before that file goes.
  std::string 内容 = 路径(读说明(存档编号).内容编号(存档编号), ".存档");
  // The description goes first: if the second step fails, a content file that no list shows is
  // left, not an entry without content.
  文件::删除(路径(存档编号, ".json"));
  文件::删除(内容);
  co_return;
}

// ---- 评价 ----
bool 本机平台::有评价页() const { return !平台配置::当前().评价页.empty(); }
bool 本机平台::打开评价页() { return 网页::打开(平台配置::当前().评价页); }
