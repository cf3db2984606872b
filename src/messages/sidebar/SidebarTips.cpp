#include "messages/sidebar/SidebarTips.h"

#include "data/PlayerInformation.h"
#include "data/activity/ActivityData.h"
#include "data/news/NewsCenterData.h"

SidebarTips SidebarTips::Now() {
  using enum ActivityType;
  constexpr ActivityType kRewarding[] = {Profit_Loss, Profit_Loss_Week, Rebate_Water,    Commission,  Custom,
                                         Rookie,      Recharge_bonus,   EveryBetRanking, Reback_Water};
  SidebarTips tips;
  if (!PlayerInformation::Instance().IsLogin()) return tips;
  tips.Unread = NewsCenterData::Instance().TotalUnreadNum();
  const auto dots = ActivityData::Instance().ActivityReddotData();
  if (!dots) return tips;
  for (const auto& dot : dots->DetailDatas) tips.Activities.push_back(dot.ActivityType);
  tips.Jackpot = dots->IsExchange || dots->IsRanking;
  tips.Rewards =
      dots->IsSport || std::ranges::any_of(kRewarding, [&](ActivityType type) { return tips.Has(type); });
  return tips;
}

bool SidebarTips::Has(ActivityType type) const {
  return std::ranges::find(Activities, type) != Activities.end();
}
