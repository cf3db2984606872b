#pragma once

// SdkJournal stands in for the trackers' libraries on a desktop: it writes each call as a line into a file of
// the data folder, without the keys. The first call of a run begins the file anew.

#include "app/tracking/TrackingLibraries.h"

class SdkJournal : public AdjustLibrary, public AppsflyerLibrary, public AnalyticsLibrary {
 public:
  static QString Path();

  void StartAdjust(const QString& appToken, Environment environment, LogLevel logLevel) override;
  void TrackEvent(const QString& eventToken, const std::optional<Revenue>& revenue) override;

  void SetIsDebug(bool isDebug) override;
  void InitSdk(const QString& devKey) override;
  void StartSdk() override;
  void SendEvent(const QString& name, const OrderedMap<QString>& parameters) override;

  void LogEvent(const QString& name) override;

 private:
  void Write(const QString& line);

  QByteArray text_;
};
