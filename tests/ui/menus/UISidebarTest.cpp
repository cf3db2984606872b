/*
 * Opens and shuts a side panel and follows its position, its callbacks and its backdrop. The
 * fixture places one sidebar with a panel of 300 and keeps a pointer to that panel. Tests advance
 * the frames by hand to stop in the middle of a slide, and the callbacks made by Tell write into
 * Notes which request has arrived.
 */
#include "ui/menus/UISidebar.h"

#include "engine/scene/ButtonItem.h"
#include "support/fixtures/WidgetFixture.h"
#include "support/watch/ConsoleLines.h"

namespace {

struct UISidebarTest : WidgetFixture {
  UISidebar::Completed Tell(const QString& name) {
    return [this, name](bool isOpen) { Notes << name + (isOpen ? " open" : " shut"); };
  }

  UISidebar* Sidebar = Place<UISidebar>("SidePanel { panelWidth: 300 }");
  // Reads Sidebar, so it must be declared after it.
  QQuickItem* Panel = Sidebar->SidebarMainContainer();
};

TEST_F(UISidebarTest, SlidesInFromEitherSideAndTellsItsArrivalOnce) {
  // The page is 390 wide. On the left the panel waits at -300 and opens to 0; on the right it
  // waits at 390 and opens to 390 - 300 = 90.
  for (const auto& [isLeft, shut, open] : {std::tuple(true, -300.0, 0.0), std::tuple(false, 390.0, 90.0)}) {
    Notes.clear();
    Sidebar->SetPostion(isLeft);
    EXPECT_EQ(Panel->x(), shut);
    EXPECT_FALSE(Panel->isVisible());
    Sidebar->OpenView(true, Tell("first"));
    Pass(0.05);
    EXPECT_NEAR(Panel->x(), (shut + open) / 2, 0.01);
    // The panel is already on its way to open, so this request changes nothing and its callback is
    // dropped: Notes never gets "second open".
    Sidebar->OpenView(true, Tell("second"));
    Pass(0.051);
    EXPECT_EQ(QRectF(Panel->position(), Panel->size()), QRectF(open, 0, 300, 844));
    EXPECT_FALSE(WantsFrames());
    Sidebar->SwitchOpenView(Tell("third"));
    Settle();
    EXPECT_EQ(Notes, QStringList({"first open", "third shut"}));
  }
}

TEST_F(UISidebarTest, TurnsBackFromWhereItIs) {
  Sidebar->OpenView(true, Tell("first"));
  Pass(0.05);
  Sidebar->OpenView(false, Tell("second"));
  Pass(0.05);
  // The first 0.05 seconds bring the panel from -300 to -150. The way back starts there and again
  // takes 0.1 seconds, so half of it ends at -225.
  EXPECT_NEAR(Panel->x(), -225, 0.01);
  Settle();
  EXPECT_EQ(Notes, QStringList{"second shut"});
}

TEST_F(UISidebarTest, OnlyTapsBesideTheOpenPanelReachItsBackdrop) {
  const auto taps = Sidebar->findChild<ButtonItem*>("CloseBackgroundButton")->Clicked.Subscribe(Note("tap"));
  // At 350 the finger is beside the panel, but while that is shut the backdrop must not take the
  // tap.
  Finger.Tap(QPointF(350, 400));
  Sidebar->OpenView(true);
  Settle();
  Finger.Tap(QPointF(100, 400));
  EXPECT_TRUE(Notes.isEmpty());
  Finger.Tap(QPointF(350, 400));
  EXPECT_EQ(Notes.size(), 1);
}

TEST_F(UISidebarTest, SaysThatItHasNoPanel) {
  const ConsoleLines log;
  Sidebar->SetSidebarMainContainer(nullptr);
  Sidebar->OpenView(true);
  EXPECT_FALSE(Sidebar->IsOpen());
  Sidebar->SetPostion(false);
  // Without a panel the side stays as it was, and both calls leave their line in the log.
  EXPECT_TRUE(Sidebar->IsLeft());
  EXPECT_EQ(log.CountWith("SidebarMainContainer is null"), 2);
}

}  // namespace
