#pragma once

// A named logger: one styled line on the console for each call. It writes no file.

#include <QString>

class JsonValue;

class Log {
 public:
  static Log GetLogger(const QString& name, const QString& tag = {}) { return {name, tag}; }
  // The second of the minute and its ten-thousandths, as a tag.
  static QString Moment();
  // Whether anybody listens to these lines. Ask before you put a costly one together.
  static bool IsHeard();

  void Debug(const QString& message) const { LogMessage(message); }
  void Debug(const char* message) const { LogMessage(QString::fromUtf8(message)); }
  void Debug(const JsonValue& message) const;
  void LogJson(const JsonValue& value) const;
  void LogMessage(const QString& message) const;

  // Logs a long text in pieces, one line each.
  static void LongLog(const QString& msg, int maxLength);

 private:
  Log(QString name, QString tag) : name_(std::move(name)), tag_(std::move(tag)) {}

  QString name_;
  QString tag_;
};
