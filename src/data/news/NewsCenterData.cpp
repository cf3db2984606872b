#include "data/news/NewsCenterData.h"

#include "services/news/NewsCenterService.h"

void NewsCenterData::SetTotalUnreadNum(int value) {
  if (std::exchange(totalUnreadNum_, value) != value) OnUpdateTotalUnreadNum.Raise();
}

Task<> NewsCenterData::RefreshUnreadMessage() {
  const auto count = Counts.Begin();
  const auto categories = co_await NewsCenterService::GetNewCenterData();
  if (!count.IsLatest() || !categories || !categories->Data) co_return;
  int64_t sum = 0;
  for (const NewsCenterUnitData& category : *categories->Data) sum += std::max(category.Unread, 0);
  SetTotalUnreadNum(static_cast<int>(std::min<int64_t>(sum, std::numeric_limits<int>::max())));
}

void NewsCenterData::Clear() {
  Counts.Drop();
  DetailDatas.clear();
  SetTotalUnreadNum(0);
}
