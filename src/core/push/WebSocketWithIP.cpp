#include "core/push/WebSocketWithIP.h"

#include "core/crypto/HostSigner.h"
#include "core/json/Json.h"

WebSocketWithIP::WebSocketWithIP(QString url) : url_(std::move(url)) {
  subscriptions_ = {
      Opened.Subscribe([this] { ScheduleKeepAlive(); }),
      TextReceived.Subscribe(
          [this](const QString& text) { sockJs_ ? TakeSockJsFrame(text) : OnMessage.Raise(text); }),
  };
}

WebSocketWithIP& WebSocketWithIP::WithSockJs() {
  if (std::exchange(sockJs_, true)) return *this;
  QString name(12, u'a');
  for (QChar& letter : name) letter = QChar(HostSigner::GetRandom('a', 'z'));
  const QString server = QString::number(HostSigner::GetRandom(0, 999'998)).rightJustified(6, u'0');
  const qsizetype query = url_.indexOf(u'?');
  url_.insert(query < 0 ? url_.size() : query, QStringLiteral("/%1/%2/websocket").arg(server, name));
  return *this;
}

void WebSocketWithIP::ConnectAsync() {
  Handshake handshake{url_, Host, {}};
  if (!Origin.isEmpty()) handshake.Headers.emplace_back("Origin", Origin);
  handshake.Headers.insert(handshake.Headers.end(), Headers.begin(), Headers.end());
  if (const QString* const named = Headers.Find("Host")) {
    Console::Info(QStringLiteral("WebSocketWithIP createHandshakeRequest - Header Host Different : %1, %2")
                      .arg(Host, *named));
  }
  Connect(handshake);
}

void WebSocketWithIP::ScheduleKeepAlive() {
  if (KeepAliveInterval.count() <= 0 || !IsOpen()) return;
  keepAlive_ = Clock::Instance().After(KeepAliveInterval.count(), [this] {
    sockJs_ ? Send(QStringLiteral(R"(["\n"])")) : Ping();
    ScheduleKeepAlive();
  });
}

void WebSocketWithIP::TakeSockJsFrame(const QString& frame) {
  if (frame.size() < 2 || frame[0] == u'o' || frame[0] == u'h') return;
  JsonValue payload;
  try {
    payload = Json::Read<JsonValue>(frame.mid(1));
  } catch (const JsonError& error) {
    return Console::Error(QStringLiteral("sockjs payload bad json:") + error.what());
  }
  if (frame[0] != u'a' && frame[0] != u'm') return;
  // A copy: a handler may drop this connection.
  const Event<QString> onMessage = OnMessage;
  for (const JsonValue& message : frame[0] == u'a' ? payload.Items() : std::vector{payload})
    onMessage.Raise(message.IsText() ? message.ToText() : QString::fromUtf8(Json::Write(message)));
}
