/*
 * Loads the recommended groups and hands each one its data, reusing the pool of units. Only the
 * latest refresh may change what is shown.
 */
#include "lobby/games/GameRecommendGroup.h"

#include "data/DataOrLog.h"
#include "engine/WaitAtMost.h"
#include "services/game/GameService.h"

namespace {

constexpr int kGroupStepMilliseconds = 200;
// How long the groups wait for the lobby's activities, to which some groups are links.
constexpr int kActivitiesPatienceMilliseconds = 2000;

}  // namespace

REGISTER_COMPONENT(GameRecommendGroup);

Task<> GameRecommendGroup::RefreshData(Task<> activities) {
  const auto ticket = requests_.Begin();
  // Loading shows only while there are no groups, and not during a retry after a failure, when the
  // failed state stays up.
  isLoading_.Set(GameRecommendUnits.Count() == 0 && !hasFailed_.Get());
  const auto infos = co_await DataOrLog("GetRecommendInfo", GameService::GetRecommendInfo());
  co_await WaitAtMost(kActivitiesPatienceMilliseconds, activities);
  if (!ticket.IsLatest()) co_return;
  isLoading_.Set(false);
  if (infos) SetData(*infos);
  hasFailed_.Set(!infos && GameRecommendUnits.Count() == 0);
}

void GameRecommendGroup::SetData(const std::vector<RecommendInfo>& infos) {
  GameRecommendUnits.Resize(std::min(infos.size(), kMostUnitsInARow), *GroupTemplate, GroupRoot.Get());
  // The delays stagger the icons: the first group gets 0 ms, the third 2 * 200 = 400 ms.
  for (size_t i = 0; i < GameRecommendUnits.Count(); ++i)
    GameRecommendUnits[i].SetData(infos[i], static_cast<int>(i) * kGroupStepMilliseconds);
}
