#pragma once

// A web page in the scene. It holds nothing of the web engine until it is given a page; each page gets a view
// of its own, so nothing that an earlier one still says is heard.
//
// The view goes to http and https only. An address of another scheme that the player taps goes to the system,
// if he agrees.

#include <QHash>
#include <QPointer>
#include <QQuickItem>
#include <functional>

#include "engine/Event.h"
#include "engine/web/WebEngine.h"

class WebViewItem : public QQuickItem {
  Q_OBJECT

 public:
  // How a page posts a text to its view: a script expression for a function of one text.
  static QString PostFunction();

  // Whether pages that are loaded from now on may play sound by themselves.
  static inline bool IsAutoplayEnabled = true;

  // The name that the player reads for a page without a host.
  QString PageName;
  // The address of a script that runs in every page and frame, before their own.
  QUrl PageScript;

  explicit WebViewItem(QQuickItem* parent = nullptr) : QQuickItem(parent) {}

  // The page can be read and scripted; its pictures may still be on their way.
  Event<> DocumentReady;
  // False when the page can't be shown. Raised for the pages that the player goes on to as well.
  Event<bool> LoadEnded;
  Event<QString> MessageEmitted;
  // The page sets out for another address, also by a redirect.
  Event<QUrl> UrlChanged;
  // Raised for each line that a page writes to its console, with secrets masked.
  Event<QString> ConsoleMessageLogged;

  // Loads a page. An address that can't be loaded at all is logged, and ends at once as a failed load.
  void LoadUrl(const QString& address, const QString& userAgent = {}, const WebHeaders& headers = {});
  void LoadHtml(const QString& html);
  // Load a page from text or from a file, with the rights of a page from an address. The page of a file can
  // read no other file.
  void LoadProviderHtml(const QString& html);
  void LoadFile(const QString& path);
  void Unload();
  bool IsTextPage() const { return !textUrl_.isEmpty(); }

  // The answer is the script's result as text. It never comes once the page has been replaced.
  void ExecuteJavaScript(const QString& script, std::function<void(const QString&)> answer = nullptr);

  // Shows or hides the page. A hidden one keeps its size and goes on loading, but takes no presses.
  void SetPageShown(bool shown);
  bool IsPageShown() const { return view_ && pageShown_; }
  // The page gets the keys again that a question of its own had taken.
  Q_INVOKABLE void FocusPage();
  // The name that the player reads above a question from this address. Without an address it is the page's
  // own.
  Q_INVOKABLE QString NameOf(const QUrl& origin) const;
  // Opens the address outside the client, once the player has agreed to it. Defined in
  // shell/popups/OutsidePage.cpp.
  Q_INVOKABLE void OpenOutside(const QString& address) const;
  // Opens a link of a page that was made from text in a popup, so that the text stays for the way back.
  // Defined in shell/web/PopWebviewPrompt.cpp.
  void OpenLink(const QString& address);
  // A click for a page that something else covers.
  void ClickPage(QPointF scenePosition);

  // Called by WebPageView.qml, which asks before it follows a link.
  Q_INVOKABLE bool MayNavigate(const QUrl& url, bool isMainFrame, bool isLink);
  Q_INVOKABLE bool IsSameServer(const QUrl& from, const QUrl& to) const;
  Q_INVOKABLE void OnNewWindow(const QUrl& url);
  Q_INVOKABLE void OnDocumentReady();
  Q_INVOKABLE void OnLoadEnded(bool succeeded);
  Q_INVOKABLE void OnConsoleLine(const QString& line);
  Q_INVOKABLE void OnScriptResult(int number, const QVariant& result);
  Q_INVOKABLE bool AllowsAutoplay() const { return IsAutoplayEnabled; }
  // False when nobody will ask the player.
  Q_INVOKABLE bool OnScriptDialog(QObject* request);
  Q_INVOKABLE bool OnFileDialog(QObject* request);

 Q_SIGNALS:
  // A page's alert, confirm or prompt, as the engine's request; null takes the question back.
  void scriptDialog(QObject* request);
  // Raised when the page wants a file, which the player chooses from that folder on.
  void fileDialog(QObject* request, QUrl folder);
  // The page leads to something that another program opens. Encoded, so that no sign in it turns the others
  // round.
  void outsideAddress(QString address);

 private:
  void Load(const std::function<QUrl()>& prepare);
  void CreateView(const std::shared_ptr<QObject>& profile);
  // Gives pages that others have made the habits of a phone's browser. Pages from text may only follow links.
  void TakePhoneHabits();
  bool TakeTap();

  QPointer<QQuickItem> view_;
  bool pageShown_ = true;
  QUrl textUrl_;
  // The provider's page or the file that the view was given.
  QUrl ownUrl_;
  std::optional<int64_t> tappedAt_;
  Subscription releases_;
  QHash<int, std::function<void(const QString&)>> answers_;
  int scripts_ = 0;
};
