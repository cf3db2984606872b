/*
 * Checks how prizes are laid out on a wheel of twelve slots, that the pointer stops on what was
 * won, and how three panels slide as a carousel. Slots are first tested as plain data; then a
 * wheel is loaded from its template and spun. Animation runs on a clock that the tests step by
 * hand, so a spin takes no real time. Where it ends is read from the slice under the pointer.
 */
#include "kit/wheel/Roulette.h"

#include <gmock/gmock.h>

#include "kit/wheel/Rotate.h"
#include "kit/wheel/RouletteSlots.h"
#include "support/fixtures/WidgetFixture.h"
#include "support/player/WheelSight.h"

namespace {

using SlotKind = RouletteBonusItemType;

// The id repeats the order number, so a test can tell which of several items of one kind was
// taken.
RouletteBonusItemData WheelItem(SlotKind kind, int order, int bonus = 0, const QString& name = {}) {
  return {.Id = QString::number(order), .Type = kind, .Name = name, .Bonus = bonus, .OrderNum = order};
}

std::vector<SlotKind> KindsOn(const std::vector<RouletteBonusItemData>& filled) {
  std::vector<SlotKind> kinds;
  for (const auto& item : filled) kinds.push_back(item.Type);
  return kinds;
}

TEST(RouletteSlots, FewKindsRepeatAndOneSlotAloneTurnsCustom) {
  using enum RouletteBonusItemType;
  // Two kinds of prizes plus Null and Custom make a group of four that repeats three times over
  // twelve slots. In the third group the slot for Null, index 8, becomes Custom.
  const auto filled =
      RouletteSlots::Of({WheelItem(FixedBrl, 1, 10), WheelItem(FixedBrl, 2, 5), WheelItem(Coupon, 3)}, false);
  EXPECT_THAT(KindsOn(filled), testing::ElementsAre(Null, FixedBrl, Coupon, Custom, Null, FixedBrl, Coupon,
                                                    Custom, Custom, FixedBrl, Coupon, Custom));
  // Two money items compete for one kind, and the one worth 5 stands for it, not the one worth 10.
  EXPECT_EQ(filled[1].Bonus, Decimal(5));
  EXPECT_EQ(RouletteSlots::IndexOf(filled, Null), 0);
  // No slot holds this kind, so the last one, index 11, is the answer.
  EXPECT_EQ(RouletteSlots::IndexOf(filled, VIPWheel), 11);
}

TEST(RouletteSlots, WhichItemStandsForItsKind) {
  using enum RouletteBonusItemType;
  const std::vector items{WheelItem(Coupon, 4), WheelItem(FixedBrl, 3, 5), WheelItem(FixedBrl, 2, 5),
                          WheelItem(Coupon, 1), WheelItem(FixedLive, 5, 9, "Live")};
  const auto live = RouletteSlots::Of(items, true);
  // Of the coupons with ids 4 and 1 the wheel shows 4, and of the equal sums with ids 3 and 2 it
  // shows 3. So a lower order number doesn't win.
  EXPECT_EQ(live[1].Id, "4");
  EXPECT_EQ(live[2].Id, "3");
  EXPECT_EQ(live[3].Type, FixedLive);
  // Live prizes need the second argument; without it their kind is left off the wheel.
  EXPECT_THAT(KindsOn(RouletteSlots::Of(items, false)), testing::Not(testing::Contains(FixedLive)));
}

struct RouletteTest : WidgetFixture {
  RouletteTest()
      : Item(Load("assets/templates/kit/wheel/Roulette.qml")), Wheel(*Item->GetComponent<Roulette>()) {}

  // Steps half a second at a time until the spin is over. A spin that never ends would keep the
  // loop going forever.
  void RunOut(const Task<>& spin) {
    while (!spin.IsDone()) Clock::Instance().StepFrame(0.5);
    spin.Result();
  }

  // Has to stay above Wheel: members are initialised in this order, and Wheel is taken from Item.
  SceneObject* Item;
  Roulette& Wheel;
};

TEST_F(RouletteTest, ThePointerRestsOnTheKindThatWasWon) {
  using enum RouletteBonusItemType;
  const std::pair<SlotKind, QString> kinds[] = {
      {FixedBrl, "coins"},   {Null, "empty"},         {RandomBrl, "envelope"},
      {Custom, "chest_due"}, {Coupon, "ticket"},      {Other, "gift"},
      {VIPWheel, "trophy"},  {RandomJackpot, "star"}, {FixedLive, "gem"}};
  constexpr int kKinds = std::size(kinds);
  // Wheels with every number of kinds of prizes, in which each kind comes first once.
  for (int count = 1; count <= kKinds; ++count) {
    // The nine kinds are treated as a ring. With a count of 3 and a start of 8, the wheel gets the
    // kinds 8, 0 and 1.
    for (int first = 0; first < kKinds; ++first) {
      std::vector<RouletteBonusItemData> items;
      for (int order = 0; order < count; ++order)
        items.push_back(WheelItem(kinds[(first + order) % kKinds].first, order));
      Wheel.SetData(RouletteType::Gold, items);
      for (const auto& [kind, art] : kinds) {
        // Null and Custom are on a wheel even when no item asks for them, so they are checked each
        // time. Other kinds can be won only if they were put on it.
        if (kind != Null && kind != Custom && std::ranges::count(KindsOn(items), kind) == 0) continue;
        RunOut(Wheel.ShowRouletteDrawResult({.Type = kind}));
        EXPECT_EQ(UnderThePointer(*Item)["art"].toString(), art) << count << " kinds from " << first;
      }
    }
  }
}

TEST_F(RouletteTest, ARegisterAwardStopsOnItsSliceAndAnUnknownOneOnTheLast) {
  std::vector<RegisterWheelDetail> slices;
  for (int amount = 1; amount <= 8; ++amount)
    slices.push_back({QString::number(amount), VIPRewardType::WALLET, 0, amount, 0});
  Wheel.SetRegisterWheelData(slices);
  for (const RegisterWheelDetail& slice : slices) {
    RunOut(Wheel.ShowRegisterDrawResult({"key", slice.ItemId}));
    // The amounts 1 to 8 double as ids, so the end of the slice's text identifies the slice.
    EXPECT_TRUE(UnderThePointer(*Item)["text"].toString().endsWith(slice.ItemId));
  }
  RunOut(Wheel.ShowRegisterDrawResult({"key", "unknown"}));
  // An unknown id must not stop on a prize. The slice it ends on carries no text.
  EXPECT_EQ(UnderThePointer(*Item)["text"].toString(), "");
}

TEST_F(RouletteTest, ASpinGoesForwardPausesAndThenAsksForNoFrames) {
  Wheel.SetData(RouletteType::Silver, {WheelItem(SlotKind::FixedBrl, 1, 5)});
  EXPECT_FALSE(WantsFrames());
  const Task<> spin = Wheel.ShowRouletteDrawResult({.Type = SlotKind::FixedBrl});
  double angle = 0;
  // The cheer starts once the wheel has come to rest, so the loop covers the turning part of the
  // spin.
  while (Item->property("cheer").toDouble() == 0) {
    Clock::Instance().StepFrame();
    const double before = std::exchange(angle, Item->property("angle").toDouble());
    // A wheel that turns by a whole slice in a frame seems to turn backward.
    ASSERT_THAT(angle - before, testing::AllOf(testing::Ge(0), testing::Lt(30)));
  }
  // The wheel is at rest but the spin isn't over: the pause lets the player see the result before
  // the caller goes on.
  EXPECT_TRUE(Wheel.IsAnimation() && !spin.IsDone());
  RunOut(spin);
  EXPECT_FALSE(Wheel.IsAnimation());
  EXPECT_FALSE(WantsFrames());
}

TEST_F(WidgetFixture, ThreePanelsSlideAsACarousel) {
  SceneObject* const object = Make(R"(SceneObject { component: "Rotate"; width: 390
    Repeater { model: 3; Item { objectName: "RouletteRects"; width: 100; height: 100 } } })");
  Rotate& panels = *object->GetComponent<Rotate>();
  // Lets the slide run out, then gives each panel's offset from the centre, its scale and its
  // depth, in panel order. A panel 100 wide is centred in 390 at x = 145.
  const auto look = [&] {
    while (Clock::Instance().WantsFrames()) Clock::Instance().StepFrame(0.1);
    std::vector<std::array<double, 3>> looks;
    for (const QQuickItem* panel : panels.RouletteRects.All())
      looks.push_back({panel->x() - 145, panel->scale(), panel->z()});
    return looks;
  };
  using Looks = std::vector<std::array<double, 3>>;
  // The first argument is the panel that moves to the middle, the second the one that leaves it
  // and keeps the middle depth. The panel after the centred one, counted in a ring, ends up on the
  // left: with 1 in the middle that is 2, and with 2 it is 0.
  panels.MoveRotate(1, 0);
  EXPECT_EQ(look(), (Looks{{300, 0.5, 1}, {0, 1, 2}, {-300, 0.5, 0}}));
  panels.MoveRotate(0, 1);
  EXPECT_EQ(look(), (Looks{{0, 1, 2}, {-300, 0.5, 1}, {300, 0.5, 0}}));
  panels.MoveRotate(2, 0);
  EXPECT_EQ(look(), (Looks{{-300, 0.5, 1}, {300, 0.5, 0}, {0, 1, 2}}));
}

}  // namespace
