#pragma once

// The state and the texts of the seven-day bonus, which depend on the site's audit model.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

namespace SevenDayRules {

// The state that the server gave, brought up to date by the time and by the player's bets.
SevenDayBonusApplyStatus StatusOf(const SevenDayBonusDetailData& bonus, WithdrawAuditModel model,
                                  SiteTime now);
// Empty for an activity without terms.
QString Terms(const ActivityDetailData& detail, WithdrawAuditModel model);
QString EarnedText(const Decimal& amount, ActivityBonusSendWayEnum sendWay, WithdrawAuditModel model);
// The countdown's text, such as "30 : 05 : 07".
QString TimeLeft(std::chrono::seconds left);

}  // namespace SevenDayRules
