#include "engine/net/HttpConnections.h"

#include <linux/sockios.h>
#include <sys/ioctl.h>
#include <sys/socket.h>

#include <QCoreApplication>
#include <QDir>
#include <QNetworkInterface>
#include <QNetworkReply>
#include <QThreadPool>
#include <vector>

#include "engine/Clock.h"

using std::chrono::milliseconds;

namespace {

// A page can name any number of hosts.
constexpr size_t kMostIdleManagers = 32;
constexpr milliseconds kShortSleep{1000};  // ends no connection
constexpr int kBurstMilliseconds = 200;    // requests that go out together

struct ServiceManager {
  QString Service;  // empty once it only ends what is on its way
  QNetworkAccessManager* Manager;
};

// The one that was used last stands at the end.
std::vector<ServiceManager> managers;

// The address of the service behind a URL: "https://host:port", followed on the platform's servers by the
// folder that each service has there.
QString ServiceOf(const QUrl& url) {
  const QString server =
      url.toString(QUrl::RemoveUserInfo | QUrl::RemovePath | QUrl::RemoveQuery | QUrl::RemoveFragment);
  const QString folder = url.path().section(u'/', 1, 1);
  return folder.endsWith(QLatin1String("-api")) ? server + u'/' + folder : server;
}

QThreadPool& Closers() {
  static auto* const pool = [] {
    auto* const made = new QThreadPool;
    made->setMaxThreadCount(2 * kMostIdleManagers);
    return made;
  }();
  return *pool;
}

// Closing waits for the thread that reads, and a server that sends header lines without an end keeps that
// busy.
void Close(QNetworkAccessManager* manager) {
  qDeleteAll(manager->findChildren<QNetworkReply*>());
  manager->moveToThread(nullptr);
  Closers().start([manager] { delete manager; });
}

void CloseAll() {
  HttpConnections::LetClosingDiscard();
  for (const ServiceManager& each : std::exchange(managers, {})) Close(each.Manager);
  Closers().waitForDone();
}

void MakeRoom() {
  for (auto each = managers.begin(); each != managers.end();) {
    const bool isSpare = each->Service.isEmpty() || managers.size() >= kMostIdleManagers;
    if (isSpare && !each->Manager->findChild<QNetworkReply*>()) {
      Close(each->Manager);
      each = managers.erase(each);
    } else {
      ++each;
    }
  }
}

// The wall clock goes on while the device sleeps, the monotonic one doesn't.
bool HasSlept() {
  const Clock& clock = Clock::Instance();
  const UtcTime start = clock.Now() - milliseconds(clock.Milliseconds());
  static UtcTime knownStart = start;
  if (abs(start - knownStart) <= kShortSleep) return false;
  knownStart = start;
  return true;
}

// A connection speaks from the address with which it began, and another network doesn't answer there.
bool HasMoved() {
  // The more addresses a device has, the longer the system takes to tell them.
  static int64_t nextLook = 0;
  const int64_t now = Clock::Instance().Milliseconds();
  if (now < nextLook) return false;
  nextLook = now + kBurstMilliseconds;
  static QList<QHostAddress> knownAddresses = QNetworkInterface::allAddresses();
  QList<QHostAddress> addresses = QNetworkInterface::allAddresses();
  if (addresses == knownAddresses) return false;
  knownAddresses = std::move(addresses);
  return true;
}

}  // namespace

QNetworkAccessManager& HttpConnections::To(const QUrl& url) {
  // The old connections may lead nowhere, and what is written to such a one is lost.
  const bool hasSlept = HasSlept();
  if (HasMoved() || hasSlept) {
    for (ServiceManager& each : managers) each.Service.clear();
  }
  const QString service = ServiceOf(url);
  const auto known = std::ranges::find(managers, service, &ServiceManager::Service);
  if (known != managers.end()) {
    std::rotate(known, known + 1, managers.end());
  } else {
    // Secure connections must be closed while the application is still whole.
    if (managers.empty()) qAddPostRoutine(CloseAll);
    MakeRoom();
    managers.push_back({service, MakeManager(nullptr)});
  }
  return *managers.back().Manager;
}

QNetworkAccessManager* HttpConnections::MakeManager(QObject* parent) {
  auto* const manager = new QNetworkAccessManager(parent);
  manager->setRedirectPolicy(QNetworkRequest::ManualRedirectPolicy);
  return manager;
}

// The network library doesn't hand its connections out, so this sets the option on all that the process has.
// It takes effect only when a connection is closed, so none that is in use is disturbed.
void HttpConnections::LetClosingDiscard() {
  constexpr linger kDiscards{.l_onoff = 1, .l_linger = 0};
  for (const QString& name : QDir("/proc/self/fd").entryList(QDir::System)) {
    const int connection = name.toInt();
    int unsentBytes = 0;
    if (ioctl(connection, SIOCOUTQ, &unsentBytes) == 0 && unsentBytes > 0)
      setsockopt(connection, SOL_SOCKET, SO_LINGER, &kDiscards, sizeof(kDiscards));
  }
}
