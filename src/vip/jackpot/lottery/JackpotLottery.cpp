/*
 * Runs the lottery's panel, from the server's pools to the tags, the prize, the stakes and the
 * countdown. SetData and Renew fetch the pools and pass them to ShowPools, which stores them and
 * has InitTimeTags choose a tag. ClickTag then makes one pool the selected one, on which the
 * buttons and the countdown work. When its draw ends, the panel reloads through the record's
 * UpdateAction and keeps looking for the next draw on a timer.
 */
#include "vip/jackpot/lottery/JackpotLottery.h"

#include "app/UIGlobal.h"
#include "core/assets/FilePathMgr.h"
#include "data/DataOrLog.h"
#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/SiteSettingData.h"
#include "services/jackpot/JackpotService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"
#include "vip/jackpot/lottery/DrawPeriod.h"

namespace {

constexpr int kPauseBetweenLooks = 60'000;  // milliseconds

}  // namespace

REGISTER_COMPONENT(JackpotStakes);
REGISTER_COMPONENT(JackpotLottery);

void JackpotStakes::SetData(const JackpotLotteryPool& pool, const QString& currencyName) {
  const auto brief = [](const Decimal& value) {
    return LobbyGameListData::Instance().FormatNumberWithUnit(value, 2, 1);
  };
  MyMoneyTitleText.Set(TextOf("JackpotLotteryMyMoney", {{"Currency", currencyName}}));
  TotalMoneyTitleText.Set(TextOf("JackpotLotteryTotalMoney", {{"Currency", currencyName}}));
  MyMoneyText.Set(brief(pool.ParticipatedAmount));
  JoinPlayerCountText.Set(brief(pool.ParticipateTotalCount));
  TotalMoneyText.Set(brief(pool.ParticipateTotalAmount));
  JackpotProbabilityText.Set(
      PatternExtensions::ToCustomString(PatternExtensions::ToDecimal(pool.WinningProbability), true) + '%');
}

QString JackpotLottery::FormatCurrencyValue(const Decimal& value) {
  // A value equal to its own truncation counts as whole, so 12.00 is written without decimals and
  // 12.5 with two.
  return LobbyGameListData::Instance().MoneyPattern().Format(value, value == value.Truncate() ? "N0" : "N2");
}

void JackpotLottery::OnCreate() {
  OnTap(JoinButton, [this] { ClickJoinButton(); });
  OnTap(HistoryButton, &JackpotLottery::ClickHistoryButton);
  OnTap(HelpButton, &JackpotLottery::ClickHelpButton);
  // The action is read from record_ at the tap, so it is the one that came with the latest data.
  OnTap(RetryButton, [this] { return record_.UpdateAction(false); });
  if (const auto& custom = SiteSettingData::Instance().CustomJackpotInfo();
      IconCoinImage && custom && !custom->CoinUrl.isEmpty())
    IconCoinImage->Load(FilePathMgr::GetSiteImaegPath(custom->CoinUrl));
}

Task<> JackpotLottery::SetData(PlatformCurrencyData record) {
  // Taken before the wait: if SetData is called again meanwhile, this call's reply is dropped,
  // even when it arrives last.
  const auto load = loads_.Begin();
  const auto data = co_await DataOrToast("the lottery", JackpotService::GetJackpotLotteryInfo());
  if (load.IsLatest()) ShowPools(std::move(record), data);
}

Task<> JackpotLottery::Renew() {
  if (!hasPool_.Get()) co_return;
  const auto data = co_await DataOrLog("the lottery's stakes", JackpotService::GetJackpotLotteryInfo());
  // Missing data must not reach ShowPools, which would take it for a failure and remove the pools.
  // The panel's state is tested again because it may have changed during the wait.
  if (data && IsAlive() && hasPool_.Get()) ShowPools(record_, data);
}

void JackpotLottery::ShowCoins(const Decimal& coins) {
  record_.PlatformCurrency = coins;
  // The coins are drawn by SetJoin alone. Before the first pool is selected the new amount is just
  // kept for later.
  if (selected_) SetJoin(*selected_);
}

void JackpotLottery::ShowPools(PlatformCurrencyData record, const Ref<JackpotLotteryInfo>& info) {
  record_ = std::move(record);
  // SetReciprocal cancels this timer too, but it isn't reached when there are no pools.
  nextLook_.Cancel();
  if (WinPlayer) WinPlayer->SetData(info ? info->WinningPlayer : std::vector<JackpotLotteryWinningPlayer>());
  pools_ = info ? info->LotteryPool : std::vector<JackpotLotteryPool>();
  hasFailed_.Set(!info);
  hasPool_.Set(!pools_.empty());
  InitTimeTags();
}

void JackpotLottery::InitTimeTags() {
  // The tags that are there are filled again, because a finger may be on one of them.
  for (; tags_.size() > pools_.size(); tags_.pop_back()) tags_.back()->Destroy();
  // Has to return here, because ClickTag below would read a first pool that doesn't exist.
  if (pools_.empty()) return TimeText->Stop();
  while (tags_.size() < pools_.size()) tags_.push_back(Scene::Make<SelectTag>(*TagTemplate, TagParent.Get()));
  for (size_t index = 0; index < pools_.size(); ++index) {
    tags_[index]->SetData(DrawPeriod::Name(pools_[index].PoolType, pools_[index].PoolName),
                          [this, index](SelectTag&) { ClickTag(index); });
  }
  // The choice is kept by kind, not by position. With hour, day and week in the list and week
  // chosen, the result is index 2; if no pool is of the chosen kind, or nothing was chosen yet, it
  // is 0.
  const auto chosen = std::ranges::find_if(
      pools_, [this](const JackpotLotteryPool& pool) { return pool.PoolType == chosen_; });
  ClickTag(chosen == pools_.end() ? 0 : chosen - pools_.begin());
}

void JackpotLottery::ClickTag(size_t index) {
  for (size_t each = 0; each < tags_.size(); ++each) tags_[each]->SetSelect(each == index);
  // A copy, so the selected pool stays valid when pools_ is replaced.
  selected_ = pools_[index];
  chosen_ = selected_->PoolType;
  SetJoin(*selected_);
  SetReciprocal(*selected_);
}

void JackpotLottery::SetReciprocal(const JackpotLotteryPool& pool) {
  // Stops the search for the draw of the tag shown before.
  nextLook_.Cancel();
  TimeRangeText->SetText(DrawPeriod::OfOpen(pool.PoolType, pool.StartTime(), pool.EndTime()));
  JackpotPrizeTotalText->SetText(Money::Signed(FormatCurrencyValue(pool.PoolAmount)));
  const auto ended = [this, type = pool.PoolType, end = pool.EndTimeTimestamp] { OnDrawEnded(type, end); };
  TimeText->Start(CountDown::AtUnixMilliseconds(pool.EndTimeTimestamp), ended);
  // If no countdown is running after Start, the end is reported from here, so that the reload and
  // the timer still follow.
  if (!TimeText->IsRunning()) ended();
}

// Reloads the window once for each draw that has ended, and then looks for the next draw every minute: the
// reload may fail, or bring the same draw again while the device's clock is ahead of the server's.
void JackpotLottery::OnDrawEnded(JackpotLotteryPoolTimeType type, int64_t end) {
  if (!IsAlive()) return;
  // Set before the test below, so the search goes on for a draw that has already had its reload.
  nextLook_ = Clock::Instance().After(kPauseBetweenLooks, [this, type, end] {
    // While the panel is disabled the server isn't asked. The call only sets the timer anew, since
    // this end is already noted in reloadedEnds_.
    if (!IsEnabled()) return OnDrawEnded(type, end);
    Run(LookForNextDraw(type, end));
  });
  // A kind not seen before reads as 0, so its first end passes. After a reload for end 5000,
  // another call with 5000 stops here, and one with 9000 goes on.
  if (end <= reloadedEnds_[type]) return;
  // Noted before the reload: should that bring the same draw, SetReciprocal leads back here, and
  // without the note it would reload again and again.
  reloadedEnds_[type] = end;
  Run(record_.UpdateAction(false));
}

Task<> JackpotLottery::LookForNextDraw(JackpotLotteryPoolTimeType type, int64_t end) {
  const auto info = co_await DataOrLog("the next draw", JackpotService::GetJackpotLotteryInfo());
  const auto isThis = [&](const JackpotLotteryPool& pool) {
    return pool.PoolType == type && pool.EndTimeTimestamp == end;
  };
  // During the wait another tag may have been chosen or a reload may have brought the next draw;
  // this search is then out of date.
  if (!IsAlive() || !selected_ || !isThis(*selected_)) co_return;
  // Starts the countdown again for the same draw. If that is still over, OnDrawEnded sets the
  // timer for the next look.
  SetReciprocal(*selected_);
  // Reloads only when a reply came and no longer lists this draw. A failed request waits for the
  // next look.
  if (info && std::ranges::none_of(info->LotteryPool, isThis)) co_await record_.UpdateAction(false);
}

void JackpotLottery::SetJoin(const JackpotLotteryPool& pool) {
  PlayerMoneyText->SetText(Money::Figure(record_.PlatformCurrency) + ' ' +
                           TextOf("VIPClubDreamCoinText", {{"Jackpot", record_.PlatformCurrencyName}}));
  JoinButton->SetInteractable(record_.PlatformCurrency > 0);
  Stakes->SetData(pool, record_.PlatformCurrencyName);
}

void JackpotLottery::ClickJoinButton() {
  if (!selected_) return;
  // The popup gets its own copy of the update action, which later changes to record_ don't touch.
  UIGlobal::DialogManager().ShowPopupJackpotLottery(record_.PlatformCurrency, record_.PlatformCurrencyName,
                                                    *selected_,
                                                    [update = record_.UpdateAction] { Run(update(false)); });
}

void JackpotLottery::ClickHistoryButton() {
  if (!selected_) return;
  // The kind is captured now, so a login in between opens the history of the pool that was tapped.
  const auto open = [type = selected_->PoolType] { LobbyScene::Instance()->OpenJackpotHistoryWnd(type); };
  if (PlayerInformation::Instance().IsLogin()) return open();
  UIGlobal::DialogManager().ShowPopLogin(open);
}

void JackpotLottery::ClickHelpButton() {
  if (selected_)
    LobbyScene::Instance()->OpenJackpotLotteryHelpWnd(selected_->InfoId, record_.PlatformCurrencyName);
}
