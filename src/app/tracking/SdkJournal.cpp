/*
 * Turns each library call into one line of text and hands it to Write, which keeps the whole
 * journal of the run in memory and stores it again after each line.
 */
#include "app/tracking/SdkJournal.h"

#include <QLocale>

#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

QString SdkJournal::Path() {
  return Paths::Data() + "/tracking-journal.txt";
}

// Sandbox with Verbose gives "adjust start sandbox verbose"; other values are written as
// "production" and "warn".
void SdkJournal::StartAdjust(const QString& /*appToken*/, Environment environment, LogLevel logLevel) {
  Write(QStringLiteral("adjust start %1 %2")
            .arg(environment == Environment::Sandbox ? "sandbox" : "production",
                 logLevel == LogLevel::Verbose ? "verbose" : "warn"));
}

void SdkJournal::TrackEvent(const QString& eventToken, const std::optional<Revenue>& revenue) {
  QString line = "adjust event " + eventToken;
  // An amount of 9.5 in USD adds " 9.5 USD". The shortest form writes just the digits needed to
  // read the same double back.
  if (revenue)
    line +=
        ' ' + QString::number(revenue->Amount, 'f', QLocale::FloatingPointShortest) + ' ' + revenue->Currency;
  Write(line);
}

void SdkJournal::SetIsDebug(bool isDebug) {
  Write(isDebug ? "appsflyer debug on" : "appsflyer debug off");
}

void SdkJournal::InitSdk(const QString& /*devKey*/) {
  Write("appsflyer init");
}

void SdkJournal::StartSdk() {
  Write("appsflyer start");
}

void SdkJournal::SendEvent(const QString& name, const OrderedMap<QString>& parameters) {
  QString line = "appsflyer event " + name;
  for (const auto& [key, value] : parameters) line += ' ' + key + '=' + value;
  Write(line);
}

void SdkJournal::LogEvent(const QString& name) {
  Write("analytics event " + name);
}

void SdkJournal::Write(const QString& line) {
  // The file is written from the full text, so earlier lines of the run must stay in text_.
  text_ += line.toUtf8() + '\n';
  AtomicFile::WriteLater(Path(), text_);
}
