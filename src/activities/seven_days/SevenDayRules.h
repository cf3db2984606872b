#pragma once

// What the seven-day bonus says, by the site's audit model.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

namespace SevenDayRules {

// The server's state, moved on by what has happened since it was written.
SevenDayBonusApplyStatus StatusOf(const SevenDayBonusDetailData& bonus, WithdrawAuditModel model,
                                  SiteTime now);
// Empty for an activity without terms.
QString Terms(const ActivityDetailData& detail, WithdrawAuditModel model);
QString EarnedText(const Decimal& amount, ActivityBonusSendWayEnum sendWay, WithdrawAuditModel model);
// "30 : 05 : 07"
QString TimeLeft(std::chrono::seconds left);

}  // namespace SevenDayRules
