/*
 * Runs the lobby's search by name, adding page after page to one grid of games. Ending the input
 * starts a new search through Initial, while the load-more and retry buttons repeat
 * MakeGameDataList with the stored key and page. Results end in Enter, which sets the stage and
 * tells the owner whether there is something other than an empty result to show.
 */
#include "lobby/games/LobbySearchGame.h"

#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "engine/Console.h"
#include "lobby/games/GameLaunch.h"
#include "services/game/GameService.h"

namespace {

constexpr size_t kSearchTilesInRow = 3;

}  // namespace

REGISTER_COMPONENT(LobbySearchGame);

void LobbySearchGame::OnCreate() {
  Listen(SearchInputField->EndEdit, [this](const QString& text) { InputFieldEndEdit(text); });
  ClearSearchInputBtn->SetData([this] { Clear(); });
  OnTap(LoadMoreBtn, [this] { Run(MakeGameDataList()); });
  OnTap(RetryBtn, [this] { Run(MakeGameDataList()); });
  OnTap(CancelSearchBtn, &LobbySearchGame::Cancel);
  Listen(PlayerInformation::Instance().LoginStateChange, [this] {
    // searcher_ exists only between Show and Cancel, so a login change matters only while the
    // search is open.
    if (searcher_ && searcher_->Renew() == PlayerSession::Presence::Replaced) Cancel();
  });
}

void LobbySearchGame::Cancel() {
  searcher_.reset();
  Clear();
  if (CancelSearchAction) CancelSearchAction();
}

void LobbySearchGame::Show() {
  searcher_.emplace();
  Object()->SetActive(true);
  SearchInputField->Activate();
}

void LobbySearchGame::InputFieldEndEdit(const QString& text) {
  const QString key = text.trimmed();
  // Unchanged text keeps the results, unless the last search failed; then it is tried again.
  if (key == searchKey_ && stage_.Get() != "failed") return;
  if (key.isEmpty()) return Clear();
  Initial();
  // This must follow Initial, which empties the key.
  searchKey_ = key;
  Run(MakeGameDataList());
}

void LobbySearchGame::Initial() {
  // Without this, a reply to the former search could still fill the emptied grid.
  requests_.Drop();
  searchKey_.clear();
  pageNo_ = 1;
  gameDatas_.clear();
  SearchGameGroup->SetData({}, {});
}

void LobbySearchGame::Clear() {
  Initial();
  SearchInputField->SetText({});
  Enter("idle");
}

Task<> LobbySearchGame::MakeGameDataList() {
  const auto ticket = requests_.Begin();
  stage_.Set("loading");
  ApiReply<GamePageInfo> reply;
  try {
    reply = co_await GameService::GetGamePageInfo({}, {}, std::nullopt, pageNo_, PAGE_SIZE,
                                                  CategoryNavigationType::Normal, searchKey_);
  } catch (...) {
    // The reply stays empty after an exception, so it takes the same path below as a refused one.
    LogError("the search for a game", std::current_exception());
  }
  if (!ticket.IsLatest() || !IsAlive()) co_return;
  // If earlier pages are shown, they stay, and "more" lets the player ask again for the same
  // pageNo_.
  if (!reply || !UserNotices::Accepted(reply)) co_return Enter(gameDatas_.empty() ? "failed" : "more");

  const GamePageInfo page = reply->Data ? *reply->Data : GamePageInfo();
  gameDatas_.insert(gameDatas_.end(), page.GameMachineContentList.begin(), page.GameMachineContentList.end());
  SearchGameGroup->SetData(gameDatas_, [](const GameMachineContent& game) { GameLaunch::Play(game); });
  if (reply->Data) {
    // Rounds up to full rows: 7 games give (7 + 2) / 3 = 3.
    const size_t rows = (page.GameMachineContentList.size() + kSearchTilesInRow - 1) / kSearchTilesInRow;
    Console::Warning(QStringLiteral("PageNo : %1, GameDatas : %2").arg(pageNo_).arg(rows));
  }
  if (page.Paging) pageNo_ = page.Paging->NextPage;
  // Without paging data there is no next page to ask for, so found games lead to "end".
  Enter(gameDatas_.empty() ? "none" : page.Paging && !page.Paging->LastPage ? "more" : "end");
}

void LobbySearchGame::Enter(const char* stage) {
  stage_.Set(stage);
  // False means that a search text was entered and no games are there, be it for no match or a
  // failure.
  if (EndEditAction) EndEditAction(searchKey_.isEmpty() || !gameDatas_.empty());
}
