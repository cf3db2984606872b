#include "engine/net/HttpExchange.h"

#include <QCoreApplication>
#include <QDir>
#include <QFileInfo>
#include <QNetworkCookieJar>
#include <QSaveFile>
#include <QSslConfiguration>

#include "engine/OutsideAddress.h"
#include "engine/Task.h"
#include "engine/net/HttpConnections.h"

namespace {

constexpr int kMaxRedirects = 32;
constexpr int kOk = 200;
constexpr int kNotModified = 304;
constexpr qint64 kMostBytesAheadOfDisk = 1 << 20;

// The library sends a body a second time when the connection closes unanswered, unless it can't be read
// twice.
class OneTimeBody : public QIODevice {
 public:
  OneTimeBody(QByteArray bytes, QObject* parent) : QIODevice(parent), bytes_(std::move(bytes)) {
    open(QIODevice::ReadOnly | QIODevice::Unbuffered);
  }
  bool isSequential() const override { return true; }
  bool reset() override { return false; }
  // Newer versions of the library drop an empty body, and with it the question whether it can be read twice.
  qint64 size() const override { return std::max<qint64>(bytes_.size(), 1); }
  bool atEnd() const override { return read_ == bytes_.size(); }
  qint64 bytesAvailable() const override { return bytes_.size() - read_ + QIODevice::bytesAvailable(); }

 protected:
  qint64 readData(char* target, qint64 limit) override {
    const qint64 count = std::min<qint64>(limit, bytes_.size() - read_);
    if (count == 0 && limit > 0) return -1;
    std::copy_n(bytes_.constData() + read_, count, target);
    read_ += count;
    return count;
  }
  qint64 writeData(const char*, qint64) override { return -1; }

 private:
  QByteArray bytes_;
  qint64 read_ = 0;
};

bool IsRead(const QByteArray& method) {
  return method == "GET" || method == "HEAD";
}

bool IsSentOnce(const HttpRequest& request) {
  return request.SendOnce || !IsRead(request.Method);
}

bool IsRedirect(int status) {
  return status == 301 || status == 302 || status == 303 || status == 307 || status == 308;
}

}  // namespace

std::shared_ptr<HttpExchange> HttpExchange::Start(HttpRequest request, Callback onEnd) {
  const auto exchange = std::make_shared<HttpExchange>();
  exchange->request_ = std::move(request);
  exchange->onEnd_ = std::move(onEnd);
  if (exchange->request_.TimeoutMilliseconds > 0) {
    exchange->timeout_ =
        Clock::Instance().After(exchange->request_.TimeoutMilliseconds, [weak = std::weak_ptr(exchange)] {
          if (const auto running = weak.lock()) running->End(HttpReply::Ending::TimedOut);
        });
  }
  exchange->wantsLength_ = !exchange->request_.SavePath.isEmpty() && !exchange->request_.SendOnce;
  // A connection that is open already shows its certificate to nobody.
  if (exchange->request_.AcceptsCertificate)
    exchange->ownManager_ = HttpConnections::MakeManager(QCoreApplication::instance());
  exchange->Send();
  return exchange;
}

void HttpExchange::Send() {
  QNetworkRequest request(request_.Url);
  // The library's own headers would name the device's language and another program.
  request.setRawHeader("User-Agent", "entertainment_android");
  request.setRawHeader("Accept-Language", "*");
  for (const auto& [name, value] : request_.Headers) request.setRawHeader(name, value);
  // A file's progress needs its length, which a body that is compressed on its way doesn't tell.
  if (wantsLength_) request.setRawHeader("Accept-Encoding", "identity");
  request.setAttribute(QNetworkRequest::CookieLoadControlAttribute, QNetworkRequest::Manual);
  request.setAttribute(QNetworkRequest::CookieSaveControlAttribute, QNetworkRequest::Manual);
  request.setAttribute(QNetworkRequest::AuthenticationReuseAttribute, QNetworkRequest::Manual);
  // HTTP/2 stays off: its streams are sent again on a new connection when the server ends the old one, and a
  // write could arrive twice.
  request.setAttribute(QNetworkRequest::Http2AllowedAttribute, false);
  if (!request_.CertificateHost.isEmpty()) request.setPeerVerifyName(request_.CertificateHost);

  QNetworkAccessManager& manager = ownManager_ ? *ownManager_ : HttpConnections::To(request_.Url);
  if (!IsSentOnce(request_)) {
    reply_ = request_.Method == "HEAD" ? manager.head(request) : manager.get(request);
  } else {
    request.setAttribute(QNetworkRequest::DoNotBufferUploadDataAttribute, true);
    request.setHeader(QNetworkRequest::ContentLengthHeader, request_.Body.size());
    auto* const body = new OneTimeBody(request_.Body, nullptr);
    reply_ = manager.sendCustomRequest(request, request_.Method, body);
    body->setParent(reply_);
  }

  const auto self = shared_from_this();
  QObject::connect(reply_, &QNetworkReply::finished, reply_, [self] { self->Finish(); });
  QObject::connect(reply_, &QNetworkReply::downloadProgress, reply_,
                   [self](qint64 received, qint64 total) { self->NoteProgress(received, total); });
  if (!request_.SavePath.isEmpty()) {
    QObject::connect(reply_, &QNetworkReply::metaDataChanged, reply_, [self] { self->TakeHead(); });
    QObject::connect(reply_, &QNetworkReply::readyRead, reply_, [self] { self->TakeBody(); });
  }
  if (request_.AcceptsCertificate) {
    QObject::connect(reply_, &QNetworkReply::encrypted, reply_, [self] { self->CheckCertificate(); });
  }
}

void HttpExchange::NoteProgress(qint64 received, qint64 total) {
  if (!reply_) return;
  // The page of a redirect or an error isn't what was asked for, and stays in memory.
  const bool isWanted = reply_->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() < 300;
  qint64 most = isWanted ? request_.MostBytes : 0;
  if (isWanted) {
    receivedBytes_ = received;
    if (total <= 0) total = most;  // a body in chunks doesn't tell its length
    if (total > 0) progress_ = static_cast<float>(received) / static_cast<float>(total);
  }
  if (most == 0 && (!isWanted || request_.SavePath.isEmpty())) most = HttpRequest::kMostBytesInMemory;
  if (most > 0 && received > most) End(HttpReply::Ending::NetworkFailed);
}

void HttpExchange::End(HttpReply::Ending reason) {
  if (!reply_) return;
  endedBy_ = reason;
  // The player may try again, and would pay twice.
  if (IsSentOnce(request_)) HttpConnections::LetClosingDiscard();
  reply_->abort();
}

void HttpExchange::CheckCertificate() {
  if (!reply_) return;
  bool isAccepted = false;
  Guarded("the check of a certificate",
          [&] { isAccepted = request_.AcceptsCertificate(reply_->sslConfiguration().peerCertificate()); });
  if (!isAccepted) End(HttpReply::Ending::NetworkFailed);
}

void HttpExchange::TakeHead() {
  if (!reply_) return;
  const int status = reply_->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
  if (status >= 300) return;
  // The library unpacks only what it has asked for itself.
  if (std::exchange(wantsLength_, false) && reply_->hasRawHeader("Content-Encoding")) {
    QNetworkReply* const packed = reply_;
    packed->disconnect();
    packed->abort();
    packed->deleteLater();
    return Send();
  }
  // The library reads as fast as it can, and reports nothing while more is coming. A small buffer makes it
  // report.
  reply_->setReadBufferSize(kMostBytesAheadOfDisk);
}

// Only the body of a good reply goes to the file. An error page stays in memory.
void HttpExchange::TakeBody() {
  const int status = reply_->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
  if (status >= 300) return;
  if (!file_) {
    QDir().mkpath(QFileInfo(request_.SavePath).path());
    file_ = std::make_shared<QSaveFile>(request_.SavePath);
    (void)file_->open(QIODevice::WriteOnly);
  }
  file_->write(reply_->readAll());
}

void HttpExchange::Finish() {
  // The library may report the end of a request twice if that is given up at once.
  if (!reply_) return;
  const auto self = shared_from_this();
  const int status = reply_->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt();
  reply_->deleteLater();
  if (endedBy_ == HttpReply::Ending::Replied && IsRedirect(status) && FollowRedirect(status)) return;

  HttpReply reply;
  reply.EndedBy = endedBy_;
  const bool isFailed = reply_->error() != QNetworkReply::NoError;
  if (endedBy_ == HttpReply::Ending::TimedOut) {
    reply.ErrorText = QStringLiteral("Request timeout");
  } else if (isFailed) {
    reply.ErrorText = reply_->errorString();
    // The library complains that it can't repeat a redirected write. It shouldn't.
    const bool isRefusedRepeat = IsRedirect(status) && reply_->error() == QNetworkReply::ContentReSendError;
    if (status < 400 && !isRefusedRepeat) reply.EndedBy = HttpReply::Ending::NetworkFailed;
  } else if (status == kOk && IsCutShort()) {
    reply.EndedBy = HttpReply::Ending::NetworkFailed;
    reply.ErrorText = QStringLiteral("Connection closed");
  }
  reply.WasNeverSent = reply.IsNetworkError() && HasReachedNobody();
  const bool wantsFile = !request_.SavePath.isEmpty();
  if (wantsFile && !reply.IsError() && status >= 300 && status < 400 && status != kNotModified) {
    reply.EndedBy = HttpReply::Ending::NetworkFailed;
    reply.ErrorText = QStringLiteral("the redirect leads to no file");
  }
  if (!reply.IsNetworkError()) {
    // A file has no status of its own.
    reply.Status = status ? status : kOk;
    reply.Headers = reply_->rawHeaderPairs();
    // Whoever a redirect leads to doesn't speak for the server that was asked.
    if (isElsewhere_)
      reply.Headers.removeIf([](const auto& header) { return header.first.toLower() == "set-cookie"; });
    if (wantsFile && reply.Status < 300) return CompleteFile(std::move(reply));
    reply.Body = reply_->readAll();
  }
  Deliver(reply);
}

bool HttpExchange::HasReachedNobody() const {
  if (redirects_ > 0) return false;
  switch (reply_->error()) {
    case QNetworkReply::ConnectionRefusedError:
    case QNetworkReply::HostNotFoundError:
    case QNetworkReply::SslHandshakeFailedError:
      return true;
    default:
      return false;
  }
}

// Whether half a body was taken for a whole one, as the library does when the connection closes while it is
// behind with its reading.
bool HttpExchange::IsCutShort() const {
  const bool isEncoded =
      reply_->hasRawHeader("Content-Encoding") || reply_->hasRawHeader("Transfer-Encoding");
  if (isEncoded || request_.Method == "HEAD") return false;
  const qint64 arrived = (file_ ? file_->pos() : 0) + reply_->bytesAvailable();
  return arrived < reply_->header(QNetworkRequest::ContentLengthHeader).toLongLong();
}

// Putting the file in its place waits for the disk.
void HttpExchange::CompleteFile(HttpReply reply) {
  TakeBody();
  reply_ = nullptr;
  const auto outcome = std::make_shared<HttpReply>(std::move(reply));
  RunOnPool(
      [file = file_, outcome] {
        if (file->flush() && file->commit()) return;
        outcome->EndedBy = HttpReply::Ending::NetworkFailed;
        outcome->ErrorText = file->errorString();
      },
      [self = shared_from_this(), outcome] { self->Deliver(*outcome); });
}

void HttpExchange::Deliver(HttpReply& reply) {
  reply_ = nullptr;
  if (ownManager_) ownManager_->deleteLater();
  file_.reset();
  timeout_.Cancel();
  progress_ = 1;
  const auto onEnd = std::exchange(onEnd_, nullptr);
  Guarded("end of an exchange", [&] { onEnd(reply); });
}

bool HttpExchange::FollowRedirect(int status) {
  const QByteArray location = reply_->rawHeader("Location");
  const QUrl target = request_.Url.resolved(QUrl::fromEncoded(location));
  const bool isWeb =
      target.scheme() == QLatin1String("https") ||
      (target.scheme() == QLatin1String("http") && request_.Url.scheme() == QLatin1String("http"));
  if (location.isEmpty() || !target.isValid() || !isWeb || ++redirects_ > kMaxRedirects) return false;

  if (redirects_ == 1 && IsRead(request_.Method) && request_.SendOnce) spentPath_ = request_.Url.path();
  if (!spentPath_.isEmpty() && target.path() == spentPath_) return false;
  if (IsSentOnce(request_)) {
    if (status >= 307) return false;  // such a redirect asks for the same write a second time
    request_.Method = "GET";
    request_.Body.clear();
    std::erase_if(request_.Headers,
                  [](const auto& header) { return header.first.toLower() == "content-type"; });
  }
  // A server that is called by another name or by its IP address may redirect to the name in its certificate.
  QUrl current = request_.Url;
  if (target.host() == request_.CertificateHost) current.setHost(request_.CertificateHost);
  if (target.host() != current.host()) request_.CertificateHost.clear();
  if (!OutsideAddress::IsSameServer(current, target)) {
    isElsewhere_ = true;
    // Nothing that names the player or the device goes to another server.
    std::erase_if(request_.Headers, [](const auto& header) {
      return !header.first.toLower().startsWith("accept") && !header.first.toLower().startsWith("if-");
    });
  }
  request_.Url = target;
  Send();
  return true;
}
