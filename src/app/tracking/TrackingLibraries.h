/*
 * Declares one abstract class per service, so that the trackers depend on these calls and not on a
 * client library. One object may implement all three, as SdkJournal does.
 */
#pragma once

// What the trackers need of the services' client libraries, which exist only on phones. Any call may throw.

#include <QString>
#include <optional>

#include "core/json/OrderedMap.h"

class AdjustLibrary {
 public:
  enum class Environment { Sandbox, Production };
  enum class LogLevel { Verbose, Warn };
  struct Revenue {
    double Amount = 0;
    QString Currency;
  };

  virtual ~AdjustLibrary() = default;
  virtual void StartAdjust(const QString& appToken, Environment environment, LogLevel logLevel) = 0;
  // Without a revenue the event is reported as a plain one; an amount of 0 is still a revenue and
  // is passed on.
  virtual void TrackEvent(const QString& eventToken, const std::optional<Revenue>& revenue) = 0;
};

class AppsflyerLibrary {
 public:
  virtual ~AppsflyerLibrary() = default;
  virtual void SetIsDebug(bool isDebug) = 0;
  virtual void InitSdk(const QString& devKey) = 0;
  virtual void StartSdk() = 0;
  virtual void SendEvent(const QString& name, const OrderedMap<QString>& parameters) = 0;
};

class AnalyticsLibrary {
 public:
  virtual ~AnalyticsLibrary() = default;
  virtual void LogEvent(const QString& name) = 0;
};
