#include "platform/Area.h"

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QSocketNotifier>

#include <sys/socket.h>
#include <unistd.h>
#include <csignal>
#include <cstdio>

namespace {

int signalPipe[2];

// A signal handler may only write; the event loop does the rest.
void QuitOnSignals(QCoreApplication& application) {
  if (::socketpair(AF_UNIX, SOCK_STREAM, 0, signalPipe) != 0) return;
  auto* notifier = new QSocketNotifier(signalPipe[1], QSocketNotifier::Read, &application);
  QObject::connect(notifier, &QSocketNotifier::activated, &application, &QCoreApplication::quit);
  const auto handler = [](int) { [[maybe_unused]] const auto written = ::write(signalPipe[0], "x", 1); };
  std::signal(SIGTERM, handler);
  std::signal(SIGINT, handler);
}

}  // namespace

int main(int argc, char** argv) {
  // It draws pictures, but shows no window.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  QuitOnSignals(application);

  QCommandLineParser parser;
  parser.setApplicationDescription("The platform's servers in one process, for playing and testing.");
  parser.addHelpOption();
  parser.addOptions({{"address", "Loopback address to listen on.", "address", "localhost"},
                     {"port", "Port to listen on; 0 takes a free one.", "number", "8787"},
                     {"secure-port", "Port for TLS, opened for the roads zw and kx.", "number", "8989"},
                     {"line", "The road that --sites-config is to name: zw, kx or fixed.", "road"},
                     {"sites-config", "A client's sitesConfig.json, which is changed in place.", "file"},
                     {"guest-book", "Keeps the guests' names, so that the next run knows them.", "file"},
                     {"assets", "Folder that the asset hosts serve.", "folder"},
                     {"picture-cache", "Keeps the painted pictures for the next run.", "folder"},
                     {"site-dir", "Files of the site that take the place of built-in ones.", "folder"}});
  parser.process(application);

  Platform platform(parser);
  Router router;
  try {
    Areas::AddAll(router, platform);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "sandbox: %s\n", error.what());
    return 1;
  }

  HttpServer server(Areas::Serve(router, platform));
  if (!server.Listen(parser.value("address"), parser.value("port").toUShort())) {
    std::fprintf(stderr, "sandbox: port %s of %s is taken, or that is no loopback address\n",
                 qPrintable(parser.value("port")), qPrintable(parser.value("address")));
    return 1;
  }
  std::printf("sandbox ready at http://%s:%d\n", qPrintable(parser.value("address")), server.Port());
  std::fflush(stdout);
  return application.exec();
}
