/*
 * Builds the row of categories on the home page, from fixed entries and those the server sends.
 * RefreshData fetches the categories and keeps them in categories_; ShowEntries puts the fixed
 * ones around them and hands each to a GameCategoryUnit. A tap on a unit opens the game window in
 * the mode that ModeOfCode reads from the unit's code.
 */
#include "lobby/games/GameCategoryList.h"

#include "core/assets/FilePathMgr.h"
#include "data/DataOrLog.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "services/game/GameService.h"
#include "shell/lobby/LobbyScene.h"

namespace {

constexpr QLatin1String kTrialCode{"trialplay"};
constexpr QLatin1String kRecommendCode{"RECOMMEND"};
constexpr QLatin1String kCollectCode{"COLLECTION"};

CategoryNavigationType ModeOfCode(const QString& code) {
  if (code == kTrialCode) return CategoryNavigationType::Trial;
  if (code == kRecommendCode) return CategoryNavigationType::Recommend;
  return code == kCollectCode ? CategoryNavigationType::Collect : CategoryNavigationType::Normal;
}

// An entry that the server doesn't send. Its code is what ModeOfCode later recognises, so both
// must use the same constants.
CategoryNavigation FixedEntry(const QString& code, const char* nameKey) {
  CategoryNavigation entry;
  entry.ApiTypeCode = code;
  entry.Name = TextOf(nameKey);
  return entry;
}

}  // namespace

REGISTER_COMPONENT(GameCategoryUnit);
REGISTER_COMPONENT(GameCategoryList);

void GameCategoryUnit::OnCreate() {
  OnTap(UnitButton,
        [this] { LobbyScene::Instance()->OpenLobbyGameWnd(apiTypeId_, {}, {}, ModeOfCode(code_.Get())); });
}

void GameCategoryUnit::SetData(const CategoryNavigation& category) {
  apiTypeId_ = category.ApiTypeId;
  code_.Set(category.ApiTypeCode);
  NameText->SetText(category.Name);
  // The template brings its own icon, so no cover is loaded over it.
  if (hasOwnIcon_.Get()) return GameCategoryImage->Clear();
  if (category.IndexCover.isEmpty()) {
    Console::Warning("[Warning] GameCategoryUnit - apiType.IndexCover is null");
    return GameCategoryImage->Load({});
  }
  GameCategoryImage->Load(FilePathMgr::GetTemplatesImagePath(category.IndexCover),
                          {.PrefersWebp = LobbyGameListData::Instance().MainCurrency() == "INR"});
}

void GameCategoryList::OnCreate() {
  OnTap(SearchBtn, [this] {
    if (OnClickSearchAction) OnClickSearchAction();
  });
}

Task<> GameCategoryList::RefreshData() {
  const auto ticket = requests_.Begin();
  const auto categories = co_await DataOrLog("GetCategoryNavigation", GameService::GetCategoryNavigation());
  // If a newer refresh has begun meanwhile, this reply is dropped and can't overwrite the newer
  // one.
  if (!ticket.IsLatest() || !IsAlive()) co_return;
  // After a failure the earlier categories stay, and the row is still drawn with at least its
  // fixed entries.
  if (categories) categories_ = *categories;
  ShowEntries();
}

void GameCategoryList::ShowEntries() {
  const bool isLogin = PlayerInformation::Instance().IsLogin();
  const auto& site = LobbyGameListData::Instance().SiteData;
  std::vector<CategoryNavigation> entries;
  // Trial play is offered only to guests, and only where the site allows it; favourites, below,
  // only to players who are logged in.
  if (!isLogin && site && site->TrialGame) entries.push_back(FixedEntry(kTrialCode, "GameListTrialPlay"));
  entries.push_back(FixedEntry(kRecommendCode, "GameListRecommend"));
  entries.insert(entries.end(), categories_.begin(), categories_.end());
  if (isLogin) entries.push_back(FixedEntry(kCollectCode, "GameListFavorites"));

  // Entries beyond the limit are cut from the end. A player with 10 categories has 12 entries;
  // with room for 11, the favourites would go first.
  GameCategoryUnits.Resize(std::min(entries.size(), kMostUnitsInARow), *UnitTemplate,
                           GameCategoryParent.Get());
  for (size_t i = 0; i < GameCategoryUnits.Count(); ++i) GameCategoryUnits[i].SetData(entries[i]);
}
