#pragma once

#include <QString>
#include <stdexcept>

// Takes the steps, and names the place in what goes wrong there.
template <class Steps>
void Checked(const QString& place, Steps steps) {
  try {
    steps();
  } catch (const std::exception& error) {
    throw std::runtime_error(place.toStdString() + ": " + error.what());
  }
}
