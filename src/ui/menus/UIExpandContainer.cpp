/*
 * Ties the header's click to the fold. The callback follows the toggle at once, while the height
 * may still be moving.
 */
#include "ui/menus/UIExpandContainer.h"

REGISTER_COMPONENT(UIExpandContainer);

void UIExpandContainer::OnCreate() {
  clicks_ = MainItem->Clicked.Subscribe([this] { OnClickSwitchExpandSubContainer(); });
}

void UIExpandContainer::OnClickSwitchExpandSubContainer() {
  if (!UIExpandSubContainer || !UIExpandSubContainer->IsCanExpaned()) return;
  UIExpandSubContainer->SwitchExpandView();
  if (const auto action = OnActionSwitchExpandSubContainered) action();
}
