/*
 * Follows a list that loads its rows page by page, with the test playing the server. The loader
 * given to the list records the page number and hands out a task whose completion is stored in
 * replies, so a page arrives exactly when a test answers. Scrolling, a view that is not yet full,
 * a tap on retry or passing time make the list ask again, and the asked vector shows whether it
 * did. The type of the list's last row tells which state the user sees.
 */
#include "ui/lists/PagedList.h"

#include <gmock/gmock.h>

#include "support/samples/NumberCell.h"
#include "support/stage/MotionStage.h"

using testing::ElementsAre;

namespace {

class PagedListTest : public testing::Test {
 protected:
  PagedListTest() {
    // Rows of 50 without padding or spacing fill the view of 400 with eight, which the page sizes
    // and positions below rely on.
    list = qobject_cast<PagedList*>(stage.Make(R"(PagedList { width: 390; height: 400; padding: 0; spacing: 0
      Template { objectName: "Row"
        ListCell { component: "NumberCell"; implicitHeight: 50; Label { objectName: "Text" } } } })"));
  }

  Task<bool> Load() {
    return list->Load([this](PageRequest request) {
      asked.push_back(request.PageNo);
      askedSize = request.PageSize;
      return replies.emplace_back().GetTask();
    });
  }
  void Answer(int count, int first, bool isLast = false) {
    // The completion is copied because setting it can make the list ask for the next page at once.
    // That appends to replies and may move its elements while Set is still running.
    const Completion<PageReply> reply = replies.back();
    reply.Set(ListPage{NumberCell::Rows(count, first), isLast});
    stage.Pass(0.02);
  }
  // The list keeps a row of its own behind the records, and its key names the state, such as
  // loading, failed or at the end.
  std::string LastRow() const { return list->DataList().back()->TypeKey.toStdString(); }

  MotionStage stage;
  PagedList* list;
  std::vector<int> asked;
  int askedSize = 0;
  std::vector<Completion<PageReply>> replies;
};

TEST_F(PagedListTest, AsksOnNearTheEndOnceAndLeavesTheCellsInViewAlone) {
  const Task<bool> first = Load();
  EXPECT_EQ(LastRow(), "AloneLoading");
  Answer(20, 0);
  EXPECT_TRUE(first.Result());
  EXPECT_EQ(askedSize, 20);

  // At 0.79 of the range no page is asked for yet; the drag of 60 further on brings the request
  // for page 2.
  list->SetScrollPosition(0.79 * list->Range().y());
  EXPECT_THAT(asked, ElementsAre(1));
  stage.Drag({50, 300}, {0, -60});
  EXPECT_THAT(asked, ElementsAre(1, 2));

  const double position = list->ScrollPosition();
  const NumberCell* const cell = list->GetSelectCellViewEX<NumberCell>(15);
  const int fills = cell->Fills;
  Answer(7, 20, true);
  // Appending must disturb neither the position nor the cells on screen: a cell that was filled
  // again would have a higher count.
  EXPECT_EQ(list->ScrollPosition(), position);
  EXPECT_EQ(cell->Fills, fills);
  // 20 and 7 records; the row that shows the state is not counted.
  EXPECT_EQ(list->RecordCount(), 27);
  EXPECT_EQ(LastRow(), "LastEnd");
  stage.Fling({50, 300}, {0, -200});
  stage.Settle();
  EXPECT_THAT(asked, ElementsAre(1, 2));
}

TEST_F(PagedListTest, AsksOnUntilTheViewIsFullOrAPageIsEmpty) {
  list->PageSize = 5;
  (void)Load();
  // Five rows are 250 high in a view of 400, so the list asks for page 2 by itself. Ten rows reach
  // 500 and end the asking.
  Answer(5, 0);
  Answer(5, 5);
  EXPECT_THAT(asked, ElementsAre(1, 2));
  EXPECT_EQ(askedSize, 5);
  // Now 500 no longer fills 800 and page 3 is due. Its empty reply ends the list although it was
  // not marked as the last page.
  list->setHeight(800);
  stage.Pass(0.02);
  Answer(0, 0);
  EXPECT_THAT(asked, ElementsAre(1, 2, 3));
  EXPECT_EQ(list->GetState(), PagedList::State::Complete);
}

TEST_F(PagedListTest, AFailedPageComesByItselfAfterAnOutage) {
  (void)Load();
  replies.back().Set(std::nullopt);
  // The wait is 5 seconds after the first failure and 10 after the second. Each is checked from
  // both sides, 0.1 seconds before and after it is due.
  for (const double pause : {5.0, 10.0}) {
    const size_t before = asked.size();
    stage.Pass(pause - 0.1);
    EXPECT_EQ(asked.size(), before);
    stage.Pass(0.2);
    ASSERT_EQ(asked.size(), before + 1);
    if (pause < 10) replies.back().Set(std::nullopt);
  }
  // After a success no retry may be left over, which the long pause would bring to light.
  Answer(3, 0, true);
  stage.Pass(60);
  EXPECT_THAT(asked, ElementsAre(1, 1, 1));
  EXPECT_EQ(LastRow(), "LastEnd");
}

TEST_F(PagedListTest, AFailedPageIsAskedAgainAtOnceByATapOrTheNextDragOnly) {
  const Task<bool> first = Load();
  replies[0].Set(std::nullopt);
  EXPECT_FALSE(first.Result());
  EXPECT_EQ(LastRow(), "AloneFailed");
  LayOutNow(list);
  stage.Tap("RetryButton");
  Answer(20, 0);

  stage.Grab({50, 390}, {0, -1});
  stage.Pull({0, -560});
  // The page fails while the finger still holds the list, so the same drag going on must not ask
  // again; that takes a new drag. A loader that throws counts as a failure just like an empty
  // reply.
  replies[2].Fail(std::make_exception_ptr(std::runtime_error("no network")));
  stage.Pull({0, -60});
  stage.LetGo();
  EXPECT_THAT(asked, ElementsAre(1, 1, 2));
  // PageNo is the last page that came, not the one that failed.
  EXPECT_EQ(list->PageNo(), 1);
  EXPECT_EQ(LastRow(), "LastFailed");

  stage.Drag({50, 200}, {0, -20});
  EXPECT_THAT(asked, ElementsAre(1, 1, 2, 2));
  EXPECT_EQ(LastRow(), "LastLoading");
}

TEST_F(PagedListTest, AnotherFilterDropsOlderRepliesAndKeepsTheHead) {
  list->SetHead(MakeRow("Row", 999));
  const Task<bool> older = Load();
  const int headFills = list->GetSelectCellViewEX<NumberCell>(0)->Fills;
  (void)Load();
  Answer(2, 100, true);
  // The first request is answered after the second one has already filled the list. Its rows must
  // not appear, and its caller gets false.
  replies[0].Set(ListPage{NumberCell::Rows(20), false});
  EXPECT_FALSE(older.Result());
  EXPECT_THAT(NumberCell::ShownIn(*list), ElementsAre(999, 100, 101));

  (void)list->Reload();
  Answer(0, 0, true);
  EXPECT_THAT(NumberCell::ShownIn(*list), ElementsAre(999));
  // The head's cell was filled before any reply came and is kept through both loads, so its count
  // has not moved.
  EXPECT_EQ(list->GetSelectCellViewEX<NumberCell>(0)->Fills, headFills);
  EXPECT_EQ(LastRow(), "AloneNoData");
}

TEST_F(PagedListTest, TheNextPageFollowsRowsThatTheScreenHasChanged) {
  (void)Load();
  // Three rows are 150 high, so page 2 is already on its way when the screen removes a row.
  Answer(3, 0);
  CellRows rows = list->DataList();
  rows.erase(rows.begin());
  list->UpdateData(rows);
  Answer(2, 3, true);
  EXPECT_EQ(list->RecordCount(), 4);
  // Four records and the state row, which the copied rows brought along and which must not be
  // doubled.
  EXPECT_EQ(list->DataList().size(), 5u);
  EXPECT_THAT(NumberCell::ShownIn(*list), ElementsAre(1, 2, 3, 4));
}

TEST_F(PagedListTest, RowsStayInPlaceUntilThoseThatTheyAreRenewedByHaveCome) {
  list->SetHead(MakeRow("Row", 999));
  (void)Load();
  Answer(20, 0);
  list->LoadMore();
  Answer(20, 20);
  list->SetScrollPosition(700);
  using enum PagedList::OnFailure;
  const auto renew = [this](PagedList::OnFailure onFailure) {
    const auto ask = [this](PageRequest request) {
      asked.push_back(request.PageNo);
      return replies.emplace_back().GetTask();
    };
    // The renewal has a loader of its own, but its requests go into the same two vectors, so
    // Answer and fail serve it as well.
    Forget("a renewal", list->Renew(ask, onFailure));
  };
  const auto fail = [this] {
    const Completion<PageReply> failure = replies.back();
    failure.Set(std::nullopt);
    stage.Pass(0.02);
  };
  const auto before = NumberCell::ShownIn(*list);
  renew(BeginsAnew);
  // This must not ask for page 3 while the rows are being renewed; the list of requests below
  // would show it.
  list->LoadMore();
  EXPECT_EQ(NumberCell::ShownIn(*list), before);
  Answer(20, 1);
  // Two pages were loaded, so two are fetched before the rows are exchanged in one step. Row 14 at
  // position 700 shows number 13 behind the head and then 14, as the new numbers start at 1.
  Answer(20, 21);
  EXPECT_THAT(asked, ElementsAre(1, 2, 1, 2));
  EXPECT_EQ(list->ScrollPosition(), 700);
  EXPECT_EQ(NumberCell::ShownIn(*list).front(), before.front() + 1);
  EXPECT_EQ(list->GetState(), PagedList::State::HasMore);

  const auto renewed = NumberCell::ShownIn(*list);
  renew(KeepsRows);
  fail();
  EXPECT_EQ(NumberCell::ShownIn(*list), renewed);
  EXPECT_EQ(list->GetState(), PagedList::State::HasMore);

  renew(BeginsAnew);
  fail();
  // With BeginsAnew a failure drops all rows but the head and the list starts over from an empty
  // state, so the next answer fills it like a first page.
  EXPECT_THAT(NumberCell::ShownIn(*list), ElementsAre(999));
  Answer(2, 0, true);
  EXPECT_THAT(NumberCell::ShownIn(*list), ElementsAre(999, 0, 1));

  // A second renewal begins before the first has ended.
  renew(KeepsRows);
  renew(KeepsRows);
  fail();
  // The state to go back to is the one from before the first renewal, not the one that the first
  // had set meanwhile.
  EXPECT_EQ(list->GetState(), PagedList::State::Complete);
}

TEST_F(PagedListTest, AReplyForAClosedListGoesNowhere) {
  const Task<bool> first = Load();
  list->Destroy();
  // Destroy leaves the deletion to the event loop, so it is carried out here for the reply to find
  // the list really gone.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  Answer(20, 0);
  EXPECT_FALSE(first.Result());
}

}  // namespace
