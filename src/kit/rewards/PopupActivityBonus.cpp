/*
 * Fills the popup that pages through received sums. Both setters bind their buttons first and then
 * hand over to Show, which stores the lines, sets the page count and draws page 0. After that the
 * arrows go through ShowPage, which reads the stored lines at the index it keeps in dataIndex_.
 * The hint is fetched by a coroutine that runs beside the open popup.
 */
#include "kit/rewards/PopupActivityBonus.h"

#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "shell/routing/RewardPlace.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PopupActivityBonus);

void PopupActivityBonus::SetGetRewardData(Lines lines, Action checkAction, Action confirmAction,
                                          Action closeAction) {
  CloseFor(CheckBtn, std::move(checkAction));
  CloseFor(ConfirmBtn, std::move(confirmAction));
  Show(std::move(lines), std::move(closeAction));
}

void PopupActivityBonus::SetAuditData(Lines lines, const AuditTerms& terms, Action goAction,
                                      Action closeAction) {
  showsAudit_.Set(true);
  SubTitleText->SetText(terms.SubTitle);
  ProgressBar->SetFill(terms.Audit, 1);
  ProgressText->SetText(Money::Percent(terms.Audit, 1, 2));
  AuditContentText->SetText(terms.Content);
  GoToBtn->SetCaption(terms.ButtonName);
  CloseFor(GoToBtn, std::move(goAction));
  Show(std::move(lines), std::move(closeAction));
}

void PopupActivityBonus::Show(Lines lines, Action closeAction) {
  // The close action is bound before the empty check, so it is in place when an empty list closes
  // the popup.
  BindClose(std::move(closeAction), Background::Stays);
  if (lines.empty()) return Close();
  bonusDatas_ = std::move(lines);
  pageCount_.Set(static_cast<int>(bonusDatas_.size()));
  OnTap(LeftBtn, [this] { ShowPage(dataIndex_.Get() - 1); });
  OnTap(RightBtn, [this] { ShowPage(dataIndex_.Get() + 1); });
  ShowPage(0);
  Forget("the hints of a reward", ShowTips());
}

void PopupActivityBonus::ShowPage(int index) {
  // Keeps the arrows within the list: of three lines, index 3 becomes 2 and -1 becomes 0. It needs
  // at least one line, which Show makes sure of, because the upper bound would otherwise be -1.
  index = std::clamp(index, 0, pageCount_.Get() - 1);
  dataIndex_.Set(index);
  BonusIcon->Show(bonusDatas_[index]);
  BonusNameText->SetText(bonusDatas_[index].BonusName);
  BonusContentText->SetText(RewardPlace::TextOf(bonusDatas_[index]));
  BonusText->CountTo(bonusDatas_[index].BonusNumber, Money::Text, 0);
}

// Shows the hint once it is known. The popup opens without waiting for it.
Task<> PopupActivityBonus::ShowTips() {
  const LobbyGameListData& site = LobbyGameListData::Instance();
  if (site.SiteData && site.SiteData->AuditModel == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT) co_return;
  const QString coins = TextOf("EventAndRewardCurrencyCoins", {{"Currency", site.CurrencyName}});
  // One line whose name contains the coins text is enough to leave the hint out, and the request
  // is then not sent.
  if (std::ranges::any_of(bonusDatas_, [&](const auto& line) { return line.BonusName.contains(coins); }))
    co_return;

  const auto setting = co_await DataOrLog("the setting of the automatic allocation",
                                          ActivityService::GetRecommendCoinRedeemAuditPointAsync());
  // Without a setting the object is hidden, just as when both flags are off.
  AutoAllocationObj->setVisible(setting && (setting->RecommendCoin || setting->BetEffective));
}

// Makes a button close the popup and then run the action. The action may lead to a page, which takes away all
// that lies over it.
void PopupActivityBonus::CloseFor(const Part<ButtonItem>& button, Action action) {
  OnTap(button, [this, action] {
    // Keeps the popup alive until the handler has ended, and the local copy of the action stays
    // valid even if closing drops the handler.
    const auto self = shared_from_this();
    const Action next = action;
    Close();
    if (next) next();
  });
}
