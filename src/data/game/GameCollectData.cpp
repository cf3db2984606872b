/*
 * Keeps the local favourites in step with the server in two ways: a confirmed change is applied in
 * place, and a fetch replaces the whole map. Either way listeners get OnDataChangeEvent. A change
 * also raises changes_ and moves isReadFrom_, by which Fetch knows how long to wait and whether
 * its reply is out of date.
 */
#include "data/game/GameCollectData.h"

#include "data/Balance.h"
#include "engine/Clock.h"
#include "services/game/GameService.h"

void GameCollectData::SetData(Favourites data) {
  dicData_ = std::move(data);
  OnDataChangeEvent.Raise();
}

void GameCollectData::AddData(const QString& collectType, const QString& sourceId) {
  CountChange();
  dicData_[sourceId] = {collectType, sourceId};
  OnDataChangeEvent.Raise();
}

void GameCollectData::RemoveData(const QString& key) {
  CountChange();
  std::erase_if(dicData_, [&](const auto& favourite) { return favourite.first == key; });
  OnDataChangeEvent.Raise();
}

void GameCollectData::CountChange() {
  ++changes_;
  isReadFrom_ = Clock::Instance().Milliseconds() + kBookingMilliseconds;
}

void GameCollectData::GetGameCollectList() {
  Forget("the fetch of the favourites", Fetch());
}

Task<> GameCollectData::Fetch() {
  // Taken before the pause, so that a change of player during the pause or the request discards
  // the reply.
  const PlayerSession::Ticket session;
  const int64_t pause = isReadFrom_ - Clock::Instance().Milliseconds();
  if (pause > 0) co_await Delay(static_cast<int>(pause));
  const int changes = changes_;
  ApiReply<GameCollectInfo> favourites;
  try {
    // After an error favourites stays empty, so the check below ends the fetch and the former list
    // remains.
    favourites = co_await GameService::GetGameCollectList();
  } catch (...) {
    LogError("the fetch of the favourites", std::current_exception());
  }
  if (!session.IsCurrent() || !favourites || !favourites->IsSuccess()) co_return;
  if (!favourites->Data) co_return Console::Error(QStringLiteral("[Fail] GameCollectInfo Data is null."));
  // The reply may lack what has been changed meanwhile.
  if (changes != changes_) co_return GetGameCollectList();
  SetData(favourites->Data->Collects);
}
