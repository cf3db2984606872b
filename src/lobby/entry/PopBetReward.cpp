/*
 * Tells the player what was earned, then closes by itself. Tell drives it: it fetches the new part
 * of the bet bonus, has TakeLines add the pushed totals, shows the text for a time that grows with
 * the figure, and fades out. What has been told is recorded on the way, in PreferenceData for the
 * bonus and by zeroing the totals in WebSocketInfo, so a later notice doesn't repeat it.
 */
#include "lobby/entry/PopBetReward.h"

#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "services/jackpot/JackpotService.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

constexpr int kBetRewardMilliseconds = 3000;
constexpr int kMillisecondsPerDigit = 500;
constexpr int kFadeOutMilliseconds = 380;

}  // namespace

REGISTER_COMPONENT(PopBetReward);

void DialogManager::ShowPopBetReward(Action closeAction) {
  Show<PopBetReward>(PopBetRewardAssetsName, std::move(closeAction));
}

void PopBetReward::SetData(Action callBack) {
  CloseAction = std::move(callBack);
  Forget("the bet reward", Tell());
}

Task<> PopBetReward::Tell() {
  // The session may have ended with the game.
  if (!PlayerInformation::Instance().IsLogin()) co_return Close();
  // Taken before the wait. If the session has changed when the reply comes, no lines are taken and
  // the pushed totals stay untouched.
  const PlayerSession::Ticket session;
  const Decimal betFeedback = co_await ReSignCheckAsync();
  if (!IsAlive()) co_return;
  if (const QStringList lines = session.IsCurrent() ? TakeLines(betFeedback) : QStringList();
      !lines.empty()) {
    ContentText->SetText(lines.join(u'\n'));
    isShown_.Set(true);
    // Counts the characters of the figure without its sign, the decimal point included. For "12.5"
    // that is 4, so the text stays for 3000 + 3 * 500 = 4500 ms.
    const auto length = static_cast<int>(betFeedback.ToString().remove(u'-').size());
    co_await Delay(kBetRewardMilliseconds + (length - 1) * kMillisecondsPerDigit);
    if (!IsAlive()) co_return;
    isShown_.Set(false);
    // Leaves time for the fade before the notice closes.
    co_await Delay(kFadeOutMilliseconds);
  }
  Close();
}

Task<Decimal> PopBetReward::ReSignCheckAsync() {
  const QString start = PreferenceData::GetPlayGameUTCStartTime();
  const auto earned = co_await DataOrLog(
      "the bonus for a game's bets",
      Quietly([&] { return JackpotService::GetSumPlayerBetBonusInTimeBetweenAsync(start); }));
  // The player may have begun another game meanwhile.
  if (!earned || start != PreferenceData::GetPlayGameUTCStartTime()) co_return Decimal();
  // The server's total covers the whole time since the start, so the told part is subtracted. With
  // 4 told and 10 earned, 10 is stored and 6 returned.
  const Decimal told = PreferenceData::ToldBetBonus();
  PreferenceData::SetToldBetBonus(earned->TotalAmount);
  co_return earned->TotalAmount - told;
}

QStringList PopBetReward::TakeLines(const Decimal& betFeedback) {
  LobbyGameListData& site = LobbyGameListData::Instance();
  const auto& player = PlayerInformation::Instance().PlayerData();
  QStringList lines;
  if (betFeedback > 0)
    lines << TextOf("WebSocketBetReward",
                    {{"TotalAmount", Money::Figure(betFeedback)}, {"Currency", site.CurrencyName}});
  // Empties a pushed total and adds its line. Without player data the total is kept for a later
  // notice; with a null key it is emptied without a line.
  const auto take = [&](const char* key, Decimal& total) {
    if (total <= 0 || !player) return;
    const Decimal money = std::exchange(total, {});
    if (key)
      lines << TextOf(
          key, {{"Number", player->VipId}, {"Currency", Money::Sign()}, {"Money", Money::Figure(money)}});
  };
  // On a site without a VIP club there are no levels towards which deposits and bets count.
  const bool hasClub =
      ActivityData::Instance().GetActivityDataByActivityTypeFromList(ActivityType::VIP).has_value();
  take(hasClub ? "WebSocketVIPRecharge" : "WebSocketRecharge", site.WebSocketInfo.RechargeAdd);
  // Without a club the bets are dropped silently, so they don't pile up.
  take(hasClub ? "WebSocketVIPBet" : nullptr, site.WebSocketInfo.BetAdd);
  return lines;
}
