#pragma once

// The window that lists games: all, the trial ones, the recommended ones or the player's favourites.

#include "engine/scene/Property.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "lobby/games/GameFilter.h"
#include "shell/list_select/ListSelectRequest.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/inputs/InputFieldClearButton.h"
#include "ui/lists/ScrollerEX.h"

class LobbyGameWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  Part<TextFieldItem> SearchInput{this, "SearchInput"};
  Part<InputFieldClearButton> ClearSearchInput{this, "ClearSearchInput"};
  Part<ButtonItem> CategoryButton{this, "CategoryFilter"};
  Part<ButtonItem> GameTypeButton{this, "GameTypeFilter"};
  Part<ButtonItem> ManufacturerButton{this, "ManufacturerFilter"};
  Part<ScrollerEX> GameList{this, "GameList"};
  Part<ButtonItem> RetryBtn{this, "RetryButton"};

  // Shows another list, from its first page on. The search text stays.
  void SetData(CategoryNavigationType mode, const QString& apiTypeId, const QString& apiId,
               Action closeAction);

  // The games listed so far. Nothing in the client calls it.
  const std::vector<GameMachineContent>& Games() const { return games_; }

 protected:
  void OnCreate() override;

 private:
  Task<> LoadCategories();
  void ChooseCategory();
  void ChooseGameType();
  void ChooseProviders();
  void ChooseOne(const QStringList& names, int current, void (GameFilter::*choose)(int));
  void Search(const QString& name);
  void ShowFilters();
  void Restart();
  Task<> GetGameList();
  void ShowRows(bool isFirstPage);

  CategoryNavigationType mode_ = CategoryNavigationType::Normal;
  QString askedApiTypeId_;
  QString askedApiId_;
  std::optional<GameFilter> filter_;  // absent until the categories have come
  QString searchGameName_;
  std::vector<GameMachineContent> games_;
  int pageNumber_ = 1;  // the next page to ask for
  int totalCount_ = 0;
  bool isNoMore_ = false;
  LatestCall requests_;
  // "loading", "games", "none" or "failed"
  Property<QString> stage_{this, "stage"};
  Property<bool> hasFilters_{this, "hasFilters"};
};
