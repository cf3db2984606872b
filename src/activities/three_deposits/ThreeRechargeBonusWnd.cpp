// The window of the bonuses on a player's first three deposits, with a card for each.

#include "activities/rewards/DueRewardBar.h"
#include "activities/three_deposits/ThreeRechargeBonusTerms.h"
#include "activities/three_deposits/ThreeRechargeStageUnit.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "ui/lists/UnitGroup.h"

namespace {

class ThreeRechargeBonusWnd : public ActivityPageWnd {
  void OnCreate() override {
    OnTap(DepositBtn, [this] { GoDeposit(); });
  }

  // The window itself has no description, because each stage has its own.
  QString DescriptionOf(const ActivityDetailData&) const override { return {}; }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    // Draw can run again with new details, and Add() only appends. Clearing first also leaves no
    // old cards when there are no stages.
    UnitObjs.Clear();
    const auto stages = ThreeRechargeStage::AllOf(*detail);
    if (stages.empty()) {
      UserNotices::Toast(TextOf("AccountDetailNoDataActivities"));
      co_return Close();
    }
    Due->SetData(*detail);
    ShowTotal(stages);
    bool hasSeenADot = false;
    for (const ThreeRechargeStage& stage : stages) {
      // The stage is captured by value, because the vector ends with this method while the card
      // keeps the action.
      UnitObjs.Add().SetData(stage, [this, stage] { OpenTerms(stage); }, [this] { GoDeposit(); });
      // The && chain saves the flag only for a stage that can be applied for and whose check
      // succeeds. The |= still evaluates it for each stage after a first hit.
      hasSeenADot |= stage.GetState() == ThreeRechargeStage::State::Apply &&
                     PreferenceData::CheckReddotFlag(stage.Key()) &&
                     PreferenceData::SaveReddotFlag(stage.Key());
    }
    // The new cards know nothing of a terms page that is still open, so they must be disabled
    // again.
    HideCardPages(!PopTerms.empty());
    // Raised once after the loop, however many dots were seen.
    if (hasSeenADot) ActivityData::Instance().ReddotDataChange.Raise();
  }

  // Prepares the sum of the bonuses, which shows until the first stage has begun.
  void ShowTotal(const std::vector<ThreeRechargeStage>& stages) {
    Decimal total;
    for (const ThreeRechargeStage& stage : stages) total += stage.Config.MaxBonus;
    Hero.ShowMoney(total);
    // With bonuses of 100, 200 and 0 the sum is 300 but this is false, since one stage gives no
    // highest bonus to add.
    hasTotal_.Set(std::ranges::all_of(
        stages, [](const ThreeRechargeStage& stage) { return stage.Config.MaxBonus > 0; }));
    isAhead_.Set(std::ranges::all_of(stages, [](const ThreeRechargeStage& stage) {
      return stage.GetState() == ThreeRechargeStage::State::NotStart;
    }));
  }

  void OpenTerms(const ThreeRechargeStage& stage) {
    // Keeps at most one terms page open.
    PopTerms.Clear();
    HideCardPages(true);
    PopTerms.Add().SetData(Cover->Url(), stage, [this] {
      HideCardPages(false);
      // Comes last, because it removes the page that was given this very action.
      PopTerms.Clear();
    });
  }

  void HideCardPages(bool isHidden) {
    for (const auto& card : UnitObjs) card->SetForceDisable(isHidden);
  }

  RewardHero Hero{this};
  Part<DueRewardBar> Due{this, "Due"};
  Part<ButtonItem> DepositBtn{this, "DepositBtn"};
  Property<bool> isAhead_{this, "ahead"};
  Property<bool> hasTotal_{this, "hasTotal"};
  UnitGroup<ThreeRechargeStageUnit> UnitObjs{this, "StageTemplate"};
  UnitGroup<ThreeRechargeBonusTerms> PopTerms{this, "TermsTemplate"};
};

}  // namespace

REGISTER_COMPONENT(ThreeRechargeBonusWnd);

void LobbyScene::OpenThreeRechargeBonusWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<ThreeRechargeBonusWnd>(LobbyWindows::ThreeRechargeBonusWndAssets, std::move(closeAction),
                                 promotionsId);
}
