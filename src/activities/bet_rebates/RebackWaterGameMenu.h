/*
 * Declares a row of tags that reports a tapped game type and keeps the chosen tag in view.
 */
#pragma once

// The strip of a category's game types.

#include "engine/scene/ScrollViewItem.h"
#include "services/game/GameModels.h"
#include "ui/UIComponent.h"
#include "ui/lists/UnitGroup.h"
#include "ui/widgets/SelectTag.h"

class RebackWaterGameMenu : public UIComponent {
 public:
  using JumpAction = std::function<void(const GameType&)>;

  void SetData(const std::vector<GameType>& menuDatas, JumpAction jumpAction, const QString& gameTypeId);

 private:
  // Selects `chosen` and deselects the others. It must be one of GameClassUnits, as tags are
  // compared by address.
  void JumpToData(const SelectTag& chosen, double seconds);

  Part<ScrollViewItem> ScrollerView{this, "ScrollerView"};
  UnitGroup<SelectTag> GameClassUnits{this, "GameClassTemplate"};
};
