#include "lobby/games/GameRecommendGroup.h"

#include "data/activity/ActivityData.h"
#include "lobby/games/DataOf.h"
#include "services/game/GameService.h"

namespace {

constexpr int kGroupStepMilliseconds = 200;

}  // namespace

REGISTER_COMPONENT(GameRecommendGroup);

Task<> GameRecommendGroup::RefreshData() {
  const auto ticket = requests_.Begin();
  const auto activities = Tolerating("the lobby's activities", ActivityData::Instance().GetActivityList());
  const auto infos = co_await DataOf("GetRecommendInfo", GameService::GetRecommendInfo());
  co_await activities;
  if (!ticket.IsLatest()) co_return;
  if (infos) SetData(*infos);
  hasFailed_.Set(!infos && GameRecommendUnits.Count() == 0);
}

void GameRecommendGroup::SetData(const std::vector<RecommendInfo>& infos) {
  GameRecommendUnits.Resize(infos.size(), *GroupTemplate, GroupRoot.Get());
  for (size_t i = 0; i < infos.size(); ++i)
    GameRecommendUnits[i].SetData(infos[i], static_cast<int>(i) * kGroupStepMilliseconds);
}
