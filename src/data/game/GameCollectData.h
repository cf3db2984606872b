#pragma once

// GameCollectData holds the player's favourite games as the server knows them, so that a tile shows its mark
// without a request. Whoever sends a change mirrors it here once the server has confirmed it.

#include "core/common/Singleton.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/game/GameModels.h"

class GameCollectData : public Singleton<GameCollectData> {
 public:
  using Favourites = OrderedMap<GameCollectUnitInfo>;
  static constexpr size_t MAX_COLLECT_NUM = 100;

  Event<> OnDataChangeEvent;

  // Nothing in the client calls it.
  const Favourites& DicData() const { return dicData_; }
  bool IsCollect(const QString& gameId) const { return !gameId.isNull() && dicData_.Contains(gameId); }
  // Ask this before you send a new favourite, because AddData knows no limit.
  bool IsMaxLimit() const { return dicData_.size() >= MAX_COLLECT_NUM; }

  void SetData(Favourites data);
  void AddData(const QString& collectType, const QString& sourceId);
  void RemoveData(const QString& key);
  // Only starts the fetch. OnDataChangeEvent tells when the favourites have come.
  void GetGameCollectList();

 private:
  void CountChange();
  Task<> Fetch();

  Favourites dicData_;
  int changes_ = 0;  // how many changes the player has made
  // What is read before this time may lack the player's last change.
  int64_t isReadFrom_ = 0;
  Subscription playerChanged_ = PlayerSession::Changed().Subscribe([this] {
    isReadFrom_ = 0;
    SetData({});
  });
};
