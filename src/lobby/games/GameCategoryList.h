#pragma once

// The home page's bar of game categories, with the button that opens the search.

#include "engine/LatestCall.h"
#include "engine/scene/Property.h"
#include "engine/scene/TextItem.h"
#include "lobby/games/UnitPool.h"
#include "services/game/GameModels.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class GameCategoryUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitButton{this, "CategoryButton"};
  Part<PictureSlot> GameCategoryImage{this, "GameCategoryImage"};
  Part<TextItem> NameText{this, "NameText"};

  void SetData(const CategoryNavigation& category);

 protected:
  void OnCreate() override;

 private:
  QString apiTypeId_;
  // The category's code, by which the template knows whether it has a picture of its own for it.
  Property<QString> code_{this, "code"};
  Property<bool> hasOwnIcon_{this, "hasOwnIcon"};
};

class GameCategoryList : public UIComponent {
 public:
  Part<ButtonItem> SearchBtn{this, "SearchButton"};
  Part<QQuickItem> GameCategoryParent{this, "GameCategoryParent"};
  Part<TemplateItem> UnitTemplate{this, "UnitTemplate"};

  Action OnClickSearchAction;
  UnitPool<GameCategoryUnit> GameCategoryUnits;

  // Loads the categories anew. After a failure the former ones stay.
  Task<> RefreshData();

 protected:
  void OnCreate() override;

 private:
  void ShowEntries();

  std::vector<CategoryNavigation> categories_;
  LatestCall requests_;
};
