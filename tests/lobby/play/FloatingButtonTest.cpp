/*
 * Drags a floating button across the window and taps it in four states, with each tap passed as
 * JSON to the owner, which calls back according to its state.
 */
#include "support/fixtures/GameFixture.h"
#include "ui/floating/native/NativeEventData.h"
#include "ui/floating/native/SceneFloatingButton.h"

namespace {

using GameFloatingButtonTest = PlayFixture;

TEST_F(GameFloatingButtonTest, ATapDoesWhatTheStateSaysAndADragStaysOnScreen) {
  auto& owner = *Screen.Make(R"(SceneObject { component: "GameNativeFloatingBtn" })")
                     ->GetComponent<GameNativeFloatingBtn>();
  QStringList done;
  owner.SetData(
      "Coins", "₹", [&] { done << "exchange"; }, [&] { done << "schedule"; },
      [&](const QString& text) { done << text; });
  owner.SetData("Other", "$", {}, {}, {});
  // The amount is cut, not rounded: 1,239,567 appears below as 1.23M, not 1.24M. The ₹ beside it
  // shows that the second SetData changed nothing.
  owner.UpdateFrozenPrize(1'239'567);

  SceneFloatingButton button;
  EXPECT_EQ(button.GetNativeScaleFactorSize({195, 211}, 0.5), 1);
  button.Init(Screen.Window.contentItem(), [&](const QString& json) { owner.NativeReciveEvent(json); });
  EXPECT_EQ(button.GetNativeScaleFactorSize({195, 211}, 0.5), 3);
  EXPECT_EQ(button.GetNativeScaleFactorSize({195, 211}, 7), 4);
  button.CreateFloatButton(60, 60);
  button.SetBorder(10, 10, 10, 10);
  button.SetButtonPosition(100, 300);
  button.BringToFront();

  // The finger starts in the button's middle, at 100 + 30 and 300 + 30. A free move of 255 would
  // put its left edge at 355; in a window 390 wide, the border of 10 stops it at 390 - 60 - 10 =
  // 320, so the taps at 325 hit it.
  Swipe({130, 330}, {255, 0});
  using State = GameNativeFloatingBtn::GamingButton;
  for (const State state : {State::Exchange, State::Redeeming, State::Schedule, State::Expired}) {
    owner.SetBtnStatus(state);
    Screen.Finger.Tap({325, 330});
  }
  EXPECT_EQ(done, (QStringList{"exchange", "schedule", "Task complete! ₹ 1.23M is yours.",
                               TextOf("GamePageTipExpired")}));
}

}  // namespace
