#pragma once

// The server's end of one WebSocket connection. It sends texts, answers pings, and ignores whatever else the
// client sends.

#include <QTcpSocket>

#include "server/Http.h"

class PushSocket : public QObject {
 public:
  // The reply to a handshake. Once it is sent, "opened" is called with the connection.
  static HttpReply Accept(const HttpRequest& request, std::function<void(PushSocket*)> opened);

  void Send(const QByteArray& text);
  // Closes the connection with a WebSocket status. With 1006, which may not be sent, it just breaks off.
  void Close(int status);
  bool IsOpen() const { return isOpen_; }
  int Pings() const { return pings_; }

 private:
  // The object belongs to the TCP socket, and is deleted with it.
  explicit PushSocket(QTcpSocket* socket);
  bool TakeFrame();
  void WriteFrame(int opcode, const QByteArray& payload);

  QTcpSocket* socket_;
  QByteArray unread_;
  bool isOpen_ = true;
  int pings_ = 0;
};
