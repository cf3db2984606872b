// Plays with a list of 10,000 mixed rows as a player does, by pointer events of the window.

#include <gtest/gtest.h>

#include "support/samples/NumberCell.h"
#include "support/stage/MotionStage.h"

namespace {

constexpr int kRows = 10'000;
// The most cells that the view can need: it is 788 high, and a row takes at least 64 with a gap of 8. One
// more is cut off at each end.
constexpr size_t kMostCells = 788 / 72 + 2;

// Whether the cells cover the view without a gap, and each shows its own row.
testing::AssertionResult IsSound(ScrollerEX& list) {
  const std::vector<ScrollerCellView*> cells = list.ActiveCells();
  if (cells.empty() || cells.size() > kMostCells)
    return testing::AssertionFailure() << cells.size() << " cells";
  const auto top = [&](const ScrollerCellView* cell) { return cell->Object()->mapToItem(&list, {0, 0}).y(); };
  if (cells.front()->DataIndex > 0 && top(cells.front()) > list.Spacing)
    return testing::AssertionFailure() << "a gap at the top";
  double next = top(cells.front());
  for (ScrollerCellView* cell : cells) {
    const auto* const number = dynamic_cast<NumberCell*>(cell);
    if (top(cell) != next || (number && number->Text->Text().toInt() != list.RecordAt<int>(cell->DataIndex)))
      return testing::AssertionFailure() << "row " << cell->DataIndex << " is out of place or shows another";
    next += cell->Object()->height() + list.Spacing;
  }
  if (cells.back()->DataIndex < list.GetNumberOfCells() - 1 && next < list.height())
    return testing::AssertionFailure() << "a gap at the bottom";
  return testing::AssertionSuccess();
}

TEST(ListJourneyTest, APlayerFlingsJumpsAndDragsThroughTenThousandRows) {
  MotionStage stage;
  stage.Load("tests/support/samples/LongList.qml");
  ScrollerEX& list = *stage.Find<ScrollerEX>("List");
  std::vector<int> tapped;
  const auto taps = list.RowTapped.Subscribe([&](int index) { tapped.push_back(list.RecordAt<int>(index)); });
  CellRows rows = NumberCell::Rows(kRows, 0, true);
  list.SetData(rows);
  stage.Save("journeys/list-1-top");

  std::set<int> seen;
  std::set<const ScrollerCellView*> used;
  int flaws = 0;
  auto watching = list.Scrolled.Subscribe([&](double) {
    if (flaws == 0) {
      EXPECT_TRUE(IsSound(list)) << "at " << list.ScrollPosition() << ", flaw " << ++flaws;
    }
    for (const ScrollerCellView* cell : list.ActiveCells()) {
      seen.insert(cell->DataIndex);
      used.insert(cell);
    }
  });
  for (int flings = 0; list.NormalizedScrollPosition() < 1; ++flings) {
    ASSERT_LT(flings, 600);
    stage.Fling({200, 760}, {0, -600}, 6);
    stage.Pass(0.5);
  }
  stage.Settle();
  EXPECT_EQ(seen.size(), size_t{kRows} - *seen.begin());
  EXPECT_LE(*seen.begin(), 1);
  EXPECT_LE(used.size(), kMostCells + 2);
  EXPECT_EQ(NumberCell::ShownIn(list).back(), kRows - 1);
  EXPECT_TRUE(tapped.empty());
  stage.Save("journeys/list-2-end");

  list.JumpToDataIndex(5000);
  stage.Finger.Tap({200, 100});
  EXPECT_EQ(tapped, std::vector{5000});

  // With new data all rows stand five places higher. The list must keep its position.
  std::ranges::rotate(rows, rows.begin() + 5);
  const double position = list.ScrollPosition();
  list.UpdateData(rows);
  EXPECT_TRUE(IsSound(list));
  EXPECT_EQ(list.ScrollPosition(), position);
  stage.Finger.Tap({200, 100});
  EXPECT_EQ(tapped.back(), 5005);

  // The inner list can scroll by 200. One gesture scrolls it to its end and then goes on with the outer list.
  rows.insert(rows.begin() + 5006, MakeRow("Nest"));
  list.UpdateData(rows);
  ScrollerEX& inner = *stage.Find<ScrollerEX>("Inner");
  inner.SetData(NumberCell::Rows(8));
  stage.Grab(inner.mapToScene({100, 180}), {0, -1});
  stage.Pull({0, -150}, 15);
  EXPECT_EQ(inner.ScrollPosition(), 150);
  EXPECT_EQ(list.ScrollPosition(), position);
  stage.Pull({0, -250}, 25);
  stage.LetGo();
  stage.Settle();
  EXPECT_EQ(inner.NormalizedScrollPosition(), 1);
  EXPECT_NEAR(list.ScrollPosition(), position + 200, 10);

  stage.Fling({40, 120}, {0, 60}, 10);
  stage.Pass(0.6);
  stage.Save("journeys/list-3-nested");
  stage.Tap("TOPBtn");
  stage.Settle();
  EXPECT_EQ(list.ScrollPosition(), 0);
  EXPECT_EQ(NumberCell::ShownIn(list).front(), 5);
}

}  // namespace
