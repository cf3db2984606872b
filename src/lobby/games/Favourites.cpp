/*
 * Changes a favourite on the server first and in GameCollectData only afterwards, so a refused
 * change never reaches the tiles that listen to the store.
 */
#include "lobby/games/Favourites.h"

#include "data/DataOrToast.h"
#include "data/game/GameCollectData.h"
#include "services/game/GameService.h"
#include "ui/UIComponent.h"

Task<> Favourites::Change(QString kind, QString gameId, bool isCollected) {
  GameCollectData& favourites = GameCollectData::Instance();
  // The limit concerns adding alone; a player with a full list can still remove.
  if (isCollected && favourites.IsMaxLimit()) co_return UserNotices::Toast(TextOf("ToastLimitFavorites"));
  const auto send = isCollected ? GameService::GameCollectAdd : GameService::GameCollectRemove;
  const auto result = co_await ValueOrToast("the change of a favourite", send(kind, gameId));
  if (!result) co_return;
  if (*result && !(*result)->IsSuccess) co_return UserNotices::ToastReason((*result)->Description);
  isCollected ? favourites.AddData(kind, gameId) : favourites.RemoveData(gameId);
  UserNotices::ToastSuccess(TextOf(isCollected ? "ToastAddFavorites" : "ToastRemoveFavorites"));
}
