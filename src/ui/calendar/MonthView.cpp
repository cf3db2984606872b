/*
 * Shows one month as a grid of days and lets the player step through months and select days.
 * SetSettings comes before SetData, which sets the limits and draws. Each step redraws the cells
 * through DrawMonth, which ends in DrawSelection, while presses and drags change selection_ and
 * redraw the selection alone. The selection is held as dates, not cells, so it outlasts a change
 * of month.
 */
#include "ui/calendar/MonthView.h"

#include <QLocale>

#include "core/common/LocalTime.h"
#include "core/text/Culture.h"
#include "data/LobbyGameListData.h"

REGISTER_COMPONENT(MonthView);

using namespace std::chrono;

namespace {

constexpr int kColumns = 7;
constexpr int kRows = 6;
constexpr int kLeastPreviousDays = 2;
constexpr float kOutOfRangeDayAlpha = 0.15F;

year_month MonthOf(SiteTime time) {
  const year_month_day date(floor<days>(time));
  return date.year() / date.month();
}

// Marks are placed in cells, so that they follow when the grid changes its size.
void Place(QQuickItem* mark, int firstCell, int lastCell) {
  // Cells count from 0 along the rows: 9 to 11 give row 1, column 2 and 3 columns. Both cells must
  // lie in one row.
  mark->setProperty("row", firstCell / kColumns);
  mark->setProperty("column", firstCell % kColumns);
  mark->setProperty("columns", lastCell - firstCell + 1);
}

}  // namespace

void MonthView::OnCreate() {
  const auto onClick = [this](const Part<ButtonItem>& button, std::function<void()> action) {
    subscriptions_.push_back(button->Clicked.Subscribe(std::move(action)));
  };
  onClick(YearLeftBtn, [this] { Step(-years(1)); });
  onClick(YearRightBtn, [this] { Step(years(1)); });
  onClick(MonthLeftBtn, [this] { Step(-months(1)); });
  onClick(MonthRightBtn, [this] { Step(months(1)); });
  // A picker's action may set this view up anew.
  onClick(YearPickerBtn, [this] {
    if (const auto open = yearPickerAction_) open();
  });
  onClick(MonthPickerBtn, [this] {
    if (const auto open = monthPickerAction_) open();
  });

  subscriptions_.push_back(Grid->Pressed.Subscribe([this](QPointF at) { Press(at); }));
  subscriptions_.push_back(Grid->Dragged.Subscribe([this](QPointF at) {
    selection_.Drag(DayAt(at));
    DrawSelection();
  }));
  // The end of a drag, even a cancelled one, keeps the days picked so far.
  subscriptions_.push_back(Grid->Released.Subscribe([this](QPointF) { selection_.EndDrag(); }));
  subscriptions_.push_back(Grid->Cancelled.Subscribe([this] { selection_.EndDrag(); }));
}

void MonthView::SetSettings(const Settings& settings) {
  // Compared before the new settings are stored. A range picked in one mode may not be allowed in
  // the other.
  if (settings.CountMode != settings_.CountMode) selection_.Clear();
  settings_ = settings;
  Grid->SetTakesDrags(settings.SelectMode == SelectDateMode::Drag);
}

void MonthView::SetData(SiteTime startTime, SiteTime endTime, std::function<void()> yearPickerAction,
                        std::function<void()> monthPickerAction, SiteTime date, const QString& language) {
  firstMonth_ = MonthOf(startTime);
  // Keeps the limits in order, as std::clamp in Step requires, even if the end lies before the
  // start.
  lastMonth_ = std::max(firstMonth_, MonthOf(endTime));
  yearPickerAction_ = std::move(yearPickerAction);
  monthPickerAction_ = std::move(monthPickerAction);
  month_ = MonthOf(date);
  language_ = language;
  DrawMonth();
}

void MonthView::Step(months by) {
  // A step past a limit stops at it: a year back from January 2024 gives November 2023 if that is
  // the first month.
  month_ = std::clamp(month_ + by, firstMonth_, lastMonth_);
  DrawMonth();
}

weekday MonthView::WeekStart() const {
  return settings_.UseSundayAsWeekStart ? Sunday : Monday;
}

void MonthView::DrawMonth() {
  const local_days first(month_ / 1);
  // The difference of two weekdays is 0 to 6. Below 2 a whole week is added, so the month before
  // shows 2 to 8 days. With weeks from Monday, a first day on Tuesday gives 1, then 8. Even 8 and
  // 31 days fit the 42 cells.
  days previousDays = weekday(first) - WeekStart();
  if (previousDays < days(kLeastPreviousDays)) previousDays += weeks(1);

  const local_days today = floor<days>(LobbyGameListData::Instance().SiteNow());
  // Today may also stand in the grid as a pale day of a neighbouring month, where it gets no mark.
  CurDaySelector->setVisible(settings_.IsShowCurDay && MonthOf(today) == month_);
  const auto cells = AllDaysTexts.All();
  for (int index = 0; index < std::ssize(cells); ++index) {
    const local_days date = first - previousDays + days(index);
    const MonthType type = date < first              ? MonthType::Previous
                           : MonthOf(date) == month_ ? MonthType::Current
                                                     : MonthType::Next;
    QColor color = weekday(date) == Sunday ? settings_.SundayColor : settings_.NormalDayColor;
    if (type != MonthType::Current) color.setAlphaF(kOutOfRangeDayAlpha);
    cells[index]->SetData(date, type, color);
    if (date == today) Place(CurDaySelector.Get(), index, index);
  }

  // The year's buttons compare years only. A step may therefore cover less than twelve months, as
  // Step stops at the limit.
  YearLeftBtn->setVisible(firstMonth_.year() < month_.year());
  YearRightBtn->setVisible(month_.year() < lastMonth_.year());
  MonthLeftBtn->setVisible(firstMonth_ < month_);
  MonthRightBtn->setVisible(month_ < lastMonth_);
  DrawNames();
  // Comes after the cells have their new dates, because it compares those with the selection.
  DrawSelection();
}

void MonthView::DrawNames() {
  const QLocale locale(language_);
  const Culture* const culture = Culture::Find(language_);
  YearText->SetText(QString::number(static_cast<int>(month_.year())));
  // A known culture brings its own month names; for others Qt's locale supplies them.
  MonthText->SetText(culture ? culture->Format(SiteTime(local_days(month_ / 1)), "MMMM")
                             : locale.standaloneMonthName(static_cast<int>(unsigned(month_.month()))));
  // The ISO number runs from Monday as 1 to Sunday as 7, just as Qt counts, and the increment
  // wraps from Sunday to Monday.
  weekday day = WeekStart();
  for (TextItem* name : WeekTexts.All())
    name->SetText(locale.standaloneDayName(static_cast<int>((day++).iso_encoding()), QLocale::ShortFormat));
}

void MonthView::DrawSelection() {
  const std::optional<DayRange> range = selection_.Range();
  const auto cells = AllDaysTexts.All();
  const auto bars = SelectionMarkers.All();
  for (int row = 0; row < kRows; ++row) {
    // The range has no holes and the cells follow the calendar, so one bar from the first to the
    // last selected cell does for a row. Cells 10 to 16 give one bar for 10 to 13 and one for 14
    // to 16.
    int left = -1, right = -1;
    for (int index = row * kColumns; index < (row + 1) * kColumns; ++index) {
      CalendarDateCell* const cell = cells.at(index);
      const bool selected = range && range->Contains(cell->Date());
      // A cell that is no longer selected gets its own colour back, paleness included.
      cell->SetColor(selected ? settings_.MultipleSelectorColor : cell->OriginalColor());
      if (!selected) continue;
      if (left < 0) left = index;
      right = index;
    }
    bars.at(row)->setVisible(left >= 0);
    if (left >= 0) Place(bars[row], left, right);
  }
  // Raised even if nothing changed; Calendar sets its confirm button by it.
  SelectionDrawn.Raise();
}

void MonthView::SetSelection(SiteTime minDate, SiteTime maxDate) {
  if (minDate == LocalTime::kFirst || maxDate == LocalTime::kFirst) return;
  if (maxDate < minDate) throw std::invalid_argument("Max date can't be less than the min one");
  // The time of day is cut off. Days the player has already picked still go before this range.
  selection_.Propose({floor<days>(minDate), floor<days>(maxDate)});
  DrawSelection();
}

bool MonthView::IsSelectionInSight() const {
  const auto range = selection_.Range();
  // Days of the neighbouring months count too, as long as the grid shows them.
  return range && std::ranges::any_of(AllDaysTexts.All(), [&](const CalendarDateCell* cell) {
           return range->Contains(cell->Date());
         });
}

void MonthView::Press(QPointF pointer) {
  if (settings_.SelectMode == SelectDateMode::Press) {
    const bool allowsRange = settings_.CountMode == SelectCountMode::Multiple;
    // The tap that clears a finished selection would seem dead where none is seen.
    if (selection_.IsFinished(allowsRange) && !IsSelectionInSight()) selection_.Clear();
    selection_.Tap(DayAt(pointer), allowsRange);
  } else if (IsSelectionInSight()) {
    // This press only clears, a proposed range included. No drag has begun, so moving the finger
    // picks nothing until the next press.
    selection_.Clear();
  } else {
    // A press beside the days leaves the drag without a start, and it picks nothing.
    selection_.BeginDrag(DayAt(pointer));
  }
  DrawSelection();
}

DaySelection::Day MonthView::DayAt(QPointF pointer) const {
  for (const CalendarDateCell* cell : AllDaysTexts.All()) {
    // The pointer comes in scene coordinates, so each cell maps it into its own. Pale days can be
    // picked as well.
    if (cell->GetMonthType() != MonthType::None && cell->contains(cell->mapFromScene(pointer)))
      return cell->Date();
  }
  return std::nullopt;
}

SiteTime MonthView::FirstDateOfSelection() const {
  const auto range = selection_.Range();
  // A day turns into its midnight; kFirst tells the caller that there is no selection.
  return range ? SiteTime(range->First) : LocalTime::kFirst;
}

SiteTime MonthView::LastDateOfSelection() const {
  const auto range = selection_.Range();
  return range ? SiteTime(range->Last) : LocalTime::kFirst;
}
