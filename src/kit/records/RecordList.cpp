#include "kit/records/RecordList.h"

#include "data/PlayerInformation.h"

namespace {

constexpr int kMostRenewedPages = 3;

}  // namespace

REGISTER_COMPONENT(RecordList);

void RecordList::OnCreate() {
  Listen(PlayerInformation::Instance().PlayerInfoDataCallBack, [this] {
    isOld_ = true;
    if (IsEnabled()) Renew();
  });
  Listen(Rows->Scrolled, [this](double) {
    if (isOld_ && IsEnabled()) Renew();
  });
}

void RecordList::OnEnable() {
  if (isOld_) Renew();
}

Task<bool> RecordList::Load(const QStringList& kindNames, Fetch fetch, const RecordFilter& filter) {
  fetch_ = std::move(fetch);
  TimePicker->SetData(filter, kindNames,
                      [this](const RecordFilter&) { Forget("loading records", Reload()); });
  return Reload();
}

Task<bool> RecordList::Reload() {
  // The old filter's sums must not stand above the new one's rows.
  QVariantList unknown = totals_.Get();
  for (QVariant& total : unknown) total = QVariantMap{{"label", total.toMap()["label"]}, {"value", "–"}};
  totals_.Set(unknown);
  return Rows->Load(NewFetch());
}

void RecordList::Renew() {
  // A first page that is still loading isn't begun anew: if money moves often, it would never come. A player
  // who has scrolled far down reads records that are long decided, so the list is renewed when he is back at
  // the top.
  const bool isFarDown = Rows->PageNo() > kMostRenewedPages && !Rows->GetCellViewAtDataIndex(0);
  if (Rows->PageNo() == 0 || isFarDown) return;
  isOld_ = false;
  Forget("the newest records", Rows->Renew(NewFetch(), PagedList::OnFailure::KeepsRows));
}

PagedList::Fetch RecordList::NewFetch() {
  return [this, filter = TimePicker->Filter(), load = loads_.Begin()](PageRequest request) {
    return FetchPage(filter, request, load);
  };
}

Task<PageReply> RecordList::FetchPage(RecordFilter filter, PageRequest request, LatestCall::Ticket load) {
  std::optional<RecordPage> reply = co_await fetch_(filter, request);
  if (!reply) co_return std::nullopt;
  if (request.PageNo == 1 && load.IsLatest() && IsAlive()) ShowTotals(reply->Totals);
  co_return std::move(reply->Page);
}

void RecordList::ShowTotals(const std::vector<RecordTotal>& totals) {
  QVariantList shown;
  for (const RecordTotal& total : totals)
    shown << QVariantMap{{"label", total.Label}, {"value", total.Value}};
  totals_.Set(shown);
}
