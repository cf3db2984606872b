/*
 * Turns the given ratios into table rows, leaving out those whose ApiTypeId is not among the
 * lobby's categories.
 */
#include "vip/jackpot/help/PopupValidBetInfo.h"

#include "data/DataOrToast.h"
#include "services/game/GameService.h"
#include "vip/jackpot/help/JackpotHelpUnit.h"

REGISTER_COMPONENT(PopupValidBetInfo);

Task<> PopupValidBetInfo::Init(std::vector<JackpotBetReturnRatio> ratios) {
  const std::vector<CategoryNavigation> categories =
      co_await DataOrToast("the categories of games", GameService::GetCategoryNavigation());
  // Old rows go only after the wait, and nothing below waits again, so two overlapping calls can't
  // leave both their sets of rows.
  for (const auto& row : std::exchange(rows_, {})) row->Destroy();
  for (const JackpotBetReturnRatio& ratio : ratios) {
    if (std::ranges::count(categories, ratio.ApiTypeId, &CategoryNavigation::ApiTypeId) == 0) continue;
    const auto row = Scene::Make<JackpotHelpUnit>(*PoppValidContent, RowParent.Get());
    row->SetData(ratio.ApiTypeName, ratio.BetCount, ratio.Bond);
    rows_.push_back(row);
  }
  Object()->SetActive(!rows_.empty());
}
