// Tests which taps count: only those on what the player had seen, and only one for each wish.

#include <gtest/gtest.h>

#include "engine/scene/ButtonItem.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/scene/Wishes.h"
#include "support/fixtures/WidgetFixture.h"

namespace {

struct Taps : WidgetFixture {
  // Makes a page of rows, with a window and a popup above it.
  Taps() {
    Place(R"(Item { anchors.fill: parent
      ScrollView { objectName: "Page"; width: 390; height: 400
        Column {
          Item { objectName: "News"; width: 390; height: 100; visible: false }
          Item { width: 390; height: 100; ButtonItem { objectName: "First"; width: 390; height: 100 } }
          Item { width: 390; height: 100; ButtonItem { objectName: "Second"; width: 390; height: 100 } }
          Item { width: 390; height: 100; ButtonItem { objectName: "Last"; width: 390; height: 100 } }
          Item { width: 390; height: 3000 } } }
      ButtonItem { objectName: "Third"; y: 500; width: 390; height: 100 }
      ButtonItem { objectName: "Fourth"; y: 500; width: 390; height: 100; visible: false }
      CanvasObject { objectName: "Window"; anchors.fill: parent; shield: true; visible: false
        ButtonItem { objectName: "Offer"; width: 390; height: 100 }
        ButtonItem { objectName: "Back"; y: 500; width: 390; height: 100 } }
      SceneObject { objectName: "Popup"; anchors.fill: parent; shield: true; visible: false
        ButtonItem { objectName: "Ground"; anchors.fill: parent }
        ButtonItem { objectName: "Answer"; y: 700; width: 390; height: 100 } } })");
    for (ButtonItem* button : Page->findChildren<ButtonItem*>())
      listening.push_back(button->Clicked.Subscribe(Note(button->objectName())));
  }
  void Show(const char* name, bool shown = true) {
    Page->findChild<QQuickItem*>(name)->setVisible(shown);
    LayOutNow(Page);
  }
  QStringList Heard() { return std::exchange(Notes, {}); }

  std::vector<Subscription> listening;
};

TEST_F(Taps, AButtonThatTookAnothersPlaceWaitsUntilItCanHaveBeenSeen) {
  const QPointF at(50, 550);
  Finger.Tap(at);
  EXPECT_EQ(Heard(), QStringList("Third"));
  Show("Third", false);
  Show("Fourth");
  Finger.TapAfter(299, at);
  EXPECT_EQ(Heard(), QStringList());
  Finger.TapAfter(1, at);
  EXPECT_EQ(Heard(), QStringList("Fourth"));

  // A block that appears above the rows moves them under the finger.
  Finger.Tap(QPointF(50, 150));
  EXPECT_EQ(Heard(), QStringList("Second"));
  Show("News");
  Finger.TapAfter(299, {50, 150});
  EXPECT_EQ(Heard(), QStringList());
  Finger.TapAfter(1, {50, 150});
  EXPECT_EQ(Heard(), QStringList("First"));
}

TEST_F(Taps, APopupWaitsAsAWholeAndLeavesThePageInUse) {
  Finger.Tap(QPointF(50, 450));
  Show("Popup");
  for (const QPointF at : {QPointF(50, 750), QPointF(50, 450)}) Finger.TapAfter(140, at);
  EXPECT_EQ(Heard(), QStringList());
  Finger.TapAfter(20, {50, 750});
  Finger.TapAfter(0, {50, 550});
  EXPECT_EQ(Heard(), QStringList({"Answer", "Ground"}));

  // Right after the popup has closed, taps in its place don't count, but taps elsewhere do.
  Show("Popup", false);
  Finger.TapAfter(100, {50, 550});
  EXPECT_EQ(Heard(), QStringList());
  Finger.TapAfter(0, {50, 50});
  EXPECT_EQ(Heard(), QStringList("First"));

  // While a popup loads and is still transparent, the player sees the page and can tap it.
  auto* const popup = Page->findChild<QQuickItem*>("Popup");
  popup->setOpacity(0);
  Show("Popup");
  Finger.Tap(QPointF(50, 550));
  popup->setOpacity(1);
  Finger.TapAfter(299, {50, 750});
  EXPECT_EQ(Heard(), QStringList("Third"));
  Finger.TapAfter(1, {50, 750});
  EXPECT_EQ(Heard(), QStringList("Answer"));
}

TEST_F(Taps, WhatHasOnlyBeenScrolledThereAnswersAtOnce) {
  Finger.Tap(QPointF(50, 50));
  Finger.Wheel({50, 50}, {0, -100});
  Finger.TapAfter(0, {50, 50});
  EXPECT_EQ(Heard(), QStringList({"First", "Second"}));
}

TEST_F(Taps, SoDoesWhatATapElsewhereHasOpened) {
  listening.push_back(Find<ButtonItem>("First")->Clicked.Subscribe([this] {
    Show("Third", false);
    Show("Fourth");
  }));
  Finger.Tap(QPointF(50, 50));
  Finger.TapAfter(150, {50, 550});
  EXPECT_EQ(Heard(), QStringList({"First", "Fourth"}));
}

// The first tap closes a window or scrolls a list, and so brings something else under the finger.
TEST_F(Taps, ASecondTapInTheSamePlaceIsNotForWhatTheFirstHasBroughtThere) {
  auto* const page = Find<ScrollViewItem>("Page");
  double way = 0;
  listening.push_back(
      Page->findChild<ButtonItem*>("Back")->Clicked.Subscribe([this] { Show("Window", false); }));
  listening.push_back(Find<ButtonItem>("First")->Clicked.Subscribe([&] { page->ScrollTo({0, way}, 0.2); }));
  const QPointF back(50, 550), first(50, 50);
  const struct {
    QPointF First, Second;
    double Way;
    QString AtOnce, Later;
  } cases[] = {
      {back, back, 0, "", "Third"},         {back, first, 0, "First", "First"},
      {first, first, 100, "", "Second"},    {first, {50, 150}, 100, "Last", "Last"},
      {first, first, 40, "First", "First"},
  };
  for (const auto& each : cases) {
    SCOPED_TRACE(each.AtOnce.toStdString() + " or " + each.Later.toStdString());
    for (const bool isLater : {false, true}) {
      page->ScrollTo({});
      Show("Window", each.First == back);
      way = each.Way;
      Finger.Tap(each.First);
      Pass(0.3);
      Heard();
      Finger.TapAfter(isLater ? 300 : 299, each.Second);
      EXPECT_EQ(Heard().join(' '), isLater ? each.Later : each.AtOnce);
    }
  }
}

// A web page may keep the client busy, so that it handles taps late. The pause is measured by the times of
// the taps themselves.
TEST_F(Taps, WhatAPageAsksWaitsForAPauseBetweenTheFingersThemselves) {
  Make(R"(SceneObject { property bool waitsForPause: true; y: 600; width: 390; height: 100
    ButtonItem { objectName: "Allow"; anchors.fill: parent } })");
  listening.push_back(Find<ButtonItem>("Allow")->Clicked.Subscribe(Note("Allow")));
  constexpr uint64_t kLast = std::numeric_limits<uint32_t>::max();
  const struct {
    const char* Case;
    int Handled;  // milliseconds after the last tap was handled
    uint64_t Came;
    bool Counts;
  } cases[] = {
      {"nobody knows how long the first has waited", 2000, 1700, false},
      {"a calm one", 1000, 3000, true},
      {"450 ms after it, while the client was busy", 900, 3450, false},
      {"calm, and handled late", 900, 3950, true},
      {"without a time", 500, 0, true},
      {"and again", 499, 0, false},
      {"by another clock", 1000, kLast - 500, false},
      {"calm", 500, kLast, true},
      {"by a clock that has begun anew", 1000, 999, false},
      {"calm", 500, 1499, true},
  };
  for (const auto& each : cases) {
    Finger.Timestamp = each.Came;
    Finger.TapAfter(each.Handled, {50, 650});
    EXPECT_EQ(Heard(), each.Counts ? QStringList("Allow") : QStringList()) << each.Case;
  }

  // In menus the player may tap as fast as he likes, even if the taps are handled late.
  Finger.Timestamp += 1000;
  Finger.TapAfter(1000, {50, 550});
  Show("Third", false);
  Show("Fourth");
  Finger.Timestamp += 100;
  Finger.TapAfter(300, {50, 550});
  EXPECT_EQ(Heard(), QStringList({"Third", "Fourth"}));
}

TEST_F(Taps, AnOrderIsGivenOnceUntilTheTapsPause) {
  int orders = 0;
  std::optional<Wishes::Order> order;
  listening.push_back(Find<ButtonItem>("First")->Clicked.Subscribe([&] {
    ++orders;
    order.emplace();
  }));
  const QPointF at(50, 50);
  Finger.Tap(at);
  for (int tap = 0; tap < 10; ++tap) Finger.TapAfter(999, at);
  EXPECT_EQ(orders, 1);
  Finger.TapAfter(500, {50, 150});
  EXPECT_EQ(Heard(), QStringList({"First", "Second"})) << "others can be tapped meanwhile";

  // While the button's order is running, a pause doesn't count. Taps on a popup above the button interrupt
  // the pause, too.
  Finger.TapAfter(5000, at);
  Show("Popup");
  Finger.TapAfter(900, at);
  order.reset();
  Show("Popup", false);
  Finger.TapAfter(900, at);
  EXPECT_EQ(orders, 1);
  Finger.TapAfter(1000, at);
  EXPECT_EQ(orders, 2);
}

TEST_F(Taps, AnOrderBelongsToItsRowWhicheverCellShowsIt) {
  const auto make = [&](const char* subject) {
    SceneObject* const row = Make(
        "SceneObject { y: 650; width: 390; height: 100\n"
        "ButtonItem { objectName: \"Claim\"; anchors.fill: parent } }");
    row->SetSubject(subject);
    listening.push_back(row->findChild<ButtonItem*>()->Clicked.Subscribe([this, row] {
      Notes << row->Subject();
      const Wishes::Order order;
    }));
    return row;
  };
  const QPointF at(50, 700);
  SceneObject* row = make("one");
  Finger.Tap(at);
  row->Destroy();
  row = make("one");
  Finger.TapAfter(400, at);
  EXPECT_EQ(Heard(), QStringList("one"));
  row->SetSubject("two");
  Finger.TapAfter(200, at);
  EXPECT_EQ(Heard(), QStringList()) << "it has just come there";
  Finger.TapAfter(200, at);
  EXPECT_EQ(Heard(), QStringList("two"));
}

}  // namespace
