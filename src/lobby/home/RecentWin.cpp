/*
 * Turns the raw figures of a win into finished texts, so that the strip and the popup needn't
 * format anything.
 */
#include "lobby/home/RecentWin.h"

#include <QRegularExpression>

#include "data/LobbyGameListData.h"
#include "lobby/ranks/GameOfWin.h"
#include "ui/text/Moment.h"
#include "ui/text/Money.h"
#include "ui/text/PatternExtensions.h"

namespace {

// Puts colons into a time that the culture writes with dots. Any other text stays as it came.
QString WithColons(QString time) {
  // The anchors let the pattern match a whole text or nothing. The clock part 14.07.09 becomes
  // 14:07:09.
  static const QRegularExpression kDotted(R"(^(\d\d/\d\d/\d{4} \d\d)\.(\d\d)\.(\d\d)$)");
  return time.replace(kDotted, R"(\1:\2:\3)");
}

}  // namespace

LobbyRecentWinUnitCellViewData LobbyRecentWinUnitCellViewData::Of(const RankUnitData& win) {
  LobbyRecentWinUnitCellViewData shown;
  shown.Game = GameOfWin(win);
  shown.PlayerImageUrl = win.ProfileIcon;
  shown.PlayerName = win.Nickname;
  shown.BetAmt = Money::Text(win.Bet);
  // The stake is taken off: a payout of 150 on a bet of 100 shows 50.
  shown.ProfitAmt = Money::Text(win.Payout - win.Bet);
  shown.WinRate =
      PatternExtensions::ToCustomString(PatternExtensions::ToDecimal(win.PayoutMultiplier), true) + " x";
  // A time of zero or less counts as none, and BetTime stays empty.
  if (win.BetTime > 0) {
    shown.BetTime =
        WithColons(Moment::Text(LobbyGameListData::Instance().ChangeTimeZoneToDateTime(win.BetTime)));
  }
  return shown;
}
