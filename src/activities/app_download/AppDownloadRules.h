#pragma once

// What the app's download bonus makes of its stages, and how it words its terms.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

namespace AppDownloadRules {

Decimal Total(const AppDownloadData& data);
// The first entry of each stage, in the stages' order. One that waits beyond its end has expired.
std::vector<AppDownloadDetails> Stages(const AppDownloadData& data, SiteTime now);
bool ShowsProgress(const AppDownloadDetails& stage, WithdrawAuditModel model);
bool CanClaim(const AppDownloadDetails& stage);

// The program's own rules, for a site that has written none.
QString RulesText(const ActivityDetailData& detail, const AppDownloadData& data, WithdrawAuditModel model);

}  // namespace AppDownloadRules
