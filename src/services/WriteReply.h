#pragma once

// What the reply to a write means when its HTTP status is no success.

#include "core/api/ApiResponse.h"

namespace WriteReply {

// Whether the write may have been done. A gateway that gave up doesn't know whether the write behind it went
// through. Most other statuses turn the write away before anything is done.
bool LeavesOutcomeOpen(const ApiResponse& response);

// Makes the body say what the status means, so that AnswerOf reads it like any reply: a refusal with a code
// and a reason, or nothing where the outcome is open. The body of a success stays as it is.
void PutStatusIntoBody(ApiResponse& response);

}  // namespace WriteReply
