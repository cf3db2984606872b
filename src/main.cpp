#include <sys/eventfd.h>

#include <QGuiApplication>
#include <QPainter>
#include <QRasterWindow>
#include <QSocketNotifier>
#include <QVersionNumber>
#include <csignal>
#include <cstdio>
#include <thread>

#include "engine/storage/Paths.h"
#include "start/Application.h"
#include "start/SingleInstance.h"
#ifdef DEVELOPER_TOOLS
#include "developer/TestTools.h"
#endif

namespace {

class Notice : public QRasterWindow {
 public:
  explicit Notice(QString text) : text_(std::move(text)) { resize(360, 240); }

 protected:
  void paintEvent(QPaintEvent*) override {
    const QRect area({}, size());
    QFont font;
    font.setPixelSize(18);
    QPainter painter(this);
    painter.setFont(font);
    painter.fillRect(area, Qt::white);
    painter.drawText(area.adjusted(24, 24, -24, -24), Qt::AlignCenter | Qt::TextWordWrap, text_);
  }

 private:
  const QString text_;
};

// The client uses private objects of Qt, which each minor version lays out anew.
bool IsBuiltForThisQt() {
  return QVersionNumber::fromString(QLatin1String(qVersion())).minorVersion() == QT_VERSION_MINOR;
}

int AskForAnotherBuild(int argc, char** argv) {
  const QString text =
      QStringLiteral(
          "This system needs another build of the app. Please install the one that was made for it.\n\n"
          "(Qt %1 in place of %2)")
          .arg(QLatin1String(qVersion()), QLatin1String(QT_VERSION_STR));
  std::fprintf(stderr, "%s\n", qUtf8Printable(text));
  const QGuiApplication process(argc, argv);
  // Offscreen nobody could close a window.
  if (QGuiApplication::platformName() == u"offscreen") return 1;
  Notice notice(text);
  notice.show();
  QGuiApplication::exec();
  return 1;
}

// A signal handler may only write; the event loop does the rest.
void QuitOnSignals(QCoreApplication& application) {
  static const int signalled = eventfd(0, EFD_CLOEXEC);
  if (signalled < 0) return;
  auto* const notifier = new QSocketNotifier(signalled, QSocketNotifier::Read, &application);
  QObject::connect(notifier, &QSocketNotifier::activated, [] { QCoreApplication::exit(0); });
  for (const int signal : {SIGTERM, SIGINT}) std::signal(signal, [](int) { eventfd_write(signalled, 1); });
}

// Ends a process that hangs after its event loop. It would keep the player's folder, for which the next start
// waits.
void EndBy(std::chrono::seconds time, int exitCode) {
  std::thread([=] {
    std::this_thread::sleep_for(time);
    std::_Exit(exitCode);
  }).detach();
}

}  // namespace

int main(int argc, char** argv) {
  if (!IsBuiltForThisQt()) return AskForAnotherBuild(argc, argv);
  Application::PrepareProcess();
  QGuiApplication process(argc, argv);
  QuitOnSignals(process);
  Paths::ReadArguments(process.arguments());
  SingleInstance instance;
  if (!instance.Take()) {
    std::puts("The app is open already.");
    return 0;
  }
  Application client(process.arguments());
#ifdef DEVELOPER_TOOLS
  TestTools::Install(client.Window());
#endif
  const int exitCode = process.exec();
  EndBy(std::chrono::seconds(6), exitCode);
  return exitCode;
}
