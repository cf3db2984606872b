#include "lobby/games/Favourites.h"

#include "data/UserNotices.h"
#include "data/game/GameCollectData.h"
#include "services/PlayerSession.h"
#include "services/game/GameService.h"
#include "ui/UIComponent.h"

Task<> Favourites::Change(QString kind, QString gameId, bool isCollected) {
  GameCollectData& favourites = GameCollectData::Instance();
  if (isCollected && favourites.IsMaxLimit()) co_return UserNotices::Toast(TextOf("ToastLimitFavorites"));
  const PlayerSession::Ticket session;
  try {
    const auto send = isCollected ? GameService::GameCollectAdd : GameService::GameCollectRemove;
    const auto reply = co_await send(kind, gameId);
    if (!session.IsCurrent() || !reply || !reply->IsSuccess()) co_return;
    if (reply->Data && !reply->Data->IsSuccess) co_return;
  } catch (...) {
    co_return LogError("the change of a favourite", std::current_exception());
  }
  isCollected ? favourites.AddData(kind, gameId) : favourites.RemoveData(gameId);
  UserNotices::ToastSuccess(TextOf(isCollected ? "ToastAddFavorites" : "ToastRemoveFavorites"));
}
