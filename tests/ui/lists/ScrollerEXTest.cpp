/*
 * Covers the recycling list from its row index up to loops and snapping. Tests hand it rows by
 * SetData or UpdateData; the list looks up a template by the row's key, places the rows and gives
 * cells to those in view, reusing cells when it scrolls. Most checks read which numbers are shown
 * and where the list stands. Warnings and exceptions are read from the log, which also shows that
 * a test caused none. Two cell classes defined here cover slow loading and rows measured by their
 * text.
 */
#include <gmock/gmock.h>

#include "support/samples/NumberCell.h"
#include "support/stage/MotionStage.h"
#include "support/watch/ConsoleLines.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// A cell that loads slowly: it shows its number only when the test ends its load.
class SlowCell : public ScrollerCellViewEX {
 public:
  // Shared by all cells and keyed by row number, so a test can end the load of a row that is no
  // longer shown. Being static, it has to be cleared by the test that uses it.
  static inline std::map<int, Completion<>> Loads;
  int Loaded = -1;

 protected:
  Task<> DynamicLoading(CellRow, LatestCall::Ticket load) override {
    // The number is read before the wait, because the cell may have been given another row by the
    // time the load ends.
    const int number = GetData<RecordRow<int>>()->Record;
    co_await Loads[number].GetTask();
    // A load that was overtaken by a newer one must not write into the cell, which by then belongs
    // to another row.
    if (load.IsLatest()) Loaded = number;
  }
};
REGISTER_COMPONENT(SlowCell);

class WordsCell : public RecordCell<QString> {
  Part<TextItem> Text{this, "Text"};
  void Show(const QString& words) override { Text->SetText(words); }
};
REGISTER_COMPONENT(WordsCell);

class ScrollerEXTest : public testing::Test {
 protected:
  // The settings are placed ahead of the templates inside the list, so they can set properties and
  // also add a template that comes before those below. In a view of 300 by 200 the usual row of
  // 100 is shown twice.
  ScrollerEX& Make(const QByteArray& settings = {}) {
    return *qobject_cast<ScrollerEX*>(stage.Make("RecyclingList { width: 300; height: 200; " + settings + R"(
      Template { objectName: "Row"
        ListCell { component: "NumberCell"; autoTriggerZone: true; implicitWidth: 100; implicitHeight: 100
          Label { objectName: "Text" } } }
      Template { objectName: "Half"; SceneObject { width: 50; height: 50 } }
      Template { objectName: "Most"; SceneObject { width: 80; height: 80 } }
      Template { objectName: "Page"; SceneObject {} }
      Template { objectName: "Slow"
        ListCell { component: "SlowCell"; implicitHeight: 200
          Template { objectName: "CloneLoadingComponent"; SceneObject { objectName: "Busy" } } } }
      Template { objectName: "Words"
        ListCell { component: "WordsCell"; implicitHeight: column.height
          Column { id: column; width: parent.width
            Item { width: 1; height: 10 }
            Article { objectName: "Text" } } } } })"));
  }
  static CellRows ThreeKinds() {
    // No template is called Unknown, so of these four rows three are kept.
    return {MakeRow("Row", 0), MakeRow("Unknown"), MakeRow("Half"), MakeRow("Most")};
  }

  MotionStage stage;
  ConsoleLines log;
};

TEST_F(ScrollerEXTest, TheIndexGoesByTemplatesAndTheCellsByTheirRows) {
  ScrollerEX& list = Make("spacing: 10");
  list.UpdateData(ThreeKinds());
  // UpdateData before any SetData is refused with a message and leaves the list empty.
  EXPECT_EQ(log.CountWith("Please first call Get Data before Update Data."), 1);
  EXPECT_THAT(list.DataList(), IsEmpty());

  const CellRows rows = ThreeKinds();
  rows[0]->CellSize = 30;
  rows[2]->CellSize = -1;
  list.SetData(rows);
  EXPECT_EQ(list.DataList().size(), 3u);
  // The index uses template sizes, and spacing is added to a row's size except at the first place:
  // 100, then 50 + 10, then 80 + 10 for a total of 250.
  EXPECT_THAT(list.PostIndex, ElementsAre(0, 100, 160));
  EXPECT_EQ(list.TotalSzie.height(), 250);
  EXPECT_EQ(list.GetCellViewAtDataIndex(0)->Object()->size(), QSizeF(300, 30));
  // On screen the row's own size counts, and -1 falls back to the template's: 30 + 10 + 50 + 10 =
  // 100, and with the last 80 the list is 180 high.
  EXPECT_EQ(list.GetCellViewAtDataIndex(2)->Object()->y(), 100);
  EXPECT_EQ(list.implicitHeight(), 180);

  list.SetData({MakeRow("Unknown"), rows[0], rows[2]});
  EXPECT_THAT(list.PostIndex, ElementsAre(0, 110)) << "a first row that was dropped leaves its spacing";

  list.Loop = true;
  list.SetData(rows);
  // The loop carries the rows on behind themselves. The first row at 250 is no longer at the first
  // place and now brings its spacing: 250 + 110 = 360.
  EXPECT_THAT(list.PostIndex, ElementsAre(0, 100, 160, 250, 360, 420, 510));
}

TEST_F(ScrollerEXTest, TheFirstTemplateOfANameStays) {
  // These two stand before the fixture's templates, so the Half of height 7 wins over the later
  // one of 50, and the empty template has index 1.
  ScrollerEX& list = Make(R"(Template { objectName: "Half"; SceneObject { height: 7 } } Template {})");
  list.SetData({MakeRow("Half")});
  EXPECT_EQ(list.implicitHeight(), 7);
  EXPECT_EQ(log.CountWith("Cell template 1 is empty."), 1);
  EXPECT_EQ(log.CountWith("repeats the name \"Half\""), 1);
}

TEST_F(ScrollerEXTest, PositionsAreSetKeptAndJumpedTo) {
  ScrollerEX& list = Make();
  // Twelve rows of 100 in a view of 200 have a range of 1000; half of it is 500, where rows 5 and
  // 6 are shown. Unlike in a plain scroll view, 1 is the far end here.
  list.SetData(NumberCell::Rows(12), 0.5);
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(5, 6));
  list.UpdateData(NumberCell::Rows(30, 100));
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(105, 106));
  // Three rows leave a range of 100, so the position kept from before is cut down to that.
  list.UpdateData(NumberCell::Rows(3));
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(1, 2));
  EXPECT_EQ(list.NormalizedScrollPosition(), 1);
  list.UpdateData(NumberCell::Rows(12), false);
  EXPECT_EQ(list.NormalizedScrollPosition(), 0);

  int arrivals = 0;
  // Of twelve rows, -1 and 12 do not exist. Such a jump neither moves the list nor calls back.
  for (const int index : {7, -1, 12}) list.JumpToDataIndex(index, [&] { ++arrivals; });
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(7, 8));
  EXPECT_EQ(arrivals, 1);
  // Puts the middle of row 3, at 350, on the middle of the view, at 100: 350 - 100 = 250.
  list.JumpTo(3, {.ScrollerOffset = 0.5, .CellOffset = 0.5});
  EXPECT_EQ(list.ScrollPosition(), 250);
  EXPECT_EQ(list.GetSelectCellViewEX<NumberCell>(3)->Text->Text(), "3");
  // A row out of view gives null, whereas a visible cell of another type throws, so a wrong type
  // cannot pass for a hidden row.
  EXPECT_EQ(list.GetSelectCellViewEX<NumberCell>(9), nullptr);
  EXPECT_THROW(list.GetSelectCellViewEX<SlowCell>(3), std::bad_cast);

  list.LookAhead = 100;
  list.SetScrollPosition(500);
  // Looking 100 ahead on both sides widens 500 to 700 into 400 to 800.
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(4, 5, 6, 7));

  list.SetData({});
  EXPECT_THAT(list.ActiveCells(), IsEmpty());
  EXPECT_EQ(list.ScrollPosition(), 0);
}

TEST_F(ScrollerEXTest, APressNeverBecomesAClickOnAnotherRow) {
  ScrollerEX& list = Make();
  std::vector<int> tapped;
  const auto taps = list.RowTapped.Subscribe([&](int index) { tapped.push_back(list.RecordAt<int>(index)); });
  list.SetData(NumberCell::Rows(5, 10));
  stage.Finger.Tap({50, 150});
  stage.Finger.Press({50, 50});
  // The data changes between press and release under an unmoved finger. A tap reported now would
  // name record 20, which the user never pressed.
  list.SetData(NumberCell::Rows(5, 20));
  stage.Finger.Release({50, 50});
  EXPECT_THAT(tapped, ElementsAre(11));
}

TEST_F(ScrollerEXTest, ARowThatFailsShowsNobodyElsesFigures) {
  ScrollerEX& list = Make();
  list.SetData(NumberCell::Rows(5, 10));
  // The first row is -1, which its cell refuses by an exception. The cell had shown 10 before and
  // must be blank now, while the next row is filled as usual.
  list.SetData(NumberCell::Rows(5, -1));
  EXPECT_EQ(log.CountWith("Exception: a negative number"), 1);
  EXPECT_EQ(list.GetSelectCellViewEX<NumberCell>(0)->Text->Text(), "");
  EXPECT_EQ(list.GetSelectCellViewEX<NumberCell>(1)->Text->Text(), "0");
}

TEST_F(ScrollerEXTest, ALoadWaitsForItsCellToShowAndEndsWithItsRow) {
  SlowCell::Loads.clear();
  ScrollerEX& list = Make();
  list.setVisible(false);
  list.SetData(MakeRows("Slow", std::vector{0, 1}));
  // While the list is hidden its cells do not begin to load; making it visible is what starts
  // them.
  EXPECT_THAT(SlowCell::Loads, IsEmpty());
  list.setVisible(true);
  auto* const cell = list.GetSelectCellViewEX<SlowCell>(0);
  ASSERT_TRUE(stage.Find("Busy"));
  EXPECT_EQ(stage.Find("Busy")->size(), QSizeF(300, 200));

  list.JumpToDataIndex(1);
  // A row of 200 fills the view, so the jump reuses the one cell. This is the condition under
  // which the load of row 0 could reach the wrong row.
  ASSERT_EQ(list.GetSelectCellViewEX<SlowCell>(1), cell);
  // The older load ends first: it must neither set the number nor take away the busy sign, which
  // now stands for row 1.
  SlowCell::Loads[0].Set();
  EXPECT_EQ(cell->Loaded, -1);
  EXPECT_TRUE(stage.Find("Busy"));
  SlowCell::Loads[1].Set();
  EXPECT_EQ(cell->Loaded, 1);
  EXPECT_FALSE(stage.Find("Busy"));
}

TEST_F(ScrollerEXTest, DynamicRowsAreMeasuredAndMeasuredAgainAtAnotherWidth) {
  ScrollerEX& list = Make("dynamicSize: true");
  const CellRows rows = MakeRows("Words", QStringList{"short", QString("many words ").repeated(40), "end"});
  list.SetData(rows);
  // The measured height is written back to the row, above the 10 that the empty item alone would
  // give. Cells are then placed at whole pixels.
  EXPECT_GT(rows[0]->CellSize, 20);
  EXPECT_GT(rows[1]->CellSize, 5 * rows[0]->CellSize);
  EXPECT_EQ(list.GetCellViewAtDataIndex(1)->Object()->y(), std::round(rows[0]->CellSize));

  const double wide = rows[1]->CellSize;
  list.setWidth(150);
  // At half the width the text needs about twice as many lines; 1.7 leaves room for the different
  // breaks.
  EXPECT_GT(rows[1]->CellSize, 1.7 * wide);
  list.SetScrollPosition(60);
  list.UpdateData(rows);
  EXPECT_EQ(list.ScrollPosition(), 60);
}

TEST_F(ScrollerEXTest, ARowGrowsWithTheArticleThatIsReadInIt) {
  ScrollerEX& list = Make("dynamicSize: true");
  const CellRows rows = MakeRows("Words", QStringList{QString("many words ").repeated(20'000), "end"});
  list.SetData(rows);
  // Rendering a frame lets the article lay out what is in view, which is what makes its row grow.
  stage.Window.grabWindow();
  const double begun = rows[0]->CellSize;
  for (int step = 0; step < 10; ++step) {
    list.SetScrollPosition(list.ScrollPosition() + 800);
    stage.Window.grabWindow();
    // At each step the row must reach beyond the lower edge of the view, or the reader would come
    // to an end that is not the end of the text.
    ASSERT_GT(rows[0]->CellSize, list.ScrollPosition() + list.height());
  }
  EXPECT_GT(rows[0]->CellSize, begun);
  EXPECT_EQ(list.GetCellViewAtDataIndex(0)->Object()->height(), std::round(rows[0]->CellSize));
}

TEST_F(ScrollerEXTest, ACellMayChangeOrDestroyTheListThatFillsIt) {
  ScrollerEX& list = Make();
  auto changes = list.CellVisibilityChanged.Subscribe([&](ScrollerCellView& cell) {
    // The update shows cells as well and so calls this handler again; the check for more than one
    // row is what ends the recursion.
    if (cell.Active && list.DataList().size() > 1) list.UpdateData(NumberCell::Rows(1, 50));
  });
  list.SetData(NumberCell::Rows(9));
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(50));

  changes = list.CellVisibilityChanged.Subscribe([&](ScrollerCellView& cell) {
    // The list is destroyed in the middle of filling itself and has to stop without touching its
    // remaining rows.
    if (cell.Active) list.Destroy();
  });
  list.SetData(NumberCell::Rows(9));
  EXPECT_THAT(list.ActiveCells(), IsEmpty());
  EXPECT_THAT(log.All(), IsEmpty());
}

TEST_F(ScrollerEXTest, ALoopHasNoEndsAndJumpsTheShortWay) {
  ScrollerEX& list = Make("loop: true");
  list.SetData(NumberCell::Rows(5));
  stage.Drag({50, 20}, {0, 150});
  // The drag leads to -150, so the view covers -150 to 50: the lower half of row 3, row 4 and the
  // upper half of row 0.
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(3, 4, 0));
  for (int step = 0; step < 23; ++step) {
    list.JumpTo(step % 5, {.Seconds = 0.1});
    stage.Pass(0.05);
    // A positive velocity shows that the list goes forward in each step, also from row 4 to row 0,
    // where going back would cross four rows.
    ASSERT_GT(list.LinearVelocity(), 0) << step;
    stage.Settle();
  }
  // The last step is 22, and 22 % 5 = 2.
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(2, 3));
  EXPECT_EQ(list.GetCellViewAtDataIndex(2)->Object()->mapToScene({0, 0}).y(), 0);
  // One round is 5 * 100, so the offset is brought back and does not grow with the number of
  // rounds.
  EXPECT_LE(list.Offset().y(), 500);
}

TEST_F(ScrollerEXTest, PagesFillTheViewAndStayInPlaceWhenItGrows) {
  ScrollerEX& list = Make("horizontal: true");
  list.SetData({MakeRow("Page"), MakeRow("Page"), MakeRow("Page")});
  list.JumpToDataIndex(2);
  list.setSize({380, 250});
  // The pages take on the new width, so page 2 moves from 600 to 760 and the position has to go
  // with it.
  EXPECT_EQ(list.ScrollPosition(), 760);
  EXPECT_EQ(list.GetCellViewAtDataIndex(2)->Object()->size(), QSizeF(380, 250));
}

TEST_F(ScrollerEXTest, PagesThatCameBeforeTheViewHadASizeBeginWithTheFirst) {
  for (const char* settings : {"horizontal: true", "horizontal: true; spacing: 8; loop: true"}) {
    ScrollerEX& list = Make(settings);
    // With no width and no spacing all pages start at 0, so the position alone cannot tell which
    // page is the current one when the width arrives.
    list.setWidth(0);
    list.SetData(CellRows(3, MakeRow("Page")));
    list.setWidth(300);
    EXPECT_EQ(list.ScrollPosition(), 0) << settings;
  }
}

TEST_F(ScrollerEXTest, AJumpToTheRowALoopStandsOnDoesNotGoRound) {
  ScrollerEX& list = Make("loop: true; spacing: 10");
  list.SetData(NumberCell::Rows(5));
  list.JumpTo(0, {.Direction = LoopJumpDirection::Forward});
  // A round is 5 * 110 = 550. The jump to the row already in place ends one spacing before it
  // instead of going all the way round.
  EXPECT_EQ(list.Offset().y(), -10);
  list.JumpTo(4, {.Direction = LoopJumpDirection::Forward});
  // Forward is taken at its word here: row 4 is just one step back, yet the list crosses the other
  // rows to reach it.
  EXPECT_GT(list.Offset().y(), 400);
}

TEST_F(ScrollerEXTest, ARowMayCorrectItsSizeWithoutARefill) {
  ScrollerEX& list = Make();
  list.SetData(NumberCell::Rows(5));
  const NumberCell* const cell = list.GetSelectCellViewEX<NumberCell>(0);
  list.DataList()[0]->CellSize = 40;
  // A new CellSize takes effect through Resize. 40 + 100 no longer fill the view of 200, so row 2
  // appears, while the cell of row 0 gets its new height without being filled a second time.
  list.Resize(true, list.GetNumberOfCells());
  EXPECT_THAT(NumberCell::ShownIn(list), ElementsAre(0, 1, 2));
  EXPECT_EQ(cell->Object()->height(), 40);
  EXPECT_EQ(cell->Fills, 1);
}

TEST_F(ScrollerEXTest, ASnappingListEndsADragOnTheNearestRow) {
  ScrollerEX& list = Make("snapping: true; snapTweenTime: 0.2");
  std::vector<int> snapped;
  list.ActScrollerSnappedDelegate = [&](int index) { snapped.push_back(index); };
  list.SetData(NumberCell::Rows(9));
  stage.Drag({50, 190}, {0, -160});
  stage.Settle();
  // 160 lies between the rows at 100 and 200 and is nearer to 200. The delegate is called once,
  // after the list has come to rest.
  EXPECT_EQ(list.ScrollPosition(), 200);
  EXPECT_THAT(snapped, ElementsAre(2));
}

TEST_F(ScrollerEXTest, ARangeSnapTurnsOneRowAtMost) {
  struct Case {
    bool Horizontal, Loop;
    int From;
    double Way;
    int To;
  };
  // A drag of 30 springs back and one of 31 turns the page. Even 600, twice the width, turns a
  // single page; at the ends the list stays, unless it loops, where row 4 and row 0 are
  // neighbours.
  for (const Case& test :
       {Case{true, false, 2, 30, 2}, Case{true, false, 2, 31, 1}, Case{true, false, 2, -31, 3},
        Case{true, false, 1, -600, 2}, Case{true, false, 0, 90, 0}, Case{true, false, 4, -90, 4},
        Case{false, false, 2, -31, 3}, Case{false, false, 2, 31, 1}, Case{true, true, 4, -40, 0},
        Case{true, true, 0, 40, 4}}) {
    SCOPED_TRACE(testing::Message() << test.From << " by " << test.Way);
    ScrollerEX& list = Make("snap: RangeSnap { animated: true }");
    list.SetHorizontal(test.Horizontal);
    list.Loop = test.Loop;
    std::vector<std::pair<int, int>> jumps;
    list.ActOnJumpsSnap([&](int index, int last) { jumps.emplace_back(index, last); });
    list.SetData(CellRows(5, MakeRow("Page")));
    list.JumpToDataIndex(test.From);
    stage.Settle();
    stage.Drag({100, 100}, test.Horizontal ? QPointF(test.Way, 0) : QPointF(0, test.Way));
    stage.Settle();
    // The jump from code is reported first, with -1 as there was no row before. The drag is
    // reported too when it springs back, then with the same row twice.
    EXPECT_THAT(jumps, ElementsAre(std::pair(test.From, -1), std::pair(test.To, test.From)));
    // A page is as long as the view along the scrolling axis, 300 across or 200 down.
    EXPECT_EQ(list.ScrollPosition(), test.To * list.Along(list.size()));
    list.Destroy();
  }
}

TEST_F(ScrollerEXTest, ALocatorSnapSettlesOnTheRowUnderItsPoint) {
  struct Case {
    const char* Settings;
    double Way;
    int Row;
    double RowLeft;
  };
  // RowLeft is where the left edge of the chosen row comes to rest. A pixel decides between rows 1
  // and 2 in the first two cases. The last two both stop at position 100, since 1 * 100 - 0 equals
  // 3 * 100 - 200; there the direction changes which of the visible rows is selected, not where
  // the list stands.
  for (const Case& test :
       {Case{"snap: LocatorSnap {}", -19, 1, 0}, Case{"snap: LocatorSnap {}", -20, 2, 0},
        Case{"loop: true; snap: LocatorSnap {}", 260, 7, 100},
        Case{"loop: true; snap: LocatorSnap { direction: LocatorSnap.Forward }", -50, 1, 0},
        Case{"loop: true; snap: LocatorSnap { direction: LocatorSnap.Afterward }", -50, 3, 200}}) {
    SCOPED_TRACE(test.Settings);
    ScrollerEX& list = Make(QByteArray("horizontal: true; ") + test.Settings);
    list.SetData(NumberCell::Rows(8));
    stage.Drag({100, 100}, {test.Way, 0});
    stage.Settle();
    ASSERT_EQ(list.GetSnap()->SelectDataIndex, test.Row);
    EXPECT_EQ(list.GetCellViewAtDataIndex(test.Row)->Object()->mapToScene({0, 0}).x(), test.RowLeft);
    list.Destroy();
  }
}

TEST_F(ScrollerEXTest, ASnapSelectsNothingWithoutRowsOrWhileDisabled) {
  ScrollerEX& list = Make();
  int calls = 0;
  list.AddLocatorSnap().ActOnJumpsSnap = [&](int, int) { ++calls; };
  // With no rows there is nothing to select, so the drag must not report an index.
  list.SetData({});
  stage.Drag({100, 150}, {0, -90});
  list.SetData(NumberCell::Rows(8));
  // Disabling the snap silences both callbacks, the one at the start of a drag as well as the one
  // for the row chosen at its end.
  list.GetSnap()->IsDisableDragging = true;
  list.ActOnBeginDragSnap([&](const PointerEvent&, int, int) { ++calls; });
  stage.Drag({100, 150}, {0, -90});
  EXPECT_EQ(calls, 0);
}

}  // namespace
