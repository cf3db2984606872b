/*
 * Opens the commission window for an activity, sets up its tabs and writes the activity's name in
 * the title. The team and bonus pages get their data when their tab is chosen.
 */
#include "agent/commission/CommissionWnd.h"

#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/text/TextExtensions.h"

REGISTER_COMPONENT(CommissionWnd);

void LobbyScene::LoadCommissionWnd(const QString& activityId, Action closeAction) {
  ShowWnd<CommissionWnd>(LobbyWindows::CommissionWndAssets, std::move(closeAction), activityId);
}

Task<> CommissionWnd::SetData(QString activityId, Action backAction) {
  BindBack(std::move(backAction));
  if (activityId.isEmpty()) co_return Close();
  // Tabs count from 0, but CommissionTagType begins with None, hence the 1 added: tab 2 is
  // BonusTag, 3.
  CommissionTags->SetData(
      {TextOf("CommissionTagLink"), TextOf("CommissionTagTeam"), TextOf("CommissionTagBonus")},
      [this](int index, const QString&) { ClickCommissionTag(static_cast<CommissionTagType>(index + 1)); });
  const auto detail = co_await ActivityData::Instance().GetActivityDetailsAsync(activityId);
  // The window may have been closed during the wait.
  if (detail && IsAlive()) TextExtensions::SetTextSubstring(HeaderText.Get(), detail->ActivityName, 2);
}

void CommissionWnd::ClickCommissionTag(CommissionTagType type) {
  // Choosing the current tab again doesn't set its page up anew.
  if (selectType_.Get() == static_cast<int>(type)) return;
  selectType_.Set(static_cast<int>(type));
  if (type == CommissionTagType::TeamTag) TeamPage->SetData({}, nullptr, 0, "");
  if (type == CommissionTagType::BonusTag) BonusPage->SetData();
}
