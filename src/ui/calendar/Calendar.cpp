/*
 * Joins a month's grid with its confirm and close buttons and passes the result to the caller's
 * actions. OnCreate makes the subscriptions, and SetData then hands settings, limits and actions
 * on to BigMonthView, which keeps the selection. The range is read back from there when the player
 * confirms.
 */
#include "ui/calendar/Calendar.h"

#include "core/common/EnumExtensions.h"
#include "core/common/LocalTime.h"
#include "data/LobbyGameListData.h"
#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(Calendar);

using namespace std::chrono;

void Calendar::OnCreate() {
  MinDate = MaxDate = LocalTime::kFirst;
  confirmed_ = ConfirmBtn->Clicked.Subscribe([this] { OnClickConfirmBtn(); });
  // The view raises this after each drawing, so a change of month also decides anew whether the
  // player can confirm: the chosen days must be in sight.
  drawn_ = BigMonthView->SelectionDrawn.Subscribe(
      [this] { ConfirmBtn->SetInteractable(BigMonthView->IsSelectionInSight()); });
  closed_ = CloseBtn->Clicked.Subscribe([this] { OnClickCloseBtn(); });
}

void Calendar::SetData(SelectCountMode countMode, int yearNumber, int monthNumber, SiteTime startTime,
                       SiteTime endTime, Action yearPickerAction, Action monthPickerAction,
                       RangeAction selectDateRangeAction, Action closeAction, const QString& language) {
  selectDateRangeAction_ = std::move(selectDateRangeAction);
  closeAction_ = std::move(closeAction);

  const SceneObject* const look = Object();
  const auto color = [look](const char* key) { return GetTextColor(look->property(key).toString()); };
  // Dragging needs both the template's wish and a mode that allows several days.
  const bool drags = look->property("selectsByDrag").toBool() && countMode == SelectCountMode::Multiple;
  // The settings go first, because the view's SetData draws the month with them.
  BigMonthView->SetSettings({.SelectMode = drags ? SelectDateMode::Drag : SelectDateMode::Press,
                             .CountMode = countMode,
                             .UseSundayAsWeekStart = look->property("useSundayAsWeekStart").toBool(),
                             .IsShowCurDay = look->property("isShowCurDay").toBool(),
                             .NormalDayColor = color("normalDayColorKey"),
                             .SundayColor = color("sundayColorKey"),
                             .MultipleSelectorColor = color("multipleSelectorColorKey")});

  // A month such as 13 makes the date invalid, and the present month is shown instead.
  const year_month_day first = year(yearNumber) / monthNumber / 1;
  const SiteTime initialDate =
      yearNumber != 0 && first.ok() ? local_days(first) : LobbyGameListData::Instance().SiteNow();
  BigMonthView->SetData(
      startTime, endTime, std::move(yearPickerAction), std::move(monthPickerAction), initialDate,
      language.isEmpty() ? EnumExtensions::GetEnumMemberValue(VersionSetup::Version.UseLanguage) : language);
}

void Calendar::SetSelection(SiteTime minDate, SiteTime maxDate) {
  // This throws on a wrong order before the two fields below are changed.
  BigMonthView->SetSelection(minDate, maxDate);
  MinDate = minDate;
  MaxDate = maxDate;
}

void Calendar::OnClickConfirmBtn() {
  MinDate = BigMonthView->FirstDateOfSelection();
  // The view gives the last day's midnight. A day less a second is added, so 5 March becomes 5
  // March 23:59:59.
  MaxDate = BigMonthView->LastDateOfSelection() + days(1) - seconds(1);
  // Calls a copy, since the action may call SetData and so replace the member while it runs.
  if (const auto report = selectDateRangeAction_) report(MinDate, MaxDate);
}

void Calendar::OnClickCloseBtn() {
  if (const auto close = closeAction_) close();
}

QColor Calendar::GetTextColor(const QString& colorKey) {
  return MessageLibrary::GetColor(colorKey, Qt::black);
}
