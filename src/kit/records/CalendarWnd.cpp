/*
 * Runs the popup as one window that shows days, months or years. The view on show is kept in the
 * request's Type and the month in shown_, and each switch goes through ShowPicker, which empties
 * the choice grid and fills it anew. Picking a year or a month changes shown_ and then takes the
 * same step as the back button, so years lead to months and months to days. SetData has to come
 * first, since the views dereference limits that it fills in.
 */
#include "kit/records/CalendarWnd.h"

#include "core/common/EnumExtensions.h"
#include "data/LobbyGameListData.h"
#include "shell/popups/DialogManager.h"

namespace {

using std::chrono::local_days;
using std::chrono::year_month;

constexpr std::chrono::years kYearsEachWay{10};

// Floors to whole days first, since a year_month_day is built from a count of days: 15 March 2024,
// 18:20 gives March 2024.
year_month MonthOfDay(SiteTime time) {
  const std::chrono::year_month_day date(std::chrono::floor<std::chrono::days>(time));
  return date.year() / date.month();
}

class CalendarChoice : public UIComponent {
 public:
  void SetData(const QString& text, bool isSelected, Action choose) {
    button_->SetCaption(text);
    isSelected_.Set(isSelected);
    OnTap(button_, std::move(choose));
  }

 private:
  Part<ButtonItem> button_{this, "UnitBtn"};
  Property<bool> isSelected_{this, "selected"};
};

}  // namespace

REGISTER_COMPONENT(CalendarChoice);
REGISTER_COMPONENT(CalendarWnd);

void DialogManager::ShowCalendarWnd(CalendarRequest request, Action closeAction) {
  Show<CalendarWnd>(CalendarWndAssetsName, std::move(closeAction), std::move(request));
}

void CalendarWnd::SetData(CalendarRequest request, Action closeAction) {
  BindClose(std::move(closeAction));
  request_ = std::move(request);
  const year_month now = MonthOfDay(LobbyGameListData::Instance().SiteNow());
  // A missing limit becomes the edge of a whole calendar year: if the site's clock is in 2025, the
  // limits are 1 January 2015 and 31 December 2035.
  if (!request_.StartTime) request_.StartTime = local_days((now.year() - kYearsEachWay) / 1 / 1);
  if (!request_.EndTime) request_.EndTime = local_days((now.year() + kYearsEachWay) / 12 / 31);
  if (request_.Language.isEmpty())
    request_.Language = EnumExtensions::GetEnumMemberValue(VersionSetup::Version.UseLanguage);
  // kFirst stands for "no day chosen", so the popup opens on the present month.
  shown_ = request_.SelectStartDate == LocalTime::kFirst ? now : MonthOfDay(request_.SelectStartDate);
  OnTap(SelectYearBtn, [this] { ShowPicker(CalendarType::Year); });
  OnTap(GridBackBtn, &CalendarWnd::ClickCloseBtn);
  ShowPicker(request_.Type);
}

// AddChoice calls this too after a pick in a grid, so a change to these steps also changes where a
// picked year or month leads.
void CalendarWnd::ClickCloseBtn() {
  if (request_.Type == CalendarType::Day) return Close();
  ShowPicker(request_.Type == CalendarType::Year ? CalendarType::Month : CalendarType::Day);
}

void CalendarWnd::ShowPicker(CalendarType type) {
  request_.Type = type;
  showsDays_.Set(type == CalendarType::Day);
  SelectYearBtn->SetCaption(QString::number(static_cast<int>(shown_.year())));
  // childItems returns a list of its own, so destroying choices doesn't disturb the loop.
  for (QQuickItem* item : ChoiceGrid->childItems()) {
    if (SceneObject* const choice = SceneObject::Of(item)) choice->Destroy();
  }
  if (type == CalendarType::Day) ShowDays();
  if (type == CalendarType::Month) ShowMonths();
  if (type == CalendarType::Year) ShowYears();
}

void CalendarWnd::ShowDays() {
  // The arrows may have led to another month meanwhile.
  const auto leaveFor = [this](CalendarType type) {
    shown_ = CalendarPicker->BigMonthView->ShownMonth();
    ShowPicker(type);
  };
  CalendarPicker->SetData(
      request_.SelectCountMode, static_cast<int>(shown_.year()),
      static_cast<int>(static_cast<unsigned>(shown_.month())), *request_.StartTime, *request_.EndTime,
      [leaveFor] { leaveFor(CalendarType::Year); }, [leaveFor] { leaveFor(CalendarType::Month); },
      [this](SiteTime minDate, SiteTime maxDate) { ConfirmSelectDate(minDate, maxDate); },
      [this] { Close(); }, request_.Language);
  // An exception is logged and goes no further, so SetData still finishes when the selection is
  // refused.
  try {
    CalendarPicker->SetSelection(request_.SelectStartDate, request_.SelectEndDate);
  } catch (const std::exception&) {
    LogError("the calendar's selection", std::current_exception());
  }
}

void CalendarWnd::ShowMonths() {
  const Culture* const named = Culture::Find(request_.Language);
  const Culture& culture = named ? *named : Culture::Invariant();
  for (int number = 1; number <= 12; ++number) {
    const year_month month = shown_.year() / number;
    // Whole months are compared, so a limit inside a month keeps that month: with a start on 15
    // March 2024, March is offered and February isn't.
    if (month < MonthOfDay(*request_.StartTime) || month > MonthOfDay(*request_.EndTime)) continue;
    AddChoice(culture.Format(SiteTime(local_days(month / 1)), "MMMM"), month == shown_,
              [this, month] { shown_ = month; });
  }
}

void CalendarWnd::ShowYears() {
  for (auto year = MonthOfDay(*request_.EndTime).year(); year >= MonthOfDay(*request_.StartTime).year();
       --year) {
    AddChoice(QString::number(static_cast<int>(year)), year == shown_.year(),
              [this, year] { shown_ = year / shown_.month(); });
  }
}

void CalendarWnd::AddChoice(const QString& text, bool isSelected, Action choose) {
  Scene::Make<CalendarChoice>(*ChoiceTemplate, ChoiceGrid.Get())->SetData(text, isSelected, [this, choose] {
    // The choice has to change shown_ first, because ClickCloseBtn draws the next view from it.
    choose();
    ClickCloseBtn();
  });
}

void CalendarWnd::ConfirmSelectDate(SiteTime minDate, SiteTime maxDate) {
  if (minDate == LocalTime::kFirst) return;
  // Days that lie wholly outside the limits can't be cut to them: they would end before they begin.
  if (maxDate < *request_.StartTime || minDate > *request_.EndTime) return;
  // Holds the window until Close has run, even if the callback drops the last other reference. The
  // callback is copied out of request_ for the same reason.
  const auto self = shared_from_this();
  if (const auto report = request_.SelectDateRangeAction)
    report(std::max(minDate, *request_.StartTime), std::min(maxDate, *request_.EndTime));
  Close();
}
