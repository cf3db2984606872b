#pragma once

// The server's end of one WebSocket connection. It sends texts, answers pings, and ignores what else it is
// told.

#include <QTcpSocket>

#include "server/Http.h"

class PushSocket : public QObject {
 public:
  // The reply to a handshake; the connection is handed over once it is sent.
  static HttpReply Accept(const HttpRequest& request, std::function<void(PushSocket*)> opened);

  void Send(const QByteArray& text);
  // 1006 is never said: the connection just breaks.
  void Close(int status);
  bool IsOpen() const { return isOpen_; }
  int Pings() const { return pings_; }

 private:
  // It goes with the connection.
  explicit PushSocket(QTcpSocket* socket);
  bool TakeFrame();
  void WriteFrame(int opcode, const QByteArray& payload);

  QTcpSocket* socket_;
  QByteArray unread_;
  bool isOpen_ = true;
  int pings_ = 0;
};
