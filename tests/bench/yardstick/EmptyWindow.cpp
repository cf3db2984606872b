// The program with which the client's start is compared: an empty Qt Quick window that sends one request to
// the address on its command line, prints "answered", and stays open.

#include <QGuiApplication>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QQmlApplicationEngine>
#include <cstdio>

int main(int argc, char** argv) {
  QGuiApplication application(argc, argv);
  QQmlApplicationEngine engine;
  engine.loadData("import QtQuick; Window { width: 390; height: 844; visible: true }");
  QNetworkAccessManager network;
  const QNetworkReply* const reply = network.get(QNetworkRequest(QUrl(application.arguments().value(1))));
  QObject::connect(reply, &QNetworkReply::finished, [reply] {
    std::fputs(reply->error() == QNetworkReply::NoError ? "answered\n" : "failed\n", stderr);
  });
  return application.exec();
}
