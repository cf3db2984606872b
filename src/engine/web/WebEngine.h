#pragma once

// The web engine lies in a library of its own beside the program, which is loaded with the first page: merely
// linking it would cost every start some 20 MB.

#include <QByteArray>
#include <QObject>
#include <QUrl>
#include <memory>

using WebHeaders = QList<std::pair<QByteArray, QByteArray>>;

class WebEngine {
 public:
  // Before the application object is made.
  static void Prepare();
  // Loads the library; throws when it is missing.
  static WebEngine& Instance();

  virtual ~WebEngine() = default;

  // Whose page is opened now. Defined beside the player's session.
  static QString Player();

  // A profile must outlive its pages. What it keeps of a site goes as soon as a page is opened for another
  // player. For pages from addresses; an empty user agent is the engine's own.
  virtual std::shared_ptr<QObject> AddressProfile(const QString& player, const QString& userAgent) = 0;
  // For pages from text: it neither sends nor keeps cookies.
  virtual std::shared_ptr<QObject> TextProfile(const QString& player) = 0;
  // The page at exactly that address is asked for with these headers while the view lives and its
  // "sendsHeaders" holds. Its "headersWentTo" then tells so.
  virtual void SendHeaders(const QUrl& url, const WebHeaders& headers, QObject* view) = 0;
  // The address under which the profiles serve this page, whatever its size, while the owner lives.
  virtual QUrl Publish(const QByteArray& html, QObject* owner) = 0;
};
