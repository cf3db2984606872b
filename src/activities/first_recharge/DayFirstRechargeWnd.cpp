// The window of the bonus on each day's first deposit: its tiers, its turnover, and the way to the deposit.

#include "activities/rewards/DueRewardBar.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "kit/activity/ActivityPageWnd.h"
#include "kit/activity/RewardHero.h"
#include "kit/activity/TierTable.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"

namespace {

// Each loaded record passes through Draw, which fills the window from top to bottom. Whether
// today's deposit has been made comes from the shared activity data instead, so ShowToday runs
// both at the end of Draw and whenever the red dots change, without loading the page again.
class DayFirstRechargeWnd : public ActivityPageWnd {
  void OnCreate() override {
    OnTap(DepositBtn, [this] { GoDeposit(); });
    Listen(ActivityData::Instance().ReddotDataChange, [this] { ShowToday(); });
  }

  // Once today's first deposit is made, the best bonus is announced for tomorrow.
  void ShowToday() {
    // Any missing link in the chain, such as data that hasn't been loaded yet, counts as no
    // deposit made today.
    const auto& data = ActivityData::Instance().ActivityAndUnReceiveBonusData;
    const auto& part = data && data->ActivityParticipationResult
                           ? data->ActivityParticipationResult->DayFirstRechargeParticipationResult
                           : nullptr;
    isMade_.Set(part && part->TodayDeposited);
  }

  Task<> Draw(Ref<ActivityDetailData> detail) override {
    // Comes before the check for tiers, so rewards that are still due appear even if the activity
    // has no tiers left.
    Due->SetData(*detail);
    const auto terms = detail->DayFirstRechargeDetailData;
    hasTiers_.Set(terms && !terms->ConfigDatas.empty());
    // The code below dereferences the terms, and max needs at least one tier.
    if (!hasTiers_.Get()) co_return;
    // Picks the tier with the highest percentage, wherever it stands in the list.
    const auto best = std::ranges::max(terms->ConfigDatas, {}, &DayFirstRechargeConfigData::Bonus);
    Hero.Amount->SetText(u'+' + Money::Figure(best.Bonus) + u'%');
    ShowTiers(terms->ConfigDatas);
    ShowConditions(terms->Audit, detail->BonusSendWay);
    ShowToday();
  }

  // Each range ends 1 below the next tier's start, so the tiers must come in ascending order of
  // Recharge. Tiers from 100, 500 and 1000 give 100 ~ 499, 500 ~ 999, and an open range from 1000
  // for the last. A single tier gives just the open range.
  void ShowTiers(const std::vector<DayFirstRechargeConfigData>& tiers) {
    std::vector<TierTable::Row> rows;
    for (size_t index = 0; index < tiers.size(); ++index) {
      const Decimal& from = tiers[index].Recharge;
      const QString range = index + 1 < tiers.size()
                                ? Money::Text(from) + " ~ " + Money::Text(tiers[index + 1].Recharge - 1)
                                : TextOf("DayFirstRechargeWndOverBonus",
                                         {{"Currency", Money::Sign()}, {"money", Money::Figure(from)}});
      rows.push_back({{range, Money::Figure(tiers[index].Bonus) + u'%'}});
    }
    Tiers->SetData({TextOf("DayFirstRechargeWndDeposit"), TextOf("DayFirstRechargeWndBonus")}, rows);
  }

  // Picks the turnover texts by key suffix. If the site doesn't freeze bonuses, the plain keys are
  // used whatever the send way. If it does, Freeze adds FABA, None leaves both texts empty, and
  // any other way adds FABAZero, as in DayFirstRechargeWndConditionsFABAZero. An audit of 0 or
  // less empties both texts, too.
  void ShowConditions(const Decimal& audit, ActivityBonusSendWayEnum sendWay) {
    const bool freezes = LobbyGameListData::Instance().FreezesBonuses();
    const bool isSaid = audit > 0 && (!freezes || sendWay != ActivityBonusSendWayEnum::None);
    const QString variant = !freezes ? "" : sendWay == ActivityBonusSendWayEnum::Freeze ? "FABA" : "FABAZero";
    const auto say = [&](const char* key) {
      // Sets an empty text rather than skipping the call, so that no condition from an earlier
      // record stays on screen.
      return isSaid ? TextOf(key + variant, {{"Audit", Money::Figure(audit)}}) : QString();
    };
    ConditionsText->SetText(say("DayFirstRechargeWndConditions"));
    CompletConditionsText->SetText(say("DayFirstRechargeWndCompletConditions"));
  }

  RewardHero Hero{this};
  Part<TierTable> Tiers{this, "Tiers"};
  Part<TextItem> ConditionsText{this, "ConditionsText"};
  Part<TextItem> CompletConditionsText{this, "CompletConditionsText"};
  Part<DueRewardBar> Due{this, "Due"};
  Part<ButtonItem> DepositBtn{this, "DepositBtn"};
  Property<bool> hasTiers_{this, "hasTiers"};
  Property<bool> isMade_{this, "made"};
};

}  // namespace

REGISTER_COMPONENT(DayFirstRechargeWnd);

void LobbyScene::OpenDayFirstRechargeWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<DayFirstRechargeWnd>(LobbyWindows::DayFirstRechargeWndAssets, std::move(closeAction), promotionsId);
}
