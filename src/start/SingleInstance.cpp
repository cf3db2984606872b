#include "start/SingleInstance.h"

#include <fcntl.h>
#include <private/qtx11extras_p.h>
#include <sys/file.h>
#include <sys/socket.h>
#include <sys/stat.h>
#include <unistd.h>

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QLocalSocket>
#include <QThread>

#include "engine/scene/SceneManager.h"
#include "engine/storage/Paths.h"

namespace {

// How long to wait for the other client, which may be busy with its own start or about to end.
constexpr int kPatienceMilliseconds = 10'000;
constexpr int kPauseMilliseconds = 50;

// Whether the other end of the socket runs for the same user. Everybody on the machine can use its name.
bool IsOfThisUser(const QLocalSocket& other) {
  ucred peer{};
  socklen_t size = sizeof(peer);
  return getsockopt(static_cast<int>(other.socketDescriptor()), SOL_SOCKET, SO_PEERCRED, &peer, &size) == 0 &&
         peer.uid == geteuid();
}

void ComeToFront() {
  QQuickWindow* const window = SceneManager::Window();
  if (!window) return;
  if (QX11Info::isPlatformX11()) {
    // A desktop lets no window in front of the one that was used last, so this one counts as used now.
    const quint32 now = QX11Info::getTimestamp();
    QX11Info::setAppTime(now);
    QX11Info::setAppUserTime(now);
  }
  window->setWindowStates(window->windowStates() & ~Qt::WindowMinimized);
  window->raise();
  window->requestActivate();
}

}  // namespace

SingleInstance::SingleInstance()
    : file_(open(QFile::encodeName(Paths::Data() + "/in-use").constData(), O_RDWR | O_CREAT | O_CLOEXEC,
                 S_IRUSR | S_IWUSR)) {
  struct stat file{};
  if (file_ >= 0 && fstat(file_, &file) == 0)
    name_ = QStringLiteral("player-client-%1-%2").arg(file.st_dev).arg(file.st_ino);
}

SingleInstance::~SingleInstance() {
  if (file_ >= 0) close(file_);
}

bool SingleInstance::Take() {
  // Without a data folder there is nothing to share.
  if (file_ < 0) return true;
  const QDeadlineTimer patience(kPatienceMilliseconds);
  while (!Lock()) {
    if (AskOther() || patience.hasExpired()) return false;
    QThread::msleep(kPauseMilliseconds);
  }
  AnswerOthers();
  return true;
}

bool SingleInstance::Lock() const {
  // A file system without locks gives another error. The client then starts all the same.
  return flock(file_, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

void SingleInstance::AnswerOthers() {
  server_.setSocketOptions(QLocalServer::AbstractNamespaceOption);
  QObject::connect(&server_, &QLocalServer::newConnection, [this] {
    QLocalSocket* const other = server_.nextPendingConnection();
    QObject::connect(other, &QLocalSocket::disconnected, other, &QObject::deleteLater);
    if (!IsOfThisUser(*other)) return other->abort();
    ComeToFront();
    other->write("1");
    other->disconnectFromServer();
  });
  // A client that is started while this one ends gets no answer, waits for the end, and then goes on.
  QObject::connect(qApp, &QCoreApplication::aboutToQuit, &server_, &QLocalServer::close);
  server_.listen(name_);
}

bool SingleInstance::AskOther() const {
  QLocalSocket other;
  other.setSocketOptions(QLocalSocket::AbstractNamespaceOption);
  other.connectToServer(name_);
  return other.waitForConnected(kPatienceMilliseconds) && IsOfThisUser(other) &&
         other.waitForReadyRead(kPatienceMilliseconds);
}
