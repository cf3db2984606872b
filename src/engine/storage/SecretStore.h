#pragma once

// Passwords and tokens that outlive the run, in the desktop's secret service. What that hasn't taken is kept
// in memory, and offered to it again with the next secret; the next run counts it as missing, whatever older
// value the service still holds. Secrets never reach a file of ours.

#include <QString>
#include <functional>

#include "engine/Task.h"

// Where the secrets outlive the run. Both operations throw when they can't be carried out, and
// SecretService::Shut where that may still change.
struct SecretVault {
  std::function<Task<QString>(QString name)> Read;           // empty when there is none
  std::function<Task<>(QString name, QString value)> Write;  // an empty value removes the secret
};

namespace SecretStore {

// Empty when there is none, or no service. Never throws, but waits for as long as the service is locked.
Task<QString> Get(QString name);
// For a screen, which can't wait for that: empty unless it is at hand.
Task<QString> GetAtHand(QString name);
// Counts at once for Get; an empty value removes the secret.
void Set(const QString& name, const QString& value);

// For tests: another vault, with nothing in memory.
void SetVault(SecretVault vault);

}  // namespace SecretStore
