/*
 * Turns caught exceptions into log lines such as "timer: unknown error". Both reporters share one
 * filter, which lowers ObjectGone to a debug line and leaves the rest to the caller's report.
 */
#include "engine/Guard.h"

#include "engine/Mistake.h"

// Rethrowing is the way to learn the type inside an exception_ptr, which must not be null here.
QString DescribeError(std::exception_ptr error) {
  try {
    std::rethrow_exception(std::move(error));
  } catch (const std::exception& known) {
    return QString::fromUtf8(known.what());
  } catch (...) {
    return QStringLiteral("unknown error");
  }
}

namespace {

// Whoever closes a page ends what it was waiting for: that is no error.
template <class Report>
void ReportUnlessGone(const char* place, const std::exception_ptr& error, Report report) {
  const QString text = QString::fromUtf8(place) + ": " + DescribeError(error);
  try {
    std::rethrow_exception(error);
  } catch (const ObjectGone&) {
    Console::Debug(text);
  } catch (...) {
    report(text);
  }
}

}  // namespace

void LogError(const char* place, std::exception_ptr error) {
  ReportUnlessGone(place, error, [](const QString& text) { Console::Error(text); });
}

void ReportUnhandled(const char* place, std::exception_ptr error) {
  ReportUnlessGone(place, error, [](const QString& text) { Mistake::Report(text, ConsoleLevel::Error); });
}
