#pragma once

// The popup in which a day or a range of days is chosen. Its header leads to a grid of months and one of
// years.

#include "core/common/LocalTime.h"
#include "engine/scene/Scene.h"
#include "shell/OpenerTypes.h"
#include "ui/BasePopup.h"
#include "ui/calendar/Calendar.h"

struct CalendarRequest {
  // Is given the first day at 00:00:00 and the last at 23:59:59.
  Calendar::RangeAction SelectDateRangeAction;
  SiteTime SelectStartDate = LocalTime::kFirst;
  SiteTime SelectEndDate = LocalTime::kFirst;
  // Without limits, ten years back and ahead can be chosen.
  std::optional<SiteTime> StartTime;
  std::optional<SiteTime> EndTime;
  CalendarType Type = CalendarType::Day;
  Calendar::SelectCountMode SelectCountMode = Calendar::SelectCountMode::Multiple;
  QString Language;  // empty: the application's
};

class CalendarWnd : public BasePopup {
 public:
  Part<Calendar> CalendarPicker{this, "CalendarPicker"};
  Part<QQuickItem> ChoiceGrid{this, "ChoiceGrid"};
  Part<TemplateItem> ChoiceTemplate{this, "ChoiceTemplate"};
  Part<ButtonItem> SelectYearBtn{this, "SelectYearBtn"};
  Part<ButtonItem> GridBackBtn{this, "GridBackBtn"};

  void SetData(CalendarRequest request, Action closeAction);
  // Walks back one view: from the years to the months, from there to the days, and from there out.
  void ClickCloseBtn() override;

 private:
  void ShowPicker(CalendarType type);
  void ShowDays();
  void ShowMonths();
  void ShowYears();
  void AddChoice(const QString& text, bool isSelected, Action choose);
  void ConfirmSelectDate(SiteTime minDate, SiteTime maxDate);

  CalendarRequest request_;
  std::chrono::year_month shown_{};
  Property<bool> showsDays_{this, "showsDays"};
};
