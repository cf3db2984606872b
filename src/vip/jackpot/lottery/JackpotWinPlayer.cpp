/*
 * Turns each winner into a finished line of text, in the order given, and hands all the lines to
 * the template in one step.
 */
#include "vip/jackpot/lottery/JackpotWinPlayer.h"

#include "data/LobbyGameListData.h"
#include "ui/text/Money.h"

namespace {

constexpr size_t kFewestWinners = 20;

}  // namespace

REGISTER_COMPONENT(JackpotWinPlayer);

void JackpotWinPlayer::SetData(const std::vector<JackpotLotteryWinningPlayer>& players) {
  // 19 players empty the lines, even if some were shown before; 20 players are all listed.
  if (players.size() < kFewestWinners) return lines_.Set({});
  QStringList lines;
  for (const JackpotLotteryWinningPlayer& player : players) {
    lines.append(
        TextOf("JackpotWinPlayer", {{"Player", LobbyGameListData::Instance().WithAreaCode(player.PlayerName)},
                                    {"Money", Money::Text(player.WinningAmount)}}));
  }
  lines_.Set(lines);
}
