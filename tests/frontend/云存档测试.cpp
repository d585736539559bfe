/*
 * Tests how 云存档管理器 finds, uploads, downloads and deletes the save of a slot. The fixture installs
 * a 假平台, saves slot 2 and keeps 台 to set the platform's answers. The tests that switch to no
 * platform use a directory as the cloud instead, and one of them edits its files by hand to
 * imitate a folder that syncs piece by piece. Failures are judged by the text in 最近错误 as well as
 * by the result.
 */
#include "../临时目录.hpp"
#include "frontend/GameSDKManager.hpp"
#include "frontend/云存档管理器.hpp"
#include "frontend/存档数据.hpp"
#include "frontend/存档管理器.hpp"
#include "platform/引擎.hpp"
#include "platform/日志.hpp"
#include "假平台.hpp"
#include <filesystem>
#include <gtest/gtest.h>
#include <sys/stat.h>

namespace {
class 云存档测试 : public testing::Test {
protected:
  void SetUp() override {
    引擎::复位();
    日志::捕获();
    auto 新 = std::make_unique<假平台>();
    // Only borrowed: ownership passes to 平台服务 on the next line, so 台 is of no use once a test
    // installs another platform.
    台 = 新.get();
    平台服务::改用(std::move(新));
    存档管理器::保存(2);
  }
  void TearDown() override { 引擎::复位(); }

  临时目录 处;
  假平台* 台;
};
}  // namespace

TEST_F(云存档测试, 找得到槽位的那一份) {
  auto 找 = [](std::vector<云端存档> 列表, int 槽位) {
    auto 有 = 云存档管理器::查找槽位(列表, 槽位);
    return 有 ? 有->存档编号 : "没有";
  };
  // The slot mark in 附注 outranks a matching name, even when it comes later in the list.
  EXPECT_EQ(找({{.存档编号 = "名", .名称 = "save_slot2"}, {.存档编号 = "标记", .附注 = "slot=2"}}, 2), "标记");
  EXPECT_EQ(找({{.存档编号 = "旧名", .名称 = "存档2"}, {.存档编号 = "名", .名称 = "save_slot2"}}, 2), "旧名");
  // The number must match as a whole, or slot 1 would take the save of slot 12.
  EXPECT_EQ(找({{.存档编号 = "十二", .附注 = "slot=12"}}, 1), "没有");
}

TEST_F(云存档测试, 上传时没有就新建_有就更新) {
  auto 数据 = 存档管理器::获取存档(2);
  EXPECT_TRUE(云存档管理器::上传(2, 数据).结果());
  // An entry under the older name is updated in place and gets the new name, instead of a second
  // one being created.
  台->云端 = {{.存档编号 = "旧", .名称 = "存档2"}};
  EXPECT_TRUE(云存档管理器::上传(2, 数据).结果());
  EXPECT_EQ(台->经过, (std::vector<std::string>{"新建 save_slot2 slot=2", "更新旧 save_slot2 slot=2"}));
  EXPECT_FALSE(云存档管理器::上传(3, 数据).结果());
  EXPECT_EQ(云存档管理器::最近错误, "本地存档文件不存在");
}

TEST_F(云存档测试, 下载的先查过才换掉本地) {
  std::string 原样 = 文件::读(存档管理器::槽位路径(2));
  台->云端 = {{.存档编号 = "二", .文件编号 = "二", .附注 = "slot=2"}};
  // Empty, garbage, and a real save short of its last byte: each must leave the local file as it
  // was and make no backup.
  for (std::string 坏 : {std::string(), std::string("乱码"), 原样.substr(0, 原样.size() - 1)}) {
    台->内容 = 坏;
    EXPECT_FALSE(云存档管理器::下载覆盖本地(2).结果());
    EXPECT_FALSE(云存档管理器::最近错误.empty());
    EXPECT_EQ(文件::读(存档管理器::槽位路径(2)), 原样);
    EXPECT_FALSE(存档管理器::是否有回滚备份(2));
  }
  存档管理器::保存(1);
  台->内容 = 文件::读(存档管理器::槽位路径(1));
  存档管理器::当前槽位 = 2;
  // The second download must not push the first one into the backup, which still has to hold 原样
  // afterwards.
  for (int 连按 = 0; 连按 < 2; ++连按) EXPECT_TRUE(云存档管理器::下载覆盖本地(2).结果());
  EXPECT_EQ(文件::读(存档管理器::槽位路径(2)), 台->内容);
  EXPECT_EQ(文件::读(存档管理器::备份路径(2)), 原样);
  EXPECT_EQ(存档管理器::当前槽位, -1) << "正在玩的那一局不许再存进来";
}

TEST_F(云存档测试, 本地的打不开就不盖掉) {
  std::string 本地 = 存档管理器::槽位路径(2);
  台->云端 = {{.存档编号 = "二", .文件编号 = "二", .附注 = "slot=2"}};
  台->内容 = 文件::读(本地);
  文件::删除(本地);
  std::filesystem::create_symlink("/proc/self/mem", 本地);  // 打得开，读出来是磁盘出错
  EXPECT_FALSE(云存档管理器::下载覆盖本地(2).结果());
  EXPECT_NE(云存档管理器::最近错误.find("磁盘出错"), std::string::npos) << 云存档管理器::最近错误;
  // Still a link, so nothing was written over the file that could not be read.
  EXPECT_TRUE(std::filesystem::is_symlink(本地));
}

TEST_F(云存档测试, 失败与超时都说得出原因) {
  台->云端 = {{.存档编号 = "二", .附注 = "slot=2"}};
  EXPECT_FALSE(云存档管理器::删除槽位(2).结果());
  EXPECT_EQ(云存档管理器::最近错误, "[403] 没有权限");
  // Slot 1 has nothing in the cloud, which is a failure without a message; the 403 from before
  // must not linger.
  EXPECT_FALSE(云存档管理器::删除槽位(1).结果());
  EXPECT_EQ(云存档管理器::最近错误, "");

  // The list now stays unanswered until the test completes it. 14.9 seconds is still within the
  // limit of 15, and 0.2 more passes it.
  台->慢列表.emplace();
  auto 列表 = 云存档管理器::获取列表();
  引擎::推进(14.9f);
  EXPECT_FALSE(列表.已完成());
  引擎::推进(0.2f);
  EXPECT_FALSE(列表.结果());
  EXPECT_EQ(云存档管理器::最近错误, "获取云存档列表超过15秒无响应");
  台->慢列表->完成(台->云端);  // 太晚了

  auto 登录 = 云存档管理器::已登录();  // 平台没有答复
  引擎::推进(6.1f);
  EXPECT_FALSE(登录.结果());
}

// 没有平台的电脑：一个目录就是云端。
TEST_F(云存档测试, 本机的目录) {
  平台服务::改用(nullptr);
  EXPECT_TRUE(云存档管理器::已登录().结果());
  auto 数据 = 存档管理器::获取存档(2);
  // The second upload has to replace the first, so the list below holds one entry.
  for (int 次 = 0; 次 < 2; ++次) EXPECT_TRUE(云存档管理器::上传(2, 数据).结果());
  auto 列表 = 云存档管理器::获取列表().结果();
  ASSERT_EQ(列表->size(), 1u);
  EXPECT_EQ((*列表)[0].附注, "slot=2");
  std::string 原样 = 文件::读(存档管理器::槽位路径(2));
  // With no local file left, the download must create it again.
  存档管理器::删除存档(2);
  EXPECT_TRUE(云存档管理器::下载覆盖本地(2).结果());
  EXPECT_EQ(文件::读(存档管理器::槽位路径(2)), 原样);
  EXPECT_TRUE(云存档管理器::删除槽位(2).结果());
  EXPECT_TRUE(云存档管理器::获取列表().结果()->empty());
}

// 自动同步的文件夹里，文件先后到来，也会冒出冲突的副本与不相干的东西。
TEST_F(云存档测试, 同步的文件夹) {
  平台服务::改用(nullptr);
  std::string 夹 = 目录::数据() + "/云存档/";
  auto 说明 = [](int 时刻, const std::string& 摘要) {
    return "{\"摘要\": \"" + 摘要 + "\", \"附注\": \"slot=2\", \"修改时间\": " + std::to_string(时刻) + "}";
  };
  文件::写(夹 + "save_slot2-1 (冲突).json", 说明(5, "旧的"));
  文件::写(夹 + "save_slot2-1.json", 说明(9, "新的"));
  文件::写(夹 + "save_slot2-1.存档", 文件::读(存档管理器::槽位路径(2)));
  文件::写(夹 + "太大.json", 说明(10, std::string(20000, 'x')));
  // Opening a pipe to read would wait for a writer that never comes, so the scan has to pass over
  // it.
  ASSERT_EQ(::mkfifo((夹 + "管道.json").c_str(), 0600), 0);
  auto 列表 = 云存档管理器::获取列表().结果();
  // The two descriptions of slot 2 count, and the one with the later time, 9 against 5, is chosen;
  // the oversized file and the pipe are left out.
  ASSERT_EQ(列表->size(), 2u);
  EXPECT_EQ(云存档管理器::查找槽位(*列表, 2)->摘要, "新的");
  EXPECT_TRUE(云存档管理器::下载覆盖本地(2).结果()) << "早先的说明没有校验";

  // 说明先到，存档还没有来，或只来了一半。
  auto 传上 = [&](int 时) {
    时钟::固定现在({2026, 12, 20, 时, 0, 0, 0});
    存档管理器::保存(2);
    auto 上传 = 云存档管理器::上传(2, 存档管理器::获取存档(2)).结果();
    return 上传 ? 夹 + 上传->文件编号 + ".存档" : "";
  };
  std::string 头一次 = 传上(8), 头一份 = 文件::读(头一次), 旧说明 = 文件::读(夹 + "save_slot2-1.json");
  EXPECT_FALSE(文件::存在(夹 + "save_slot2-1.存档")) << "早先的内容已经换下";
  // First nine bytes, then an empty file: both must be reported as not yet synced rather than as
  // damaged.
  for (auto 到了 : {头一份.substr(0, 9), std::string()}) {
    文件::写(头一次, 到了);
    EXPECT_FALSE(云存档管理器::下载覆盖本地(2).结果());
    EXPECT_EQ(云存档管理器::最近错误, "云端的存档还没有同步完，请过一会儿再试");
  }
  // 另一台电脑也传过：各份说明仍配各自的存档，少了存档的挡不住别的。
  std::string 后一次 = 传上(9), 后一份 = 文件::读(后一次);
  EXPECT_FALSE(文件::存在(头一次));
  // Puts back the first content with an old description under a conflict name, so two uploads
  // stand side by side. The newer wins, and once its content is deleted the older one must still
  // be found.
  文件::写(头一次, 头一份);
  文件::写(夹 + "save_slot2-1 (冲突).json", 旧说明);
  EXPECT_TRUE(云存档管理器::下载覆盖本地(2).结果());
  EXPECT_TRUE(文件::读(存档管理器::槽位路径(2)) == 后一份);
  文件::删除(后一次);
  EXPECT_TRUE(云存档管理器::下载覆盖本地(2).结果());
  EXPECT_TRUE(文件::读(存档管理器::槽位路径(2)) == 头一份);
}

TEST(云存档, 说不出的时刻) {
  // Zero counts as no time at all, and the two extremes must end in the same dash instead of
  // overflowing on the way to a date.
  for (int64_t 秒 : {int64_t(0), int64_t(INT64_MIN), int64_t(INT64_MAX)}) EXPECT_EQ(云存档管理器::时间文本(秒), "——");
}
