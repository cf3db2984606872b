#include "engine/Guard.h"

#include "engine/Mistake.h"

QString DescribeError(std::exception_ptr error) {
  try {
    std::rethrow_exception(std::move(error));
  } catch (const std::exception& known) {
    return QString::fromUtf8(known.what());
  } catch (...) {
    return QStringLiteral("unknown error");
  }
}

void LogError(const char* place, std::exception_ptr error) {
  Console::Error(QStringLiteral("%1: %2").arg(QString::fromUtf8(place), DescribeError(std::move(error))));
}

void ReportUnhandled(const char* place, std::exception_ptr error) {
  try {
    std::rethrow_exception(error);
  } catch (const ObjectGone&) {
    Console::Debug(QString::fromUtf8(place) + ": " + DescribeError(error));
  } catch (...) {
    Mistake::Report(QString::fromUtf8(place) + ": " + DescribeError(error), ConsoleLevel::Error);
  }
}
