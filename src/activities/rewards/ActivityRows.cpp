/*
 * Turns the player's participation result into the finished rows of the Activity tab. Of decides
 * the order and passes the members that are present to the RowOf overload for their type, which
 * fills pages with translated, formatted text. Most overloads end in RowTo, which adds the common
 * button, with an action from PageOf, ListedPageOf or JackpotPage. These actions run at the tap,
 * long after the result may be gone, so they capture their values by copy. An overload with
 * nothing to show returns a row without pages, and Of drops such rows at the end.
 */
#include "activities/rewards/ActivityRows.h"

#include "activities/payment_rebates/RebateTerms.h"
#include "activities/rewards/UnclaimedReward.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "data/activity/ActivityData.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/UIComponent.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "vip/jackpot/lottery/JackpotLottery.h"

namespace ActivityRows {
namespace {

using Action = std::function<void()>;
using Page = ActivityRow::Page;
using ActivityService::ArtOf;
// Where the buttons lead

Action PageOf(ActivityType type, const QString& activityId) {
  // The reference parameter is captured as a QString of its own, so the action stays valid after
  // the participation result is destroyed.
  return [=] { LobbyScene::Instance()->OpenActivityPage(type, activityId); };
}

// Leads to the lobby's activity of that kind: the one with the name, else the first.
Action ListedPageOf(ActivityType type, const QString& name = {}) {
  // The lobby's list is read at the tap and not when the row is built, so the action works with
  // the activities listed at that moment.
  return [type, name] {
    // This has to be a copy, because the next line erases the entries of other kinds from it.
    auto listed = ActivityData::Instance().LobbyActivityList();
    std::erase_if(listed, [type](const ActivityListData& each) { return each.Type != type; });
    if (listed.empty()) return UserNotices::Toast(TextOf("AccountDetailNoDataActivities"));
    // Without a match, as when the caller gave no name and no listed activity has an empty one,
    // the first activity of the kind is opened. The empty list was dealt with above, so front() is
    // valid.
    const auto named = std::ranges::find(listed, name, &ActivityListData::ActivityName);
    const QString& activityId = (named == listed.end() ? listed.front() : *named).ActivityId;
    if (type == ActivityType::Rookie) return LobbyScene::Instance()->OpenActivityWnd({}, type, activityId);
    LobbyScene::Instance()->OpenActivityPage(type, activityId);
  };
}

Action JackpotPage(bool jumpToExchange) {
  return [=] { LobbyScene::Instance()->OpenJackpotWnd({}, jumpToExchange); };
}

// An empty `go` is allowed: the caption is still set, so the button shows but is greyed.
ActivityRow RowTo(Action go, const char* art, std::vector<Page> pages) {
  return {art, std::move(pages), TextOf("EventAndRewardGo"), std::move(go)};
}

QString PoolText(const Decimal& amount) {
  return Money::Signed(JackpotLottery::FormatCurrencyValue(amount));
}

// The rows

ActivityRow RowOf(const RookieParticipationResult& bonus) {
  // The rookie activity may be absent from the list. Title and picture are then empty, and
  // EARActivityUnit loads no picture for an empty path, but the bonus and the button still show.
  const auto listed = ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::Rookie);
  return {.Art = ArtOf(ActivityType::Rookie),
          .Pages = {{listed ? listed->ActivityName : QString(),
                     {{TextOf("EventAndRewardWaitsForYou"), Money::Text(bonus.RewardAmount)}}}},
          .Button = TextOf("EventAndRewardGoToActivityButtonText") + u' ' + Money::Text(bonus.RewardAmount),
          .Go = ListedPageOf(ActivityType::Rookie),
          .IsLarge = true,
          .Picture = listed ? listed->ActivityImage : QString()};
}

// Serves both the recharge and the withdrawal rebate; rebate.Type selects the title, the art and
// the page to open.
ActivityRow RowOf(const PerRebateResult& rebate) {
  // A rebate without ways gives a row without pages, which Of removes.
  if (rebate.Ways.empty()) return {};
  const char* const title = rebate.Type == ActivityType::Per_Recharge_Rebate
                                ? "EventAndRewardPerRechargeRebateTitle"
                                : "EventAndRewardPerWithdrawRebateTitle";
  ActivityRow row = RowTo(PageOf(rebate.Type, rebate.ActivityId), ArtOf(rebate.Type), {{TextOf(title)}});
  // The figure is added only if there is a text for it, so the page may have a title and no
  // figures.
  if (const QString best = RebateTerms::BestText(rebate.Ways); !best.isEmpty())
    row.Pages.front().Figures.push_back({TextOf("ActivityUpTo"), best});
  // Ways that aren't active get no channel icon.
  for (const RebateDetailList& way : rebate.Ways) {
    if (way.IsActive)
      row.Channels.push_back(
          {FilePathMgr::GetChannelImagePath(way.ChannelImagePath, way.Channel), way.RecommendTag});
  }
  return row;
}

// With spins left the button leads to the wheel and no countdown runs. Without them the button is
// greyed and the page counts down to NextTimeTimestamp.
ActivityRow RowOf(const WheelParticipationResult& wheel) {
  static const QStringList kTiers{"RouletteWndSilverRoulette", "RouletteWndGoldRoulette",
                                  "RouletteWndDiamondRoulette"};
  // The id is the index into kTiers, so 0 is silver and 2 is diamond. value() returns an empty
  // string for an index outside the list, such as 3, and the note then becomes "?". The order of
  // kTiers must therefore follow the ids.
  const QString tier = kTiers.value(wheel.VipWheelId);
  const bool canSpin = wheel.Count != 0;
  return RowTo(canSpin ? PageOf(ActivityType::Wheel, wheel.ActivityId) : Action(), ArtOf(ActivityType::Wheel),
               {{.Title = TextOf("EventAndRewardVIPWheel"),
                 .Figures = {{TextOf("EventAndRewardSpins"), QString::number(wheel.Count)}},
                 .Note = tier.isEmpty() ? "?" : TextOf(tier),
                 .CountsDownTo = canSpin ? 0 : wheel.NextTimeTimestamp}});
}

// Makes one figure for each bonus tier, and a deposit button that is greyed once today's deposit
// is made.
ActivityRow RowOf(const DayFirstRechargeParticipationResult& offer) {
  std::vector<BonusConfig> tiers = offer.BonusConfig;
  // The highest bonus goes first, since a page's first figure is the one that matters most. Tiers
  // with bonuses of 5, 20 and 10 come out as 20, 10, 5, and equal bonuses keep their given order.
  std::ranges::stable_sort(tiers, std::greater(), &BonusConfig::Bonus);
  Page page{TextOf("EventAndRewardFirstDailyDeposit")};
  for (const BonusConfig& tier : tiers) {
    const TextData values{{"Amount", Money::Text(tier.Recharge)}, {"Bonus", Money::Figure(tier.Bonus)}};
    page.Figures.push_back(
        {TextOf("EventAndRewardFirstDailyDepositContent", values), u'+' + Money::Figure(tier.Bonus) + u'%'});
  }
  const char* const art = ArtOf(ActivityType::Day_First_Recharge);
  // A caption without an action makes the button a greyed "deposited" mark. Of uses the same flag
  // to move this row to the end.
  if (offer.TodayDeposited) return {art, {page}, TextOf("EventAndRewardDeposited")};
  return {
      art, {page}, TextOf("FirstRechargeCashbackDeposit"), [] { LobbyScene::Instance()->OpenDepositWnd(); }};
}

// What a pool's time type decides for its page: the place among the pages, the key of the title's
// second half (null for none) and the period as text.
struct PoolPeriod {
  int Place;
  const char* LabelKey;
  QString Text;
};

PoolPeriod PeriodOf(const LotteryParticipationResult& pool) {
  using Moment::DayOfYear;
  using PatternExtensions::ToCustomString;
  // One second past the end turns an end at 23:59:59 into midnight of the next day. A daily pool
  // that ends on 7 May at 23:59:59 is thus labelled 8 May, and a monthly one that ends on 31 May
  // is labelled June. The hourly case uses the unshifted end time.
  const SiteTime end = pool.EndTime() + std::chrono::seconds(1);
  switch (pool.PoolType) {
    case JackpotLotteryPoolTimeType::hour:
      return {1, "EventAndRewardPerHour",
              ToCustomString(pool.StartTime(), "HH:mm") + " - " + ToCustomString(pool.EndTime(), "HH:mm")};
    case JackpotLotteryPoolTimeType::day:
      return {2, "EventAndRewardDaily", DayOfYear(end)};
    case JackpotLotteryPoolTimeType::week:
      return {3, "EventAndRewardWeekly", DayOfYear(pool.StartTime()) + " - " + DayOfYear(end)};
    case JackpotLotteryPoolTimeType::month:
      return {4, "EventAndRewardPerMonth", Moment::Month(end)};
    default:
      // A time type not handled above sorts after the known ones and has no label, so its page is
      // titled plain "Jackpot" with an empty note.
      return {5, nullptr, {}};
  }
}

// Makes one row with a page for each pool, from hourly to monthly. The list is taken by value so
// that it can be sorted without touching the participation result. An empty list gives no pages,
// and Of then drops the row.
ActivityRow RowOf(std::vector<LotteryParticipationResult> pools) {
  // Pools of the same time type share a Place, and the stable sort leaves them in the order in
  // which they came.
  std::ranges::stable_sort(pools, {}, [](const auto& pool) { return PeriodOf(pool).Place; });
  std::vector<Page> pages;
  for (const LotteryParticipationResult& pool : pools) {
    const PoolPeriod period = PeriodOf(pool);
    pages.push_back(
        {period.LabelKey ? QString("Jackpot-" + TextOf(period.LabelKey)) : QString("Jackpot"),
         {{TextOf("EventAndRewardPrizePool"), PoolText(pool.PoolAmount)},
          {TextOf("EventAndRewardMyInvestment"), UnclaimedReward::CoinText(pool.ParticipateAmount)},
          {TextOf("EventAndRewardChance"),
           PatternExtensions::ToCustomString(pool.WinningProbability, true) + u'%'}},
         period.Text,
         pool.EndTimeTimestamp});
  }
  return RowTo(JackpotPage(false), "chest", std::move(pages));
}

// Has two forms: the progress of a running audit, or the offer to exchange with a button to the
// jackpot's exchange.
ActivityRow RowOf(const ExchangeParticipationResult& exchange) {
  const QString title = TextOf("EventAndRewardExchange");
  const char* const art = ArtOf(ActivityType::Jackpot_Exchange);
  // Both conditions must hold for the progress form. That row gets neither caption nor action, so
  // it shows no button while the audit runs.
  if (exchange.AuditValidityTime > 0 && exchange.Status == u"inProgress") {
    return {art,
            {{title,
              {{TextOf("EventAndRewardReddming"), Money::Text(exchange.TotalAmount)},
               {TextOf("EventAndRewardAuditPointCalculation"),
                Money::Figure(exchange.PrizeAmount) + " x " + Money::Figure(exchange.AuditMultiple)},
               {TextOf("EventAndRewardProgress"),
                Money::Figure(exchange.EffectBetAmount) + " / " + Money::Figure(exchange.AuditPoint)}},
              TextOf("EventAndRewardAuditTime") + u' ' + Moment::Text(exchange.AuditValidityDataTime())}}};
  }
  // The trimmed currency text is used twice below, after the usable amount and inside the exchange
  // rate, where the surrounding text supplies its own spacing.
  const QString coin =
      TextOf("EventAndRewardCoinText", {{"Amt", LobbyGameListData::Instance().CurrencyName}}).trimmed();
  return RowTo(
      JackpotPage(true), art,
      {{title,
        {{TextOf("EventAndRewardRedeemPollBonus"), Money::Text(exchange.PrizeAmountTotal)},
         {TextOf("EventAndRewardAvailableForYou"), Money::Figure(exchange.UsableCurrency) + u' ' + coin},
         {TextOf("EventAndRewardExchangeRate"),
          TextOf("JackpotExchangeRate",
                 {{"currency", coin}, {"money", Money::Text(exchange.ExchangeProbability)}})}}}});
}

// Each of the four bonuses is optional and becomes a page of its own if present. The pages share
// one title, and the note tells which bonus is meant.
ActivityRow RowOf(const RecommendParticipationResult& invited) {
  const auto people = [](int count) -> QString {
    return QString::number(count) + u' ' + TextOf("EventAndRewardPeople", {{"Count", count}});
  };
  const auto above = [](const char* key, const Decimal& amount) {
    return TextOf(key, {{"Amount", Money::Text(amount)}});
  };
  // Generic because the bonus parts differ in type; it needs TotalBonus and TotalPlayerNum, and
  // joins them as "reward / people".
  const auto sumOf = [&](const auto& part) -> ActivityRow::Figure {
    return {TextOf("EventAndRewardAccumulatedRewards"),
            Money::Text(part->TotalBonus) + " / " + people(part->TotalPlayerNum)};
  };
  std::vector<Page> pages;
  // `below` becomes the second figure, under the task and its bonus.
  const auto add = [&](const char* nameKey, const QString& task, const Decimal& bonus,
                       ActivityRow::Figure below) {
    pages.push_back(
        {TextOf("EventAndRewardInviteFriends"), {{task, Money::Text(bonus)}, below}, TextOf(nameKey)});
  };
  if (const auto& part = invited.RegisterBonus)
    add("EventAndRewardRegistrationReward", TextOf("EventAndRewardDownloadAndRegister"), part->Bonus,
        sumOf(part));
  if (const auto& part = invited.RechargeBonus)
    add("EventAndRewardRechargeBonus", above("EventAndRewardRechargeMoreThan", part->RechargeNum),
        part->RechargeBonus, sumOf(part));
  if (const auto& part = invited.BetBonus)
    add("EventAndRewardBettingReward", above("EventAndRewardBetAbove", part->BonusNum), part->Bonus,
        sumOf(part));
  // This bonus doesn't use sumOf: its second figure tells how many friends are needed, with ExtNum
  // both in the label and as the value.
  if (const auto& part = invited.ExtraBonus) {
    add("EventAndRewardAdditionalReward", TextOf("EventAndRewardExtraBouns"), part->Bonus,
        {TextOf("EventAndRewardFriendRegisteredDepositedBet", {{"Num", QString::number(part->ExtNum)}}),
         people(part->ExtNum)});
  }
  // The row is still returned after the error is logged, but without pages, so Of removes it.
  if (pages.empty())
    Console::Error(QStringLiteral("Activity Invite Friends 'RecommendParticipationResult' Data is null."));
  return RowTo(ListedPageOf(ActivityType::Recommend), ArtOf(ActivityType::Recommend), std::move(pages));
}

// The unclaimed total comes first, followed by a figure with the head count of each team level.
// Without levels the total stands alone.
ActivityRow RowOf(const CommissionParticipationResult& commission) {
  Page page{TextOf("EventAndRewardCommission"),
            {{TextOf("EventAndRewardUnclaimed"), Money::Text(commission.TeamTotal)}}};
  for (const TeamNumMap& level : commission.TeamNumMap)
    page.Figures.push_back(
        {TextOf("EventAndRewardLevel") + u' ' + level.LevelId, QString::number(level.LevelNum)});
  return RowTo(ListedPageOf(ActivityType::Commission), ArtOf(ActivityType::Commission), {page});
}

// PageOf gets the MessageId here in place of an activity id.
ActivityRow RowOf(const RebateParticipationResult& rebate) {
  return RowTo(PageOf(ActivityType::Rebate_Water, rebate.MessageId), ArtOf(ActivityType::Rebate_Water),
               {{rebate.TypeName,
                 {{TextOf("EventAndRewardTomorrowEarnings", {{"Rate", Money::Figure(rebate.Percent)}}),
                   Money::Text(rebate.NextDayReward)},
                  {TextOf("EventAndRewardTodayBet"), Money::Text(rebate.BetAmount)}}}});
}

// Several of these activities can run at once, so the name is passed on to ListedPageOf to find
// the right one. It is also the page's note, as the title is the same for all of them.
ActivityRow RowOf(const ProfitLossParticipationResult& cover) {
  return RowTo(ListedPageOf(ActivityType::Profit_Loss, cover.ActivityName), ArtOf(ActivityType::Profit_Loss),
               {{TextOf("EventAndRewardProfitLoss"),
                 {{TextOf("EventAndRewardTomorrowBonus", {{"Rate", Money::Figure(cover.Percent)}}),
                   Money::Text(cover.NextDayReward)},
                  {TextOf("EventAndRewardReplenishmentFund"), PoolText(cover.BetAmount.Abs())}},
                 cover.ActivityName}});
}

// The row has no button, because no caption is set. The note and the countdown go together:
// EARActivityUnit counts down only to a time above 0, and the note is left empty in the same case.
ActivityRow RowOf(const RankingParticipationResult& rank) {
  return {
      ArtOf(ActivityType::EveryBetRanking),
      {{.Title = TextOf("EventAndRewardRanking"),
        .Figures = {{TextOf("EventAndRewardPrize"), Money::Text(rank.PrizeAmount)},
                    {TextOf("EventAndRewardTodayBet"), Money::Text(rank.BetAmount)},
                    {TextOf("EventAndRewardDistanceToRank", {{"Rank", QString::number(rank.RankBetween)}}),
                     Money::Text(rank.Difference)}},
        .Note = rank.RankCaculateDate > 0 ? TextOf("EventAndRewardCountdown") : QString(),
        .CountsDownTo = rank.RankCaculateDate}}};
}

// Abs() drops the sign of this week's result, since the label already calls it a loss.
ActivityRow RowOf(const ProfitLossWeekResult& week) {
  return RowTo(PageOf(ActivityType::Profit_Loss_Week, week.ActivityId), ArtOf(ActivityType::Profit_Loss_Week),
               {{week.ActivityName,
                 {{TextOf("EventAndRewardWeelLossNextWeekBonus", {{"Percent", Money::Figure(week.Percent)}}),
                   Money::Text(week.ReceiveMoneyNextWeek)},
                  {TextOf("EventAndRewardLossThisWeek"), Money::Text(week.ProfitLossThisWeek.Abs())}}}});
}

}  // namespace

// An absent rookie result counts as no newcomer. Of relies on this check before it dereferences
// the result.
bool IsNewcomer(const ActivityParticipationResult& result) {
  return result.RookieParticipationResult && !result.RookieParticipationResult->RewardStatus;
}

std::vector<ActivityRow> Of(const ActivityParticipationResult& result) {
  // Nothing else is added for a newcomer, whatever other members the result holds.
  if (IsNewcomer(result)) return {RowOf(*result.RookieParticipationResult)};

  std::vector<ActivityRow> rows;
  // Takes whatever can be tested and dereferenced, an optional member as well as a plain pointer,
  // and skips it when empty. The type behind it selects the RowOf overload.
  const auto add = [&rows](const auto& member) {
    if (member) rows.push_back(RowOf(*member));
  };
  const auto& wheel = result.WheelParticipationResult;
  const auto& deposit = result.DayFirstRechargeParticipationResult;
  // An absent wheel or deposit offer makes its flag false. It then reaches the second add below,
  // which skips it.
  const bool canSpin = wheel && wheel->Count != 0;
  const bool canDeposit = deposit && !deposit->TodayDeposited;
  add(result.PerRechargeRebateResult);
  add(result.PerWithdrawRebateResult);
  // The wheel and the deposit offer are each added at one of two places, here or at the end, with
  // opposite conditions. If a spin is left but today's deposit is made, the wheel stands here and
  // the deposit comes last. A change to one condition needs the same change in its counterpart, or
  // the row appears twice or not at all.
  if (canSpin) add(wheel);
  if (canDeposit) add(deposit);
  // The address of a member is never null, so the overload runs for an empty list too and returns
  // a row without pages.
  add(&result.LotteryParticipationResultList);
  add(result.ExchangeParticipationResult);
  add(result.RecommendParticipationResult);
  add(result.CommissionParticipationResult);
  // Only the first rebate gets a row. The check for emptiness must come first, as front() is
  // undefined on an empty list.
  if (!result.RebateParticipationResult.empty()) add(&result.RebateParticipationResult.front());
  for (const auto& cover : result.ProfitLossParticipationResult) add(&cover);
  add(result.RankingParticipationResult);
  add(result.ProfitLossWeekResult);
  if (!canSpin) add(wheel);
  if (!canDeposit) add(deposit);
  // EARActivityUnit shows page 0 as soon as it gets a row, so a row without pages must not leave
  // this function.
  std::erase_if(rows, [](const ActivityRow& row) { return row.Pages.empty(); });
  return rows;
}

}  // namespace ActivityRows
