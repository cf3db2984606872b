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
  // The sandbox's address, such as "http://localhost:8787", without a "/" at the end.
  QString Url() const { return QStringLiteral("http://%1:%2").arg(host_).arg(port_); }

  // Calls the control "/__sandbox/" + name. Blocks without running the event loop.
  JsonValue Control(const QByteArray& method, const QString& name, const JsonValue& body = {}) const;
  // Makes a path fail, by a fault such as {"path":"/player-api/*", "statuses":[503]}.
  void AddFault(const JsonValue& fault) const { Control("POST", "faults", fault); }
  void ClearFaults() const { Control("DELETE", "faults"); }
  void Reset() const { Control("POST", "reset"); }

  int RequestCount(const QString& path) const { return static_cast<int>(Requests(path)["count"].ToInt64()); }
  // The path's last request: its "method", "query", "headers" (with names in lower case) and "body".
  JsonValue LastRequest(const QString& path) const { return Requests(path)["last"]; }

  // Ends the sandbox by a signal, as Ctrl+C does, and returns its exit code.
  int Stop();
  QString Output() { return output_ += QString::fromUtf8(process_.readAllStandardOutput()); }

 private:
  JsonValue Requests(const QString& path) const;

  QProcess process_;
  QString output_;
  QString host_;
  quint16 port_ = 0;
};
