#pragma once

#include <QString>
#include <stdexcept>

// Runs the steps. An error that they throw gets the place in front of its text.
template <class Steps>
void Checked(const QString& place, Steps steps) {
  try {
    steps();
  } catch (const std::exception& error) {
    throw std::runtime_error(place.toStdString() + ": " + error.what());
  }
}
