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

  // For all pages that are loaded from now on.
  static inline bool IsAutoplayEnabled = true;

  // What the player calls a page that has no host to name.
  QString PageName;
  // Of a script that runs in every page and frame, before their own.
  QUrl PageScript;

  explicit WebViewItem(QQuickItem* parent = nullptr) : QQuickItem(parent) {}

  // The page can be read and scripted; its pictures may still be on their way.
  Event<> DocumentReady;
  // False when the page can't be shown. Raised for the pages that the player goes on to as well.
  Event<bool> LoadEnded;
  Event<QString> MessageEmitted;
  // The page sets out for another address, also by a redirect.
  Event<QUrl> UrlChanged;
  // With its secrets masked.
  Event<QString> ConsoleMessageLogged;

  // What can't even begin is logged and ends at once as a failed load.
  void LoadUrl(const QString& address, const QString& userAgent = {}, const WebHeaders& headers = {});
  void LoadHtml(const QString& html);
  // These two are as free as a page from an address. The file's page can read no other file.
  void LoadProviderHtml(const QString& html);
  void LoadFile(const QString& path);
  void Unload();
  bool IsTextPage() const { return !textUrl_.isEmpty(); }

  // The answer is the script's result as text. It never comes once the page has been replaced.
  void ExecuteJavaScript(const QString& script, std::function<void(const QString&)> answer = nullptr);

  // While it isn't shown the page keeps its size and goes on loading, but takes no presses.
  void SetPageShown(bool shown);
  bool IsPageShown() const { return view_ && pageShown_; }
  // The page gets the keys again that a question of its own had taken.
  Q_INVOKABLE void FocusPage();
  // Who asks the player, when the question comes from there: without an address, the page itself.
  Q_INVOKABLE QString NameOf(const QUrl& origin) const;
  // The player has agreed to it. Defined beside the prompt for what nothing opens.
  Q_INVOKABLE void OpenOutside(const QString& address) const;
  // Where a text's link leads: the text stays for the way back. Defined beside the web popup.
  void OpenLink(const QString& address);
  // A click for a page that something else covers.
  void ClickPage(QPointF scenePosition);

  // For the engine's view.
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
  // The same for its wish for a file, which the player seeks from that folder on.
  void fileDialog(QObject* request, QUrl folder);
  // The page leads to something that another program opens. Encoded, so that no sign in it turns the others
  // round.
  void outsideAddress(QString address);

 private:
  void Load(const std::function<QUrl()>& prepare);
  void CreateView(const std::shared_ptr<QObject>& profile);
  // For the pages of others: one from text may only follow links.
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
