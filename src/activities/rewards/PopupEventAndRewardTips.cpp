// The events-and-rewards popup: the player's activities and the rewards that wait for him, in two tabs.

#include "activities/rewards/ClaimedRewards.h"
#include "activities/rewards/DueRewards.h"
#include "activities/rewards/EARActivityUnit.h"
#include "data/DataOrLog.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "kit/activity/RewardHero.h"
#include "services/activity/ActivityDetail.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/popups/DialogManager.h"
#include "ui/BasePopup.h"
#include "ui/lists/UnitGroup.h"
#include "ui/loading/LoadingScope.h"

namespace {

// For a player who has no rebate yet: the figures of the lobby's rebate activity, if they can be had.
Task<std::vector<RebateParticipationResult>> FetchListedRebate() {
  // The list stays empty both when the lobby lists no rebate activity and when its details can't
  // be had, so the caller needs no case for a failure.
  std::vector<RebateParticipationResult> rebates;
  const auto listed =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Rebate_Water);
  if (!listed) co_return rebates;
  const auto detail = co_await DataOrLog("the rebate's figures",
                                         ActivityService::GetActivityDetailsAsync(listed->ActivityId));
  if (detail && detail->RebackWaterDetailData) {
    // The reference points into detail, which lives in this coroutine until the figures have been
    // copied into the list.
    const RebackWaterDetailData& today = *detail->RebackWaterDetailData;
    rebates.push_back({listed->ActivityId, listed->ActivityName, today.NowDayEffective, today.NowDayAmount,
                       today.ConfigData ? today.ConfigData->Bonus : Decimal()});
  }
  co_return rebates;
}

Task<> RefreshActivityList() {
  co_await ActivityData::Instance().CheckPlayerActivityAsync(ActivityType::Rookie);
}

// A row of the Reward tab. It keeps no reward: SetData turns one into texts and flags, and the
// claim itself is in the action that the popup passes in.
class EventAndRewardBonusUnit : public UIComponent {
 public:
  void SetData(const UnclaimedReward& reward, std::function<Task<>()> receiveAction) {
    // A reward can have several ids, so they are joined by spaces into one subject.
    Object()->SetSubject(reward.Ids().join(' '));
    NameText->SetText(reward.Title());
    WalletText->SetText(reward.WalletText());
    BonusText->SetText(reward.AmountText());
    isMoney_.Set(reward.IsMoney());
    isLimited_.Set(reward.List == RewardBonusType::Limited);
    OnTap(ReceiveButton, std::move(receiveAction));
  }

 private:
  Part<TextItem> NameText{this, "NameText"};
  Part<TextItem> WalletText{this, "WalletText"};
  Part<TextItem> BonusText{this, "BonusText"};
  Part<ButtonItem> ReceiveButton{this, "ReceiveButton"};
  Property<bool> isMoney_{this, "money"};
  Property<bool> isLimited_{this, "limited"};
};

// Load asks the server, then draws the activities and the rewards from the shared store, and
// Receive claims rewards and draws that tab again. The tab headers only flip showsRewards_, so
// changing tabs requests nothing.
class PopupEventAndRewardTips : public BasePopup {
 public:
  // The leave action closes the popup for an activity's window. A popup for which the player hasn't asked
  // closes at once if it has nothing to show.
  Task<> SetData(EventAndRewardTab tabType, bool isAsked, Action closeAction, Action leaveAction) {
    // The close action, isAsked_ and leaveAction_ have to be in place before Load: it may close
    // the popup at once, and it hands the leave action to the rows.
    BindClose(std::move(closeAction));
    isAsked_ = isAsked;
    leaveAction_ = std::move(leaveAction);
    showsRewards_.Set(tabType == EventAndRewardTab::Reward);
    return Load();
  }

 private:
  void OnCreate() override {
    OnTap(TabHeaderActivityButton, [this] { showsRewards_.Set(false); });
    OnTap(TabHeaderRewardButton, [this] { showsRewards_.Set(true); });
    OnTap(OneClickClaimButton, [this] { return Receive(Unclaimed()); });
    OnTap(RetryButton, &PopupEventAndRewardTips::Load);
  }

  // Also runs when the player taps Retry, so each step must cope with a popup that has already
  // been drawn.
  Task<> Load() {
    const LoadingScope loading;
    const bool isAnswered = co_await Ask();
    // After a refusal the store has no data.
    const auto data = ActivityData::Instance().ActivityAndUnReceiveBonusData;
    hasFailed_.Set(!isAnswered || !data);
    // A failure is shown only to a player who asked for the popup. For others it closes before
    // isLoaded_ is set.
    if (hasFailed_.Get() && !isAsked_) co_return Close();
    if (!hasFailed_.Get()) {
      // Prunes the record of claimed rewards against the store's fresh list, before Unclaimed
      // filters by that record.
      ClaimedRewards::Prune(DueRewards::InStore());
      // Awaited, because the choice below reads hasActivities_, which is set only at the end of
      // this call.
      if (data->ActivityParticipationResult) co_await UpdateViewActivity(*data->ActivityParticipationResult);
      UpdateViewReward();
      // An unasked popup without activities moves to the Reward tab if that has rows, and closes
      // otherwise. With at least one activity it stays on the tab that the caller chose.
      if (!isAsked_ && !hasActivities_.Get()) {
        if (!hasRewards_.Get()) co_return Close();
        showsRewards_.Set(true);
      }
    }
    isLoaded_.Set(true);
  }

  // Turns an exception into false and a log entry, so that Load can go on to show the failure
  // instead of ending halfway.
  static Task<bool> Ask() {
    try {
      co_await ActivityData::Instance().GetActivityAndUnReceiveBonus();
      co_return true;
    } catch (...) {
      LogError("PopupEventAndRewardTips", std::current_exception());
    }
    co_return false;
  }

  // Takes its own copy of the result, because it may fill in the rebate below and must not change
  // the store's data.
  Task<> UpdateViewActivity(ActivityParticipationResult result) {
    // Not awaited: the rows are drawn from the result at hand and don't need this refresh.
    Forget("the list of activities", RefreshActivityList());
    // The listed rebate is fetched only if the player has none of his own and isn't a newcomer.
    // This wait comes before Clear, so on a reload the old rows stay until the new ones can be
    // made.
    if (result.RebateParticipationResult.empty() && !ActivityRows::IsNewcomer(result))
      result.RebateParticipationResult = co_await FetchListedRebate();
    ActivityUnits.Clear();
    for (ActivityRow& row : ActivityRows::Of(result))
      ActivityUnits.Add().SetData(std::move(row), leaveAction_);
    hasActivities_.Set(!ActivityUnits.empty());
  }

  // Read anew from the store at each call, so the one-click claim takes what is unclaimed at the
  // time of the tap and not what was there when the rows were drawn.
  static std::vector<UnclaimedReward> Unclaimed() {
    auto rewards = DueRewards::InStore();
    std::erase_if(rewards, ClaimedRewards::Has);
    return rewards;
  }

  void UpdateViewReward() {
    const auto rewards = Unclaimed();
    // Three sums that can't be added up for display: wallet money, the site's coins, and whatever
    // other wallets hold.
    Decimal money, coins, others;
    BonusUnits.Clear();
    for (const UnclaimedReward& reward : rewards) {
      // A reward that can't be listed gets no row and is left out of the sums as well.
      if (!reward.IsListed()) continue;
      // The lambda copies the reward, since the list it comes from is gone when this method
      // returns.
      BonusUnits.Add().SetData(reward, [this, reward] { return Receive({reward}); });
      (reward.IsMoney()                                   ? money
       : reward.Message.walletType == WalletType::JACKPOT ? coins
                                                          : others) += reward.Message.amount;
    }
    // Follows the rows and not the number of rewards, so rewards that can't be listed don't count
    // as content.
    hasRewards_.Set(!BonusUnits.empty());
    rewardCount_.Set(FloatingActionButtonManager::CheckRewardReddot() ? QString::number(rewards.size())
                                                                      : QString());

    // The large figure shows the first sum above zero, in the order money, coins, others, and the
    // note adds the rest. With money 100, coins 300 and others 5 the figure counts to 100 and the
    // note gives both 300 coins and 5. With no money it counts to 300 coins and the note gives
    // only 5.
    QStringList further;
    if (money > 0 && coins > 0) further << '+' + UnclaimedReward::CoinText(coins);
    if (others > 0 && money + coins > 0) further << '+' + Money::Figure(others);
    Hero.Note->SetText(further.join(u' '));
    if (money > 0) return Hero.Amount->CountTo(money, Money::Text);
    Hero.Amount->CountTo(coins > 0 ? coins : others, coins > 0 ? UnclaimedReward::CoinText : Money::Figure);
  }

  Task<> Receive(std::vector<UnclaimedReward> rewards) {
    // Shared by the rows' buttons and the one-click claim: a second tap during a claim ends here,
    // so the same reward isn't sent twice by this popup.
    if (std::exchange(isReceiving_, true)) co_return;
    // Frees the guard however the coroutine ends, also by an exception. Without it, one failed
    // claim would block all later ones.
    const auto done = qScopeGuard([this] { isReceiving_ = false; });
    co_await DueRewards::Receive(std::move(rewards));
    // An empty store means that the rewards couldn't be read anew, and not that there are none.
    hasFailed_.Set(!ActivityData::Instance().ActivityAndUnReceiveBonusData);
    UpdateViewReward();
  }

  Part<ButtonItem> TabHeaderActivityButton{this, "TabHeaderActivityButton"};
  Part<ButtonItem> TabHeaderRewardButton{this, "TabHeaderRewardButton"};
  Part<ButtonItem> OneClickClaimButton{this, "TabContentRewardOneClickClaimButton"};
  Part<ButtonItem> RetryButton{this, "ReloadButton"};
  UnitGroup<EARActivityUnit> ActivityUnits{this, "ActivityTemplate"};
  UnitGroup<EventAndRewardBonusUnit> BonusUnits{this, "BonusTemplate"};
  RewardHero Hero{this};
  Property<bool> isLoaded_{this, "loaded"};
  Property<bool> hasFailed_{this, "failed"};
  Property<bool> showsRewards_{this, "showsRewards"};
  Property<bool> hasActivities_{this, "hasActivities"};
  Property<bool> hasRewards_{this, "hasRewards"};
  Property<QString> rewardCount_{this, "rewardCount"};
  Action leaveAction_;
  bool isAsked_ = false;
  // True from the start of a claim until its coroutine ends.
  bool isReceiving_ = false;
};

}  // namespace

REGISTER_COMPONENT(EventAndRewardBonusUnit);
REGISTER_COMPONENT(PopupEventAndRewardTips);

void DialogManager::ShowPopupEventAndRewardTips(EventAndRewardTab tabType, Action closeAction) {
  // Shared by the two callbacks below, which outlive this function. It stays true unless the
  // player leaves for an activity's window.
  const auto isClose = std::make_shared<bool>(true);
  const auto closed = [isClose, closeAction] {
    if (*isClose && closeAction) closeAction();
    // Runs for either way of closing, whether or not the close action was called.
    Forget("the rewards' tip", Attempt("the rewards' tip", [&] {
             return ActivityData::Instance().GetActivityUnReceiveTipAsync();
           }));
  };
  const bool isAsked = !closeAction;  // with a close action it is one in a row of popups
  const auto setUp = [tabType, isAsked, isClose](PopupEventAndRewardTips& popup, Action close) {
    // The flag must drop before close runs, because the closed callback reads it. Otherwise the
    // close action would run and carry on with the row of popups although the player has gone to
    // an activity.
    const auto leave = [isClose, close] {
      *isClose = false;
      close();
    };
    Forget("the events and rewards", popup.SetData(tabType, isAsked, close, leave));
  };
  Forget("opening a popup", Open<PopupEventAndRewardTips>(PopupEventAndRewardTipsAssetsName, closed, setUp));
}
