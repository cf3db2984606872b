/*
 * Opens the list popup with generated rows, taps and types in it as a player would, and compares
 * what it reports. OpenSingle writes both the choice and the closing into Notes, so one comparison
 * checks the values, their number and their order. Where a delay matters, the clock is switched to
 * manual once the popup is open and back to real before the next one opens.
 */
#include "engine/scene/ScrollViewItem.h"
#include "shell/list_select/ListSelectRequest.h"
#include "support/fixtures/DialogFixture.h"

struct ListSelectTest : DialogFixture {
  static std::vector<PopListSelectUnitData> Banks(int count) {
    std::vector<PopListSelectUnitData> rows;
    for (int i = 0; i < count; ++i) rows.emplace_back().SetIndex(i).SetContentText(QString("Bank %1").arg(i));
    return rows;
  }
  // Notes is emptied each time, so a test can compare it as a whole. A choice is noted as index
  // and text, such as "2=Bank 2".
  void OpenSingle(ListSelectRequest request) {
    Notes.clear();
    const auto report = [this](const QString& text, int index) {
      Notes << QString("%1=%2").arg(index).arg(text);
    };
    Dialogs().ShowListSelectPopPrompt(std::move(request), report, Note("close"));
    ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
  }
  // Ctrl+A selects what is in the field, so the new text replaces it instead of being added.
  void Search(const QString& text) {
    Tap("SearchInputField");
    Keys.Press(Qt::Key_A, Qt::ControlModifier);
    Keys.Type(text);
    Keys.Press(Qt::Key_Return);
  }
  // Joins the numbers of the rows found among the first four, so "12" means that only Row1 and
  // Row2 are shown.
  QString VisibleRows() const {
    QString rows;
    for (int i = 0; i < 4; ++i) rows += Find(QString("Row%1").arg(i)) ? QString::number(i) : QString();
    return rows;
  }
};

TEST_F(ListSelectTest, ReportsANewChoiceAndThenCloses) {
  // The start row, the taps and the expected notes. A start outside the list moves to its nearest
  // end, so -5 gives row 0 and 99 gives row 4. Confirming an unchanged 3 only closes, while 0 is
  // reported even without a tap. A second tap on a row leaves it selected.
  const std::tuple<int, QStringList, QStringList> cases[] = {
      {0, {"Row2", "Row2", "SelectButton"}, {"2=Bank 2", "close"}},
      {3, {"SelectButton"}, {"close"}},
      {0, {"SelectButton"}, {"0=Bank 0", "close"}},
      {-5, {"SelectButton"}, {"0=Bank 0", "close"}},
      {99, {"SelectButton"}, {"4=Bank 4", "close"}},
      {0, {"Row2", "CloseButton"}, {"close"}},
  };
  for (const auto& [start, taps, expected] : cases) {
    OpenSingle({.Items = Banks(5), .StartIndex = start});
    for (const QString& name : taps) Tap(name);
    EXPECT_EQ(Notes, expected) << start;
  }
}

TEST_F(ListSelectTest, WithoutAButtonTheRowSelectedAfterAMomentIsConfirmedOnce) {
  OpenSingle({.Items = Banks(6), .ImmConfirm = true});
  Clock::Instance().SetManual(UtcTime());
  EXPECT_FALSE(Find("SelectButton"));
  Tap("Row2");
  Clock::Instance().Advance(150);
  // The wait runs from the first tap and is not begun anew: 150 + 50 = 200 ms after Row2, the row
  // selected by then, Row5, is confirmed.
  Tap("Row5");
  EXPECT_TRUE(Notes.isEmpty());
  Clock::Instance().Advance(50);
  EXPECT_EQ(Notes, (QStringList{"5=Bank 5", "close"}));

  Clock::Instance().SetReal();
  OpenSingle({.Items = Banks(6), .ImmConfirm = true});
  Clock::Instance().SetManual(UtcTime());
  Tap("Row1");
  TapBackground();
  // Well past the 200 ms, so a confirmation still pending after the popup closed would show up in
  // Notes.
  Clock::Instance().Advance(500);
  EXPECT_EQ(Notes, QStringList{"close"});
}

TEST_F(ListSelectTest, WithoutAButtonOnlyARowThatWasChosenBeforeIsMarked) {
  for (const int chosen : {-1, 0, 2}) {
    OpenSingle({.Items = Banks(4), .StartIndex = chosen, .ImmConfirm = true});
    for (int row = 0; row < 4; ++row)
      EXPECT_EQ(Find(QString("Row%1").arg(row))->property("selected").toBool(), row == chosen) << chosen;
    TapBackground();
    EXPECT_EQ(Notes, QStringList{"close"});
  }
}

TEST_F(ListSelectTest, SeveralRowsAreReportedInTheOrderOfChoosingWhenTheyDiffer) {
  using Rows = std::vector<int>;
  // The choice starts as 3, 1. Tapping Row3 twice takes it out and puts it back last, which is the
  // same set and not reported. Row1 and Row0 give 3, 0. An empty choice is reported as an empty
  // list, which nullopt keeps apart from no report.
  const std::pair<QStringList, std::optional<Rows>> cases[] = {
      {{"Row3", "Row3"}, std::nullopt},
      {{"Row1", "Row0"}, Rows{3, 0}},
      {{"Row1", "Row3"}, Rows{}},
  };
  for (const auto& [taps, expected] : cases) {
    std::optional<Rows> reported;
    Dialogs().ShowListSelectMultiplePopPrompt({.Items = Banks(5), .Selecteds = {3, 1}},
                                              [&](const Rows& rows) { reported = rows; });
    ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
    for (const QString& name : taps) Tap(name);
    Tap("SelectButton");
    EXPECT_EQ(reported, expected);
    EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  }
}

TEST_F(ListSelectTest, TheSearchFiltersRowsAndKeepsTheChoice) {
  OpenSingle({.Items = Banks(4), .ShowSearch = true});
  Tap("SearchInputField");
  Keys.Type("3");
  EXPECT_EQ(VisibleRows(), "3") << "the list follows the typing";
  // The text is a pattern that ignores case, so this finds rows 1 and 2. The next one, with its
  // open bracket, is no valid pattern and filters nothing.
  Search("BANK [12]");
  EXPECT_EQ(VisibleRows(), "12");
  Search("bank (");
  EXPECT_EQ(VisibleRows(), "0123");
  EXPECT_FALSE(Find("NothingFound"));
  Search("zzz");
  EXPECT_TRUE(Find("NothingFound"));
  Tap("ClearSearchInputFieldButton");
  EXPECT_EQ(VisibleRows(), "0123");
  EXPECT_FALSE(Find("ClearSearchInputFieldButton"));
  // The choice is still row 0, which this search hides. It can't be confirmed until clearing the
  // field shows it again.
  Search("3");
  Tap("SelectButton");
  EXPECT_TRUE(Notes.isEmpty()) << "nobody sees what it would confirm";
  Tap("ClearSearchInputFieldButton");
  Tap("SelectButton");
  EXPECT_EQ(Notes, (QStringList{"0=Bank 0", "close"}));

  OpenSingle({.Items = Banks(4), .ShowSearch = true});
  Search("3");
  Tap("Row3");
  Tap("SelectButton");
  EXPECT_EQ(Notes, (QStringList{"3=Bank 3", "close"}));
}

TEST_F(ListSelectTest, ALongListOpensWithTheWholeStartRowInView) {
  for (const int start : {0, 50, 99}) {
    OpenSingle({.Items = Banks(100), .StartIndex = start});
    const auto* view = Find<ScrollViewItem>("ScrollRect");
    const QQuickItem* row = Find(QString("Row%1").arg(start));
    EXPECT_EQ(view->height(), 558);
    // The row's rectangle is mapped into the view, so a row that is cut off at an edge fails.
    EXPECT_TRUE(view->boundingRect().contains(row->mapRectToItem(view, row->boundingRect()))) << start;
    TapBackground();
  }
}

TEST_F(ListSelectTest, AnEmptyListSaysSoAndConfirmsNothing) {
  OpenSingle({});
  EXPECT_TRUE(Find("NothingFound"));
  Tap("SelectButton");
  // Not even "close" is noted, so the popup stays open.
  EXPECT_TRUE(Notes.isEmpty());
}
