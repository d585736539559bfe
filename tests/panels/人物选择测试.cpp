/*
 * Opens the character picker from its real template and follows a choice from the row or validator
 * to the callback, for characters and for battle units.
 */
#include "battle/战斗场.hpp"
#include "panels/character/人物选择面板逻辑.hpp"
#include "panels/character/人物选项逻辑.hpp"
#include "platform/控件.hpp"
#include "platform/文本标签.hpp"
#include "ui/UI管理器.hpp"

// Read before the fixtures run, so the constructor can put the real asset root back after the base
// class has set up.
static const std::string 资产根 = 资源::资产根();
using 选择 = 人物选择面板逻辑;

// 真正的模板；主角活着，甲倒下了。
class 人物选择测试 : public 战斗场 {
protected:
  人物数据* 甲 = 队员("甲");
  std::vector<std::string> 选中;

  人物选择测试() {
    资源::改用资产根(资产根);
    auto* 界面 = 节点::创建("界面")->添加<UI管理器>();
    界面->面板层 = 节点::创建("面板层");
    主角->生命值 = 主角->生命上限;
    甲->生命值 = 0;
    UI管理器::捕获提示();
  }

  static std::vector<按钮*> 各行() {
    std::vector<按钮*> 出;
    for (auto* 子 : 选择::当前->列表内容->子节点())
      if (子->自身显示()) 出.push_back(子->取<按钮>());
    return 出;
  }
  auto 记下() {
    return [this](人物数据* 谁) { 选中.push_back(谁->名称); };
  }
};

TEST_F(人物选择测试, 只听校验的_不带捕获的也分得清) {
  auto* 先 = 选择::打开面板("甲", false, 记下());
  // Neither lambda captures; the overload must tell the callback from the validator, whose
  // returned text becomes the refusal shown as a toast.
  auto* 后 = 选择::打开面板("乙", [](人物数据*) {}, [](人物数据* 谁) -> std::string { return 谁->名称 + "不行"; });
  EXPECT_NE(先, 后);
  EXPECT_EQ(选择::当前.取(), 后);
  后->选择人物(甲);
  EXPECT_EQ(UI管理器::取出提示(), std::vector<std::string>{"甲不行"});
  后->关闭();
  EXPECT_TRUE(选中.empty());
}

TEST_F(人物选择测试, 战斗单位) {
  选择::打开战斗面板("救谁", false, {}, [](战斗属性*) {});
  EXPECT_EQ(选择::当前->提示文本->文本(), "没有可选择的对象");
  auto* 乙 = 队友("乙");
  战斗属性* 谁 = nullptr;
  选择::打开战斗面板("救谁", false, {乙}, [&](战斗属性* 单位) { 谁 = 单位; });
  各行()[0]->点击();
  EXPECT_EQ(谁, 乙);
}
