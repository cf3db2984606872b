#pragma once

// What the game list is narrowed to: a category, one of its game types, and any of its providers.

#include "services/game/GameModels.h"

class GameFilter {
 public:
  GameFilter() = default;
  // Empty ids stand for all. A category that the list lacks shows all games and offers no providers.
  GameFilter(std::vector<CategoryNavigation> categories, const QString& apiTypeId, const QString& gameTypeId,
             const QString& apiId);

  const std::vector<CategoryNavigation>& Categories() const { return categories_; }
  // The game types and providers of the chosen category. A provider of several categories is listed once,
  // with all its games.
  const std::vector<GameType>& GameTypes() const { return gameTypes_; }
  const std::vector<ApiInfo>& Providers() const { return providers_; }

  // The chosen category and game type, from 1 on, with 0 for all. Each choice drops the narrower ones.
  int CategoryIndex() const { return categoryIndex_; }
  int GameTypeIndex() const { return gameTypeIndex_; }
  void ChooseCategory(int index);
  void ChooseGameType(int index);

  // The chosen providers, by their positions in Providers().
  std::vector<int> ManufacturerSelectedIndexList;

  QString ApiTypeId() const;
  QString GameTypeId() const;
  QStringList ApiIds() const;

 private:
  void AddProviders(const CategoryNavigation& category);

  std::vector<CategoryNavigation> categories_;
  std::vector<GameType> gameTypes_;
  std::vector<ApiInfo> providers_;
  int categoryIndex_ = 0;
  int gameTypeIndex_ = 0;
};
