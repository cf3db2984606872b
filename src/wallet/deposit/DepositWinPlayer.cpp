/*
 * Fetches the latest deposits or withdrawals and turns each into a line with the player and the
 * amount. One flag picks both the service and the wording, so the two can't diverge.
 */
#include "wallet/deposit/DepositWinPlayer.h"

#include "data/DataOrToast.h"
#include "data/LobbyGameListData.h"
#include "services/wallet/DepositService.h"
#include "services/wallet/WithdrawService.h"
#include "ui/text/Money.h"

REGISTER_COMPONENT(DepositWinPlayer);

Task<> DepositWinPlayer::SetData(WinPlayerType winType) {
  const bool isDeposit = winType == WinPlayerType::deposit;
  auto asked = DataOrToast("the latest payments", isDeposit ? DepositService::GetWinPlayer()
                                                            : WithdrawService::GetWithdrawSuccessPlayer());
  const std::vector<WinPlayerData> players = co_await asked;
  QStringList lines;
  for (const WinPlayerData& player : players) {
    lines.append(TextOf(isDeposit ? "DepositWinPlayer" : "WithdrawWinPlayer",
                        {{"Player", LobbyGameListData::Instance().WithAreaCode(player.Username)},
                         {"Money", Money::Text(player.Amount)}}));
  }
  // Set in one go after the wait; until then the former lines stay.
  lines_.Set(lines);
}
