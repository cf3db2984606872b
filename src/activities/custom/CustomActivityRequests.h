#pragma once

// The two writes of a custom activity. Both cover the screen meanwhile and tell the player what went wrong.

#include "kit/rewards/Claim.h"
#include "services/activity/offers/CustomActivity.h"

// True when the application was taken. `takeAway` runs when nobody can tell.
Task<bool> SubmitCustomActivity(QString messageId, std::optional<std::vector<QuestionAndAnswerInfo>> answers,
                                std::function<void()> takeAway);
// Celebrates what was paid, in the activity's name: only the reply knows the amount.
Task<ClaimOutcome> ReceiveCustomActivity(QString name, QString messageId, QString recordId);
