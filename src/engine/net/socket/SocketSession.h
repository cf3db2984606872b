#pragma once

// The wire of one WebSocket connection. It runs on the network thread; any thread may call it.

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

struct SocketTarget {
  std::vector<std::string> Addresses;  // numeric; tried in this order
  int Port = 0;
  bool IsSecure = false;
  std::string Host;  // whom the handshake and the certificate name
  std::string Resource;
  std::vector<std::pair<std::string, std::string>> Headers;  // each replaces one of the same name
  std::string ExtraAuthority;
};

struct SocketEvent {
  enum class Kind { Opened, Text, Error, Closed };
  static constexpr int kNormal = 1000, kNoStatus = 1005, kAbnormal = 1006;

  Kind What = Kind::Opened;
  std::string Text;  // the message, the error, or the reason for closing
  int Status = 0;    // the status with which the connection was closed
};

class SocketSession {
 public:
  // Called on the network thread. Closed comes last, and once.
  using Listener = std::function<void(SocketEvent)>;

  static std::shared_ptr<SocketSession> Open(SocketTarget target, Listener listener);
  // For the end of the program: sends what was asked for before, as far as it can leave at once, and ends the
  // thread.
  static void StopNetworkThread();

  virtual ~SocketSession() = default;
  virtual void Send(std::string text, std::function<void(bool wentOut)> completed) = 0;
  virtual void Ping() = 0;
  virtual void Close(int status, std::string reason) = 0;
};
