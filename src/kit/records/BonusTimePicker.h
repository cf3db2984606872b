#pragma once

// The row above a list of records that chooses their days and, if there are several, their kind (TimePicker
// in QML).

#include "engine/Clock.h"
#include "ui/UIComponent.h"

struct RecordFilter {
  // Both days belong to the range.
  SiteTime StartTime;
  SiteTime EndTime;
  int Kind = 0;

  // The range from so many days ago to the end of today, by the site's clock.
  static RecordFilter LastDays(int days = 7);
  // The two ends of the range in Unix milliseconds.
  int64_t StartTimestamp() const;
  int64_t EndTimestamp() const;
};

class BonusTimePicker : public UIComponent {
 public:
  Part<ButtonItem> FilterDialog{this, "FilterDialog"};
  Part<ButtonItem> SelectTimeBtn{this, "SelectTimeBtn"};

  // Without the names of kinds there is no choice of them. The callback runs when the player has changed
  // something.
  void SetData(const RecordFilter& filter, const QStringList& kindNames,
               std::function<void(const RecordFilter&)> onPicker);
  // Sets only the names of the kinds, for those that come with the first reply.
  void SetKindNames(const QStringList& kindNames);
  const RecordFilter& Filter() const { return filter_; }

 protected:
  void OnCreate() override;

 private:
  void Show();
  void ClickFilterDialog();
  void ClickSelectTimeBtn();
  void Change(const RecordFilter& filter);

  RecordFilter filter_;
  QStringList kindNames_;
  std::function<void(const RecordFilter&)> onPicker_;
};
