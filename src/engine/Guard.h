#pragma once

// Event handlers, frame steps and timers run behind this guard: an error is logged with its place and the
// program goes on.

#include <QString>
#include <exception>
#include <stdexcept>
#include <utility>

#include "engine/Console.h"

// Raised by a use of an object that is gone. Routines that outlive their window end this way; it is no fault.
struct ObjectGone : std::runtime_error {
  explicit ObjectGone(const QString& what) : std::runtime_error(what.toStdString()) {}
};

QString DescribeError(std::exception_ptr error);

// Logs an error that the caller has reckoned with.
void LogError(const char* place, std::exception_ptr error);
// Logs an error that nobody has handled, and counts it as a Mistake.
void ReportUnhandled(const char* place, std::exception_ptr error);

// Returns whether the steps ended without an error.
template <class Steps>
bool Guarded(const char* place, Steps&& steps) {
  try {
    std::forward<Steps>(steps)();
    return true;
  } catch (...) {
    ReportUnhandled(place, std::current_exception());
    return false;
  }
}
