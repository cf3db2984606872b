/*
 * Runs the sandbox as a child process, learns its address from the first line that it prints, and
 * then steers it by HTTP requests. The constructor returns once the sandbox has printed that line
 * and carried out a first control. Control() opens a new connection for each call and blocks until
 * the reply is complete.
 */
#include "support/servers/SandboxProcess.h"

#include <gtest/gtest.h>

#include <QTcpSocket>
#include <QUrl>

#include "support/servers/ChildProcess.h"

SandboxProcess::SandboxProcess(const QStringList& arguments) {
  const QString buildFolder = qEnvironmentVariable("BUILD_DIR");
  // Errors appear in the test's own output, while the standard output stays readable for Output().
  process_.setProcessChannelMode(QProcess::ForwardedErrorChannel);
  StartChild(process_, buildFolder + "/bin/sandbox",
             QStringList{"--port", "0", "--assets", buildFolder + "/assets", "--picture-cache",
                         buildFolder + "/pictures"} +
                 arguments);
  while (!Output().contains('\n') && process_.waitForReadyRead(10'000)) continue;
  const QUrl address(output_.section('\n', 0, 0).section(' ', -1));
  host_ = address.host();
  port_ = address.port(0);
  if (port_ == 0) throw std::runtime_error("the sandbox did not start");
  // Floating buttons would cover what tests tap, so the site has none. Their own test brings them back.
  Control("PUT", "site", JsonValue::Object({{"popupLayer", JsonValue::Array()}}));
}

SandboxProcess::~SandboxProcess() {
  EXPECT_EQ(Stop(), 0) << "the sandbox did not end well";
}

// A crash or a kill gives -1, which the destructor reports as a failure. Once the sandbox has
// ended, another call returns the same result, so a test may stop it before the destructor does.
int SandboxProcess::Stop() {
  process_.terminate();
  if (!process_.waitForFinished(10'000)) process_.kill();
  process_.waitForFinished();
  return process_.exitStatus() == QProcess::NormalExit ? process_.exitCode() : -1;
}

JsonValue SandboxProcess::Control(const QByteArray& method, const QString& name,
                                  const JsonValue& body) const {
  const QByteArray text = body.IsNull() ? QByteArray() : Json::Write(body);
  QTcpSocket socket;
  socket.connectToHost(host_, port_);
  // The request waits in the socket's buffer until the connection is made. "Connection: close"
  // makes the server hang up after the reply, and that ends the reading loop below without waiting
  // for its time limit.
  socket.write(
      method + " /__sandbox/" + name.toUtf8() + " HTTP/1.1\r\nHost: " + QUrl(Url()).authority().toUtf8() +
      "\r\nConnection: close\r\nContent-Length: " + QByteArray::number(text.size()) + "\r\n\r\n" + text);
  QByteArray reply;
  while (socket.waitForReadyRead(10'000)) reply += socket.readAll();
  // No reply at all ends here too, as does a success other than 200.
  if (!reply.startsWith("HTTP/1.1 200"))
    throw std::runtime_error("the sandbox refused " + name.toStdString());
  return Json::Read<JsonValue>(reply.mid(reply.indexOf("\r\n\r\n") + 4));
}

JsonValue SandboxProcess::Requests(const QString& path) const {
  return Control("GET", "requests?path=" + QString::fromLatin1(QUrl::toPercentEncoding(path)));
}
