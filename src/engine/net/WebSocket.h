#pragma once

// A WebSocket client for the main thread. It connects to the host of its URL, which may be an address, in the
// name of another host. Its events come in order, and a burst of them holds up no frame.

#include <QObject>
#include <QUrl>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Event.h"

class QHostAddress;
class SocketSession;
struct SocketEvent;

struct CloseEventArgs {
  static constexpr int Normal = 1000;

  int Code = Normal;  // 1006 when the connection broke or never came about
  QString Reason;
};

class WebSocket {
 public:
  struct Handshake {
    QString Url;   // "ws://" or "wss://"; path and query travel as they stand
    QString Host;  // whom the handshake and the certificate name
    std::vector<std::pair<QString, QString>> Headers;
  };

  WebSocket();
  ~WebSocket();

  // Takes the place of a connection that exists. Also a failure to connect ends in Closed.
  void Connect(const Handshake& handshake);
  // Closes the connection with status 1000. No event follows.
  void Close();
  bool IsOpen() const { return isOpen_; }

  // Send and Ping do nothing unless the connection is open. A connection on which two pings in a row stay
  // unanswered counts as broken.
  void Send(const QString& text, std::function<void(bool wentOut)> completed = nullptr);
  void Ping();

  Event<> Opened;
  Event<QString> TextReceived;
  Event<QString> Failed;
  Event<CloseEventArgs> Closed;

 private:
  class Mailbox;

  void Open(const Handshake& handshake, const QList<QHostAddress>& addresses);
  void Raise(const SocketEvent& event);

  std::shared_ptr<Mailbox> mailbox_;
  std::shared_ptr<SocketSession> session_;
  bool isOpen_ = false;
};
