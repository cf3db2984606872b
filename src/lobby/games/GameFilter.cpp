/*
 * Narrows a list of categories step by step. Choosing a category rebuilds the game types and
 * providers on offer, and each wider choice clears the narrower ones, so that stored positions fit
 * the current lists. Category and game type positions count from 1, with 0 for all, while provider
 * positions count from 0. The id getters turn positions back into ids for a request.
 */
#include "lobby/games/GameFilter.h"

namespace {

// The record's position, counted from 1; 0 for an empty id and for one that no record has.
template <class Record>
int NumberOf(const std::vector<Record>& records, const QString& id, QString Record::* member) {
  const auto found = std::ranges::find(records, id, member);
  return id.isEmpty() || found == records.end() ? 0 : static_cast<int>(found - records.begin()) + 1;
}

}  // namespace

GameFilter::GameFilter(std::vector<CategoryNavigation> categories, const QString& apiTypeId,
                       const QString& gameTypeId, const QString& apiId)
    : categories_(std::move(categories)) {
  const int category = NumberOf(categories_, apiTypeId, &CategoryNavigation::ApiTypeId);
  if (category == 0 && !apiTypeId.isEmpty()) return;
  // The category comes first, because it fills the lists that the next two look-ups search.
  ChooseCategory(category);
  ChooseGameType(NumberOf(gameTypes_, gameTypeId, &GameType::GameTypeId));
  // The third provider is found as 3 and kept as 2. An unknown id gives 0 and leaves the selection
  // empty.
  if (const int provider = NumberOf(providers_, apiId, &ApiInfo::ApiId))
    ManufacturerSelectedIndexList = {provider - 1};
}

void GameFilter::ChooseCategory(int index) {
  categoryIndex_ = index;
  gameTypes_.clear();
  providers_.clear();
  ChooseGameType(0);
  if (index == 0) {
    for (const CategoryNavigation& category : categories_) AddProviders(category);
  } else {
    gameTypes_ = categories_.at(index - 1).GameTypes;
    AddProviders(categories_[index - 1]);
  }
}

void GameFilter::ChooseGameType(int index) {
  gameTypeIndex_ = index;
  ManufacturerSelectedIndexList.clear();
}

void GameFilter::AddProviders(const CategoryNavigation& category) {
  for (ApiInfo provider : category.ApiInfos) {
    const auto known = std::ranges::find(providers_, provider.ApiId, &ApiInfo::ApiId);
    if (known == providers_.end()) {
      providers_.push_back(provider);
    } else {
      // A provider with 12 games here and 30 in an earlier category ends up with 42. The later
      // record takes the earlier one's place, so the order of first appearance stays.
      provider.GameCounts += known->GameCounts;
      *known = provider;
    }
  }
}

QString GameFilter::ApiTypeId() const {
  return categoryIndex_ > 0 ? categories_.at(categoryIndex_ - 1).ApiTypeId : QString();
}

QString GameFilter::GameTypeId() const {
  return gameTypeIndex_ > 0 ? gameTypes_.at(gameTypeIndex_ - 1).GameTypeId : QString();
}

QStringList GameFilter::ApiIds() const {
  QStringList ids;
  for (const int index : ManufacturerSelectedIndexList) ids << providers_.at(index).ApiId;
  return ids;
}
