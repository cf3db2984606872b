#include "data/news/NewsCenterData.h"

#include "services/news/NewsCenterService.h"

void NewsCenterData::SetTotalUnreadNum(int value) {
  if (std::exchange(totalUnreadNum_, value) != value) OnUpdateTotalUnreadNum.Raise();
}

Task<> NewsCenterData::RefreshUnreadMessage() {
  const auto count = counts_.Begin();
  const auto categories = co_await NewsCenterService::GetNewCenterData();
  if (!count.IsLatest() || !categories || !categories->Data) co_return;
  int64_t sum = 0;
  for (const NewsCenterUnitData& category : *categories->Data) sum += std::max(category.Unread, 0);
  SetTotalUnreadNum(static_cast<int>(std::min<int64_t>(sum, std::numeric_limits<int>::max())));
}

Task<> NewsCenterData::RefreshTotalUnreadNum() {
  const auto count = counts_.Begin();
  try {
    const auto unread = co_await NewsCenterService::GetUnread();
    if (count.IsLatest() && unread && unread->IsSuccess()) SetTotalUnreadNum(unread->Data);
  } catch (...) {
    LogError("the unread messages", std::current_exception());
  }
}

void NewsCenterData::Clear() {
  counts_.Drop();
  DetailDatas.clear();
  poppedUp_.clear();
  SetTotalUnreadNum(0);
}
