#include "messages/sidebar/UIExpandUnitGameCategoryList.h"

#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "services/game/GameService.h"
#include "shell/lobby/LobbyScene.h"

REGISTER_COMPONENT(UIExpandUnitGameCategoryList);

namespace {

struct CategoryKind {
  const char* Code = "";
  const char* Icon = "";
  CategoryNavigationType Navigation = CategoryNavigationType::Normal;
};

constexpr CategoryKind kCategoryKinds[] = {
    {"TABLE", "style"},
    {"SLOTS", "casino"},
    {"FISH", "waves"},
    {"LIVECASINO", "videocam"},
    {"LOTTERY", "confirmation_number"},
    {"LIVE", "live_tv"},
    {"SPORTS", "sports_soccer"},
    {"trialplay", "sports_esports", CategoryNavigationType::Trial},
    {"COLLECTION", "favorite", CategoryNavigationType::Collect},
    {"RECOMMEND", "", CategoryNavigationType::Recommend},
};

CategoryKind KindOfCategory(const QString& code) {
  for (const CategoryKind& kind : kCategoryKinds) {
    if (code == QLatin1String(kind.Code)) return kind;
  }
  return {};
}

}  // namespace

void UIExpandUnitGameCategoryList::UpdateView() {
  if (listedForLogin_ == PlayerInformation::Instance().IsLogin()) return;
  isDrawnMeanwhile_ = isLoading_.Get();
  if (!isDrawnMeanwhile_) Run(RefreshData());
}

Task<> UIExpandUnitGameCategoryList::RefreshData() {
  isLoading_.Set(true);
  try {
    const auto reply = co_await GameService::GetCategoryNavigation();
    if (IsAlive() && reply && reply->IsSuccess())
      ShowCategories(reply->Data, PlayerInformation::Instance().IsLogin());
  } catch (...) {
    LogError("the side menu's categories", std::current_exception());
  }
  if (!IsAlive()) co_return;
  isLoading_.Set(false);
  if (isDrawnMeanwhile_) UpdateView();
}

void UIExpandUnitGameCategoryList::ShowCategories(std::vector<CategoryNavigation> categories, bool isLogin) {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (isLogin) {
    categories.push_back({.ApiTypeCode = "COLLECTION", .Name = TextOf("GameListFavorites")});
  } else if (site && site->TrialGame) {
    categories.insert(categories.begin(), {.ApiTypeCode = "trialplay", .Name = TextOf("GameListTrialPlay")});
  }

  std::vector<Entry> entries;
  for (const CategoryNavigation& category : categories) {
    const CategoryKind kind = KindOfCategory(category.ApiTypeCode);
    entries.push_back({.Key = "SidebarCategory:" + category.ApiTypeCode,
                       .Name = category.Name,
                       .Icon = kind.Icon,
                       .Open = [id = category.ApiTypeId, kind] {
                         LobbyScene::Instance()->OpenLobbyGameWnd(id, {}, {}, kind.Navigation);
                       }});
  }
  ShowEntries(entries);
  listedForLogin_ = isLogin;
}
