/*
 * Lists games page by page, under filters and a search text. Restart is the hub: while there is no
 * filter it loads the categories, which build the filter and call Restart again; from then on it
 * asks for the first page of games. A changed filter or search text leads back to it. Replies add
 * to games_, from which ShowRows builds the rows. Both kinds of request share one LatestCall, so a
 * newer request of either kind outdates the older.
 */
#include "lobby/games/LobbyGameWnd.h"

#include "app/UIGlobal.h"
#include "core/common/EnumTable.h"
#include "data/DataOrLog.h"
#include "data/UserNotices.h"
#include "lobby/games/GameLaunch.h"
#include "lobby/games/MachineGroupUnit02.h"
#include "services/game/GameService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/DialogManager.h"
#include "ui/lists/NoDataOrMoreCellView.h"

namespace {

constexpr int kGamesPerPage = 42;
// The wait before a row loads its covers, which spares those of rows that only fly past.
constexpr int kRowDelayMilliseconds = 60;
constexpr EnumTable<CategoryNavigationType, const char*> kTitleKeys{
    {{CategoryNavigationType::Normal, "GameListClassification"},
     {CategoryNavigationType::Trial, "GameListTrialPlay"},
     {CategoryNavigationType::Recommend, "GameListRecommend"},
     {CategoryNavigationType::Collect, "GameListFavorites"}}};

struct GameRow {
  std::vector<GameMachineContent> Games;
  bool IsTrial = false;
};

class MachineGroupUnit01 : public RecordCell<GameRow> {
  void Show(const GameRow& row) override {
    Games->SetData(row.Games, Launch, kRowDelayMilliseconds, !row.IsTrial);
  }

  static void Launch(const GameMachineContent& game) {
    // Unlike PlayOrBrowse, this turns away only the Default kind and plays the rest.
    if (game.GameInfoType == RecommendType::Default) return GameLaunch::TellUnknownKind(game);
    GameLaunch::Play(game);
  }

  Part<MachineGroupUnit02> Games{this, "Games"};
};

// The choices of a filter: "All", then the name of each record.
template <class Record>
QStringList ChoicesOf(const std::vector<Record>& records, QString Record::* name) {
  // "All" takes position 0, so positions match those of GameFilter: names[2] is records[1].
  QStringList names{TextOf("GameListAll")};
  for (const Record& record : records) names << record.*name;
  return names;
}

}  // namespace

REGISTER_COMPONENT(MachineGroupUnit01);
REGISTER_COMPONENT(LobbyGameWnd);

void LobbyScene::OpenLobbyGameWnd(const QString& apiTypeId, const QString& apiId, Action closeAction,
                                  CategoryNavigationType categoryNavigationType) {
  const QString name = LobbyWindows::LobbyGameWndAssets.AssetsName;
  // If the window is already the current one, its instance is filled anew below instead of being
  // shown a second time.
  if (!IsCurrentWnd(name)) {
    return ShowWnd<LobbyGameWnd>(LobbyWindows::LobbyGameWndAssets, closeAction, categoryNavigationType,
                                 apiTypeId, apiId);
  }
  const auto presentAnew = [=, this](SceneObject& instance) -> std::optional<Task<>> {
    instance.GetComponent<LobbyGameWnd>()->SetData(categoryNavigationType, apiTypeId, apiId,
                                                   BackAction(name, instance, closeAction));
    return std::nullopt;
  };
  Forget("opening the game list anew", OverLayLobbyComponentInstance(name, presentAnew));
}

void LobbyGameWnd::OnCreate() {
  OnTap(CategoryButton, [this] { ChooseCategory(); });
  OnTap(GameTypeButton, [this] { ChooseGameType(); });
  OnTap(ManufacturerButton, [this] { ChooseProviders(); });
  OnTap(RetryBtn, [this] { Restart(); });
  Listen(SearchInput->EndEdit, [this](const QString& text) { Search(text.trimmed()); });
  ClearSearchInput->SetData([this] { Search({}); });
}

void LobbyGameWnd::SetData(CategoryNavigationType mode, const QString& apiTypeId, const QString& apiId,
                           Action closeAction) {
  BindBack(std::move(closeAction));
  mode_ = mode;
  // The ids are kept because the filter can only be built once the categories have come, and a
  // retry after a failed load needs them again.
  askedApiTypeId_ = apiTypeId;
  askedApiId_ = apiId;
  TitleText->SetTextKey(kTitleKeys[mode]);
  // Dropping the filter makes Restart load the categories, which depend on the mode.
  filter_.reset();
  Restart();
}

void LobbyGameWnd::Restart() {
  // An empty list is also how GetGameList knows that a reply is for the first page.
  games_.clear();
  pageNumber_ = 1;
  stage_.Set("loading");
  ShowFilters();
  Run(filter_ ? GetGameList() : LoadCategories());
}

Task<> LobbyGameWnd::LoadCategories() {
  const auto ticket = requests_.Begin();
  const auto categories =
      co_await DataOrLog("GetCategoryNavigationByType", GameService::GetCategoryNavigationByType(mode_));
  // While the request ran, a newer one may have begun or the window may have gone; in both cases
  // nothing here may be touched.
  if (!ticket.IsLatest() || !IsAlive()) co_return;
  if (!categories) co_return stage_.Set("failed");
  filter_.emplace(*categories, askedApiTypeId_, QString(), askedApiId_);
  // Now that there is a filter, this second pass shows its captions and asks for games.
  Restart();
}

void LobbyGameWnd::ShowFilters() {
  hasFilters_.Set(filter_.has_value());
  // Before the categories come, an empty filter stands in. Its positions are 0, so the captions
  // read "All" and the game type button is hidden.
  const GameFilter filter = filter_.value_or(GameFilter());
  CategoryButton->SetCaption(
      ChoicesOf(filter.Categories(), &CategoryNavigation::Name)[filter.CategoryIndex()]);
  GameTypeButton->setVisible(!filter.GameTypes().empty());
  GameTypeButton->SetCaption(ChoicesOf(filter.GameTypes(), &GameType::GameTypeName)[filter.GameTypeIndex()]);
  const size_t ticked = filter.ManufacturerSelectedIndexList.size();
  // Three ticked providers give "(3)"; none ticked gives the text for all, as no provider then
  // narrows the list.
  ManufacturerButton->SetCaption(TextOf("GameListSupplier") + " (" +
                                 (ticked > 0 ? QString::number(ticked) : TextOf("GameListAll")) + ')');
}

void LobbyGameWnd::ChooseCategory() {
  ChooseOne(ChoicesOf(filter_->Categories(), &CategoryNavigation::Name), filter_->CategoryIndex(),
            &GameFilter::ChooseCategory);
}

void LobbyGameWnd::ChooseGameType() {
  ChooseOne(ChoicesOf(filter_->GameTypes(), &GameType::GameTypeName), filter_->GameTypeIndex(),
            &GameFilter::ChooseGameType);
}

void LobbyGameWnd::ChooseOne(const QStringList& names, int current, void (GameFilter::*choose)(int)) {
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = current, .ImmConfirm = true};
  for (const QString& name : names) request.Items.push_back({.ContentText = name});
  const auto take = WhileHere([this, choose](const QString&, int index) {
    // SetData may have dropped the filter while the dialog was open, and then the choice has
    // nothing to apply to.
    if (!filter_) return;
    std::invoke(choose, *filter_, index);
    Restart();
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(std::move(request), take);
}

void LobbyGameWnd::ChooseProviders() {
  // There is no "All" entry here, so the dialog's positions are those in Providers(), counted from
  // 0.
  ListSelectRequest request{.Title = TextOf("Filter"), .Selecteds = filter_->ManufacturerSelectedIndexList};
  for (const ApiInfo& provider : filter_->Providers()) {
    request.Items.push_back({.IconUrl = provider.Icon,
                             .ContentText = provider.Name + QStringLiteral("(%1)").arg(provider.GameCounts)});
  }
  const auto take = WhileHere([this](const std::vector<int>& ticked) {
    if (!filter_) return;
    filter_->ManufacturerSelectedIndexList = ticked;
    Restart();
  });
  UIGlobal::DialogManager().ShowListSelectMultiplePopPrompt(std::move(request), take);
}

// Searches only if something has changed. The press on a tile ends the editing, too, and must find its tile
// still there.
void LobbyGameWnd::Search(const QString& name) {
  // The exchange comes first, so the new text is stored in every case. After a failure even the
  // same text starts again, which makes a repeated search a retry.
  if (std::exchange(searchGameName_, name) != name || stage_.Get() == "failed") Restart();
}

Task<> LobbyGameWnd::GetGameList() {
  const auto ticket = requests_.Begin();
  auto request = GameService::GetGamePageInfo(filter_->ApiTypeId(), filter_->GameTypeId(), filter_->ApiIds(),
                                              pageNumber_, kGamesPerPage, mode_, searchGameName_);
  const auto page = co_await DataOrLog("GetGamePageInfo", std::move(request));
  if (!ticket.IsLatest() || !IsAlive()) co_return;
  const bool isFirstPage = games_.empty();
  if (!page && isFirstPage) co_return stage_.Set("failed");
  if (!page) {
    UserNotices::Toast(TextOf("ListLoadFailed"));
    // The games so far and pageNumber_ are unchanged, so the rebuilt last row lets the player ask
    // for the same page again.
    co_return ShowRows(false);
  }

  const Paging paging = page->Paging ? *page->Paging : Paging();
  // A page that reports a total of 0 adds no games, whatever its list holds.
  if (paging.TotalCount > 0)
    games_.insert(games_.end(), page->GameMachineContentList.begin(), page->GameMachineContentList.end());
  totalCount_ = paging.TotalCount;
  pageNumber_ = paging.NextPage;
  const bool isShort = std::ssize(games_) < totalCount_;
  // With a total of 100, 42 games leave more to load and 100 end the list. If the last page leaves
  // it at 95, it ends as well, and the gap is logged.
  isNoMore_ = !isShort || paging.LastPage;
  if (isShort && paging.LastPage) {
    Console::Warning(QStringLiteral("[Warin] 總資料筆數 與 實際收到資料筆數有落差 , 但讀取至最後一頁資料了. "
                                    "後端總筆數: %1, 畫面資料: %2")
                         .arg(totalCount_)
                         .arg(games_.size()));
  }
  stage_.Set(games_.empty() ? "none" : "games");
  ShowRows(isFirstPage);
}

void LobbyGameWnd::ShowRows(bool isFirstPage) {
  CellRows rows;
  for (size_t first = 0; first < games_.size(); first += MachineGroupUnit02::kColumns) {
    // The last row may be shorter: if kColumns were 3, seven games would make rows of 3, 3 and 1.
    // Each row copies its games, so later changes to games_ don't reach it.
    const size_t end = std::min(first + MachineGroupUnit02::kColumns, games_.size());
    rows.push_back(MakeRow("MachineGroupUnit01", GameRow{{games_.begin() + first, games_.begin() + end},
                                                         mode_ == CategoryNavigationType::Trial}));
  }
  if (isNoMore_) {
    rows.push_back(MakeRow("NoMore"));
  } else {
    const auto more = std::make_shared<NoDataOrMoreCellViewData>("LobbyGamePageNoDataOrMoreCellView");
    more->IsAutoLoadMore = false;
    more->ProcessTotalNum = totalCount_;
    more->ProcessIsLoadedNum = static_cast<double>(games_.size());
    // pageNumber_ already points to the next page, so the same call that loaded the first page
    // continues the list.
    more->RunLoadingAction = [this] { Run(GetGameList()); };
    rows.push_back(more);
  }
  // Both calls get the rows of all pages so far, not just the new ones.
  isFirstPage ? GameList->SetData(std::move(rows)) : GameList->UpdateData(std::move(rows));
}
