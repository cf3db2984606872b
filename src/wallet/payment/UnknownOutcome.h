#pragma once

// Tells the player that his deposit or withdrawal may have been placed, and offers him his transactions. The
// text of `contentKey` must not ask him to try again.
void TellUnknownOutcome(const char* contentKey);
