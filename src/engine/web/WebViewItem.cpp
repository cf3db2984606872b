/*
 * Shows a web page as an item of the scene and turns what happens in it into events. Each load
 * method hands Load a lambda that picks a profile, makes a view and returns an address; Load drops
 * the old view first and sets the address last. From then on the QML view calls back: MayNavigate
 * decides where the page may go, and the On… methods pass on its results, messages and questions.
 * textUrl_ and ownUrl_ remember what kind of page was loaded, and its rights follow from that.
 */
#include "engine/web/WebViewItem.h"

#include <QDir>
#include <QMetaMethod>
#include <QMouseEvent>
#include <QQmlComponent>
#include <QQuickWindow>

#include "engine/OutsideAddress.h"
#include "engine/SecretMask.h"
#include "engine/Task.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/Scene.h"

namespace {

// A page posts its messages as console lines that begin so.
constexpr QLatin1String kMessageMark("[to host]");
// How long after a tap the place where a page wants to go counts as the player's wish.
constexpr int64_t kTapMilliseconds = 5000;

}  // namespace

// OnConsoleLine cuts the mark off again and raises the rest as MessageEmitted. The outer brackets
// let a script call the expression on the spot.
QString WebViewItem::PostFunction() {
  return QStringLiteral("(text => console.debug('%1' + text))").arg(kMessageMark);
}

void WebViewItem::LoadUrl(const QString& address, const QString& userAgent, const WebHeaders& headers) {
  Load([&] {
    const std::optional<QUrl> url = OutsideAddress::ForWebView(address);
    // An empty address makes Load report a failed load, without a view.
    if (!url) return QUrl();
    CreateView(WebEngine::Instance().AddressProfile(WebEngine::Player(), userAgent));
    // The headers must be registered before Load sets the address, or the first request would
    // leave without them.
    if (!headers.isEmpty()) WebEngine::Instance().SendHeaders(*url, headers, view_);
    return *url;
  });
}

void WebViewItem::LoadHtml(const QString& html) {
  Load([&] {
    CreateView(WebEngine::Instance().TextProfile(WebEngine::Player()));
    // textUrl_ is set before Load goes on, so IsTextPage() already holds there and the page gets
    // no PhoneHabits.js.
    return textUrl_ = WebEngine::Instance().Publish(html.toUtf8(), view_);
  });
}

// textUrl_ stays empty here, so the page counts as one from an address: it may open dialogs and
// lead to other pages. ownUrl_ lets MayNavigate accept its address, which isn't http or https.
void WebViewItem::LoadProviderHtml(const QString& html) {
  Load([&] {
    CreateView(WebEngine::Instance().AddressProfile(WebEngine::Player(), {}));
    // The mark tells the encoding of a page that doesn't name it.
    return ownUrl_ = WebEngine::Instance().Publish("\xEF\xBB\xBF" + html.toUtf8(), view_);
  });
}

void WebViewItem::LoadFile(const QString& path) {
  Load([&] {
    CreateView(WebEngine::Instance().AddressProfile(WebEngine::Player(), {}));
    return ownUrl_ = QUrl::fromLocalFile(path);
  });
}

void WebViewItem::Load(const std::function<QUrl()>& prepare) {
  Unload();
  QUrl url;
  // When prepare throws, url stays empty, and the load ends as failed in the next step.
  Guarded("loading a web page", [&] { url = prepare(); });
  if (url.isEmpty()) return LoadEnded.Raise(false);
  if (!IsTextPage()) TakePhoneHabits();
  // Comes last, because scripts and headers have to be in place before the page starts.
  view_->setProperty("url", url);
}

void WebViewItem::CreateView(const std::shared_ptr<QObject>& profile) {
  QQmlComponent component(&Scene::Engine(), QUrl(QStringLiteral("qrc:/Engine/WebPageView.qml")));
  if (component.isError()) throw std::runtime_error(component.errorString().toStdString());
  view_ = qobject_cast<QQuickItem*>(component.createWithInitialProperties({
      {"owner", QVariant::fromValue(this)},
      {"parent", QVariant::fromValue<QQuickItem*>(this)},
      {"profile", QVariant::fromValue(profile.get())},
  }));
  if (!view_) throw std::runtime_error(component.errorString().toStdString());
  // The "parent" property above only places the view in the scene; this parent owns it.
  view_->setParent(this);
  if (!PageScript.isEmpty()) QMetaObject::invokeMethod(view_, "addScript", Q_ARG(QVariant, PageScript));
  // The empty lambda holds the profile. The connection goes with the view, so the profile can't
  // die before its page.
  connect(view_, &QObject::destroyed, [profile] {});
  SetPageShown(pageShown_);
  // Only a tap that began inside this item counts. Its time is later compared with Clock, so both
  // must run on the same scale.
  releases_ = PointerRouter::AnyRelease().Subscribe([this](const PointerEvent& event) {
    if (isAncestorOf(event.PressedItem)) tappedAt_ = event.Milliseconds;
  });
}

void WebViewItem::TakePhoneHabits() {
  const QUrl script(QStringLiteral("qrc:/Engine/PhoneHabits.js"));
  QMetaObject::invokeMethod(view_, "addScript", Q_ARG(QVariant, script));
}

void WebViewItem::Unload() {
  // Answers still owed by the old page are dropped uncalled. scripts_ counts on, so a late result
  // can't be mistaken for one of the next page.
  answers_.clear();
  textUrl_.clear();
  ownUrl_.clear();
  tappedAt_.reset();
  if (!view_) return;
  Q_EMIT scriptDialog(nullptr);
  Q_EMIT fileDialog(nullptr, {});
  // The old view may be in the middle of a signal, so it is destroyed later, and nobody listens to it until
  // then.
  QQuickItem* const view = std::exchange(view_, nullptr);
  // QObject lifts this block in its destructor, so "destroyed" is still emitted; the profile, the
  // headers and the published text are released by it.
  view->blockSignals(true);
  view->setVisible(false);
  view->deleteLater();
}

void WebViewItem::ExecuteJavaScript(const QString& script, std::function<void(const QString&)> answer) {
  if (!view_) return;
  // A number is kept even for a null answer; OnScriptResult then takes it out and calls nothing.
  answers_[++scripts_] = std::move(answer);
  QMetaObject::invokeMethod(view_, "run", Q_ARG(QVariant, script), Q_ARG(QVariant, scripts_));
}

// The choice is remembered without a view too, since CreateView applies it to the next one.
// Opacity leaves the item visible in Qt's sense, so the page isn't suspended as a hidden one might
// be.
void WebViewItem::SetPageShown(bool shown) {
  pageShown_ = shown;
  if (view_) view_->setOpacity(shown ? 1 : 0);
}

void WebViewItem::FocusPage() {
  if (view_) view_->forceActiveFocus();
}

// Tries the asking origin first, then the page's address. A frame without a web address on a page
// of play.example is named play.example; a file or a published text gets PageName.
QString WebViewItem::NameOf(const QUrl& origin) const {
  for (const QUrl& url : {origin, view_ ? view_->property("url").toUrl() : QUrl()}) {
    // The host in its encoded form: letters of other scripts can look like another name.
    if (url.scheme() == "http" || url.scheme() == "https") return url.host(QUrl::FullyEncoded);
  }
  return PageName;
}

void WebViewItem::ClickPage(QPointF scenePosition) {
  if (!IsPageShown()) return;
  const QPointF position = view_->mapFromScene(scenePosition);
  // The events go straight to the view's child at that point, past the scene's own delivery, which
  // would give them to the covering item.
  QQuickItem* const surface = view_->childAt(position.x(), position.y());
  if (!surface) return;
  for (const auto& [type, held] : {std::pair(QEvent::MouseButtonPress, Qt::LeftButton),
                                   std::pair(QEvent::MouseButtonRelease, Qt::NoButton)}) {
    QMouseEvent event(type, position, scenePosition, view_->mapToGlobal(position), Qt::LeftButton, held,
                      Qt::NoModifier);
    QCoreApplication::sendEvent(surface, &event);
  }
}

// True lets the view follow the address itself. A page from an address may go to any address that
// ForWebView accepts, in frames too. A page from text gets false for these: a link in its main
// frame is opened by OpenLink instead, and all else is dropped. Fragments are ignored in the
// comparisons, so that jumps within a page work.
bool WebViewItem::MayNavigate(const QUrl& url, bool isMainFrame, bool isLink) {
  if (IsTextPage() && url.adjusted(QUrl::RemoveFragment) == textUrl_) return true;
  if (isMainFrame && !ownUrl_.isEmpty() && url.adjusted(QUrl::RemoveFragment) == ownUrl_) return true;
  static const QStringList kFrameSchemes = {"about", "blob", "data"};
  if (!isMainFrame && kFrameSchemes.contains(url.scheme())) return true;
  const QString address = url.toString(QUrl::FullyEncoded);
  // TakeTap stands last in the condition because it uses up the tap; an address that may not be
  // opened outside doesn't cost one.
  if (!OutsideAddress::ForWebView(address)) {
    if ((isLink || !IsTextPage()) && OutsideAddress::MayOpen(address) && TakeTap())
      Q_EMIT outsideAddress(address);
    return false;
  }
  // A page from text can't lead by itself to one that runs scripts.
  if (!isMainFrame || (IsTextPage() && !isLink)) return !IsTextPage();
  // The event is raised after the engine's question has been answered, because a listener may destroy the
  // view.
  PostToMain([this, url, address, view = view_] {
    // The view may have been destroyed or replaced since the question; the old page's wish then no
    // longer counts.
    if (!view || view != view_) return;
    IsTextPage() ? OpenLink(address) : UrlChanged.Raise(url);
  });
  return !IsTextPage();
}

// One tap allows one address, and even a tap that is too old is used up. After a tap at 10000, a
// request at 15000 still passes and one at 15001 doesn't.
bool WebViewItem::TakeTap() {
  const auto tappedAt = std::exchange(tappedAt_, std::nullopt);
  return tappedAt && Clock::Instance().Milliseconds() - *tappedAt <= kTapMilliseconds;
}

bool WebViewItem::IsSameServer(const QUrl& from, const QUrl& to) const {
  return OutsideAddress::IsSameServer(from, to);
}

// There is no second window: the address is judged like a link in the main frame and, if allowed,
// replaces the page in the same view.
void WebViewItem::OnNewWindow(const QUrl& url) {
  if (view_ && MayNavigate(url, true, true)) view_->setProperty("url", url);
}

void WebViewItem::OnDocumentReady() {
  DocumentReady.Raise();
}

void WebViewItem::OnLoadEnded(bool succeeded) {
  LoadEnded.Raise(succeeded);
}

void WebViewItem::OnConsoleLine(const QString& line) {
  if (line.startsWith(kMessageMark)) return MessageEmitted.Raise(line.mid(kMessageMark.size()));
  // Masking is spared when nobody listens.
  if (ConsoleMessageLogged.HasSubscribers()) ConsoleMessageLogged.Raise(SecretMask::Apply(line));
}

bool WebViewItem::OnScriptDialog(QObject* request) {
  if (IsTextPage() || !isSignalConnected(QMetaMethod::fromSignal(&WebViewItem::scriptDialog))) return false;
  // A frame without an origin is refused: its question would come in the name of the page around it.
  if (request->property("securityOrigin").toUrl().isEmpty()) return false;
  Q_EMIT scriptDialog(request);
  return true;
}

bool WebViewItem::OnFileDialog(QObject* request) {
  if (IsTextPage() || !isSignalConnected(QMetaMethod::fromSignal(&WebViewItem::fileDialog))) return false;
  Q_EMIT fileDialog(request, QUrl::fromLocalFile(QDir::homePath()));
  return true;
}

void WebViewItem::OnScriptResult(int number, const QVariant& result) {
  // The answer is taken out before it is called, so it runs once at most and may itself start a
  // script or load another page.
  if (const auto answer = answers_.take(number))
    Guarded("the answer of a script", [&] { answer(result.toString()); });
}
