#pragma once

// Passwords and tokens that outlive the run, in the desktop's secret service. What that hasn't taken is kept
// in memory, and offered to it again with the next secret; the next run counts it as missing, whatever older
// value the service still holds. Secrets never reach a file of ours.

#include <QString>
#include <functional>

#include "engine/Task.h"

// The place that keeps secrets beyond this run. Both operations throw when they can't be carried out:
// SecretService::Shut if that may still change.
struct SecretVault {
  // gives an empty text when there is no such secret
  std::function<Task<QString>(QString name)> Read;
  std::function<Task<>(QString name, QString value)> Write;  // an empty value removes the secret
};

namespace SecretStore {

// The secret of that name. Empty when there is none, or no service. Never throws, but waits for as long as
// the service is locked.
Task<QString> Get(QString name);
// The secret if it is at hand, else an empty text. For screens, which can't wait until the service is
// unlocked.
Task<QString> GetAtHand(QString name);
// Counts at once for Get; an empty value removes the secret.
void Set(const QString& name, const QString& value);

// For tests: another vault, with nothing in memory.
void SetVault(SecretVault vault);

}  // namespace SecretStore
