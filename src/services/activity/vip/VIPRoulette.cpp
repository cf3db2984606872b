/*
 * Sorts the tables of the VIP roulette, finds the one a medal belongs to, and sends the roulette's
 * requests. A medal's table number is its position after sorting by OrderNum, so GetRouletteType
 * goes through VIPRouletteDatas rather than the raw list.
 */
#include "services/activity/vip/VIPRoulette.h"

#include <algorithm>

#include "services/Timestamps.h"
#include "services/activity/vip/VIPRange.h"
#include "services/rewards/ActivityCall.h"

namespace {

QStringList SplitAtCommas(const QString& text) {
  // A null text gives no entries; an empty but non-null one gives a single empty entry, since
  // split keeps empty parts.
  return text.isNull() ? QStringList() : text.split(',');
}

}  // namespace

QStringList VIPRouletteNumData::VIPMedalList() const {
  return SplitAtCommas(StrVIPMedal);
}

QStringList VIPRouletteNumData::VIPLevelList() const {
  return SplitAtCommas(StrVIPLevel);
}

QStringList VIPRouletteNumData::VIPRangs() const {
  return GradesOfVIPRange(StrVIPLevel);
}

std::vector<VIPRouletteNumData> RoulettePrizeData::VIPRouletteDatas() const {
  // Sorts a copy, so VIPRouletteNumDatas keeps the order it was read in; tables with equal
  // OrderNum keep it too.
  auto tables = VIPRouletteNumDatas;
  std::ranges::stable_sort(tables, {}, &VIPRouletteNumData::OrderNum);
  return tables;
}

int32_t RoulettePrizeData::GetRouletteType(const QString& medal) const {
  const auto tables = VIPRouletteDatas();
  const auto table =
      std::ranges::find_if(tables, [&](const auto& each) { return each.VIPMedalList().contains(medal); });
  // The position is the RouletteType number: a medal in the second sorted table gives 1, which is
  // Gold. A result of 0 can mean Silver or no match.
  return table == tables.end() ? 0 : static_cast<int32_t>(table - tables.begin());
}

SiteTime DrawInfoData::LotteryTime() const {
  return SiteTimeOrMinimum(LotteryTimeTicks);
}

namespace ActivityService {

Task<ApiReply<RouletteDrawResultData>> LuckyDrawAsync(const QString& activityMessageId,
                                                      const QString& vipLevel, const QString& medalId) {
  return Call(ApiPaths::LuckyDrawUrl)
      .Once()
      .Post<RouletteDrawResultData>(LuckyDrawRequestData{activityMessageId, vipLevel, medalId});
}

Task<ApiReply<DrawRecordData>> DrawRecordAsync(int32_t pageNo, int32_t pageSize) {
  return Call(ApiPaths::DrawRecordUrl)
      .Query("pageNo", pageNo)
      .Query("pageSize", pageSize)
      .Get<DrawRecordData>();
}

Task<ApiReply<std::vector<RouletteGameAPIData>>> GetRouletteGameNameAsync() {
  return Call(ApiPaths::GetRouletteGameNameUrl)
      .KeptWhateverItSays(QStringLiteral("cache:RouletteGameName"), 60)
      .Get<std::vector<RouletteGameAPIData>>();
}

}  // namespace ActivityService
