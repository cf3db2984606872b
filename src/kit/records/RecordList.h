#pragma once

// RecordList shows records under their filter and their totals. In QML it is a RecordList with the rows'
// templates inside.
//
//   co_await Bets->Load(kindNames, [](RecordFilter filter, PageRequest page) {
//     return FetchBets(filter, page);
//   });
//
// The fetch gives none for a page that failed. Rows that are loaded are renewed with each new profile of the
// player, since an order may have been decided.

#include "kit/records/BonusTimePicker.h"
#include "ui/lists/PagedList.h"

struct RecordTotal {
  QString Label;
  QString Value;
};

struct RecordPage {
  ListPage Page;
  // The totals of all records under the filter. Those that come with the first page are shown.
  std::vector<RecordTotal> Totals;
};

class RecordList : public UIComponent {
 public:
  using Fetch = std::function<Task<std::optional<RecordPage>>(RecordFilter, PageRequest)>;

  Part<BonusTimePicker> TimePicker{this, "TimePicker"};
  Part<PagedList> Rows{this, "Rows"};

  // Loads the first page. True when that is shown.
  Task<bool> Load(const QStringList& kindNames, Fetch fetch,
                  const RecordFilter& filter = RecordFilter::LastDays());
  Task<bool> Reload();

 protected:
  void OnCreate() override;
  void OnEnable() override;

 private:
  void Renew();
  PagedList::Fetch NewFetch();
  Task<PageReply> FetchPage(RecordFilter filter, PageRequest request, LatestCall::Ticket load);
  void ShowTotals(const std::vector<RecordTotal>& totals);

  Fetch fetch_;
  LatestCall loads_;
  bool isOld_ = false;
  Property<QVariantList> totals_{this, "totals"};
};
