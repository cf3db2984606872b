/*
 * Shows one of two rankings and keeps the loaded ones in pages_, so that switching back needs no
 * new request. SetSheet is the common path: it takes the ranking from pages_ or fetches it, then
 * SetRank fills the rows and SetPage the texts around them. A failed load is stored as null, which
 * counts as not loaded, so the retry button or the next visit asks again.
 */
#include "vip/jackpot/ranking/JackpotRankSheet.h"

#include "data/LobbyGameListData.h"
#include "engine/Console.h"
#include "kit/rewards/ClaimReply.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "ui/loading/LoadingScope.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(JackpotRankSheet);

void JackpotRankSheet::OnCreate() {
  OnTap(LeftButton, [this] { return SetSheet(SheetPage::today); });
  OnTap(RightButton, [this] { return SetSheet(SheetPage::yesterday); });
  OnTap(RetryButton, [this] { return SetSheet(page_); });
  OnTap(ReceiveButton, &JackpotRankSheet::ClickReceiveButton);
  OnTap(HelpButton, [] { LobbyScene::Instance()->OpenJackpotRankHelpWnd(); });
}

Task<> JackpotRankSheet::SetData(SheetPage page) {
  pages_.clear();
  return SetSheet(page);
}

Task<> JackpotRankSheet::Renew() {
  const auto shown = pages_[SheetPage::today];
  // Today's ranking was never loaded or has failed, so there is nothing to renew: SetSheet will
  // fetch it when the page is next chosen.
  if (!shown) co_return;
  const auto data = co_await GetRankData(SheetPage::today);
  // If pages_ no longer holds the ranking from before the wait, SetData or another load has
  // changed it meanwhile, and this result is dropped.
  if (!data || pages_[SheetPage::today] != shown) co_return;
  pages_[SheetPage::today] = data;
  // The new ranking is in pages_ by now, so SetSheet draws it without a request. While yesterday's
  // page is shown, it just waits there.
  if (page_ == SheetPage::today) co_await SetSheet(page_);
}

Task<> JackpotRankSheet::SetSheet(SheetPage page) {
  // Two quick taps can leave two loads under way, and only the latest may store and draw its
  // result. Otherwise a slow answer for today could cover yesterday's page, chosen after it.
  const auto load = loads_.Begin();
  page_ = page;
  Ref<JackpotRankData> data = pages_[page];
  if (!data) data = co_await GetRankData(page);
  if (!load.IsLatest()) co_return;
  pages_[page] = data;
  SetRank(data);
  SetPage(data, page);
}

// Turns each kind of failure into null, whether no reply, a refusal, missing Data or an exception,
// so that callers need only test for null.
Task<Ref<JackpotRankData>> JackpotRankSheet::GetRankData(SheetPage page) {
  try {
    auto request =
        page == SheetPage::today ? JackpotService::GetTodayRank() : JackpotService::GetYesterdayRank();
    const auto reply = co_await request;
    if (reply && reply->IsSuccess() && reply->Data) co_return reply->Data;
    Console::Error(reply ? reply->Message : QStringLiteral("Jackpot Rank Data Is NULL"));
  } catch (...) {
    LogError("the jackpot's ranking", std::current_exception());
  }
  co_return nullptr;
}

void JackpotRankSheet::SetRank(const Ref<JackpotRankData>& data) {
  if (!data) Console::Error(QStringLiteral("Jackpot PlayerRanks Is Null "));
  const size_t count = data ? data->PlayerRank.size() : 0;
  const auto units = Units.All();
  // Runs over the template's rows, not over the players: with 10 rows and 3 players, the last 7
  // rows get null and hide. Players beyond the last row are left out.
  for (size_t index = 0; index < units.size(); ++index)
    units[index]->SetData(index < count ? &data->PlayerRank[index] : nullptr);
  selfRank_ = data ? data->SelfRank : nullptr;
  SelfUnit->SetData(selfRank_ ? &*selfRank_ : nullptr);
  hasFailed_.Set(!data);
  // Also true after a failed load, so hasFailed_ is what tells a failure from a ranking without
  // players.
  isEmpty_.Set(count == 0);
  hasPrizes_.Set(data && std::ranges::any_of(data->PlayerRank, [](const PlayerRank& player) {
                   return !player.PrizeRankAmount.IsZero();
                 }));
}

void JackpotRankSheet::SetPage(const Ref<JackpotRankData>& data, SheetPage page) {
  const bool isToday = page == SheetPage::today;
  // The button of the page on show is off, so a tap can only lead to the other one.
  LeftButton->SetInteractable(!isToday);
  RightButton->SetInteractable(isToday);
  GameTitleText->SetText(TextOf(isToday ? "JackpotRankToday" : "JackpotRankYesterday"));
  RemindText->SetText(TextOf(isToday ? "JackpotRankImmediate" : "JackpotRankCompleted"));
  const SiteTime day = LobbyGameListData::Instance().SiteNow() - std::chrono::days(isToday ? 0 : 1);
  DateTimeText->SetText(Moment::Day(day));
  // The title and the day are already set here, so a failed page still says which ranking it
  // stands for.
  if (!data) return BottomText->SetText({});
  BottomText->SetText(isToday
                          ? TextOf("JackpotRankTodayReward", {{"Reward", Money::Figure(data->PrizeAmount)},
                                                              {"Currency", Money::Sign()}})
                          : TextOf("JackpotRankUnableToReceive"));
}

Task<> JackpotRankSheet::ClickReceiveButton() {
  // Held in a local, because a load during the claim can replace selfRank_, while the amount
  // celebrated must belong to the place that was claimed.
  const Ref<PlayerRank> own = selfRank_;
  if (!own) co_return;
  const PlayerSession::Owner owner;
  Answer<JackpotReceiveData> answer;
  // Without an id no request is sent, and the answer reaches the IsPaid check still empty.
  if (!own->InfoDetailId.isEmpty()) {
    answer = co_await ReceiveJackpotRewardAsync(own->InfoDetailId);
    // Whether the claim went through is unknown here, so both rankings are forgotten and the page
    // is loaded anew.
    if (!answer) co_return co_await SetData(page_);
    UserNotices::Accepted(answer);
  }
  if (!IsPaid(answer)) {
    UserNotices::Toast(TextOf("ThreeRechargeBonusWndUnableCollect"));
    co_return co_await SetData(page_);
  }
  const ActivityBonusData line{.BonusItemType = RouletteBonusItemType::FixedBrl,
                               .BonusNumber = own->PrizeRankAmount,
                               .BonusName = TextOf("JackpotRankTitle")};
  Celebrate({.Lines = {line}, .Owner = owner}, PaidTerms(answer->Data));
  // This path doesn't reload the ranking, so the button is switched off by hand after the payment.
  ReceiveButton->SetInteractable(false);
}

Task<Answer<JackpotReceiveData>> JackpotRankSheet::ReceiveJackpotRewardAsync(QString infoDetailId) {
  // Lives until the coroutine ends, and so spans the whole wait for the reply.
  const LoadingScope loading;
  co_return co_await ClaimReply("the ranking's prize", JackpotService::ReceiveJackpotReward(infoDetailId));
}
