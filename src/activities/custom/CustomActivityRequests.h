#pragma once

// The two writes of a custom activity. Both cover the screen meanwhile and tell the player what went wrong.

#include "kit/rewards/Claim.h"
#include "services/activity/offers/CustomActivity.h"

// Sends an application. True when the server has taken it. `takeAway` runs when that can't be found out.
Task<bool> SubmitCustomActivity(QString messageId, std::optional<std::vector<QuestionAndAnswerInfo>> answers,
                                std::function<void()> takeAway);
// Claims an application's reward and celebrates it in the activity's name. Only the reply knows the amount.
Task<ClaimOutcome> ReceiveCustomActivity(QString name, QString messageId, QString recordId);
