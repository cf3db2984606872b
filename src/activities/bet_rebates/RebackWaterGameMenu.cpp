/*
 * Builds a tag for each game type, marks the chosen one and scrolls it towards the middle. The
 * first choice is made without a glide and without calling the jump action.
 */
#include "activities/bet_rebates/RebackWaterGameMenu.h"

#include "engine/scene/ContentBox.h"

REGISTER_COMPONENT(RebackWaterGameMenu);

void RebackWaterGameMenu::SetData(const std::vector<GameType>& menuDatas, JumpAction jumpAction,
                                  const QString& gameTypeId) {
  constexpr double kGlideSeconds = 0.5;
  GameClassUnits.Clear();
  const SelectTag* chosen = nullptr;
  for (const GameType& type : menuDatas) {
    const SelectTag& tag = GameClassUnits.Add().SetData(type.GameTypeName, [=, this](SelectTag& tapped) {
      JumpToData(tapped, kGlideSeconds);
      jumpAction(type);
    });
    if (!chosen || type.GameTypeId == gameTypeId) chosen = &tag;
  }
  // The tags need their places before JumpToData measures them.
  LayOutNow(Object());
  if (chosen) JumpToData(*chosen, 0);
}

void RebackWaterGameMenu::JumpToData(const SelectTag& chosen, double seconds) {
  for (const auto& tag : GameClassUnits) tag->SetSelect(tag.get() == &chosen);
  // A tag 80 wide at 300 in a view of 200 asks for 240. If the range ends at 150, it stops there.
  const double centred = chosen.Object()->x() - (ScrollerView->width() - chosen.Object()->width()) / 2;
  const double farthest = std::max(0.0, ScrollerView->Range().x());
  ScrollerView->ScrollTo({std::clamp(centred, 0.0, farthest), 0}, seconds, Ease::InOut);
}
