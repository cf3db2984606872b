/*
 * Drives a calendar picker by taps and drags and checks its month grid, the range it marks and the
 * times it reports. Open builds a fresh picker over the span from 15 June 2025 to 10 February
 * 2027, whose callbacks write to Heard. Pick taps the middle of a day's cell, Bars reads back
 * which days the selection bars cover, and Confirm taps the button and returns Heard. The clock
 * stands at noon on 18 March 2026, which fixes today and the default month.
 */
#include "ui/calendar/Calendar.h"

#include <gmock/gmock.h>

#include "core/common/LocalTime.h"
#include "core/text/Culture.h"
#include "support/stage/MotionStage.h"

namespace {

using namespace std::chrono;
using enum Calendar::SelectCountMode;

SiteTime On(year_month_day date) {
  return local_days(date);
}

struct CalendarTest : testing::Test, MotionStage {
  CalendarTest() { Clock::Instance().SetManual(sys_days(2026y / 3 / 18) + 12h); }

  void Open(Calendar::SelectCountMode mode, int year, int month, const QByteArray& settings = {},
            const QString& language = {}) {
    if (Picker) Picker->Destroy();
    Picker = Make("CalendarPicker {" + settings + "}")->FindComponent<Calendar>();
    View = Picker->BigMonthView.Get();
    const auto text = [](SiteTime time) { return Culture::Invariant().Format(time, "yyyy-MM-dd HH:mm:ss"); };
    Picker->SetData(
        mode, year, month, On(2025y / 6 / 15), On(2027y / 2 / 10), [this] { Heard = "years"; },
        [this] { Heard = "months"; },
        [this, text](SiteTime first, SiteTime last) { Heard = text(first) + " to " + text(last); },
        [this] { Heard = "closed"; }, language);
    // Rendering a frame settles the layout, which Middle needs for its scene positions.
    Window.grabWindow();
  }
  // Cells of the neighbouring months count too, so a day at the grid's edge can be picked without
  // paging.
  QPointF Middle(year_month_day date) const {
    for (const CalendarDateCell* cell : View->AllDaysTexts.All()) {
      if (cell->Date() == local_days(date)) return cell->mapToScene({cell->width() / 2, cell->height() / 2});
    }
    throw std::runtime_error("the day isn't shown");
  }
  void Pick(year_month_day date) { Finger.Tap(Middle(date)); }
  // Heard isn't emptied here. Where no report is expected, a test first writes a word of its own
  // there and looks for it afterwards.
  std::string Confirm() {
    Tap("ConfirmBtn");
    return Heard.toStdString();
  }
  std::string Shown() const { return (View->MonthText->Text() + ' ' + View->YearText->Text()).toStdString(); }
  // The days under the two ends of each selection bar.
  std::string Bars() const {
    // A range over several weeks has one bar for each row: 27 February to 10 March 2026 reads as
    // 27-28 1-7 8-10.
    QStringList bars;
    for (const QQuickItem* bar : View->SelectionMarkers.All()) {
      QStringList under;
      for (const CalendarDateCell* cell : View->AllDaysTexts.All()) {
        if (bar->isVisible() && bar->contains(bar->mapFromScene(Middle(year_month_day(cell->Date())))))
          under << cell->Text();
      }
      if (!under.isEmpty()) bars << under.first() + '-' + under.last();
    }
    return bars.join(' ').toStdString();
  }

  std::shared_ptr<Calendar> Picker;
  MonthView* View = nullptr;
  QString Heard;
};

TEST_F(CalendarTest, AMonthLiesBetweenAtLeastTwoDaysOfTheOneBeforeAndTheNext) {
  // Fewer than two leading days bring in a whole week more. With Sunday first, February 2026
  // begins on the first weekday, so 0 becomes 7; 1 June 2026 is a Monday, so 1 becomes 8; 1
  // September 2026 is a Tuesday and its 2 are enough.
  const struct {
    int Year, Month;
    bool SundayFirst;
    int Previous, Current;
    QString FirstNumber, FirstName;
  } cases[] = {{2026, 2, true, 7, 28, "25", "Sun"},  {2026, 6, true, 8, 30, "24", "Sun"},
               {2026, 9, true, 2, 30, "30", "Sun"},  {2026, 2, false, 6, 28, "26", "Mon"},
               {2026, 1, false, 3, 31, "29", "Mon"}, {2024, 2, true, 4, 29, "28", "Sun"}};
  for (const auto& each : cases) {
    Open(Multiple, each.Year, each.Month, each.SundayFirst ? "" : "useSundayAsWeekStart: false");
    const auto cells = View->AllDaysTexts.All();
    EXPECT_EQ(std::ranges::count(cells, MonthType::Previous, &CalendarDateCell::GetMonthType), each.Previous);
    EXPECT_EQ(std::ranges::count(cells, MonthType::Current, &CalendarDateCell::GetMonthType), each.Current);
    EXPECT_EQ(cells.front()->Text(), each.FirstNumber);
    EXPECT_EQ(View->WeekTexts.All().front()->Text(), each.FirstName);
  }
  Open(Multiple, 0, 0, {}, "pt-BR");
  EXPECT_EQ(Shown(), "março 2026");
  EXPECT_EQ(View->WeekTexts.All().back()->Text(), "sáb.");
}

TEST_F(CalendarTest, TapsLeadFromADayToARangeAndBackToNothing) {
  Open(Multiple, 2026, 3);
  Pick(2026y / 3 / 10);
  EXPECT_EQ(Confirm(), "2026-03-10 00:00:00 to 2026-03-10 23:59:59");
  // The earlier day becomes the start, whichever was picked first.
  Pick(2026y / 2 / 27);
  EXPECT_EQ(Bars(), "27-28 1-7 8-10");
  EXPECT_EQ(Confirm(), "2026-02-27 00:00:00 to 2026-03-10 23:59:59");
  // A pick on a range that was finished by taps clears it and doesn't begin a new one.
  Pick(2026y / 3 / 20);
  EXPECT_EQ(Bars(), "");
  Heard = "nothing";
  EXPECT_EQ(Confirm(), "nothing");

  Pick(2026y / 3 / 30);
  // A half-finished range survives paging. March 2027 lies past the span, so the arrow stops at
  // February, whose grid begins on 24 January; the bars show just the part within the grid, but
  // the report has the whole range.
  Tap("YearRightBtn");
  Pick(2027y / 2 / 2);
  EXPECT_EQ(Bars(), "24-30 31-2");
  EXPECT_EQ(Confirm(), "2026-03-30 00:00:00 to 2027-02-02 23:59:59");

  Open(Single, 2026, 3, "selectsByDrag: true");
  // In single mode a second tap on the chosen day drops it and a third takes it again, whereas the
  // second half of a double tap is not counted as such.
  for (const char* bars : {"5-5", "", "5-5"}) {
    Pick(2026y / 3 / 5);
    EXPECT_EQ(Bars(), bars);
  }
  Finger.DoubleTap(Middle(2026y / 3 / 9));
  EXPECT_EQ(Bars(), "9-9");
}

TEST_F(CalendarTest, ADragStretchesTheRangeEitherWay) {
  Open(Multiple, 2026, 3, "selectsByDrag: true");
  Finger.Press(Middle(2026y / 3 / 10));
  Finger.Move(Middle(2026y / 3 / 17));
  EXPECT_EQ(Bars(), "10-14 15-17");
  Finger.Move(Middle(2026y / 3 / 6));
  // Here the finger leaves the days, and the range keeps the last day it reached, the 6th.
  Finger.Move({380, 800});
  Finger.Release({380, 800});
  EXPECT_EQ(Confirm(), "2026-03-06 00:00:00 to 2026-03-10 23:59:59");

  // This drag begins on a finished range and so clears it, as a tap would.
  Finger.Press(Middle(2026y / 3 / 20));
  Finger.Move(Middle(2026y / 3 / 27));
  Finger.Release(Middle(2026y / 3 / 27));
  EXPECT_EQ(Bars(), "");
}

TEST_F(CalendarTest, AGivenRangeHoldsUntilTheFirstPick) {
  Open(Multiple, 2026, 3);
  EXPECT_THROW(Picker->SetSelection(On(2026y / 3 / 7), On(2026y / 3 / 3)), std::invalid_argument);
  Picker->SetSelection(LocalTime::kFirst, On(2026y / 3 / 3));
  EXPECT_EQ(Bars(), "");

  // The hours are not kept: the report runs from the start of the first day to the last second of
  // the last.
  Picker->SetSelection(On(2026y / 1 / 5) + 9h, On(2026y / 3 / 3) + 23h);
  Tap("MonthRightBtn");
  Tap("MonthLeftBtn");
  EXPECT_EQ(Bars(), "22-28 1-3");
  EXPECT_EQ(Confirm(), "2026-01-05 00:00:00 to 2026-03-03 23:59:59");
  // A range that was set from outside isn't cleared by a pick, unlike one made by taps; the pick
  // begins a new range at once.
  Pick(2026y / 3 / 20);
  EXPECT_EQ(Bars(), "20-20");

  // The window sets its range anew whenever the player comes back from the month picker. That must not undo
  // the day that he has picked.
  Picker->SetSelection(On(2026y / 1 / 5), On(2026y / 3 / 3));
  Pick(2026y / 3 / 25);
  EXPECT_EQ(Confirm(), "2026-03-20 00:00:00 to 2026-03-25 23:59:59");
}

TEST_F(CalendarTest, NoDayIsConfirmedOutOfSight) {
  for (const auto mode : {Single, Multiple}) {
    Open(mode, 2026, 3);
    Picker->SetSelection(On(2026y / 3 / 12), On(2026y / 3 / 12));
    for (const char* month : {"05", "07"}) {
      Tap("MonthRightBtn");
      Tap("MonthRightBtn");
      // The selection now lies two months back, outside the grid, so the button must report
      // nothing.
      Heard = "nothing";
      EXPECT_EQ(Confirm(), "nothing");
      Pick(2026y / QString(month).toInt() / 10);
      // The pick of the 10th has to begin afresh. If in July it merely cleared the range left in
      // May, the 11th would stand alone and the report would begin with it.
      if (mode == Multiple) Pick(2026y / QString(month).toInt() / 11);
      EXPECT_THAT(Confirm(), testing::StartsWith("2026-" + std::string(month) + "-10"));
    }
  }
}

TEST_F(CalendarTest, TheArrowsStayInTheSpanAndTodayIsMarkedInItsMonth) {
  Open(Multiple, 0, 0);
  const QQuickItem* const today = Find("CurDaySelector");
  ASSERT_TRUE(today);
  EXPECT_TRUE(today->contains(today->mapFromScene(Middle(2026y / 3 / 18))));

  // A year back from March 2026 is before the span, so the arrow stops at the span's first month
  // and both left arrows vanish.
  Tap("YearLeftBtn");
  EXPECT_EQ(Shown(), "June 2025");
  EXPECT_FALSE(Find("YearLeftBtn") || Find("MonthLeftBtn") || Find("CurDaySelector"));
  Tap("YearRightBtn");
  Tap("YearRightBtn");
  EXPECT_EQ(Shown(), "February 2027");
  EXPECT_FALSE(Find("YearRightBtn") || Find("MonthRightBtn"));
  Tap("MonthLeftBtn");
  Tap("MonthLeftBtn");
  EXPECT_EQ(Shown(), "December 2026");

  for (const auto& [button, heard] :
       {std::pair("YearPickerBtn", "years"), {"MonthPickerBtn", "months"}, {"CloseBtn", "closed"}}) {
    Tap(button);
    EXPECT_EQ(Heard, heard);
  }
}

TEST_F(CalendarTest, TodaysMarkAndTheStyleOfTheWeekCanBeSwitchedOff) {
  Open(Single, 2026, 3, "boldWeekFont: true");
  const QColor weekColor = View->WeekTexts.All()[0]->color();
  EXPECT_TRUE(View->CurDaySelector->isVisible() && View->WeekTexts.All()[0]->font().bold());
  // Without the shared colours the weekday names lose the bold font too, although boldWeekFont is
  // still on.
  Open(Single, 2026, 3, "boldWeekFont: true; isShowCurDay: false; useSameColorsForDaysAndNames: false");
  EXPECT_FALSE(View->CurDaySelector->isVisible() || View->WeekTexts.All()[0]->font().bold());
  EXPECT_NE(View->WeekTexts.All()[0]->color(), weekColor);
}

}  // namespace
