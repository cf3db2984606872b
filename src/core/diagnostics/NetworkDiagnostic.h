#pragma once

// NetworkDiagnostic gathers what a report tells about the device and its network, and runs the tests for it.
// No test fails: what went wrong is its result. Hold the object by a shared pointer.

#include "core/common/Ref.h"
#include "core/lines/DiagnosticRecords.h"
#include "engine/Task.h"

class INetworkDiagnostic : public std::enable_shared_from_this<INetworkDiagnostic> {
 public:
  virtual ~INetworkDiagnostic() = default;

  virtual Task<QString> Traceroute(QString hostnameOrAddress) = 0;
  virtual Task<QString> Ping(QString hostnameOrAddress, int packets) = 0;
  virtual Task<QString> Tcping(QString hostnameOrAddress, int port, int count) = 0;
  virtual QString GetDeviceBand() const = 0;
  virtual QString GetCarrier() const = 0;
  virtual QString GetSystemVersion() const = 0;
  virtual QString GetNetworkType() const = 0;

  // All but the site's id. Without an answer of the IP service its four fields stay empty.
  template <std::derived_from<DeviceBaseInfo> T>
  Task<T> GetDeviceInfo() {
    T record;
    static_cast<DeviceBaseInfo&>(record) = co_await DescribeDevice();
    co_return record;
  }
  // Fails when no reply came, and gives none for one that can't be read.
  static Task<Ref<IPAddressInfo>> GetIPAddressInfo(QString ipInfoApi);

 private:
  Task<DeviceBaseInfo> DescribeDevice();
};

// The form for Linux. Ping and trace are the system's programs; without them they end as timed out.
class NetworkDiagnostic : public INetworkDiagnostic {
 public:
  static constexpr int kPingMilliseconds = 10'000;
  static constexpr int kTraceMilliseconds = 60'000;

  Task<QString> Traceroute(QString hostnameOrAddress) override;
  Task<QString> Ping(QString hostnameOrAddress, int packets) override;
  Task<QString> Tcping(QString hostnameOrAddress, int port, int count) override;
  QString GetDeviceBand() const override;
  QString GetCarrier() const override { return QStringLiteral("unknown"); }
  QString GetSystemVersion() const override;
  QString GetNetworkType() const override;

  // Lost attempts count too; halves go to the even number.
  static int AverageTime(int64_t milliseconds, int attempts);
};
