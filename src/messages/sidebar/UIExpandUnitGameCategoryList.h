#pragma once

// The side menu's kinds of games, with the trial games for a visitor and the favourites for a player.

#include "messages/sidebar/SidebarSection.h"
#include "services/game/GameModels.h"

class UIExpandUnitGameCategoryList : public SidebarListSection {
 public:
  // Asks for the categories when it has none for this state of the login.
  void UpdateView() override;

 private:
  Task<> RefreshData();
  void ShowCategories(std::vector<CategoryNavigation> categories, bool isLogin);

  std::optional<bool> listedForLogin_;
  bool isDrawnMeanwhile_ = false;  // that drawing asks again if the request under way fails
  Property<bool> isLoading_{this, "loading"};
};
