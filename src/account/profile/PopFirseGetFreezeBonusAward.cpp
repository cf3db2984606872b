/*
 * Shows the amount of a bonus, reveals the coin effect a moment later, and leads to the freeze
 * bonus window.
 */
#include "account/profile/PopFirseGetFreezeBonusAward.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(PopFirseGetFreezeBonusAward);

void DialogManager::ShowPopFirseGetFreezeBonusAward(const ActivityBonusData& bonusData, Action closeAction) {
  // Captures a copy of the bonus data, so the function doesn't depend on the caller's object when
  // it runs later.
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopFirseGetFreezeBonusAward>(PopFirseGetFreezeBonusAwardAssetsName, std::move(close), bonusData);
  });
}

void PopFirseGetFreezeBonusAward::SetData(const ActivityBonusData& bonusData, Action closeAction) {
  static constexpr int kCoinDelayMilliseconds = 300;
  BindClose(std::move(closeAction), Background::Stays);
  AwardText->SetText(Money::Text(bonusData.BonusNumber));
  // Kept in a member so that OnDestroy can cancel it before it touches a destroyed popup.
  coinDelay_ = Clock::Instance().After(kCoinDelayMilliseconds, [this] { CoinEffect->setVisible(true); });
  OnTap(CustomerBtn, [this] {
    if (LobbyScene* const lobby = LobbyScene::Instance()) lobby->OpenFreezeBonusWnd();
    Close();
  });
}
