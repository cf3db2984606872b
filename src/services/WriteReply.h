#pragma once

// What the reply to a write means when its HTTP status isn't 200.

#include "core/api/ApiResponse.h"

namespace WriteReply {

// A gateway that gave up doesn't know whether the write behind it went through. Most other statuses turn the
// write away before anything is done.
bool LeavesOutcomeOpen(const ApiResponse& response);

// Makes the body say what the status means, so that AnswerOf reads it like any reply: a refusal with a code
// and a reason, or nothing where the outcome is open. A reply with status 200, or none at all, stays as it
// is.
void PutStatusIntoBody(ApiResponse& response);

}  // namespace WriteReply
