#pragma once

// A button of the bottom bar. The selected one can be in a sub state, with a second name and action.

#include "shell/lobby/AssetsConfigData.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class MenuUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<PictureSlot> IconImage{this, "IconImage"};
  Part<QQuickItem> ReddotObj{this, "ReddotObj"};
  Action OnClickAction;

  MenuType Type() const { return static_cast<MenuType>(type_.Get()); }
  bool IsSelected() const { return isSelected_.Get(); }
  // Also ends the sub state.
  void SetSelected(bool isSelected);
  // Begins or ends the sub state. A button that isn't selected ignores it.
  void SwitchSelectedState(bool isSub, Action subAction);

 protected:
  void OnCreate() override;

 private:
  Action onClickSubAction_;
  Property<int> type_{this, "menuType"};
  Property<bool> isSelected_{this, "selected"};
  Property<bool> isSub_{this, "sub"};
};
