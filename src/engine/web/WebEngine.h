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
  // Sets up the engine. Call it before the application object is made.
  static void Prepare();
  // Whether this device has no graphics card, so that the processor draws what is drawn by OpenGL.
  static bool IsOpenGLInSoftware();
  // Loads the library; throws when it is missing.
  static WebEngine& Instance();

  virtual ~WebEngine() = default;

  // The player whose page is being opened. Defined in data/PlayerInformation.cpp.
  static QString Player();

  // A profile must outlive its pages. What it keeps of a site goes as soon as a page is opened for another
  // player. For pages from addresses; an empty user agent is the engine's own.
  virtual std::shared_ptr<QObject> AddressProfile(const QString& player, const QString& userAgent) = 0;
  // The profile of pages that are made from text. It neither sends nor keeps cookies.
  virtual std::shared_ptr<QObject> TextProfile(const QString& player) = 0;
  // The page at exactly that address is asked for with these headers while the view lives and its
  // "sendsHeaders" holds. Its "headersWentTo" then tells so.
  virtual void SendHeaders(const QUrl& url, const WebHeaders& headers, QObject* view) = 0;
  // The address under which the profiles serve this page, whatever its size, while the owner lives.
  virtual QUrl Publish(const QByteArray& html, QObject* owner) = 0;
};
