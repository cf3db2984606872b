#pragma once

// The web engine lies in a library of its own beside the program, which is loaded with the first page: merely
// linking it would cost every start some 20 MB.

#include <QByteArray>
#include <QObject>
#include <QUrl>

using WebHeaders = QList<std::pair<QByteArray, QByteArray>>;

class WebEngine {
 public:
  // Before the application object is made.
  static void Prepare();
  // Loads the library; throws when it is missing.
  static WebEngine& Instance();

  virtual ~WebEngine() = default;

  // For pages from addresses; an empty user agent is the engine's own. Their cookies last for the run.
  virtual QObject* AddressProfile(const QString& userAgent) = 0;
  // For pages from text: it neither sends nor keeps cookies.
  virtual QObject* TextProfile() = 0;
  // While the owner lives, the page at exactly that address is asked for with these headers.
  virtual void SendHeaders(const QUrl& url, const WebHeaders& headers, QObject* owner) = 0;
  // The address under which the profiles serve this page, whatever its size, while the owner lives.
  virtual QUrl Publish(const QByteArray& html, QObject* owner) = 0;
};
