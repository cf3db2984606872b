#pragma once

// The rules of the app's download bonus: its stages, what can be claimed, and the text of the terms.

#include "services/activity/ActivityDetail.h"
#include "services/site/PublicConfig.h"

namespace AppDownloadRules {

Decimal Total(const AppDownloadData& data);
// The stages in their order, each from its first entry in the data. One that still waits after its end counts
// as expired.
std::vector<AppDownloadDetails> Stages(const AppDownloadData& data, SiteTime now);
bool ShowsProgress(const AppDownloadDetails& stage, WithdrawAuditModel model);
bool CanClaim(const AppDownloadDetails& stage);

// The program's own rules, for a site that has written none.
QString RulesText(const ActivityDetailData& detail, const AppDownloadData& data, WithdrawAuditModel model);

}  // namespace AppDownloadRules
