#pragma once

// The side menu's kinds of games, with the trial games for a visitor and the favourites for a player.

#include "messages/sidebar/SidebarSection.h"
#include "services/game/GameModels.h"

class UIExpandUnitGameCategoryList : public SidebarListSection {
 public:
  // Loads the categories, unless those that are listed are of this state of the login.
  void UpdateView() override;

 private:
  Task<> RefreshData();
  void ShowCategories(std::vector<CategoryNavigation> categories, bool isLogin);

  std::optional<bool> listedForLogin_;
  bool isDrawnMeanwhile_ = false;  // UpdateView was called during a request, and runs again after it
  Property<bool> isLoading_{this, "loading"};
};
