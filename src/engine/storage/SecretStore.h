#pragma once

// Passwords and tokens that outlive the run, in the desktop's secret service. Without one they stay in memory
// for the run, which the log says once. They never reach a file of ours.

#include <QString>
#include <functional>

#include "engine/Task.h"

// Where the secrets outlive the run. Both operations throw when they can't be carried out.
struct SecretVault {
  std::function<Task<QString>(QString name)> Read;           // empty when there is none
  std::function<Task<>(QString name, QString value)> Write;  // an empty value removes the secret
};

namespace SecretStore {

// Empty when there is none. Never throws.
Task<QString> Get(QString name);
// Counts at once for Get; an empty value removes the secret.
void Set(const QString& name, const QString& value);

// For tests: another vault, with nothing in memory.
void SetVault(SecretVault vault);

}  // namespace SecretStore
