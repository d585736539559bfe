/*
 * Declares the tutorial panel. 开始 gives it a name, a configuration and a first step; from then on
 * the page buttons or reported event keys drive it. While the player does the requested thing it
 * can be suspended, and the suspension fields record which key it waits for and how it may return.
 */
#pragma once
#include "../data/引导配置.hpp"
#include "../platform/节点.hpp"
#include <optional>

class 文本标签;
class 按钮;

// 盖在界面上的一层教学：四块暗幕围出一个洞，气泡说话，指针指着洞。
// 玩家自己翻页，或者去做那件事：做的时候它让开，做完再回来讲下一步。
class 引导面板逻辑 : public 组件 {
public:
  void 开始(const std::string& 名, const 引导配置& 引导, int 起始步骤);
  void 下一步();
  void 上一步();
  // Ends with the completed flag, which 引导管理器::结束引导 records as seen with step 0.
  void 跳过() { 结束(true); }
  // Ends without that flag, so the current index is what gets recorded.
  void 中断() { 结束(false); }
  void 点击拦截层();
  void 通知完成条件(const std::string& 键);
  void 通知外部已关闭(const std::string& 键);

  const std::string& 引导名() const { return 引导名_; }
  int 当前索引() const { return 索引; }
  // Null while no configuration is set, so callers must check it.
  const 引导步骤* 当前步骤() const { return 配置 ? 配置->取步骤(索引) : nullptr; }

  // ---- 模板里设定 ----
  句柄<节点> 遮罩层, 遮罩上, 遮罩下, 遮罩左, 遮罩右;
  句柄<节点> 引导内容, 高亮框, 拦截层, 指针, 气泡;
  句柄<文本标签> 标题文本, 正文文本, 步数文本, 下一步文本, 跳过文本, 跳过本步文本;
  句柄<按钮> 上一步按钮, 下一步按钮, 跳过按钮, 跳过本步按钮;
  std::string 下一步文案 = "下一步";
  std::string 完成文案 = "完成";
  std::string 跳过本步文案 = "跳过本步";
  std::string 跳过文案 = "跳过引导";
  std::string 操作提示 = "（点高亮处，完成后自动继续）";
  std::string 拦截提示 = "先跟着引导走，引导结束后再操作。";

  字段表(遮罩层, 遮罩上, 遮罩下, 遮罩左, 遮罩右, 引导内容, 高亮框, 拦截层, 指针, 气泡, 标题文本, 正文文本, 步数文本,
         下一步文本, 跳过文本, 跳过本步文本, 上一步按钮, 下一步按钮, 跳过按钮, 跳过本步按钮, 下一步文案, 完成文案,
         跳过本步文案, 跳过文案, 操作提示, 拦截提示)
  操作表(下一步, 上一步, 跳过, 点击拦截层)

protected:
  void 创建时() override;
  void 每帧() override;
  void 销毁时() override;

private:
  // 引导内容自己的坐标，原点在它的中心。
  static constexpr float 设计宽 = 1080, 设计高 = 2250;
  static constexpr float 气泡间距 = 54, 指针间距 = 27;
  static constexpr float 洞外扩 = 8, 贴边 = 16;  // 引导洞.svg 的暗处恰好到洞外扩为止

  void 适配内容();
  void 刷新();
  void 写文字(const 引导步骤& 步);
  void 播放步骤动效();
  void 布局(const 引导步骤& 步);
  // The optional lets a step have no rectangle to highlight, a case kept apart from a rectangle of
  // zero size.
  std::optional<矩形> 取高亮矩形(const 引导步骤& 步);
  static 引导气泡方向 自动方向(const 矩形& 亮, 向量2 泡);
  void 刷新遮罩(bool 有高亮);
  void 挂起等界面关闭(const std::string& 键);
  void 恢复挂起();
  void 结束(bool 完成);

  std::string 引导名_;
  // A borrowed pointer: the panel does not own the configuration, which must outlive its use here.
  const 引导配置* 配置 = nullptr;
  int 索引 = 0;
  bool 挂起中 = false;
  bool 挂起等系统面板 = false;  // 否则等外部界面报告关闭
  bool 挂起可恢复 = false;
  std::string 挂起键;
  bool 已结束 = false;
  // Starts at -1, which matches no step index.
  int 上次缺锚点步骤 = -1;
  向量2 气泡原始缩放{1, 1}, 指针原始缩放{1, 1};
};
