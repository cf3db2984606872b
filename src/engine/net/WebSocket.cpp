/*
 * Links the main thread to a session that runs on the network thread. Connect finds the addresses
 * of the host, Open builds the target and starts the session, and the session's listener puts
 * every event into the Mailbox of that connection. The mailbox posts itself to the main thread and
 * hands the events to Raise, which keeps isOpen_ up to date. Each connection has a mailbox of its
 * own, so clearing its Owner cuts off whatever is still on the way, be it a queued event or a late
 * lookup.
 */
#include "engine/net/WebSocket.h"

#include <QCoreApplication>
#include <QHostInfo>
#include <deque>
#include <mutex>

#include "engine/Task.h"
#include "engine/TimeSlice.h"
#include "engine/net/CertificateAuthority.h"
#include "engine/net/socket/SocketSession.h"

namespace {

// Tries that came to nothing, in the life of the program.
int failedTries = 0;

}  // namespace

// Carries the events of one connection from the network thread to the main thread.
class WebSocket::Mailbox : public std::enable_shared_from_this<Mailbox> {
 public:
  // Null once nobody waits for this connection. For the main thread only.
  WebSocket* Owner = nullptr;

  void Put(SocketEvent event) {
    const std::lock_guard held(lock_);
    events_.push_back(std::move(event));
    // Only the first event of a burst posts a delivery. Those that follow find the flag set and
    // are taken along by it.
    if (!std::exchange(isAnnounced_, true)) Announce();
  }

 private:
  void Announce() {
    PostToMain([self = shared_from_this()] { self->Deliver(); });
  }

  void Deliver() {
    for (const TimeSlice slice; !slice.IsOver();) {
      const std::optional<SocketEvent> event = Take();
      if (!event) return;
      // Owner is read anew for each event, since a handler of the one before may have called Close
      // or Connect. The rest is then taken and dropped.
      if (Owner) Owner->Raise(*event);
    }
    // Time is up. The flag is still true here, so Put posts no second delivery beside this one.
    Announce();
  }

  std::optional<SocketEvent> Take() {
    const std::lock_guard held(lock_);
    // The flag falls only when the queue is found empty, under the lock that Put takes too. So no
    // event can slip in between without a delivery to come.
    isAnnounced_ = !events_.empty();
    if (events_.empty()) return std::nullopt;
    SocketEvent event = std::move(events_.front());
    events_.pop_front();
    return event;
  }

  std::mutex lock_;
  std::deque<SocketEvent> events_;
  bool isAnnounced_ = false;
};

WebSocket::WebSocket() {
  [[maybe_unused]] static const bool isRegistered = (qAddPostRoutine(SocketSession::StopNetworkThread), true);
}

WebSocket::~WebSocket() {
  Close();
}

void WebSocket::Connect(const Handshake& handshake) {
  Close();
  mailbox_ = std::make_shared<Mailbox>();
  mailbox_->Owner = this;
  const QString host = QUrl(handshake.Url.section(u'/', 0, 2)).host();
  if (const QHostAddress address(host); !address.isNull()) return Open(handshake, {address});
  // The lookup holds the mailbox, not the socket, which may be gone by then. If nothing was found
  // the address list is empty, and the session reports that as a failure to connect.
  QHostInfo::lookupHost(host, QCoreApplication::instance(),
                        [mailbox = mailbox_, handshake](const QHostInfo& found) {
                          if (mailbox->Owner) mailbox->Owner->Open(handshake, found.addresses());
                        });
}

void WebSocket::Open(const Handshake& handshake, const QList<QHostAddress>& addresses) {
  const QUrl server(handshake.Url.section(u'/', 0, 2));
  SocketTarget target;
  // The addresses share the time of one try, and a silent one takes all of it. So each try after a failure
  // begins with another address.
  for (qsizetype i = 0; i < addresses.size(); ++i)
    target.Addresses.push_back(addresses[(i + failedTries) % addresses.size()].toString().toStdString());
  target.IsSecure = server.scheme() == u"wss";
  target.Port = server.port(target.IsSecure ? 443 : 80);
  target.Host = (handshake.Host.isEmpty() ? server.host() : handshake.Host).toStdString();
  // Section 3 and what follows lack their leading slash. A URL without a path thus asks for "/".
  target.Resource = '/' + handshake.Url.section(u'/', 3).toStdString();
  target.ExtraAuthority = CertificateAuthority::Trusted().toStdString();
  for (const auto& [name, value] : handshake.Headers) {
    // A line break would begin a header of its own.
    if (const QString line = name + value; line.contains(u'\r') || line.contains(u'\n')) continue;
    target.Headers.emplace_back(name.toStdString(), value.toStdString());
  }
  session_ = SocketSession::Open(std::move(target),
                                 [mailbox = mailbox_](SocketEvent event) { mailbox->Put(std::move(event)); });
}

void WebSocket::Close() {
  // The mailbox goes first, so that the Closed that the session still reports reaches nobody.
  if (const auto mailbox = std::exchange(mailbox_, nullptr)) mailbox->Owner = nullptr;
  if (const auto session = std::exchange(session_, nullptr)) session->Close(SocketEvent::kNormal, "normal");
  isOpen_ = false;
}

void WebSocket::Send(const QString& text, std::function<void(bool)> completed) {
  if (!isOpen_) return;
  // The answer comes on the network thread and bypasses the mailbox, so Close doesn't hold it
  // back.
  session_->Send(text.toStdString(), [completed = std::move(completed)](bool wentOut) {
    if (completed) PostToMain([completed, wentOut] { completed(wentOut); });
  });
}

void WebSocket::Ping() {
  if (isOpen_) session_->Ping();
}

void WebSocket::Raise(const SocketEvent& event) {
  const QString text = QString::fromStdString(event.Text);
  switch (event.What) {
    case SocketEvent::Kind::Opened:
      isOpen_ = true;
      return Opened.Raise();
    case SocketEvent::Kind::Text:
      return TextReceived.Raise(text);
    case SocketEvent::Kind::Error:
      return Failed.Raise(text);
    case SocketEvent::Kind::Closed:
      // A connection that closes without having opened is a failed try. With three addresses and
      // four failures, the next try begins at index 1.
      if (!std::exchange(isOpen_, false)) ++failedTries;
      return Closed.Raise({event.Status, text});
  }
}
