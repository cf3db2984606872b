#include "services/news/NewsCenterService.h"
#include "sweep/screens/SweptScreen.h"
#include "ui/inputs/LanguageSelector.h"

namespace Sweep {

SWEEP(SidebarCloseButton_Open, Anybody) {
  return {.Open = [](Close) {}, .Taps = {"SidebarButton"}, .RunsCloseAction = false};
}

SWEEP_POPUP(SwitchLanguageMenu, Visitors, ShowSwitchLanguageMenu(RectAlignment::TopRight, {344, 60}, close));
SWEEP_WINDOW(NewsCenterWnd, Players, OpenNewsCenterWnd(close));

SWEEP(PopupNewsCenter, Demo) {
  site.Sandbox.Control(
      "POST", "message",
      JsonValue::Object({{"title", "A new table"}, {"content", "It opens tonight."}, {"popup", true}}));
  const auto messages = Await(NewsCenterService::GetNewCenterPopupDetail())->Data;
  return {[=](Close close) { Dialogs().ShowPopupNewsCenter(messages, 0, close); }};
}

}  // namespace Sweep
