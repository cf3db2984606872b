/*
 * Works out the unread total, either from the categories or from the server's own figure. Both
 * ways begin a count in counts_ before they wait and write only if it is still the latest, so a
 * slow reply can't overwrite a newer one. Listeners are told only when the number really changes.
 */
#include "data/news/NewsCenterData.h"

#include "data/DataOrLog.h"
#include "services/news/NewsCenterService.h"

void NewsCenterData::SetTotalUnreadNum(int value) {
  if (std::exchange(totalUnreadNum_, value) != value) OnUpdateTotalUnreadNum.Raise();
}

Task<> NewsCenterData::RefreshUnreadMessage() {
  const auto count = counts_.Begin();
  const auto categories = co_await NewsCenterService::GetNewCenterData();
  if (!count.IsLatest() || !categories || !categories->Data) co_return;
  int64_t sum = 0;
  // A negative category counts as 0, so 5, -1 and 3 make 8. The sum has 64 bits, so that it can't
  // overflow before it is capped to an int.
  for (const NewsCenterUnitData& category : *categories->Data) sum += std::max(category.Unread, 0);
  SetTotalUnreadNum(static_cast<int>(std::min<int64_t>(sum, std::numeric_limits<int>::max())));
}

Task<> NewsCenterData::RefreshTotalUnreadNum() {
  const auto count = counts_.Begin();
  const auto unread = co_await DataOrLog("the unread messages", NewsCenterService::GetUnread());
  if (unread && count.IsLatest()) SetTotalUnreadNum(*unread);
}

void NewsCenterData::Clear() {
  counts_.Drop();
  DetailDatas.clear();
  poppedUp_.clear();
  SetTotalUnreadNum(0);
}
