#pragma once

// Lets the player pick a day or a range of days in a month's grid, and confirm it. Dates are clock faces
// without a time zone; LocalTime::kFirst stands for none. Its template is CalendarPicker.

#include "ui/calendar/MonthView.h"

class Calendar : public SceneComponent {
 public:
  using SelectDateMode = MonthView::SelectDateMode;
  using SelectCountMode = MonthView::SelectCountMode;
  using Action = std::function<void()>;
  // The first day at 00:00:00 and the last at 23:59:59.
  using RangeAction = std::function<void(SiteTime minDate, SiteTime maxDate)>;

  Part<MonthView> BigMonthView{this, "BigMonthView"};
  Part<ButtonItem> ConfirmBtn{this, "ConfirmBtn"};
  Part<ButtonItem> CloseBtn{this, "CloseBtn"};

  // The range that was last set or confirmed.
  SiteTime MinDate, MaxDate;

  // Shows that month, or the present one when either number is 0. The language is a culture's name, "pt-BR";
  // an empty one is the application's.
  void SetData(SelectCountMode countMode, int yearNumber, int monthNumber, SiteTime startTime,
               SiteTime endTime, Action yearPickerAction, Action monthPickerAction,
               RangeAction selectDateRangeAction, Action closeAction, const QString& language = {});
  // The range that holds while the player has picked none. Does nothing when a date is none, and throws when
  // they are in the wrong order.
  void SetSelection(SiteTime minDate, SiteTime maxDate);

  void OnClickConfirmBtn();
  void OnClickCloseBtn();

  // Black when unknown.
  static QColor GetTextColor(const QString& colorKey);

 protected:
  void OnCreate() override;

 private:
  RangeAction selectDateRangeAction_;
  Action closeAction_;
  Subscription confirmed_, drawn_, closed_;
};
