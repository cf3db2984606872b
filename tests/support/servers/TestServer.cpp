/*
 * Serves prepared answers over HTTP or HTTPS from within the test's own process, so it needs a
 * running event loop. Read() collects the bytes of a connection until a request is whole, records
 * it, lets Choose() find the answer and passes that to Send(), at once or after a delay. Send()
 * also plays the faults: a closed connection, a body cut short or one that trickles. With TLS, the
 * process's default configuration trusts the new certificate until the destructor restores the
 * former one.
 */
#include "support/servers/TestServer.h"

#include <QPointer>
#include <QSslCertificate>
#include <QSslKey>
#include <QSslServer>
#include <QSslSocket>
#include <QTcpSocket>
#include <QTimer>

#include "core/api/ApiSettings.h"

#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/x509v3.h>

namespace {

// Lets OpenSSL write into memory. The bytes belong to the BIO, so they are copied before it is
// freed.
QByteArray ToPem(const std::function<void(BIO*)>& write) {
  const std::unique_ptr<BIO, decltype(&BIO_free)> text(BIO_new(BIO_s_mem()), &BIO_free);
  write(text.get());
  char* bytes = nullptr;
  const long size = BIO_get_mem_data(text.get(), &bytes);
  return QByteArray(bytes, static_cast<qsizetype>(size));
}

// TLS settings with a new, self-signed certificate for the host.
QSslConfiguration MakeTls(const QByteArray& host) {
  const std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)> key(EVP_EC_gen("P-256"), &EVP_PKEY_free);
  const std::unique_ptr<X509, decltype(&X509_free)> certificate(X509_new(), &X509_free);
  // The field counts from zero: 2 means version 3, which extensions require.
  X509_set_version(certificate.get(), 2);
  ASN1_INTEGER_set(X509_get_serialNumber(certificate.get()), 1);
  // In seconds from now: valid since an hour ago, which allows for clocks that differ a little,
  // and for one day to come.
  X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -3600);
  X509_gmtime_adj(X509_getm_notAfter(certificate.get()), 86400);
  X509_set_pubkey(certificate.get(), key.get());
  X509_NAME* const name = X509_get_subject_name(certificate.get());
  X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC,
                             reinterpret_cast<const unsigned char*>(host.constData()), -1, -1, 0);
  // The issuer is the subject itself, which makes the certificate self-signed.
  X509_set_issuer_name(certificate.get(), name);
  // Clients compare the host with the alternative name. CA:TRUE lets the certificate be its own
  // authority once it is added to the trusted ones.
  for (const auto& [kind, value] : {std::pair(NID_subject_alt_name, "DNS:" + host),
                                    std::pair(NID_basic_constraints, QByteArray("critical,CA:TRUE"))}) {
    X509_EXTENSION* const extension = X509V3_EXT_conf_nid(nullptr, nullptr, kind, value.constData());
    // The certificate takes a copy, so the extension must still be freed.
    X509_add_ext(certificate.get(), extension, -1);
    X509_EXTENSION_free(extension);
  }
  // Signing comes last, because the signature covers all the fields and extensions set above.
  X509_sign(certificate.get(), key.get(), EVP_sha256());

  QSslConfiguration tls = QSslConfiguration::defaultConfiguration();
  tls.setLocalCertificate(
      QSslCertificate(ToPem([&](BIO* text) { PEM_write_bio_X509(text, certificate.get()); }), QSsl::Pem));
  tls.setPrivateKey(QSslKey(ToPem([&](BIO* text) {
                              PEM_write_bio_PrivateKey(text, key.get(), nullptr, nullptr, 0, nullptr,
                                                       nullptr);
                            }),
                            QSsl::Ec));
  // The server asks its clients for no certificate.
  tls.setPeerVerifyMode(QSslSocket::VerifyNone);
  return tls;
}

}  // namespace

TestServer::TestServer(const QString& tlsHost) : formerTls_(QSslConfiguration::defaultConfiguration()) {
  if (tlsHost.isEmpty()) {
    server_ = std::make_unique<QTcpServer>();
  } else {
    scheme_ = QStringLiteral("https");
    const auto tls = MakeTls(tlsHost.toLatin1());
    auto secure = std::make_unique<QSslServer>();
    secure->setSslConfiguration(tls);
    server_ = std::move(secure);
    auto trusting = formerTls_;
    // Added to a copy of the former configuration, so the authorities trusted before stay trusted.
    trusting.addCaCertificate(tls.localCertificate());
    QSslConfiguration::setDefaultConfiguration(trusting);
  }
  QObject::connect(server_.get(), &QTcpServer::pendingConnectionAvailable, server_.get(), [this] {
    while (QTcpSocket* const socket = server_->nextPendingConnection()) {
      ++connections_;
      QObject::connect(socket, &QTcpSocket::readyRead, socket, [this, socket] { Read(socket); });
      QObject::connect(socket, &QTcpSocket::disconnected, socket, &QObject::deleteLater);
      // The buffers are keyed by the socket's address in memory. Without this removal, a later
      // socket at the same address would start with leftover bytes.
      QObject::connect(socket, &QObject::destroyed, server_.get(),
                       [this, socket] { unread_.remove(socket); });
      // Bytes may have arrived before readyRead was connected; no signal would announce those
      // again.
      Read(socket);
    }
  });
  // Without a port given, the system picks a free one, which Port() reports.
  if (!server_->listen(QHostAddress::LocalHost)) throw std::runtime_error("no free port");
}

TestServer::~TestServer() {
  // The server and its connections go before the trust in its certificate is withdrawn.
  server_.reset();
  QSslConfiguration::setDefaultConfiguration(formerTls_);
}

int TestServer::Port() const {
  return server_->serverPort();
}

QString TestServer::Url() const {
  return QStringLiteral("%1://127.0.0.1:%2").arg(scheme_).arg(Port());
}

void TestServer::BecomeLine() const {
  Globals::ApiSettings().SetBaseURL(Url());
}

// Answers for one path queue up in the order of the calls.
void TestServer::Reply(const QByteArray& path, Answer answer) {
  answers_[path].append(std::move(answer));
}

int TestServer::CountOf(const QByteArray& path) const {
  return static_cast<int>(std::count_if(requests_.begin(), requests_.end(),
                                        [&](const Received& request) { return request.Path() == path; }));
}

// A handler takes precedence over all queued answers; a path without either gets 404.
TestServer::Answer TestServer::Choose(const Received& request) {
  if (handler_) return handler_(request);
  const auto known = answers_.find(request.Path());
  if (known == answers_.end()) return {.Status = 404};
  // The last answer stays: with A and B queued, the first request gets A and all later ones B.
  return known->size() > 1 ? known->takeFirst() : known->first();
}

// Copes with requests that arrive in pieces and with several in one piece. An incomplete one stays
// in the buffer, and its head is parsed again when more bytes come.
void TestServer::Read(QTcpSocket* socket) {
  QByteArray& unread = unread_[socket];
  unread += socket->readAll();
  while (true) {
    const auto headEnd = unread.indexOf("\r\n\r\n");
    if (headEnd < 0) return;
    Received request;
    const auto lines = unread.left(headEnd).split('\n');
    const auto words = lines.first().trimmed().split(' ');
    request.Method = words.value(0);
    request.Target = words.value(1);
    for (qsizetype i = 1; i < lines.size(); ++i) {
      const auto colon = lines[i].indexOf(':');
      request.Headers.insert(lines[i].left(colon).toLower(), lines[i].mid(colon + 1).trimmed());
    }
    const auto size = request.Headers.value("content-length").toLongLong();
    // The 4 is the blank line's "\r\n\r\n". A head of 60 bytes with a body of 10 needs 74 bytes.
    // Without a length the body counts as empty.
    if (unread.size() < headEnd + 4 + size) return;
    request.Body = unread.mid(headEnd + 4, size);
    unread.remove(0, headEnd + 4 + size);
    // Recorded before the answer is chosen, so CountOf() includes requests that get no answer.
    requests_.push_back(request);
    Answer answer = Choose(request);
    if (answer.NeverAnswers) continue;
    if (answer.DelayMilliseconds > 0) {
      // The socket is the timer's context, so nothing is sent if it is destroyed in the meantime.
      // The loop goes on, and a later request on this connection may be answered first.
      QTimer::singleShot(answer.DelayMilliseconds, socket, [this, socket, answer] { Send(socket, answer); });
    } else {
      Send(socket, answer);
    }
  }
}

void TestServer::Send(QTcpSocket* socket, const Answer& answer) {
  if (answer.ClosesUnanswered) return socket->disconnectFromHost();
  // Announces the whole body even if less will follow, so that the client can tell that it was cut
  // short: of 100 bytes announced, a limit of 40 sends 40 and closes.
  QByteArray head = "HTTP/1.1 " + QByteArray::number(answer.Status) +
                    " Answer\r\nContent-Length: " + QByteArray::number(answer.Body.size()) + "\r\n";
  if (!answer.ContentType.isEmpty()) head += "Content-Type: " + answer.ContentType + "\r\n";
  for (const auto& line : answer.HeaderLines) head += line + "\r\n";
  socket->write(head + "\r\n");
  // A limit of 0 closes right after the head; a negative one means no limit. The limit goes before
  // trickling if both are set.
  if (answer.ClosesAfterBytes >= 0) {
    socket->write(answer.Body.left(answer.ClosesAfterBytes));
    socket->disconnectFromHost();
  } else if (answer.TrickleMilliseconds > 0) {
    auto* const timer = new QTimer(socket);
    // Sends one byte per tick, so 5 bytes at 100 milliseconds take half a second. The lambda keeps
    // its own remainder, and the timer ends with the socket or after the last byte.
    QObject::connect(timer, &QTimer::timeout, socket, [socket, timer, rest = answer.Body]() mutable {
      socket->write(rest.left(1));
      rest.remove(0, 1);
      if (rest.isEmpty()) timer->deleteLater();
    });
    timer->start(answer.TrickleMilliseconds);
  } else {
    socket->write(answer.Body);
  }
}
