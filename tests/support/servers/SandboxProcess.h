#pragma once

#include <QProcess>

#include "core/json/Json.h"

// The sandbox on a free port, for as long as this object lives. sandbox/README.md lists its controls.
class SandboxProcess {
 public:
  explicit SandboxProcess(const QStringList& arguments = {});
  // Fails the test unless the sandbox ends cleanly.
  ~SandboxProcess();

  const QString& Host() const { return host_; }
  quint16 Port() const { return port_; }
  // "http://localhost:…", without a "/" at the end.
  QString Url() const { return QStringLiteral("http://%1:%2").arg(host_).arg(port_); }

  // A call to "/__sandbox/" + name. Blocks without running the event loop.
  JsonValue Control(const QByteArray& method, const QString& name, const JsonValue& body = {}) const;
  // {"path":…, "statuses":[503], "close":true, …}
  void AddFault(const JsonValue& fault) const { Control("POST", "faults", fault); }
  void ClearFaults() const { Control("DELETE", "faults"); }
  void Reset() const { Control("POST", "reset"); }

  int RequestCount(const QString& path) const { return static_cast<int>(Requests(path)["count"].ToInt64()); }
  // Its "method", "query", "headers" (names in lower case) and "body".
  JsonValue LastRequest(const QString& path) const { return Requests(path)["last"]; }

  // Ends it as a player would; the exit code.
  int Stop();
  QString Output() { return output_ += QString::fromUtf8(process_.readAllStandardOutput()); }

 private:
  JsonValue Requests(const QString& path) const;

  QProcess process_;
  QString output_;
  QString host_;
  quint16 port_ = 0;
};
