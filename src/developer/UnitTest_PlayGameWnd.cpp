/*
 * Plays through the way to a game in a fixed order: the base URL, the site's data, the login, the
 * link, and last the window's data. Missing site data throws and ends the run at once, whereas a
 * failed login ends it quietly before the window is filled.
 */
#include "developer/UnitTest_PlayGameWnd.h"

#include "core/api/ApiSettings.h"
#include "data/LobbyGameListData.h"
#include "services/account/AccountService.h"
#include "services/game/GameService.h"

Task<> UnitTest_PlayGameWnd::Start(std::shared_ptr<PlayGameWnd> window) const {
  // Must come before the first request, so that all of them go to the given address.
  if (!BaseURL.isEmpty()) Globals::ApiSettings().SetBaseURL(BaseURL);
  co_await FetchSiteData();
  Console::Info("UserName: " + UserName);
  const auto login = co_await AccountService::NormalLogin(UserName, Password);
  const auto link = co_await FetchGameLink();
  if (!login || !login->IsSuccess()) co_return;
  window->SetOnClose([] { Console::Info("The game's window was closed."); });
  window->SetData(link, Title, ApiID, GameID, false);
}

Task<> UnitTest_PlayGameWnd::FetchSiteData() {
  const auto reply = co_await GameService::GetSiteDataAsync();
  if (!reply) throw std::runtime_error(TextOf("ServiceConnenctFail").toStdString());
  // The server's own message is preferred. The text for the reply's code stands in when it is
  // empty.
  if (!reply->IsSuccess())
    throw std::runtime_error((reply->Message.isEmpty() ? TextOf(reply->Code) : reply->Message).toStdString());
  LobbyGameListData::Instance().SiteData = reply->Data;
}

Task<Ref<GameLink>> UnitTest_PlayGameWnd::FetchGameLink() const {
  const auto reply = co_await GameService::GetGameLink(ApiID, GameID);
  if (reply && reply->IsSuccess()) co_return reply->Data;
  UserNotices::Toast(reply ? reply->Message : QStringLiteral("GameLink Info NULL"));
  co_return nullptr;
}
