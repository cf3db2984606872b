// The only file that includes Boost.Beast, alone in its folder: it compiles slowly.
#include "engine/net/socket/SocketSession.h"

#include <boost/asio/connect.hpp>
#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/ssl.hpp>
#include <boost/asio/steady_timer.hpp>
#include <boost/beast/core/bind_handler.hpp>
#include <boost/beast/core/flat_buffer.hpp>
#include <boost/beast/websocket/stream.hpp>
#include <deque>
#include <optional>
#include <thread>

namespace {

namespace asio = boost::asio;
namespace ssl = asio::ssl;
namespace websocket = boost::beast::websocket;
using Tcp = asio::ip::tcp;
using Failure = boost::system::error_code;

// Covers connecting, the TLS handshake and the upgrade together, not each of them.
constexpr std::chrono::seconds kOpeningTime{15};
constexpr std::chrono::seconds kClosingTime{3};
// A connection that died without a word shows only in that no ping is answered.
constexpr int kSilentPings = 2;
// The least age of the first unanswered ping before silence counts as a broken connection.
constexpr std::chrono::seconds kAnsweringTime{1};
// 32 MiB, or 33,554,432 bytes.
constexpr size_t kLargestMessage = size_t{32} << 20;

// The order of the members matters: the thread runs the context as soon as it is made, so the
// context and the guard must exist before it. Without the guard, run() would return whenever there
// is nothing to do.
struct NetworkThread {
  asio::io_context Context{1};
  asio::executor_work_guard<asio::io_context::executor_type> Work{Context.get_executor()};
  std::thread Thread{[this] { Context.run(); }};
};

// Never freed: connections that outlive the thread still point into its context.
NetworkThread* networkThread = nullptr;

// Plain or secure behind one type, so that the library's stream is compiled once.
struct Transport {
  using executor_type = Tcp::socket::executor_type;

  explicit Transport(asio::io_context& context) : Socket(context) {}
  executor_type get_executor() { return Socket.get_executor(); }
  Tcp::socket& next_layer() { return Socket; }

  template <class Buffers, class Handler>
  void async_read_some(const Buffers& buffers, Handler&& handler) {
    if (Tls) return Tls->async_read_some(buffers, std::forward<Handler>(handler));
    Socket.async_read_some(buffers, std::forward<Handler>(handler));
  }
  template <class Buffers, class Handler>
  void async_write_some(const Buffers& buffers, Handler&& handler) {
    if (Tls) return Tls->async_write_some(buffers, std::forward<Handler>(handler));
    Socket.async_write_some(buffers, std::forward<Handler>(handler));
  }

  Tcp::socket Socket;
  // Refers to Socket, which is therefore declared before it and destroyed after it. Empty for a
  // plain connection.
  std::optional<ssl::stream<Tcp::socket&>> Tls;
};

// The closing frames have been exchanged: nothing is left to wait for.
template <class Handler>
void async_teardown(boost::beast::role_type, Transport& transport, Handler&& handler) {
  Failure ignored;
  transport.Socket.shutdown(Tcp::socket::shutdown_both, ignored);
  // The handler is posted because an asynchronous operation must not call it from within the call
  // that started it.
  asio::post(transport.get_executor(),
             boost::beast::bind_front_handler(std::forward<Handler>(handler), Failure()));
}

// The public methods only post steps, so all state is touched on the network thread and needs no
// lock. The opening runs through Connect, Secure if asked for, Upgrade and Opened; after that each
// Take starts the next read. Every way out leads to End. Pending handlers hold a shared pointer,
// which keeps the session alive until the last of them has run.
class BeastSession : public SocketSession, public std::enable_shared_from_this<BeastSession> {
 public:
  BeastSession(asio::io_context& context, SocketTarget target, Listener listener)
      : context_(context),
        target_(std::move(target)),
        listener_(std::move(listener)),
        stream_(context),
        deadline_(context) {}

  // Not part of the constructor, because shared_from_this works only once a shared pointer owns
  // the object.
  void Start() {
    Post([this] { Connect(); });
  }

  void Send(std::string text, std::function<void(bool)> completed) override {
    Post([this, message = Outgoing{std::move(text), std::move(completed)}] {
      outbox_.push_back(message);
      // The library allows one write at a time. If the new message isn't alone in the queue, a
      // write is under way, and its handler goes on with the rest.
      if (outbox_.size() == 1) WriteNext();
    });
  }

  void Ping() override {
    Post([this] {
      if (state_ != State::Open) return;
      const auto now = std::chrono::steady_clock::now();
      // With pings at 0, 20 and 40 seconds and nothing heard, the third finds two unanswered and
      // the first 40 seconds old, and fails. If all three came within one second, the third would
      // only be counted.
      if (unanswered_ == 0) askedAt_ = now;
      // A clock that a test moves by hand gives the server no time to answer.
      if (unanswered_ >= kSilentPings && now - askedAt_ >= kAnsweringTime)
        return Fail("the server has fallen silent");
      ++unanswered_;
      // Only one ping may be on its way out at a time. One that is skipped here has still been
      // counted above.
      if (std::exchange(isPinging_, true)) return;
      stream_.async_ping({}, [self = shared_from_this()](Failure) { self->isPinging_ = false; });
    });
  }

  void Close(int status, std::string reason) override {
    Post([this, status, reason = std::move(reason)] {
      // Before the upgrade is done there is nobody to exchange closing frames with, so the session
      // ends at once.
      if (state_ == State::Opening) return End(status, reason);
      if (state_ != State::Open) return;
      state_ = State::Closing;
      // If the server doesn't answer the closing frame in time, the session ends with an error and
      // status 1006 instead of the status asked for.
      EndAfter(kClosingTime);
      stream_.async_close(
          {static_cast<websocket::close_code>(status), reason},
          [self = shared_from_this(), status, reason](Failure) { self->End(status, reason); });
    });
  }

 private:
  // Moves only forward, though it may skip states: a failed opening goes straight to Closed.
  enum class State { Opening, Open, Closing, Closed };
  struct Outgoing {
    std::string Text;
    std::function<void(bool)> Completed;
  };

  void Post(std::function<void()> step) {
    asio::post(context_, [self = shared_from_this(), step = std::move(step)] { self->Run(step); });
  }

  // An exception that left a step would leave the thread's run() too and end the program. Here it
  // ends just this connection, for instance when an address can't be parsed.
  void Run(const std::function<void()>& step) {
    try {
      step();
    } catch (const std::exception& error) {
      Fail(error.what());
    }
  }

  // The handler of one step of the opening.
  auto Then(void (BeastSession::*next)()) {
    // The spare parameters take what some operations pass beside the error, such as the endpoint
    // that was reached.
    return [self = shared_from_this(), next](Failure failure, auto&&...) {
      if (failure) return self->Fail(failure.message());
      // Close or the deadline may have ended the session while this step was finishing; the
      // opening then goes no further.
      if (self->state_ == State::Opening) self->Run([&] { (*self.*next)(); });
    };
  }

  void Connect() {
    EndAfter(kOpeningTime);
    std::vector<Tcp::endpoint> endpoints;
    for (const std::string& address : target_.Addresses)
      endpoints.emplace_back(asio::ip::make_address(address), target_.Port);
    // Tries the endpoints one after another until one accepts. The library keeps its own copy of
    // the list. An empty list ends in an error.
    asio::async_connect(stream_.next_layer().Socket, endpoints,
                        Then(target_.IsSecure ? &BeastSession::Secure : &BeastSession::Upgrade));
  }

  void Secure() {
    // May go at the end of this method: OpenSSL counts references, and the stream's handle keeps
    // one.
    ssl::context rules(ssl::context::tls_client);
    SSL_CTX_set_min_proto_version(rules.native_handle(), TLS1_2_VERSION);
    rules.set_default_verify_paths();
    if (!target_.ExtraAuthority.empty())
      rules.add_certificate_authority(asio::buffer(target_.ExtraAuthority));
    rules.set_verify_mode(ssl::verify_peer);

    Transport& transport = stream_.next_layer();
    SSL* const tls = transport.Tls.emplace(transport.Socket, rules).native_handle();
    const char* const host = target_.Host.c_str();
    // The first call succeeds only for a numeric address, which is then compared with the
    // addresses in the certificate. Anything else is set as the name to compare and also sent to
    // the server, so that it can pick its certificate; that extension carries names only. An empty
    // host is refused, because OpenSSL would take it as a wish to check no name.
    const bool isNamed = X509_VERIFY_PARAM_set1_ip_asc(SSL_get0_param(tls), host) == 1 ||
                         (*host && SSL_set1_host(tls, host) == 1 && SSL_set_tlsext_host_name(tls, host) == 1);
    if (!isNamed) return Fail("no certificate can name this host");
    transport.Tls->async_handshake(ssl::stream_base::client, Then(&BeastSession::Upgrade));
  }

  void Upgrade() {
    stream_.read_message_max(kLargestMessage);
    // Must be set before the handshake, which builds the request and calls the decorator.
    stream_.set_option(
        websocket::stream_base::decorator([headers = target_.Headers](websocket::request_type& request) {
          request.set("User-Agent", "entertainment_android");  // the library would name itself
          for (const auto& [name, value] : headers) request.set(name, value);
        }));
    stream_.async_handshake(target_.Host, target_.Resource, Then(&BeastSession::Opened));
  }

  void Opened() {
    state_ = State::Open;
    deadline_.cancel();
    // Any control frame is a sign of life, not just the answer to a ping. The callback holds a
    // plain pointer, since a shared one inside stream_ would make the session own itself and never
    // go.
    stream_.control_callback([this](websocket::frame_type, auto&&) { unanswered_ = 0; });
    listener_({SocketEvent::Kind::Opened});
    ReadNext();
  }

  void ReadNext() {
    stream_.async_read(incoming_,
                       [self = shared_from_this()](Failure failure, size_t) { self->Take(failure); });
  }

  void Take(Failure failure) {
    // Once Close has begun, its own handler or the deadline ends the session, and what this read
    // brings no longer counts.
    if (state_ != State::Open) return;
    // A server may hang up right behind its closing frame, so that the answer to it fails.
    if (const websocket::close_reason& said = stream_.reason(); failure && said.code != 0)
      return End(said.code, {said.reason.data(), said.reason.size()});
    // The server closed without giving a status.
    if (failure == websocket::error::closed) return End(SocketEvent::kNoStatus, {});
    if (failure) return Fail(failure.message());
    unanswered_ = 0;
    // A binary message raises no event, but it has counted as a sign of life and is cleared like
    // the others.
    if (stream_.got_text())
      listener_(
          {SocketEvent::Kind::Text, {static_cast<const char*>(incoming_.data().data()), incoming_.size()}});
    // The next read appends to the buffer, so a leftover would become the start of the next
    // message.
    incoming_.clear();
    ReadNext();
  }

  // While the connection isn't open, whatever is queued is answered with false and dropped, not
  // kept for later.
  void WriteNext() {
    while (!outbox_.empty() && state_ != State::Open) Written(false);
    if (outbox_.empty()) return;
    // The library reads the text until the write is done. It stays at the front until then, and a
    // deque doesn't move its elements when others are added behind.
    stream_.async_write(asio::buffer(outbox_.front().Text),
                        [self = shared_from_this()](Failure failure, size_t) {
                          self->Written(!failure);
                          self->WriteNext();
                        });
  }

  void Written(bool wentOut) {
    // A Send from within this call is only posted, so the front is still the same message when it
    // is removed.
    if (outbox_.front().Completed) outbox_.front().Completed(wentOut);
    outbox_.pop_front();
  }

  void EndAfter(std::chrono::seconds time) {
    // A new time cancels the wait that was running, whose handler then gets an error and does
    // nothing.
    deadline_.expires_after(time);
    deadline_.async_wait([self = shared_from_this()](Failure cancelled) {
      // A wait may have run out just before it was cancelled. The state tells whether it still
      // matters.
      if (!cancelled && self->state_ != State::Open) self->Fail("the server does not answer");
    });
  }

  void Fail(const std::string& error) {
    if (state_ == State::Closed) return;
    listener_({SocketEvent::Kind::Error, error});
    End(SocketEvent::kAbnormal, {});
  }

  void End(int status, const std::string& reason) {
    // Several ways out may meet here, such as a deadline and a failed read. The first one wins, so
    // Closed is reported once.
    if (std::exchange(state_, State::Closed) == State::Closed) return;
    deadline_.cancel();
    Failure ignored;
    // Aborts the operations that are still pending. Their handlers then find the state Closed.
    stream_.next_layer().Socket.close(ignored);
    listener_({SocketEvent::Kind::Closed, reason, status});
  }

  asio::io_context& context_;
  const SocketTarget target_;
  const Listener listener_;
  // The false leaves out the library's support for compressed messages.
  websocket::stream<Transport, false> stream_;
  asio::steady_timer deadline_;
  boost::beast::flat_buffer incoming_;
  std::deque<Outgoing> outbox_;
  State state_ = State::Opening;
  bool isPinging_ = false;
  int unanswered_ = 0;                             // pings since anything was heard
  std::chrono::steady_clock::time_point askedAt_;  // when the first of those pings was sent
};

}  // namespace

std::shared_ptr<SocketSession> SocketSession::Open(SocketTarget target, Listener listener) {
  if (!networkThread) networkThread = new NetworkThread;
  const auto session =
      std::make_shared<BeastSession>(networkThread->Context, std::move(target), std::move(listener));
  session->Start();
  return session;
}

void SocketSession::StopNetworkThread() {
  if (!networkThread || !networkThread->Thread.joinable()) return;
  // The stop waits its turn behind the steps that were posted before it, so they still run.
  asio::post(networkThread->Context, [] { networkThread->Context.stop(); });
  networkThread->Thread.join();
}
