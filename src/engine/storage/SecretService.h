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

// Both wait for as long as the user is asked, and throw what went wrong. An empty value stands for none.
Task<QString> Read(QString name);
Task<> Write(QString name, QString value);

}  // namespace SecretService
