#include "data/game/GameCollectData.h"

#include "services/game/GameService.h"

void GameCollectData::SetData(Favourites data) {
  dicData_ = std::move(data);
  OnDataChangeEvent.Raise();
}

void GameCollectData::AddData(const QString& collectType, const QString& sourceId) {
  ++changes_;
  dicData_[sourceId] = {collectType, sourceId};
  OnDataChangeEvent.Raise();
}

void GameCollectData::RemoveData(const QString& key) {
  ++changes_;
  std::erase_if(dicData_, [&](const auto& favourite) { return favourite.first == key; });
  OnDataChangeEvent.Raise();
}

void GameCollectData::GetGameCollectList() {
  Forget("the fetch of the favourites", Fetch());
}

Task<> GameCollectData::Fetch() {
  const PlayerSession::Ticket session;
  const int changes = changes_;
  ApiReply<GameCollectInfo> favourites;
  try {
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
