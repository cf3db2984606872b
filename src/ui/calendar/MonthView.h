#pragma once

// MonthView shows a month as six rows of seven days, with the arrows to its neighbours and the selection.

#include <functional>

#include "engine/Clock.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TouchAreaItem.h"
#include "ui/calendar/CalendarDateCell.h"
#include "ui/calendar/DaySelection.h"

class MonthView : public SceneComponent {
 public:
  enum class SelectDateMode { Press, Drag };
  enum class SelectCountMode { Single, Multiple };

  struct Settings {
    SelectDateMode SelectMode = SelectDateMode::Press;
    SelectCountMode CountMode = SelectCountMode::Multiple;
    bool UseSundayAsWeekStart = true;
    bool IsShowCurDay = true;
    QColor NormalDayColor, SundayColor, MultipleSelectorColor;
  };

  Part<TouchAreaItem> Grid{this, "Grid"};
  PartList<CalendarDateCell> AllDaysTexts{this, "DayText"};
  PartList<TextItem> WeekTexts{this, "WeekText"};
  PartList<QQuickItem> SelectionMarkers{this, "SelectionMarker"};  // one marker for each row
  Part<QQuickItem> CurDaySelector{this, "CurDaySelector"};
  Part<ButtonItem> YearLeftBtn{this, "YearLeftBtn"};
  Part<ButtonItem> YearRightBtn{this, "YearRightBtn"};
  Part<ButtonItem> YearPickerBtn{this, "YearPickerBtn"};
  Part<TextItem> YearText{this, "YearText"};
  Part<ButtonItem> MonthLeftBtn{this, "MonthLeftBtn"};
  Part<ButtonItem> MonthRightBtn{this, "MonthRightBtn"};
  Part<ButtonItem> MonthPickerBtn{this, "MonthPickerBtn"};
  Part<TextItem> MonthText{this, "MonthText"};

  // Raised whenever the selection has been drawn, also if the same days stay selected.
  Event<> SelectionDrawn;

  // Call it before SetData.
  void SetSettings(const Settings& settings);
  // Shows the month of the date. The arrows lead through the months from startTime to endTime.
  void SetData(SiteTime startTime, SiteTime endTime, std::function<void()> yearPickerAction,
               std::function<void()> monthPickerAction, SiteTime date, const QString& language);
  // See Calendar::SetSelection.
  void SetSelection(SiteTime minDate, SiteTime maxDate);

  std::chrono::year_month ShownMonth() const { return month_; }
  // Some of the selected days are among those shown.
  bool IsSelectionInSight() const;
  // The first selected day at midnight. LocalTime::kFirst without a selection.
  SiteTime FirstDateOfSelection() const;
  SiteTime LastDateOfSelection() const;

 protected:
  void OnCreate() override;

 private:
  void Step(std::chrono::months by);
  void DrawMonth();
  void DrawNames();
  void DrawSelection();
  void Press(QPointF pointer);
  DaySelection::Day DayAt(QPointF pointer) const;
  std::chrono::weekday WeekStart() const;

  Settings settings_;
  std::chrono::year_month month_{}, firstMonth_{}, lastMonth_{};
  QString language_;
  std::function<void()> yearPickerAction_, monthPickerAction_;
  DaySelection selection_;
  std::vector<Subscription> subscriptions_;
};
