/*
 * Wraps the system calls for files and looks after the game's own data and cache directories.
 * Whole-file writes go to a neighbouring file, are synced and then renamed over the target, so a
 * reader sees either the old content or the new. Failures leave as 文件错误 with a short reason. 占住
 * must run at start-up before anything else touches the data directory, and 好好结束 at a normal exit;
 * between them the lock file records that a run is in progress.
 */
#include "文件.hpp"
#include "引擎.hpp"
#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <fnmatch.h>
#include <pwd.h>
#include <sys/file.h>
#include <sys/mman.h>
#include <sys/stat.h>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
std::string 说明原因(int 号) {
  switch (号) {
  case ENOSPC:
  case EDQUOT:
  case EFBIG: return "磁盘已满";
  case EACCES:
  case EPERM: return "没有权限";
  case EROFS: return "磁盘不可写入";
  case EIO: return "磁盘出错";
  case ENOENT: return "文件不存在";
  case EISDIR:
  case ENOTDIR: return "文件与文件夹重名";
  default: return "系统错误 " + std::to_string(号);
  }
}

// The default argument reads errno at the call, so nothing that could change errno may come
// between the failed system call and this one.
[[noreturn]] void 失败(const char* 做什么, const std::string& 路径, const std::string& 原因 = 说明原因(errno)) {
  throw 文件错误(std::string(做什么) + "失败：" + 路径 + "（" + 原因 + "）", 原因);
}

// Closes the descriptor on every way out, exceptions included. After a failed open the number is
// -1 and the close merely fails.
struct 打开的文件 {
  int 号;
  ~打开的文件() { ::close(号); }
};

void 写到底(int 号, std::string_view 内容, const std::string& 路径) {
  while (!内容.empty()) {
    ssize_t 数 = ::write(号, 内容.data(), 内容.size());
    if (数 < 0 && errno == EINTR) continue;
    if (数 < 0) 失败("写入文件", 路径);
    // One write may accept only part of the data, so the loop goes on with the rest.
    内容.remove_prefix(size_t(数));
  }
  if (::fsync(号) != 0) 失败("写入文件", 路径);
}

std::string 读到底(int 号, const std::string& 路径) {
  std::string 出;
  char 块[1 << 16];
  for (;;) {
    ssize_t 数 = ::read(号, 块, sizeof 块);
    if (数 < 0 && errno == EINTR) continue;
    if (数 < 0) 失败("读取文件", 路径);
    if (数 == 0) return 出;
    出.append(块, size_t(数));
  }
}

// 先完整地写在旁边，落了盘；答它的路径，做不成时不留下它。
std::string 写在旁边(const std::string& 路径, std::string_view 内容) {
  // The neighbour is in the same directory because a rename can replace a file in one step only
  // within one file system.
  std::string 上级 = fs::path(路径).parent_path(), 旁边 = 路径 + ".新";
  if (!上级.empty()) 文件::建目录(上级);
  打开的文件 新{::open(旁边.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644)};
  if (新.号 < 0) 失败("写入文件", 路径);
  try {
    写到底(新.号, 内容, 路径);
  } catch (...) {
    ::unlink(旁边.c_str());
    throw;
  }
  return 旁边;
}
}  // namespace

std::string 文件::读(const std::string& 路径) {
  打开的文件 源{::open(路径.c_str(), O_RDONLY | O_CLOEXEC)};
  if (源.号 < 0) 失败("读取文件", 路径);
  return 读到底(源.号, 路径);
}

std::string 文件::读(const std::string& 路径, size_t 至多) {
  打开的文件 源{::open(路径.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK)};  // 没有人写的管道不等
  struct stat 状;
  // Type and size are asked of the open descriptor, not the path, so they describe the very file
  // that is read next, even if the path is replaced meanwhile.
  if (源.号 < 0 || ::fstat(源.号, &状) != 0) 失败("读取文件", 路径);
  if (!S_ISREG(状.st_mode)) 失败("读取文件", 路径, "不是普通的文件");
  if (size_t(状.st_size) > 至多) 失败("读取文件", 路径, "文件太大");
  return 读到底(源.号, 路径);
}

std::string_view 文件::映出(const std::string& 路径) {
  打开的文件 源{::open(路径.c_str(), O_RDONLY | O_CLOEXEC)};
  struct stat 状;
  if (源.号 < 0 || ::fstat(源.号, &状) != 0) 失败("读取文件", 路径);
  size_t 长 = size_t(状.st_size);
  // Mapping zero bytes is an error, so an empty file gives an empty view instead. The mapping
  // outlives the descriptor, which is closed on return, and is deliberately not undone.
  void* 处 = 长 ? ::mmap(nullptr, 长, PROT_READ, MAP_PRIVATE, 源.号, 0) : nullptr;
  if (处 == MAP_FAILED) 失败("读取文件", 路径);
  return {static_cast<char*>(处), 长};
}

void 文件::改名(const std::string& 从, const std::string& 到) {
  if (::rename(从.c_str(), 到.c_str()) != 0) 失败("写入文件", 到);
  // 改名也要落盘；做不到时内容已经完好，不算失败。
  std::string 上级 = fs::path(到).parent_path();
  // If the directory cannot be opened, the number is -1 and the sync fails without effect, as
  // intended.
  打开的文件 所在{::open(上级.empty() ? "." : 上级.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC)};
  ::fsync(所在.号);
}

void 文件::写(const std::string& 路径, std::string_view 内容) {
  std::string 旁边 = 写在旁边(路径, 内容);
  try {
    改名(旁边, 路径);
  } catch (...) {
    ::unlink(旁边.c_str());
    throw;
  }
}

void 文件::写一对(const std::string& 甲, std::string_view 甲内容, const std::string& 乙, std::string_view 乙内容) {
  std::string 旁边 = 写在旁边(甲, 甲内容);
  try {
    // 乙 is completely in place before 甲 is renamed, so whoever sees the new 甲 can count on the new
    // 乙.
    写(乙, 乙内容);
    改名(旁边, 甲);
  } catch (...) {
    ::unlink(旁边.c_str());
    throw;
  }
}

void 文件::复制(const std::string& 从, const std::string& 到) { 写(到, 读(从)); }

bool 文件::存在(const std::string& 路径) {
  std::error_code 错;
  return fs::exists(路径, 错) || 错;
}

void 文件::删除(const std::string& 路径) {
  std::error_code 错;
  fs::remove_all(路径, 错);
  if (错) 失败("删除", 路径, 说明原因(错.value()));
}

void 文件::建目录(const std::string& 路径) {
  std::error_code 错;
  fs::create_directories(路径, 错);
  if (错) 失败("建立目录", 路径, 说明原因(错.value()));
}

std::vector<文件::条目> 文件::列出(const std::string& 目录, const std::string& 模样) {
  std::vector<条目> 出;
  if (!存在(目录)) return 出;
  std::error_code 错;
  for (fs::directory_iterator 看(目录, 错), 完; !错 && 看 != 完; 看.increment(错)) {
    std::string 路径 = 看->path(), 名 = 看->path().filename();
    struct stat 情况;
    // Entries that vanish while the directory is being read are skipped. lstat does not follow
    // links, so a link to a directory is not listed as a directory.
    if (::fnmatch(模样.c_str(), 名.c_str(), 0) != 0 || ::lstat(路径.c_str(), &情况) != 0) continue;
    出.push_back({名, 路径, S_ISDIR(情况.st_mode), int64_t(情况.st_mtim.tv_sec) * 1'000'000'000 + 情况.st_mtim.tv_nsec});
  }
  if (错) 失败("列出目录", 目录, 说明原因(错.value()));
  // The file system gives no particular order; names are compared byte by byte.
  std::sort(出.begin(), 出.end(), [](auto& 甲, auto& 乙) { return 甲.名 < 乙.名; });
  return 出;
}

// ---- 游戏自己的目录 ----
namespace {
std::string 改用的数据, 改用的缓存, 写不了的原因;
int 占着的 = -1;  // 锁随打开的文件存在，进程没了就放开
constexpr size_t 一份存档 = 1 << 20;

std::string 家() {
  if (const char* 指定 = std::getenv("HOME"); 指定 && 指定[0] == '/') return 指定;
  const passwd* 我 = ::getpwuid(::getuid());
  return 我 && 我->pw_dir ? 我->pw_dir : "/";
}
std::string 用户目录(const char* 变量, const char* 缺省) {
  // Relative values are ignored. With XDG_DATA_HOME set to /a the result is /a/渊途; otherwise the
  // default is taken below the home directory.
  if (const char* 指定 = std::getenv(变量); 指定 && 指定[0] == '/') return std::string(指定) + "/渊途";
  return (fs::path(家()) / 缺省 / "渊途").string();
}

void 留下崩溃日志(const std::string& 日志) try {
  if (!文件::存在(日志)) return;
  文件::复制(日志, 目录::缓存() + "/Crashes/" + 时钟::现在文本("yyyyMMdd-HHmmss") + ".log");
} catch (const 文件错误&) {
  // 缓存写不进去，不等于存档写不进去
}
}  // namespace

std::string 目录::数据() { return 改用的数据.empty() ? 用户目录("XDG_DATA_HOME", ".local/share") : 改用的数据; }
std::string 目录::缓存() { return 改用的缓存.empty() ? 用户目录("XDG_CACHE_HOME", ".cache") : 改用的缓存; }
void 目录::改用(std::string 数据, std::string 缓存) {
  改用的数据 = std::move(数据);
  改用的缓存 = std::move(缓存);
}

bool 目录::占住() try {
  写不了的原因.clear();
  std::string 锁 = 数据() + "/运行中";
  文件::建目录(数据());
  // The old descriptor goes first: a lock belongs to the opened file, so this process's own
  // earlier lock would make the new attempt fail.
  if (占着的 >= 0) ::close(占着的);
  占着的 = ::open(锁.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
  if (占着的 < 0) 失败("写入文件", 锁);
  // Only this error means another process holds the lock. Where locking is not supported at all,
  // the game carries on without it.
  if (::flock(占着的, LOCK_EX | LOCK_NB) != 0 && errno == EWOULDBLOCK) {
    ::close(std::exchange(占着的, -1));  // 那是别人的记号，退出时不归这里收
    return false;
  }
  // Writes one mebibyte, the size allowed for a save, to learn now whether there is room.
  文件::写(数据() + "/试写", std::string(一份存档, ' '));  // 磁盘满了，空文件也写得进
  文件::删除(数据() + "/试写");
  // Content in the lock file means the last run never reached 好好结束, which empties it. This must be
  // checked before the mark for the present run is written below.
  if (::lseek(占着的, 0, SEEK_END) > 0) 留下崩溃日志(数据() + "/Player.log");
  写到底(占着的, "1", 锁);
  return true;
} catch (const 文件错误& 错) {
  写不了的原因 = 错.what();
  // Still true: nobody else holds the directory, so the game may run, and 写不了 tells why nothing
  // can be kept.
  return true;
}
void 目录::好好结束() {
  // Without the lock, or after a failed start, the mark is left as it is.
  if (占着的 >= 0 && 写不了的原因.empty()) [[maybe_unused]] int 不管 = ::ftruncate(占着的, 0);
}
const std::string& 目录::写不了() { return 写不了的原因; }
