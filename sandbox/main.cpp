#include <sys/socket.h>
#include <unistd.h>

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QSocketNotifier>
#include <csignal>
#include <cstdio>

#include "platform/Area.h"

namespace {

int signalPipe[2];

// Ends the program on SIGINT and SIGTERM. A signal handler may only write, so the event loop does the rest.
void QuitOnSignals(QCoreApplication& application) {
  if (::socketpair(AF_UNIX, SOCK_STREAM, 0, signalPipe) != 0) return;
  auto* notifier = new QSocketNotifier(signalPipe[1], QSocketNotifier::Read, &application);
  QObject::connect(notifier, &QSocketNotifier::activated, &application, &QCoreApplication::quit);
  const auto handler = [](int) { [[maybe_unused]] const auto written = ::write(signalPipe[0], "x", 1); };
  std::signal(SIGTERM, handler);
  std::signal(SIGINT, handler);
}

// Clients accept only a few ports, so sandboxes side by side differ in their addresses.
QStringList AddressesToTry(const QString& chosen) {
  if (!chosen.isEmpty()) return {chosen};
  QStringList addresses{"localhost"};
  for (int last = 2; last <= 20; ++last) addresses << QStringLiteral("127.0.0.%1").arg(last);
  return addresses;
}

}  // namespace

int main(int argc, char** argv) {
  // The sandbox draws pictures with Qt's graphics, but shows no window.
  qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  QuitOnSignals(application);

  QCommandLineParser parser;
  parser.setApplicationDescription("The platform's servers in one process, for playing and testing.");
  parser.addHelpOption();
  parser.addOptions(
      {{"address", "Loopback address to listen on; else the first that is free, from localhost on.",
        "address"},
       {"port", "Port to listen on; 0 takes a free one.", "number", "8787"},
       {"secure-port", "Port for TLS, opened for the roads zw and kx.", "number", "8989"},
       {"line", "The road that --sites-config is to name: zw, kx or fixed.", "road", "fixed"},
       {"sites-config", "Gets the settings that lead a client here, as its sitesConfig.json.", "file"},
       {"guest-book", "Keeps the guests' names, so that the next run knows them.", "file"},
       {"assets", "Folder that the asset hosts serve.", "folder"},
       {"picture-cache", "Keeps the painted pictures for the next run.", "folder"},
       {"site-dir", "Files of the site that take the place of built-in ones.", "folder"}});
  parser.process(application);

  Platform platform(parser);
  Router router;
  HttpServer server(Areas::Serve(router, platform));
  const quint16 port = parser.value("port").toUShort();
  const QStringList addresses = AddressesToTry(parser.value("address"));
  const auto address =
      std::ranges::find_if(addresses, [&](const QString& each) { return server.Listen(each, port); });
  if (address == addresses.end()) {
    std::fprintf(stderr, "sandbox: port %d of %s is taken, or that is no loopback address\n", port,
                 qPrintable(addresses.front()));
    return 1;
  }

  platform.Open(*address, server.Port());
  try {
    Areas::AddAll(router, platform);
  } catch (const std::exception& error) {
    std::fprintf(stderr, "sandbox: %s\n", error.what());
    return 1;
  }
  std::printf("sandbox ready at %s\n", qPrintable(platform.Url()));
  std::fflush(stdout);
  return application.exec();
}
