#pragma once

// For a deposit or withdrawal that may have been placed: this must not ask for another try.
void TellUnknownOutcome(const char* contentKey);
