/*
 * Runs the lucky draw's page. Each load arrives in Draw, which stores the detail and picks a
 * medal; ShowWheel fills the wheel for it, and ShowDrawState decides whether the player may draw,
 * must wait or has too low a level. A draw goes through ClickDrawBtn, which asks the server, lets
 * Spin play the result and then celebrates the prize. The steps share the stored detail, which a
 * load may replace while a draw is under way, so code that has waited compares it with the one it
 * began with.
 */
#include "vip/draw/RouletteWnd.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "kit/rewards/ClaimReply.h"
#include "services/PlayerSession.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "vip/draw/RouletteTables.h"

namespace {

// Puts the draw's result into the form of an activity's bonus, so that it can be celebrated like
// one. An answer without a state counts as no draws left.
Reward RewardOfDraw(const RouletteDrawResultData& result, const ActivityDetailData& activity) {
  const ActivityBonusData line{.BonusItemType = result.Type,
                               .BonusNumber = result.PrizeAmount,
                               .BonusName = result.PrizeName,
                               .IconPath = result.Icon,
                               .ApiTypeName = result.ApiTypeName,
                               .CanDrawCount = result.StateData ? result.StateData->CanDrawCount : 0};
  return {{line}, activity.BonusSendWay, activity.Audit};
}

}  // namespace

REGISTER_COMPONENT(RouletteWnd);

void LobbyScene::OpenRouletteWnd(const QString& promotionsId, Action closeAction) {
  ShowWnd<RouletteWnd>(LobbyWindows::RouletteWndAssets, std::move(closeAction), promotionsId);
}

void RouletteWnd::OnCreate() {
  OnTap(SilverBtn, [this] { ClickRouletteBtn(RouletteType::Silver); });
  OnTap(GoldBtn, [this] { ClickRouletteBtn(RouletteType::Gold); });
  OnTap(DiamondBtn, [this] { ClickRouletteBtn(RouletteType::Diamond); });
  OnTap(Wheel->DrawBtn, &RouletteWnd::ClickRouletteDrawBtn);
  OnTap(DrawBtn, &RouletteWnd::ClickDrawBtn);
  OnTap(RecordBtn, [] { UIGlobal::DialogManager().ShowPopRouletteRecord(); });
}

void RouletteWnd::OnDestroy() {
  countdown_.Stop();
  reload_.Cancel();
}

// Closes the page if the detail has no prize data. Prizes() relies on this, as it follows those
// pointers unchecked.
Task<> RouletteWnd::Draw(Ref<ActivityDetailData> detail) {
  if (!detail->RouletteDetailData || !detail->RouletteDetailData->PrizeData) co_return Close();
  // The player may be looking at another medal's wheel. That stays, unless his own medal has changed.
  const bool isHisNew = !activityDetail_ || Prizes().CurrentMedalGrade !=
                                                detail->RouletteDetailData->PrizeData->CurrentMedalGrade;
  // Must come after the comparison above, which needs the old detail, and before the calls below,
  // which read the new one through Prizes().
  activityDetail_ = detail;
  ShowWinners(detail->RouletteDetailData->AnnouncementDatas);
  const bool stays = !isHisNew && Prizes().DicPrizeDatas.Contains(shownMedal_);
  ShowWheel(stays ? shownMedal_ : RouletteTables::CurrentMedal(Prizes()));
  ShowDailyCounts();
  PrizePager->SetData(Prizes().DescDatas, Prizes().CurrentMedalGrade);
  Run(LoadGameNames());
}

QString RouletteWnd::DescriptionOf(const ActivityDetailData& detail) const {
  const auto wheel = detail.ExtJson().VIP_Wheel;
  return wheel.IsCustomAwardIntroduction ? wheel.AwardIntroduction : QString();
}

void RouletteWnd::ShowWinners(const std::vector<RouletteAwardAnnouncementData>& winners) {
  QStringList notices;
  for (const RouletteAwardAnnouncementData& winner : winners)
    notices << TextOf("RouletteWndAnnouncementContent",
                      {{"PlayerName", LobbyGameListData::Instance().WithAreaCode(winner.Username)},
                       {"Currency", Money::Sign()},
                       {"Award", Money::Figure(winner.Amount)}});
  hasWinners_.Set(!notices.isEmpty());
  PanelNotice->SetData(notices);
}

void RouletteWnd::ShowDailyCounts() {
  QVariantList counts;
  for (const VIPRouletteNumData& tier : Prizes().VIPRouletteDatas())
    counts << QVariantMap{
        {"level", tier.StrVIPLevel},
        {"count", TextOf("RouletteWndEveryDayCount", {{"Count", Money::Figure(tier.RouletteNum)}})}};
  // The page shows at most three tiers: of five, the first three remain, and two stay two.
  dailyCounts_.Set(counts.mid(0, 3));
}

// Loads the names of the coupons' games. The wheel doesn't wait for them, because only the coupons' lines
// need them.
Task<> RouletteWnd::LoadGameNames() {
  // A failure is only logged, and the coupons keep their own names.
  try {
    const auto reply = co_await ActivityService::GetRouletteGameNameAsync();
    if (IsAlive() && UserNotices::Accepted(reply)) PrizePager->SetGameNames(reply->Data);
  } catch (...) {
    LogError("the names of the coupons' games", std::current_exception());
  }
}

void RouletteWnd::ClickRouletteBtn(RouletteType tier) {
  const QString medal = RouletteTables::MedalOnTier(Prizes(), tier);
  // The wheel must not change under a running draw. A tier without a medal and the wheel already
  // shown are ignored, too.
  if (!isDrawing_ && !medal.isEmpty() && medal != shownMedal_) ShowWheel(medal);
}

// Stores the medal first, because ShowDrawState reads it. Without a medal the player sees the
// Silver wheel, if that tier has a table.
void RouletteWnd::ShowWheel(const QString& medal) {
  shownMedal_ = medal;
  const RouletteType tier = medal.isEmpty() ? RouletteType::Silver : RouletteTables::TierOf(Prizes(), medal);
  tier_.Set(static_cast<int>(tier));
  if (const PrizeData* table = Prizes().DicPrizeDatas.Find(RouletteTables::MedalOnTier(Prizes(), tier)))
    Wheel->SetData(tier, table->BonusItemDatas);
  ShowDrawState();
}

// Matches the button and the texts to the shown medal. Both timers stop first, or a countdown
// begun for another medal would go on writing its time here.
void RouletteWnd::ShowDrawState() {
  countdown_.Stop();
  reload_.Cancel();
  // Logged out, the button stays active, because ClickDrawBtn answers the tap with the login.
  if (!PlayerInformation::Instance().IsLogin()) {
    DrawBtn->SetCaption(TextOf("RouletteWndTurn"));
    DrawBtn->SetInteractable(true);
    return drawState_.Set("draw");
  }
  const PrizeData* const table = Prizes().DicPrizeDatas.Find(shownMedal_);
  const DrawStateData state = table && table->StateData ? *table->StateData : DrawStateData();
  switch (state.State()) {
    case VIPLevelToDrawState::NotReachedDraw: {
      const auto tiers = Prizes().VIPRouletteDatas();
      const size_t tier = Prizes().GetRouletteType(shownMedal_);
      // A tier beyond the list leaves the level empty instead of reading past its end.
      LevelRestrictionText->SetText(
          TextOf("RouletteWndUsageLevel", {{"Level", tier < tiers.size() ? tiers[tier].StrVIPLevel : ""}}));
      return drawState_.Set("level");
    }
    case VIPLevelToDrawState::NextTime:
      countdown_.Start(state.NextTime(), std::bind_front(&RouletteWnd::ShowCountdown, this));
      return drawState_.Set("wait");
    case VIPLevelToDrawState::CanDraw:
      reload_.Reset();
      // A negative count is shown as 0, and the button is off for it as for 0.
      DrawBtn->SetCaption(TextOf("RouletteWndTurnCount",
                                 {{"Count", Money::Figure(std::max(state.CanDrawCount, Decimal(0)))}}));
      DrawBtn->SetInteractable(state.CanDrawCount > 0);
      return drawState_.Set("draw");
  }
}

void RouletteWnd::ShowCountdown(std::chrono::seconds left) {
  LockTimeText->SetText(CountDown::Format(left).replace(':', " : "));
  if (left.count() > 0) return reload_.Reset();
  // The time is up, but only a load can tell whether the server has opened the draw.
  reload_.After([this] { Run(ReloadAfterCountdown()); });
}

Task<> RouletteWnd::ReloadAfterCountdown() {
  const auto before = activityDetail_;
  co_await Reload();
  // The same detail means that the load brought nothing new, so Draw hasn't refreshed the page.
  // Showing the state again restarts the countdown, which leads to the next attempt if the wait
  // still holds.
  if (activityDetail_ == before) ShowDrawState();
}

// Handles the button in the middle of the wheel. Where the player can't draw, it says why, as the text below
// the wheel does.
void RouletteWnd::ClickRouletteDrawBtn() {
  if (drawState_.Get() == "level") return UserNotices::Toast(LevelRestrictionText->Text());
  if (drawState_.Get() == "wait")
    return UserNotices::Toast(TextOf("RouletteWndNextDraw") + ' ' + LockTimeText->Text());
  // On another medal's wheel the tap does nothing, since ClickDrawBtn draws for the player's own
  // medal whatever is shown.
  if (!PlayerInformation::Instance().IsLogin() || shownMedal_ == Prizes().CurrentMedalGrade)
    Run(ClickDrawBtn());
}

Task<> RouletteWnd::ClickDrawBtn() {
  if (!PlayerInformation::Instance().IsLogin()) co_return UIGlobal::DialogManager().ShowPopLogin();
  // Held for the whole draw: a load meanwhile may replace activityDetail_, but the prize belongs
  // to the activity it was drawn in.
  const auto activity = activityDetail_;
  const QString medal = Prizes().CurrentMedalGrade;
  const PrizeData* const table = Prizes().DicPrizeDatas.Find(medal);
  const Ref<DrawStateData> state = table ? table->StateData : nullptr;
  if (isDrawing_ || !state || state->State() != VIPLevelToDrawState::CanDraw || state->CanDrawCount <= 0)
    co_return;

  // Set before the first co_await, so that a second tap during the request or the spin is turned
  // away above.
  isDrawing_ = true;
  isDrawingShown_.Set(true);
  const auto ended = qScopeGuard([this] {
    isDrawing_ = false;
    if (IsAlive()) isDrawingShown_.Set(false);
  });
  // Taken before the request, so that the prize isn't shown to another player who has logged in by
  // the time the wheel stops.
  const PlayerSession::Owner owner;
  const auto result = co_await LuckyDrawAsync();
  if (!result) co_return;
  try {
    co_await Spin(medal, result);
  } catch (const ObjectGone&) {
    // The player has left the wheel, but the prize is his: he is told all the same.
  }
  if (owner.Now() == PlayerSession::Presence::Replaced) co_return;
  Reward reward = RewardOfDraw(*result, *activity);
  reward.Owner = owner;
  Celebrate(reward, PaidTerms(*result));
}

// Gives null unless the server has granted a prize. A refusal is told to the player, and the page
// reloads in either case.
Task<Ref<RouletteDrawResultData>> RouletteWnd::LuckyDrawAsync() {
  const auto reply = co_await ClaimReply(
      "a lucky draw",
      ActivityService::LuckyDrawAsync(ActivityId(), Prizes().CurrentVipGrade, Prizes().CurrentMedalGrade));
  if (reply && reply->IsSuccess() && reply->Data) co_return reply->Data;
  if (reply) UserNotices::ToastRefusal(reply->Message);
  // The player may have used his draws on another device.
  if (IsAlive()) Run(Reload());
  co_return nullptr;
}

// Turns to the drawn medal's wheel if another is shown, scrolls it into view and covers the page
// with the mask until the wheel stops.
Task<> RouletteWnd::Spin(QString medal, Ref<RouletteDrawResultData> result) {
  const auto drawnOn = activityDetail_;
  if (shownMedal_ != medal) ShowWheel(medal);
  ScrollViewItem::Around(Wheel->Object())->ScrollTo({0, 0}, 0.3);
  SpiningMask->setVisible(true);
  co_await Wheel->ShowRouletteDrawResult(*result);
  SpiningMask->setVisible(false);

  // A load during the spin has brought a newer state than the draw's answer.
  if (activityDetail_ != drawnOn) co_return;
  // Without a state in the answer the draws left are unknown, so the server is asked.
  if (!result->StateData) co_return Run(Reload());
  // Updates the stored detail in place and spares a load: if the answer leaves 2 draws, the
  // button's count turns to 2 at once.
  Prizes().DicPrizeDatas[medal].StateData = result->StateData;
  ShowDrawState();
}
