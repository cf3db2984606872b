#include "lobby/games/GameRecommendGroup.h"

#include "data/DataOrLog.h"
#include "data/activity/ActivityData.h"
#include "engine/Attempt.h"
#include "services/game/GameService.h"

namespace {

constexpr int kGroupStepMilliseconds = 200;

}  // namespace

REGISTER_COMPONENT(GameRecommendGroup);

Task<> GameRecommendGroup::RefreshData() {
  const auto ticket = requests_.Begin();
  const auto activities =
      Attempt("the lobby's activities", [] { return ActivityData::Instance().GetActivityList(); });
  const auto infos = co_await DataOrLog("GetRecommendInfo", GameService::GetRecommendInfo());
  co_await activities;
  if (!ticket.IsLatest()) co_return;
  if (infos) SetData(*infos);
  hasFailed_.Set(!infos && GameRecommendUnits.Count() == 0);
}

void GameRecommendGroup::SetData(const std::vector<RecommendInfo>& infos) {
  GameRecommendUnits.Resize(std::min(infos.size(), kMostUnitsInARow), *GroupTemplate, GroupRoot.Get());
  for (size_t i = 0; i < GameRecommendUnits.Count(); ++i)
    GameRecommendUnits[i].SetData(infos[i], static_cast<int>(i) * kGroupStepMilliseconds);
}
