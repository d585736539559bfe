/*
 * Declares a single-instance panel that shows one container of temporary goods.
 */
#pragma once
#include "../../ui/唯一面板.hpp"

class 容器类;

// 仓库满时收下的东西，只能拿出来；不随存档留下，所以要尽快搬走。
class 临时仓库面板逻辑 : public 唯一面板<临时仓库面板逻辑> {
public:
  句柄<容器类> 临时容器;
  字段表(临时容器)

protected:
  void 启用时() override;
  void 停用时() override;
};
