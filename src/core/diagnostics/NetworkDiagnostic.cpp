/*
 * Collects facts about the device and runs three network tests, each of which gives its outcome as
 * text. Ping and trace share one helper that starts a program of the system, while the connection
 * test looks the host up once and then times several connections in turn. Qt signals and a
 * deadline feed a Completion that the coroutine awaits. The device record is filled from local
 * sources first and gets its public address last, because that part needs a server and may fail.
 */
#include "core/diagnostics/NetworkDiagnostic.h"

#include <QCryptographicHash>
#include <QHostInfo>
#include <QNetworkInterface>
#include <QProcess>
#include <QStandardPaths>
#include <QTcpSocket>

#include "core/common/DeviceUtils.h"
#include "core/common/LocalTime.h"
#include "core/diagnostics/DiagnosticAddresses.h"
#include "core/lines/LineRequest.h"
#include "engine/storage/AtomicFile.h"

namespace {

constexpr int kConnectMilliseconds = 3000;
constexpr int kIpInfoSeconds = 30;

// The kernel ends these files with a line break, which trimmed() takes off. A fact that is missing
// or blank becomes "unknown".
QString HardwareFact(const char* name) {
  const QByteArray fact =
      AtomicFile::Read(QStringLiteral("/sys/class/dmi/id/") + name).value_or("").trimmed();
  return fact.isEmpty() ? QStringLiteral("unknown") : QString::fromUtf8(fact);
}

// Formatted as UTC, so that Qt adds no time zone shift of its own to the count that LocalTime
// gives.
QString WallClockText() {
  return QDateTime::fromMSecsSinceEpoch(LocalTime::Now().time_since_epoch().count(), Qt::UTC)
      .toString(QStringLiteral("yyyy-MM-dd HH:mm:ss"));
}

// Runs a program of the system for the host and gives its output. Gives `timedOut` when there is no such
// program or it takes too long.
Task<QString> AskProgram(QString name, QStringList options, QString host, int limit, QString timedOut) {
  // Searched for in PATH first, so a system without the program ends below and no process is made.
  const QString program = QStandardPaths::findExecutable(name);
  // Hosts come from servers: none may pass for an option.
  if (program.isEmpty() || host.isEmpty() || host.startsWith(u'-')) co_return timedOut;

  const Completion<QString> output;
  auto* const process = new QProcess(QCoreApplication::instance());
  process->setProcessChannelMode(QProcess::MergedChannels);
  // Comes after a normal end and also after kill(), so a process that has started is freed here in
  // both cases.
  QObject::connect(process, &QProcess::finished, process, [process, output] {
    process->deleteLater();
    output.Set(QString::fromLocal8Bit(process->readAll()).trimmed());
  });
  QObject::connect(process, &QProcess::errorOccurred, process, [process, output, timedOut] {
    // The other errors, such as the crash that kill() brings about, leave the cleaning up to
    // finished. After FailedToStart no finished follows, so this handler has to free the process
    // and set the answer itself.
    if (process->error() != QProcess::FailedToStart) return;
    Console::Info(process->errorString());
    process->deleteLater();
    output.Set(timedOut);
  });
  // Sets the answer at once, so the caller need not wait until the killed process is gone. What
  // the program had written by then is not returned.
  const ClockTimer deadline = Clock::Instance().After(limit, [process, output, timedOut] {
    process->kill();
    output.Set(timedOut);
  });
  // Comes last, because a failure to start may be signalled at once and the handlers must be
  // connected by then.
  process->start(program, options << host, QIODevice::ReadOnly);
  co_return co_await output.GetTask();
}

// Gives the first IPv4 address. A failed lookup has an empty list of addresses and so ends as
// nullopt, just like a host that has IPv6 addresses only.
Task<std::optional<QHostAddress>> LookUp(QString host) {
  const Completion<QHostInfo> answer;
  QHostInfo::lookupHost(host, QCoreApplication::instance(),
                        [answer](const QHostInfo& info) { answer.Set(info); });
  const QList<QHostAddress> addresses = (co_await answer.GetTask()).addresses();
  const auto address = std::ranges::find(addresses, QAbstractSocket::IPv4Protocol, &QHostAddress::protocol);
  if (address == addresses.end()) co_return std::nullopt;
  co_return *address;
}

// How many milliseconds it takes to connect. Absent when no connection comes about.
Task<std::optional<int64_t>> TimeConnection(QHostAddress address, int port) {
  // Connection, error and deadline all report here, and the coroutine goes on with the first of
  // them.
  const Completion<bool> isConnected;
  // The socket is deleted later, because it must not go within its own signal.
  const std::unique_ptr<QTcpSocket, QScopedPointerDeleteLater> socket(new QTcpSocket);
  QObject::connect(socket.get(), &QTcpSocket::connected, [isConnected] { isConnected.Set(true); });
  QObject::connect(socket.get(), &QTcpSocket::errorOccurred, [isConnected] { isConnected.Set(false); });
  const ClockTimer deadline =
      Clock::Instance().After(kConnectMilliseconds, [isConnected] { isConnected.Set(false); });
  // Started right before connecting, so that neither the lookup nor the making of the socket
  // counts.
  QElapsedTimer passed;
  passed.start();
  socket->connectToHost(address, static_cast<quint16>(port));
  if (co_await isConnected.GetTask()) co_return passed.elapsed();
  Console::Info(socket->errorString());
  co_return std::nullopt;
}

}  // namespace

Task<Ref<IPAddressInfo>> INetworkDiagnostic::GetIPAddressInfo(QString ipInfoApi) {
  const Ref<ApiResponse> response = co_await LineRequest::ToStranger(ipInfoApi, kIpInfoSeconds, true)->Get();
  // Status 0 stands for no reply at all. Any other status, an error of the server included, goes
  // on to be read as JSON.
  if (response->Status == 0) throw std::runtime_error(response->ErrorMessage.toStdString());
  co_return response->Json<IPAddressInfo>();
}

Task<DeviceBaseInfo> INetworkDiagnostic::DescribeDevice() {
  // The id itself opens the device's guest account, so a report gets its hash.
  const QByteArray id =
      QCryptographicHash::hash(DeviceUtils::GetEngineDeviceIdRaw().toUtf8(), QCryptographicHash::Sha256);
  DeviceBaseInfo device{.AppName = QCoreApplication::applicationName(),
                        .SystemName = QStringLiteral("Linux"),
                        .SystemVersion = GetSystemVersion(),
                        .AppVersion = QCoreApplication::applicationVersion(),
                        .DeviceUdid = QString::fromLatin1(id.toHex()),
                        .DeviceBand = GetDeviceBand(),
                        .DeviceModel = HardwareFact("product_name"),
                        .DeviceTime = WallClockText(),
                        .NetType = GetNetworkType()};
  // All up to here comes from the device itself, so without an address for the IP service the
  // record is finished.
  if (Globals::IpInfo.isEmpty()) co_return device;
  try {
    const Ref<IPAddressInfo> place = co_await GetIPAddressInfo(Globals::IpInfo);
    device.Ip = place->Ip;
    device.Isp = place->Isp;
    device.Country = place->Country;
    device.City = place->City;
  } catch (...) {
    // The public address is an extra: its failure is logged, and the record still goes out with
    // the local facts.
    LogError("the device's public address", std::current_exception());
  }
  co_return device;
}

// One probe for each hop and a wait of 2 seconds keep silent hops from using up the time, and -n
// saves a name lookup for each of them.
Task<QString> NetworkDiagnostic::Traceroute(QString hostnameOrAddress) {
  return AskProgram("traceroute", {"-n", "-q", "1", "-w", "2"}, hostnameOrAddress, kTraceMilliseconds,
                    "Traceroute Method Timed out");
}

Task<QString> NetworkDiagnostic::Ping(QString hostnameOrAddress, int packets) {
  // One packet each half second: ten of them and the wait for the last fit into the time.
  return AskProgram("ping", {"-n", "-i", "0.5", "-W", "2", "-c", QString::number(packets)}, hostnameOrAddress,
                    kPingMilliseconds, "Ping Method Timed out");
}

Task<QString> NetworkDiagnostic::Tcping(QString hostnameOrAddress, int port, int count) {
  // Looked up once for all attempts, so each of them goes to the same address.
  const auto address = co_await LookUp(hostnameOrAddress);
  if (!address) co_return hostnameOrAddress + " : ip address not found";
  int64_t sum = 0;
  int losses = 0;
  // An attempt ends before the next one starts. Each takes up to about 3 seconds, so five lost
  // ones take about 15.
  for (int attempt = 0; attempt < count; ++attempt) {
    const auto time = co_await TimeConnection(*address, port);
    // A lost attempt adds 0 to the sum but still counts in the divisor: 20 ms, a loss and 40 ms
    // give an average of 20, with one loss.
    sum += time.value_or(0);
    losses += time ? 0 : 1;
  }
  co_return QStringLiteral("Server: %1 ( %2 ),Port: %3, Avg time: %4ms, Total Count: %5 , Loss Count: %6")
      .arg(hostnameOrAddress, address->toString(), QString::number(port),
           QString::number(AverageTime(sum, count)), QString::number(count), QString::number(losses));
}

int NetworkDiagnostic::AverageTime(int64_t milliseconds, int attempts) {
  // With the usual rounding mode 5 ms in 2 attempts give 2, and 7 ms in 2 give 4. No attempts give
  // 0 instead of a division by zero.
  return attempts > 0 ? static_cast<int>(std::nearbyint(static_cast<double>(milliseconds) / attempts)) : 0;
}

QString NetworkDiagnostic::GetDeviceBand() const {
  return HardwareFact("sys_vendor");
}

QString NetworkDiagnostic::GetSystemVersion() const {
  return QSysInfo::prettyProductName() + ", " + QSysInfo::kernelVersion();
}

QString NetworkDiagnostic::GetNetworkType() const {
  // The first running link of a known kind decides, in the order in which Qt lists them. Loopback,
  // tunnels and the like match neither kind and are passed over.
  for (const QNetworkInterface& link : QNetworkInterface::allInterfaces()) {
    if (!link.flags().testFlag(QNetworkInterface::IsRunning)) continue;
    if (link.type() == QNetworkInterface::Wifi) return QStringLiteral("wifi");
    if (link.type() == QNetworkInterface::Ethernet) return QStringLiteral("ethernet");
  }
  return QStringLiteral("unknown");
}
