#include "data/game/GameMoney.h"

#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "engine/storage/Preferences.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositService.h"

namespace {

// Where the game is that is on its way or open: money must not be taken out of it.
QString inPlay;
// The providers that are being asked.
QStringList underWay;

QString KeyOf(const QString& playerId) {
  return "MoneyInGames_" + playerId;
}

QStringList ProvidersWithMoneyOf(const QString& playerId) {
  return Preferences::GetString(KeyOf(playerId)).split(u',', Qt::SkipEmptyParts);
}

void Remember(const QString& playerId, const QStringList& providers) {
  if (providers.isEmpty()) {
    Preferences::DeleteKey(KeyOf(playerId));
  } else {
    Preferences::SetString(KeyOf(playerId), providers.join(u','));
  }
}

Task<> FetchBack(QString playerId, QString apiId) {
  underWay << apiId;
  const bool isBack = co_await DepositService::FetchBalance(apiId);
  underWay.removeOne(apiId);
  if (isBack && inPlay != apiId) {
    QStringList others = ProvidersWithMoneyOf(playerId);
    others.removeAll(apiId);
    Remember(playerId, others);
  }
  // The money may have moved all the same.
  co_await RefreshBalance();
}

QString CurrentPlayerId() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  return player ? player->Id : QString();
}

void StartFetchingBack(const QString& playerId, const QString& apiId) {
  Forget("the money in a game",
         Attempt("fetching the balance back", [&] { return FetchBack(playerId, apiId); }));
}

void FetchWhatIsLeft() {
  const QString playerId = CurrentPlayerId();
  for (const QString& apiId : ProvidersWithMoneyOf(playerId)) {
    if (apiId != inPlay && !underWay.contains(apiId)) StartFetchingBack(playerId, apiId);
  }
}

void ComeBack(const QString& playerId, const QString& apiId) {
  if (inPlay == apiId) inPlay.clear();
  // Without his session the server can't be asked.
  if (!playerId.isEmpty() && playerId == CurrentPlayerId()) StartFetchingBack(playerId, apiId);
}

}  // namespace

std::shared_ptr<void> GameMoney::GoTo(const QString& apiId) {
  WatchLogins();
  inPlay = apiId;
  const QString playerId = CurrentPlayerId();
  QStringList providers = ProvidersWithMoneyOf(playerId);
  if (!playerId.isEmpty() && !providers.contains(apiId)) Remember(playerId, providers << apiId);
  return {nullptr, [playerId, apiId](void*) { ComeBack(playerId, apiId); }};
}

void GameMoney::WatchLogins() {
  static Subscription profiles, outages;
  static PlayerSession::Ticket lastLook;
  profiles = PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe([] {
    if (lastLook.IsCurrent()) return;
    lastLook = {};
    // Those were asked for another session.
    underWay.clear();
    FetchWhatIsLeft();
  });
  outages = AskAgain().Subscribe(FetchWhatIsLeft);
}
