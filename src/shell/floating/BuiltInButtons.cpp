// The floating buttons that the client knows by itself: rewards, red packets and the newcomer's bonus.

#include <QScopeGuard>

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/activity/PacketData.h"
#include "engine/Attempt.h"
#include "services/activity/ActivityInfo.h"
#include "services/site/PublicConfig.h"
#include "shell/entry/PacketQueue.h"
#include "shell/entry/PopupProcess.h"
#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/floating/WaitingRewards.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/CountDown.h"
#include "ui/text/Money.h"

using namespace LobbyWindows;

namespace {

// Gives null while the store holds no activity info, which CreateRookieButton treats like an offer
// that is off.
Ref<RookieConfigInfo> RookieOffer() {
  const auto& info = ActivityData::Instance().ActivityInfoData;
  return info ? info->RookieConfigData : nullptr;
}

// Takes the first match in the list's order, not the soonest. Countdown is a point in Unix
// milliseconds rather than a duration, so a value above 0 may already lie in the past, and
// CreatePacketButton has to deal with that.
std::optional<PacketGrabTrigger> ComingTrigger() {
  for (const PacketGrabTrigger& trigger : ActivityData::Instance().PacketGrabTriggerDataList) {
    if (trigger.IsDisplay && trigger.Countdown > 0) return trigger;
  }
  return std::nullopt;
}

}  // namespace

// An empty result leaves the entry out of the group, and it doesn't count towards the group's
// limit.
FloatingActionButtonManager::Button FloatingActionButtonManager::CreateBuiltInButton(
    const PopupLayerModel& popupLayer) {
  if (popupLayer.CollapseFixedButton == "activityReward") return CreateRewardButton();
  if (popupLayer.CollapseFixedButton == "gifts") return CreatePacketButton();
  if (popupLayer.CollapseFixedButton == "bonus") return CreateRookieButton();
  Console::Warning(popupLayer.CollapseButtonType + QStringLiteral(" 尚未實作 , 並不支持"));
  return {};
}

// The lobby is used unchecked in these builders, because UpdateDataCallBack returns before
// building when there is none.
FloatingActionButtonManager::Button FloatingActionButtonManager::CreateRewardButton() {
  if (!PlayerInformation::Instance().IsLogin() ||
      LobbyScene::Instance()->IsCurrentWnd(GiveawayWndAssets.AssetsName))
    return {};
  // One snapshot feeds both the text and the number, so they can't disagree. With nothing unseen
  // the button still appears, but bare.
  const WaitingRewards rewards = WaitingRewards::Now();
  return UIButtonDraggableData{.Key = "EventAndRewardNotifications",
                               .ContentText = rewards.HasUnseen ? rewards.Text() : QString(),
                               .ReddotText = rewards.HasUnseen ? Money::Figure(rewards.Count) : QString(),
                               .IconName = "redeem",
                               .AnimAddresableName = "anim_activity_img_icon_VFX",
                               .OnClickAction = [this] { Run(OpenRewards()); }};
}

Task<> FloatingActionButtonManager::OpenRewards() {
  // A second tap during the loading ends here. The guard below is set up only after this check, so
  // the ignored tap doesn't clear the flag of the running one.
  if (std::exchange(isOpeningRewards_, true)) co_return;
  const auto done = qScopeGuard([this] { isOpeningRewards_ = false; });
  // Taken before the wait, so that a change of login during it shows afterwards and the former
  // player's rewards don't pop up.
  const PlayerSession::Ticket session;
  co_await Attempt("the rewards' tip",
                   [&] { return ActivityData::Instance().GetActivityUnReceiveTipAsync(); });
  if (IsAlive() && session.IsCurrent())
    UIGlobal::DialogManager().ShowPopupEventAndRewardTips(EventAndRewardTab::Activity);
}

// Tries three cases in order: the activity's page for a guest, packets that can be grabbed now,
// then one that is still to come.
FloatingActionButtonManager::Button FloatingActionButtonManager::CreatePacketButton() {
  // Each rebuild decides anew whether the server must be asked again. Without this, an asking
  // planned for an earlier trigger would still go out.
  lookForPacket_.Cancel();
  if (LobbyScene::Instance()->IsCurrentWnd(PacketGrabWndAssets.AssetsName)) return {};
  UIButtonDraggableData button{
      .Key = "SurprisePack", .IconName = "mail", .AnimAddresableName = "anim_gift_img"};
  const auto pageOf = [](const QString& activityId) {
    return [activityId] { LobbyScene::Instance()->OpenActivityPage(ActivityType::GrabPacket, activityId); };
  };
  // Stays empty when no case applies, and then there is no button.
  Action open;
  if (!PlayerInformation::Instance().IsLogin()) {
    const auto activity =
        ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::GrabPacket);
    if (activity) open = pageOf(activity->ActivityId);
  } else if (const auto triggers = PacketQueue::OpenToGrab(); !triggers.empty()) {
    open = [triggers] { PacketQueue::Grab(triggers); };
  } else if (const auto coming = ComingTrigger()) {
    open = pageOf(coming->MessageId);
    button.Countdown = coming->Countdown;
    // Runs when the button's countdown ends, or through lookForPacket_ if the time has already
    // passed. With a Countdown of 1,000,000 and a clock at 1,000,500 it is the latter.
    // EndPacketCountdown rebuilds the buttons and so comes back here, which repeats the asking as
    // long as the server still reports the old time.
    button.CountdownEndAction = [this, coming] { Forget("a packet's time", EndPacketCountdown(*coming)); };
    // The countdown may have ended only by this device's clock, so the server is asked again.
    if (CountDown::AtUnixMilliseconds(coming->Countdown) <= Clock::Instance().Now())
      lookForPacket_.After(button.CountdownEndAction);
  }
  if (!open) return {};
  button.OnClickAction = [this, open] {
    open();
    SwitchWndHandle(PacketGrabWndAssets.AssetsName);
  };
  return button;
}

// The trigger is taken by value because the button that started this may be replaced during the
// wait.
Task<> FloatingActionButtonManager::EndPacketCountdown(PacketGrabTrigger trigger) {
  const PlayerSession::Ticket session;
  co_await ActivityData::Instance().GetPacketGrabTriggerAsync();
  if (!IsAlive() || !session.IsCurrent()) co_return;
  // Comes before the checks below, so the buttons are up to date even if no popup follows.
  UpdateDataCallBack();
  // During a game the packet waits in the store's queue.
  if (!PacketData::Instance().CheckGrabNeedShow(trigger) ||
      LobbyScene::Instance()->IsCurrentWnd(PlayGameWndAssets.AssetsName))
    co_return;
  const auto refreshed = ActivityData::Instance().GetPacketGrabTriggerDataList(trigger.MessageId);
  if (!refreshed)
    co_return Console::Error(QStringLiteral("Can't found 'PacketGrabTrigger' after countdown completed"));
  // The server still counts, so the packet isn't due yet. The rebuild above has already dealt with
  // the new time.
  if (refreshed->Countdown > 0) co_return;
  // The packet is due, so the waits between askings start afresh for the next one.
  lookForPacket_.Reset();
  PopupProcess::ShowInTurn([due = *refreshed](PopupProcess::Action next) {
    // A popup with packets that stood open may have gone on to this one.
    if (PacketData::Instance().CheckGrabNeedShow(due))
      UIGlobal::DialogManager().ShowPopPacketPage(PacketData::PacketOf(due), {}, std::move(next));
  });
}

FloatingActionButtonManager::Button FloatingActionButtonManager::CreateRookieButton() {
  const auto rookie = RookieOffer();
  if (!rookie || !rookie->IsActive || rookie->HasApplied || rookie->HasLimitReached) return {};
  // Someone who has recharged without meeting the condition gets no button. Before a recharge the
  // offer is still shown, and once the condition is met the button changes to its second look.
  if (rookie->HasRecharged && !rookie->IsConditionMet) return {};
  if (LobbyScene::Instance()->IsCurrentWnd(RookieAssets.AssetsName)) return {};

  const bool isDue = rookie->IsConditionMet;
  const QString text = TextOf(isDue ? "FloatButtonRookieGet" : "FloatButtonRookieGetFree",
                              {{"coin", Money::Text(rookie->Amount)}});
  // The id is copied, since the tap may come after the store has replaced the offer.
  const auto open = [this, activityId = rookie->ActivityId] {
    LobbyScene::Instance()->OpenActivityPage(ActivityType::Rookie, activityId);
    SwitchWndHandle(RookieAssets.AssetsName);
  };
  return UIButtonDraggableData{.Key = "NewcomerBonus",
                               .ContentText = PlayerInformation::Instance().IsLogin() ? text : QString(),
                               .IconName = isDue ? "lock_open" : "savings",
                               .AnimAddresableName = isDue ? "anim_newbiebonus_img_treasure_small02"
                                                           : "anim_newbiebonus_img_treasure_small01",
                               .OnClickAction = open};
}
