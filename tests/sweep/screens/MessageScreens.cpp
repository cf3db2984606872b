/*
 * Lists the sidebar, the language menu, news, notifications and the legal texts. The news and
 * notification popups take their messages as arguments, so these are fetched while preparing and
 * kept by the opening function.
 */
#include "services/news/NewsCenterService.h"
#include "services/news/PushNotificationService.h"
#include "sweep/screens/SweptScreen.h"
#include "ui/inputs/LanguageSelector.h"

namespace Sweep {

SWEEP(SidebarCloseButton_Open, Anybody) {
  // The sidebar comes up by the tap alone, and no close action can reach it, so none is expected.
  return {.Open = [](Close) {}, .Taps = {"SidebarButton"}, .RunsCloseAction = false};
}

SWEEP_POPUP(SwitchLanguageMenu, Visitors, ShowSwitchLanguageMenu(RectAlignment::TopRight, {344, 60}, close));
SWEEP_WINDOW(NewsCenterWnd, Players, OpenNewsCenterWnd(close));

SWEEP(PopupNewsCenter, Demo) {
  // The message must be posted before the request below, so that the sandbox has a popup message
  // to return.
  site.Sandbox.Control(
      "POST", "message",
      JsonValue::Object({{"title", "A new table"}, {"content", "It opens tonight."}, {"popup", true}}));
  const auto messages = Await(NewsCenterService::GetNewCenterPopupDetail())->Data;
  return {[=](Close close) { Dialogs().ShowPopupNewsCenter(messages, 0, close); }};
}

SWEEP(PopPushNotificationSingle, Anybody) {
  // The popup takes a single notification, so the list must hold at least one when it opens.
  const auto notifications = Await(PushNotificationService::GetPushNotificationAsync())->Data;
  return {[=](Close close) { Dialogs().PopPushNotificationSingle(notifications.at(0), close); }};
}
SWEEP(PopPushNotification, Anybody) {
  const auto notifications = Await(PushNotificationService::GetPushNotificationAsync())->Data;
  return {[=](Close close) { Dialogs().ShowPopPushNotification(notifications, -1, close); }};
}

SWEEP_WINDOW(PrivacyPolicyWnd, Visitors, OpenPrivacyPolicyWnd(close));
SWEEP_WINDOW(TermsOfUseWnd, Visitors, OpenTermsOfUseWnd(close));
SWEEP_POPUP(PrivacyPolicyPopup, Visitors, ShowPrivacyPolicy(close));
SWEEP_POPUP(TermsOfUsePopup, Visitors, ShowTermsOfUse(close));

}  // namespace Sweep
