/*
 * Keeps a table of floats, loaded on first use and written back as JSON when something has
 * changed. 表() loads or reloads it when the data path differs from the remembered one, so 各值 must
 * not be touched before calling it.
 */
#include "偏好.hpp"
#include "引擎.hpp"
#include "数据值.hpp"
#include "文件.hpp"
#include "日志.hpp"
#include <map>

namespace {
std::string 来自;  // 数据目录换了就重新读
std::map<std::string, float> 各值;
bool 有改动 = false;

std::string 路径() { return 目录::数据() + "/偏好.json"; }

std::map<std::string, float>& 表() {
  if (来自 == 路径()) return 各值;
  来自 = 路径();
  各值.clear();
  有改动 = false;
  if (文件::存在(来自)) try {
      auto 全部 = 数据文本::解析JSON(文件::读(来自));
      for (auto& [键, 值] : 全部.各项())
        if (值.是数()) 各值[键] = float(值.小数());
    } catch (const std::exception& 错) {
      日志::警告(std::string("[偏好] 读不出，改用缺省：") + 错.what());
    }
  return 各值;
}
// Forgetting the path makes the next access read the file again.
[[maybe_unused]] const bool 已登记 = 引擎::登记复位([] { 来自.clear(); });
}  // namespace

bool 偏好::有(const std::string& 键) { return 表().contains(键); }
// 有 loads the table first, and the index is used just for keys that exist, so reading inserts
// nothing.
float 偏好::读(const std::string& 键, float 缺省) { return 有(键) ? 各值[键] : 缺省; }
void 偏好::写(const std::string& 键, float 值) {
  表()[键] = 值;
  有改动 = true;
}

void 偏好::存盘() {
  if (!有改动) return;
  auto 全部 = 数据值::新表();
  for (auto& [键, 值] : 表()) 全部.放(键, double(值));
  try {
    文件::写(来自, 数据文本::写JSON(全部));
    // Cleared after a successful write, so a failed save is tried again next time.
    有改动 = false;
  } catch (const 文件错误& 错) {
    日志::警告(std::string("[偏好] ") + 错.what());
  }
}
[[maybe_unused]] static const bool 已登记存盘 = 引擎::登记启动(引擎::启动时机::退出之前, "存下偏好", 偏好::存盘);
