#pragma once

// The desktop's secret service: its keyring, which may ask its user to unlock it.

#include <QString>
#include <stdexcept>

#include "engine/Task.h"

namespace SecretService {

// There is a service, but its user hasn't unlocked it, or it has stopped answering.
struct Shut : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Read and Write wait for as long as the user is asked for his password, and throw when they fail. An empty
// value means that there is no secret.
Task<QString> Read(QString name);
Task<> Write(QString name, QString value);

}  // namespace SecretService
