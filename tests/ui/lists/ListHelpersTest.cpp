/*
 * Exercises the helpers around a list: the row that asks for more data, the button that leads to
 * the top, the page that expands and the forwarders that decide between nested views. The row's
 * state lives in a shared data object which the test and the cell both read and change, so a test
 * acts as the screen by setting its flags between two appearances of the row. The other tests
 * drive a scene with finger gestures and check who moved and how far.
 */
#include <gtest/gtest.h>

#include "support/samples/NumberCell.h"
#include "support/stage/MotionStage.h"
#include "ui/lists/ExpandScrollView.h"
#include "ui/lists/NoDataOrMoreCellView.h"

namespace {

class LoadMoreCellTest : public testing::Test {
 protected:
  LoadMoreCellTest() {
    // The plain row is 500 high in a view of 200, so a row after it is out of sight until the list
    // scrolls. The other two templates show the same data, one asking by itself and one through a
    // button.
    list = qobject_cast<ScrollerEX*>(stage.Make(R"(RecyclingList { width: 390; height: 200
      Template { objectName: "Row"; SceneObject { height: 500 } }
      Template { objectName: "Auto"; LoadMoreCell {} }
      Template { objectName: "Button"; LoadMoreCell { buttonMode: true } } })"));
    // Stands in for a screen that starts a request: it counts the call and marks the page as
    // awaited, which is what holds back further calls until a test clears the mark.
    more->RunLoadingAction = [this] {
      ++asked;
      more->IsWaitLoading = true;
    };
  }
  // Going back to the start first takes the second row out of view, so that the jump makes it
  // appear anew even if it was visible before.
  void ComeIntoView() {
    list->SetScrollPosition(0);
    list->JumpToDataIndex(1);
  }

  MotionStage stage;
  ScrollerEX* list;
  std::shared_ptr<NoDataOrMoreCellViewData> more = std::make_shared<NoDataOrMoreCellViewData>("Auto");
  int asked = 0;
};

TEST_F(LoadMoreCellTest, AsksOnceForEachPageWhenItComesIntoView) {
  list->SetData({MakeRow("Row"), more});
  EXPECT_EQ(asked, 0);
  ComeIntoView();
  // CloseLoading holds a function after the appearance that asked. The next appearance finds the
  // page still awaited, asks nothing and leaves CloseLoading empty.
  EXPECT_TRUE(more->CloseLoading);
  ComeIntoView();
  EXPECT_EQ(asked, 1);
  EXPECT_FALSE(more->CloseLoading);
  EXPECT_TRUE(stage.Find("LoadingMoreObj"));

  more->IsWaitLoading = false;
  ComeIntoView();
  EXPECT_EQ(asked, 2);
  more->IsWaitLoading = false;
  // Without IsNoMore this appearance would ask a third time, since no page is awaited any longer.
  more->IsNoMore = true;
  ComeIntoView();
  EXPECT_EQ(asked, 2);
  EXPECT_TRUE(stage.Find("NoMoreObj"));
  EXPECT_FALSE(stage.Find("LoadingMoreObj"));
}

TEST_F(LoadMoreCellTest, APageThatIsThereAtOnceMayReplaceTheRowThatAsks) {
  // The rows are replaced from within the call that the row itself makes while it is being shown,
  // so the cell must cope with losing its row before that call returns.
  more->RunLoadingAction = [this] { list->UpdateData({MakeRow("Row")}); };
  list->SetData({more});
  ASSERT_EQ(list->ActiveCells().size(), 1u);
  EXPECT_EQ(list->ActiveCells()[0]->CellIdentifier, "Row");
  EXPECT_FALSE(stage.Find("LoadingMoreObj"));
}

TEST_F(LoadMoreCellTest, TheButtonAsksOnceAndItsRowThenStaysAway) {
  more->TypeKey = "Button";
  more->IsAutoLoadMore = false;
  more->IsUsingClosed = true;
  list->SetData({more});
  EXPECT_EQ(stage.Find<TextItem>("ProgressText")->Text(), "0/0");
  EXPECT_FALSE(stage.Find("MoreButton"));

  more->ProcessIsLoadedNum = 20;
  more->ProcessTotalNum = 100;
  list->UpdateData({more});
  // The button has only just appeared and needs its place before a tap can hit it.
  LayOutNow(list);
  EXPECT_EQ(stage.Find<TextItem>("ProgressText")->Text(), "20/100");
  EXPECT_EQ(stage.Find("ProgressFill")->property("value"), 0.2);
  stage.Tap("MoreButton");
  // The first tap has set IsWaitLoading, so the second asks nothing.
  stage.Tap("MoreButton");
  EXPECT_EQ(asked, 1);
  more->CloseLoading();
  EXPECT_FALSE(stage.Find("ProgressText"));

  // A hidden "more" row leaves no gap between the rows around it.
  list->Spacing = 10;
  list->UpdateData({more, MakeRow("Row"), more, MakeRow("Row"), more});
  EXPECT_FALSE(stage.Find("ProgressText"));
  // Two rows of 500 and the one spacing between them make 1010; the three hidden rows add neither
  // height nor spacing. The second visible row therefore starts at 510.
  EXPECT_EQ(list->implicitHeight(), 1010);
  list->SetScrollPosition(400);
  ASSERT_EQ(list->ActiveCells().size(), 2u);
  EXPECT_EQ(list->ActiveCells()[1]->Object()->y(), 510);
}

TEST(TopButtonTest, IsOfferedOnlyOnTheWayUpAndLeadsToTheTop) {
  MotionStage stage;
  stage.Load("tests/support/samples/LongList.qml");
  ScrollerEX& list = *stage.Find<ScrollerEX>("List");
  const QQuickItem& top = *stage.Find("Top");
  list.SetData(NumberCell::Rows(100));
  stage.Drag({100, 700}, {0, -500});
  // Puts the list back at its start. Neither the drag down the list before it nor the move to 3000
  // from code may bring up the button.
  list.SetData(NumberCell::Rows(100), 0);
  list.SetScrollPosition(3000);
  stage.Pass(0.3);
  EXPECT_EQ(top.opacity(), 0);

  // A finger that moves down takes the list towards its top, which offers the button; about a
  // second without movement hides it again.
  stage.Drag({100, 200}, {0, 100});
  stage.Pass(0.3);
  EXPECT_GT(top.opacity(), 0.8);
  stage.Pass(1.1);
  EXPECT_EQ(top.opacity(), 0);

  stage.Drag({100, 200}, {0, 100});
  stage.Grab({100, 600}, {0, -1});
  // Within one and the same drag the button goes when the finger turns upwards and comes back when
  // it turns down again.
  stage.Pull({0, -200}, 35);
  EXPECT_EQ(top.opacity(), 0);
  stage.Pull({0, 50});
  stage.LetGo();
  stage.Tap("TOPBtn");
  stage.Pass(1.02);
  EXPECT_EQ(list.ScrollPosition(), 0);
  stage.Pass(0.52);
  EXPECT_EQ(top.opacity(), 0);
}

TEST(ExpandScrollViewTest, GrowsWhenScrolledAndShrinksWhenPulledBeyondTheTop) {
  MotionStage stage;
  stage.Make(R"(SceneObject {
    ScrollView { id: page; objectName: "Page"; width: 390; height: 300; Item { width: 1; height: 1500 } }
    ExpandScrollView { scrollView: page; expandObj: page; targetExpandOffset: 600 } })");
  ScrollViewItem& page = *stage.Find<ScrollViewItem>("Page");
  stage.Drag({100, 250}, {0, -50});
  stage.Settle();
  EXPECT_EQ(page.height(), 300);
  // The first drag of 50 leaves the page at 300; it is the second, on a page already scrolled,
  // that expands it to 600.
  stage.Drag({100, 250}, {0, -50});
  stage.Settle();
  EXPECT_EQ(page.height(), 600);

  // The pull of 200 is longer than the two drags of 50 together, so it passes the top and starts
  // the shrinking. The page takes no input until that has ended.
  stage.Drag({100, 50}, {0, 200});
  EXPECT_FALSE(page.IsInteractive());
  stage.Settle();
  EXPECT_EQ(page.height(), 300);
  EXPECT_EQ(page.Offset().y(), 0);
  EXPECT_TRUE(page.IsInteractive());
}

// First is the movement that begins the drag, Inner and Outer are the offsets expected after it.
// The pull that follows is the same in all cases and steeper than it is wide, so differences come
// from the first movement, the forwarder and whether the outer view scrolls vertically.
TEST(ScrollForwardersTest, SettleWhoGetsADrag) {
  struct Case {
    const char* Forwarder;
    bool OuterIsVertical;
    QPointF First;
    QPointF Inner;
    double Outer;
  };
  // A plain Item leaves the drag to the inner view. With the directional forwarder a steep start
  // goes to the outer view even if that cannot scroll, and then nothing moves; the strict one
  // leaves such a drag to the inner view.
  for (const Case& test : {Case{"Item", true, {0, -1}, {20, 30}, 0},
                           Case{"DirectionalScrollForwarder", true, {-2, -1}, {20, 30}, 0},
                           Case{"DirectionalScrollForwarder", true, {-1, -2}, {0, 0}, 30},
                           Case{"DirectionalScrollForwarder", false, {-1, -2}, {0, 0}, 0},
                           Case{"StrictDirectionalScroll", true, {-1, -2}, {0, 0}, 30},
                           Case{"StrictDirectionalScroll", false, {-1, -2}, {20, 30}, 0}}) {
    SCOPED_TRACE(testing::Message() << test.Forwarder << test.OuterIsVertical << test.First.x());
    MotionStage stage;
    auto* const outer = qobject_cast<ScrollViewItem*>(stage.Make(QByteArray(
                                                                     R"(ScrollView { width: 300; height: 300
      ScrollView { objectName: "Inner"; horizontal: true; vertical: true; width: 300; height: 600
        Item { width: 900; height: 900 } )") + test.Forwarder + " {} } }"));
    outer->SetVertical(test.OuterIsVertical);
    stage.Grab({150, 150}, test.First);
    stage.Pull({-20, -30});
    EXPECT_EQ(stage.Find<ScrollViewItem>("Inner")->Offset(), test.Inner);
    EXPECT_NEAR(outer->Offset().y(), test.Outer, 0.01);
  }
}

}  // namespace
