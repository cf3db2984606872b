// The operations of DialogManager that choose and open the popup for a reward.

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "kit/rewards/PopActivityMultipleAward.h"
#include "kit/rewards/PopupActivityBonus.h"
#include "shell/popups/DialogManager.h"
#include "shell/routing/RewardPlace.h"

namespace {

// A popup that tells of a reward by a title and a text, with coins.
class PopActivityAward : public BasePopup {
 public:
  Part<TextItem> TitleText{this, "RewardTitle"};
  Part<TextItem> ContentText{this, "ContentText"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};

  // An empty content closes the popup at once. This path calls Close directly, so it does not
  // refresh the player's data as ClickCloseBtn does.
  void SetData(const QString& title, const QString& content, Action confirmAction, Action closeAction) {
    BindClose(std::move(closeAction), Background::Stays);
    if (content.isEmpty()) return Close();
    TitleText->SetText(title);
    ContentText->SetText(content);
    OnTap(ConfirmBtn, [this, confirmAction] {
      // The action may take the popup away, and ClickCloseBtn still needs it afterwards.
      const auto self = shared_from_this();
      if (confirmAction) confirmAction();
      ClickCloseBtn();
    });
  }
  void ClickCloseBtn() override {
    Close();
    Run(PlayerInformation::Instance().RefreshPlayerInfoData());
  }
};

}  // namespace

REGISTER_COMPONENT(PopActivityAward);

// True only for the UNAUDITED popup on a site that freezes bonuses. There a Freeze bonus counts
// when its audit is not 0, so 5 gives true and 0 gives false. Withdraw never counts, and any other
// way counts even with an audit of 0.
bool DialogManager::CheckHasAudit(ActivityBonusSendWayEnum way, const Decimal& audit, PopupType popupType) {
  if (popupType != PopupType::UNAUDITED || !LobbyGameListData::Instance().FreezesBonuses()) return false;
  if (way == ActivityBonusSendWayEnum::Freeze) return audit != Decimal(0);
  return way != ActivityBonusSendWayEnum::Withdraw;
}

void DialogManager::ShowPopupBonus(const std::vector<ActivityBonusData>& bonusDatas, Action confirmAction,
                                   Action closeAction) {
  // Nothing opens for an empty list, but the close action still runs, so a caller that continues
  // from it is not left waiting.
  if (bonusDatas.empty()) return closeAction ? closeAction() : void();
  // A single line that is frozen or is not money sends the whole list to the other popup: two
  // plain sums and one frozen sum are all shown there.
  const auto isInBalance = [](const ActivityBonusData& line) { return line.IsMoney() && !line.IsFrozen(); };
  if (!std::ranges::all_of(bonusDatas, isInBalance))
    return ShowPopActivityMultipleAward(bonusDatas, std::move(confirmAction), std::move(closeAction));
  // Of several sums the one that asks for the most turnover says where to look.
  const auto& sum = *std::ranges::max_element(bonusDatas, {}, &ActivityBonusData::Audit);
  // The way is worked out now and kept in the closure, which therefore needs no reference to
  // `sum`. Of equal audits the first counts: with 10, 30 and 30 it is the second line.
  const auto check = [confirmAction, way = RewardPlace::To(sum)] {
    if (confirmAction) confirmAction();
    way.Go();
  };
  // The check button gets the action that leads to the money. The confirm button gets an empty
  // one, so it does no more than close the popup.
  ShowPopupBonusGetReward(bonusDatas, check, {}, std::move(closeAction));
}

void DialogManager::ShowPopupBonusGetReward(const std::vector<ActivityBonusData>& bonusDatas,
                                            Action checkAction, Action confirmAction, Action closeAction) {
  // The copies matter: the parameters are references, and the popup may be set up after this call
  // has returned.
  const auto setUp = [=](PopupActivityBonus& popup, Action close) {
    popup.SetGetRewardData(bonusDatas, checkAction, confirmAction, std::move(close));
  };
  // The popup is given the `close` that ShowReward hands over, not the caller's own close action.
  ShowReward(std::move(closeAction), [this, setUp](Action close) {
    Forget("opening a reward",
           Open<PopupActivityBonus>(PopupActivityBonusAssetsName, std::move(close), setUp));
  });
}

void DialogManager::ShowPopupBonusAudit(const std::vector<ActivityBonusData>& bonusDatas,
                                        const Decimal& audit, const QString& subTitle, const QString& content,
                                        const QString& buttonName, Action goAction, Action closeAction) {
  const auto setUp = [=](PopupActivityBonus& popup, Action close) {
    // The terms are filled by position, and three of them are strings, so a changed order would
    // still compile.
    popup.SetAuditData(bonusDatas, {audit, subTitle, content, buttonName}, goAction, std::move(close));
  };
  ShowReward(std::move(closeAction), [this, setUp](Action close) {
    Forget("opening a reward",
           Open<PopupActivityBonus>(PopupActivityBonusAssetsName, std::move(close), setUp));
  });
}

void DialogManager::ShowPopActivityMultipleAward(const std::vector<ActivityBonusData>& bonusDatas,
                                                 Action confirmAction, Action closeAction) {
  // Lines and confirm action are captured by value, for the same reason as in
  // ShowPopupBonusGetReward.
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopActivityMultipleAward>(PopActivityMultipleAwardAssetsName, std::move(close), bonusDatas,
                                   confirmAction);
  });
}

void DialogManager::ShowPopActivityAward(const QString& title, const QString& content, Action confirmAction,
                                         Action closeAction) {
  ShowReward(std::move(closeAction), [=, this](Action close) {
    Show<PopActivityAward>(PopActivityAwardAssetsName, std::move(close), title, content, confirmAction);
  });
}
