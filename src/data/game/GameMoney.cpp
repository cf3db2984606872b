#include "data/game/GameMoney.h"

#include "data/AskAgain.h"
#include "data/Balance.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "engine/Backoff.h"
#include "engine/storage/Preferences.h"
#include "services/PlayerSession.h"
#include "services/wallet/DepositService.h"

namespace {

using PlayerSession::Presence;

// Whose money lies at which provider.
struct Stay {
  PlayerSession::Owner Player;
  QString ApiId;
  bool IsOfWhoPlays() const { return Player.Now() == Presence::Here; }
};

// The provider of the game that is open or about to open. Its money must stay there.
QString inPlay;
// How often the player has gone to each provider.
QHash<QString, int> visits;
// The providers that are being asked to give money back.
QStringList underWay;
// Stays that aren't on the disk yet. They are stored there under the player's id, which comes with his
// profile.
std::vector<Stay> unnoted;
// The latest request to a provider for money, whose result tells whether it came back.
std::optional<Task<bool>> latestReturn;
// Further tries with providers that refused, for instance because a round was still open there.
std::map<QString, Backoff> furtherTries;

QString CurrentPlayerId() {
  const auto& player = PlayerInformation::Instance().PlayerData();
  return player ? player->Id : QString();
}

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
  // The program may crash before it would save by itself.
  Preferences::Save();
}

void NoteDown() {
  const QString playerId = CurrentPlayerId();
  if (playerId.isEmpty() || unnoted.empty()) return;
  QStringList providers = ProvidersWithMoneyOf(playerId);
  std::erase_if(unnoted, [&](const Stay& stay) {
    if (!stay.IsOfWhoPlays()) return false;
    if (!providers.contains(stay.ApiId)) providers << stay.ApiId;
    return true;
  });
  Remember(playerId, providers);
}

void Strike(const QString& apiId) {
  std::erase_if(unnoted, [&](const Stay& stay) { return stay.ApiId == apiId && stay.IsOfWhoPlays(); });
  const QString playerId = CurrentPlayerId();
  QStringList others = ProvidersWithMoneyOf(playerId);
  if (others.removeAll(apiId) > 0) Remember(playerId, others);
}

void FetchIfLeft(const QString& apiId);

Task<bool> FetchBack(QString apiId) {
  const Stay stay{{}, apiId};
  const int visit = visits[apiId];
  underWay << apiId;
  const bool isBack = co_await DepositService::FetchBalance(apiId);
  underWay.removeOne(apiId);
  if (isBack && visits[apiId] == visit && stay.IsOfWhoPlays()) Strike(apiId);
  if (!isBack) furtherTries[apiId].After([apiId] { FetchIfLeft(apiId); });
  // Even if the provider has refused, the money may have moved.
  if (!inPlay.isEmpty()) GameMoney::CameLate().Raise();
  Forget("the balance after a game", RefreshBalance());
  co_return isBack;
}

void StartFetchingBack(const QString& apiId) {
  Forget("the money in a game",
         Attempt("fetching the balance back", [&] { return latestReturn.emplace(FetchBack(apiId)); }));
}

void FetchIfLeft(const QString& apiId) {
  const bool isLeft = ProvidersWithMoneyOf(CurrentPlayerId()).contains(apiId);
  if (isLeft && apiId != inPlay && !underWay.contains(apiId)) StartFetchingBack(apiId);
}

void FetchWhatIsLeft() {
  std::ranges::for_each(ProvidersWithMoneyOf(CurrentPlayerId()), FetchIfLeft);
}

void ComeBack(const Stay& stay, int visit) {
  if (inPlay == stay.ApiId) {
    // The player has gone to this provider again, so the money is fetched after that visit.
    if (visits[stay.ApiId] != visit) return;
    inPlay.clear();
  }
  furtherTries.erase(stay.ApiId);
  // The server can't be asked without the session of the player whose money it is.
  if (stay.IsOfWhoPlays()) StartFetchingBack(stay.ApiId);
}

}  // namespace

std::shared_ptr<void> GameMoney::GoTo(const QString& apiId) {
  WatchLogins();
  inPlay = apiId;
  const int visit = ++visits[apiId];
  const Stay stay{{}, apiId};
  unnoted.push_back(stay);
  NoteDown();
  return {nullptr, [stay, visit](void*) { ComeBack(stay, visit); }};
}

Task<bool> GameMoney::IsBack() {
  if (!inPlay.isEmpty()) co_return false;
  const bool isLatestBack = !latestReturn || co_await *latestReturn;
  co_return underWay.isEmpty() && isLatestBack;
}

bool GameMoney::IsAway() {
  return !inPlay.isEmpty() || !underWay.isEmpty();
}

bool GameMoney::IsNone() {
  const auto& amounts = PlayerInformation::Instance().AmountInfo;
  return amounts && amounts->AvailableBalanceResult &&
         amounts->AvailableBalanceResult->GameWalletBalance <= 0;
}

Event<>& GameMoney::CameLate() {
  static Event<> event;
  return event;
}

void GameMoney::WatchLogins() {
  static Subscription sessions, profiles, outages;
  static PlayerSession::Ticket lastLook;
  // The running requests belong to the former session.
  sessions = PlayerSession::Changed().Subscribe([] {
    underWay.clear();
    latestReturn.reset();
    furtherTries.clear();
  });
  profiles = PlayerInformation::Instance().PlayerInfoDataCallBack.Subscribe([] {
    NoteDown();
    if (lastLook.IsCurrent()) return;
    lastLook = {};
    FetchWhatIsLeft();
  });
  outages = AskAgain().Subscribe(FetchWhatIsLeft);
}
