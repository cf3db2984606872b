/*
 * Sends a tap to the button's main action or, in the sub state, to its second one; an empty action
 * does nothing.
 */
#include "shell/bars/MenuUnit.h"

REGISTER_COMPONENT(MenuUnit);

void MenuUnit::OnCreate() {
  OnTap(UnitButton, [this] {
    // The action is copied before it runs, so it may replace the stored one meanwhile.
    if (const Action action = isSub_.Get() ? onClickSubAction_ : OnClickAction) action();
  });
}

void MenuUnit::SetSelected(bool isSelected) {
  isSelected_.Set(isSelected);
  isSub_.Set(false);
}

void MenuUnit::SwitchSelectedState(bool isSub, Action subAction) {
  if (!IsSelected()) return;
  isSub_.Set(isSub);
  onClickSubAction_ = std::move(subAction);
}
