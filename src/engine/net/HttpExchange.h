#pragma once

// One HTTP exchange on the network. It follows redirects, ends when its time is over, and tells who ended it.
// A write (and a read that may be sent only once) reaches the server at most once, whatever the connection
// does.

#include <QByteArray>
#include <QNetworkReply>
#include <QString>
#include <QUrl>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/Clock.h"

class QSaveFile;
class QSslCertificate;

// Whether a certificate that has passed the standard check is good enough.
using CertificateRule = std::function<bool(const QSslCertificate& certificate)>;

struct HttpRequest {
  static constexpr qint64 kMostBytesInMemory = 64 << 20;

  QByteArray Method = "GET";
  QUrl Url;
  std::vector<std::pair<QByteArray, QByteArray>> Headers;
  QByteArray Body;
  CertificateRule AcceptsCertificate;
  int TimeoutMilliseconds = 0;  // for the whole exchange; 0 waits for ever
  QString CertificateHost;      // whom the certificate must name, when it isn't the URL's host
  QString SavePath;             // the body goes into this file, which appears when it is whole
  bool SendOnce = false;
  // A longer body ends the exchange. With 0 only a body that goes into a file has no limit.
  qint64 MostBytes = 0;
};

struct HttpReply {
  enum class Ending { Replied, NetworkFailed, TimedOut, Aborted };

  Ending EndedBy = Ending::Replied;
  int Status = 0;  // 0 when no reply came
  // Several lines of one name are one value: joined by a line feed for "Set-Cookie", else by a comma.
  QList<QNetworkReply::RawHeaderPair> Headers;
  QByteArray Body;
  QString ErrorText;  // a time-out's begins with "Request timeout"
  // No server was reached, so none can have acted.
  bool WasNeverSent = false;

  bool IsNetworkError() const { return EndedBy != Ending::Replied; }
  bool IsHttpError() const { return Status >= 400; }
  bool IsError() const { return IsNetworkError() || IsHttpError(); }
};

class HttpExchange : public std::enable_shared_from_this<HttpExchange> {
 public:
  using Callback = std::function<void(HttpReply&)>;

  // The callback runs once, on the main thread, never inside this call.
  static std::shared_ptr<HttpExchange> Start(HttpRequest request, Callback onEnd);

  // Ends the exchange at once; the callback runs inside this call, unless a whole file is being put in place.
  void Abort() { End(HttpReply::Ending::Aborted); }
  bool IsDone() const { return !onEnd_; }
  float Progress() const { return progress_; }
  qint64 ReceivedBytes() const { return receivedBytes_; }

 private:
  void Send();
  void End(HttpReply::Ending reason);
  bool HasReachedNobody() const;
  void NoteProgress(qint64 received, qint64 total);
  void CheckCertificate();
  void TakeHead();
  void TakeBody();
  void Finish();
  bool IsCutShort() const;
  void CompleteFile(HttpReply reply);
  void Deliver(HttpReply& reply);
  bool FollowRedirect(int status);

  HttpRequest request_;
  Callback onEnd_;
  QNetworkAccessManager* ownManager_ = nullptr;
  // Null once the network has done its part. After an end by time or by the caller it may still report what
  // had arrived before.
  QNetworkReply* reply_ = nullptr;
  std::shared_ptr<QSaveFile> file_;
  ClockTimer timeout_;
  HttpReply::Ending endedBy_ = HttpReply::Ending::Replied;
  float progress_ = 0;
  qint64 receivedBytes_ = 0;
  int redirects_ = 0;
  bool wantsLength_ = false;
  bool isElsewhere_ = false;  // a redirect has led to another server
  QString spentPath_;         // the path of a read that is sent once, to which no redirect may lead again
};
