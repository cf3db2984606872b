/*
 * Keeps a filter of days and kind for a list of records, shows it on two buttons and reports what
 * the player changes. SetData takes a filter without reporting it. Each button opens a dialog
 * whose answer, if it differs, goes through Change, which stores it, shows it and then tells the
 * owner. Days are counted in the site's time.
 */
#include "kit/records/BonusTimePicker.h"

#include "data/LobbyGameListData.h"
#include "kit/records/CalendarWnd.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Moment.h"

REGISTER_COMPONENT(BonusTimePicker);

namespace {

std::chrono::local_days DayOf(SiteTime time) {
  return std::chrono::floor<std::chrono::days>(time);
}

SiteTime LastInstantOf(std::chrono::local_days day) {
  // The range ends within its last day, at 23:59:59.999, and not at the midnight that belongs to
  // the next.
  return day + std::chrono::days(1) - std::chrono::milliseconds(1);
}

}  // namespace

RecordFilter RecordFilter::LastDays(int days) {
  const auto today = DayOf(LobbyGameListData::Instance().SiteNow());
  // Today comes on top of the days asked for: 0 gives today alone, and 7 gives eight days.
  return {today - std::chrono::days(days), LastInstantOf(today)};
}

int64_t RecordFilter::StartTimestamp() const {
  return LobbyGameListData::Instance().ToTimestamp(StartTime);
}

int64_t RecordFilter::EndTimestamp() const {
  return LobbyGameListData::Instance().ToTimestamp(EndTime);
}

void BonusTimePicker::OnCreate() {
  OnTap(FilterDialog, &BonusTimePicker::ClickFilterDialog);
  OnTap(SelectTimeBtn, &BonusTimePicker::ClickSelectTimeBtn);
}

void BonusTimePicker::SetData(const RecordFilter& filter, const QStringList& kindNames,
                              std::function<void(const RecordFilter&)> onPicker) {
  filter_ = filter;
  // A kind outside the names falls back to the first. Without names it is 0 as well, and value()
  // in Show then gives an empty caption where at() would fail.
  if (filter_.Kind < 0 || filter_.Kind >= kindNames.size()) filter_.Kind = 0;
  kindNames_ = kindNames;
  onPicker_ = std::move(onPicker);
  Show();
}

void BonusTimePicker::SetKindNames(const QStringList& kindNames) {
  SetData(filter_, kindNames, onPicker_);
}

void BonusTimePicker::Show() {
  const QString first = Moment::Day(filter_.StartTime);
  const QString last = Moment::Day(filter_.EndTime);
  SelectTimeBtn->SetCaption(first == last ? first : first + " – " + last);
  FilterDialog->setVisible(!kindNames_.isEmpty());
  FilterDialog->SetCaption(kindNames_.value(filter_.Kind));
}

void BonusTimePicker::ClickFilterDialog() {
  ListSelectRequest request{.Title = TextOf("Filter"), .StartIndex = filter_.Kind, .ImmConfirm = true};
  for (const QString& name : kindNames_) request.Items.push_back({.ContentText = name});
  const auto choose = WhileHere([this](const QString&, int index) {
    if (index != filter_.Kind) Change({filter_.StartTime, filter_.EndTime, index});
  });
  UIGlobal::DialogManager().ShowListSelectPopPrompt(request, choose);
}

void BonusTimePicker::ClickSelectTimeBtn() {
  const auto choose = WhileHere([this](SiteTime first, SiteTime last) {
    // Compared by day, so that other times within the same days bring no report. The last day is
    // then stretched to its end again.
    if (DayOf(first) != DayOf(filter_.StartTime) || DayOf(last) != DayOf(filter_.EndTime))
      Change({first, LastInstantOf(DayOf(last)), filter_.Kind});
  });
  UIGlobal::DialogManager().ShowCalendarWnd({choose, filter_.StartTime, filter_.EndTime});
}

void BonusTimePicker::Change(const RecordFilter& filter) {
  filter_ = filter;
  Show();
  if (onPicker_) onPicker_(filter_);
}
