/*
 * Asks the server for the site's data and throws unless they came, so that SiteData is replaced
 * only by data from a successful reply.
 */
#include "data/FetchSiteData.h"

#include "data/LobbyGameListData.h"
#include "services/game/GameService.h"

Task<> FetchSiteData() {
  const auto reply = co_await GameService::GetSiteDataAsync();
  if (reply && !reply->IsSuccess()) {
    throw std::runtime_error((reply->Message.isEmpty() ? reply->Code : reply->Message).toStdString());
  }
  if (!reply || !reply->Data) throw std::runtime_error("ServiceConnenctFail");
  LobbyGameListData::Instance().SiteData = reply->Data;
}
