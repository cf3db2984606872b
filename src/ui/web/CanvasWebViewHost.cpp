/*
 * Takes a web view through loading to a shown or failed page and fits it to its content. Each Show
 * call hands its load to Begin, which stores it for Retry and starts it. Engine events, or a paint
 * check once patience runs out, lead through OnPage to Enter, which sets the state, updates
 * visibility and notifies. A text page inside a scroll view is measured by script, and the answer
 * becomes the implicit height. Messages from the page's script then move that scroll view.
 */
#include "ui/web/CanvasWebViewHost.h"

#include <QQuickWindow>
#include <QScreen>

#include "engine/scene/ItemRegistry.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/web/ContentSize.h"
#include "ui/web/MouseCover.h"
#include "ui/web/WebViewHtmlSyntax.h"

REGISTER_ITEM(CanvasWebViewHost, "WebViewHost");

namespace {

// A page needs a moment to lay itself out for a new width.
constexpr int kRefitMilliseconds = 250;

// The pause between two paint checks, once the first one after kPatienceMilliseconds has been
// made.
constexpr int kPaintLookMilliseconds = 500;

// A page has begun when the engine has drawn something of it. That it holds words isn't enough: it may still
// wait for its style.
constexpr char kHasBegunScript[] = "performance.getEntriesByName('first-contentful-paint').length > 0";

// For a page outside a scroll view. The style of WebViewHtmlSyntax hides the overflow, so without
// this a page longer than its view couldn't be scrolled.
constexpr char kScrollItselfScript[] = R"(
document.documentElement.style.overflow = 'scroll';
document.documentElement.style.height = '100vh';
document.body.style.overflow = 'scroll';
document.body.style.height = '100vh';)";

// If the browser panned by itself, it would cancel the touch and the page's script would get no
// more moves to report.
constexpr char kNoPanningScript[] = R"(
document.documentElement.style.touchAction = 'none';
document.body.style.touchAction = 'none';)";

// The page is at least as high as its view by its style, which must not count: the view could never shrink.
constexpr char kMeasureScript[] = R"(
(function () {
  const body = document.body, root = document.documentElement;
  body.style.minHeight = root.style.minHeight = '0';
  const cssHeight = Math.max(body.scrollHeight, body.offsetHeight, root.offsetHeight,
                             body.getBoundingClientRect().height, root.getBoundingClientRect().height);
  const dpr = window.devicePixelRatio || 1;
  return JSON.stringify({cssHeight, physicalHeight: cssHeight * dpr, devicePixelRatio: dpr,
                         screenCssHeight: screen.height});
})())";

struct WebviewMessageData {
  QString type;
  float deltaY = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("type", &WebviewMessageData::type), Field("deltaY", &WebviewMessageData::deltaY));
  }
};

}  // namespace

CanvasWebViewHost::CanvasWebViewHost(QQuickItem* parent) : WebViewItem(parent) {
  // A document that becomes ready after a failure keeps the state Failed, so the failure isn't
  // covered by a shown page.
  subscriptions_ = {
      DocumentReady.Subscribe([this] { OnPage(state_ == Failed ? Failed : Ready); }),
      LoadEnded.Subscribe([this](bool succeeded) { OnPage(succeeded ? Ready : Failed); }),
      MessageEmitted.Subscribe([this](const QString& message) { OnMessageReceived(message); }),
  };
}

void CanvasWebViewHost::ShowUrl(const QString& address, const QString& userAgent, const WebHeaders& headers) {
  // The arguments are captured by copy, since Retry may run this load long after the call has
  // returned.
  Begin([=, this] { LoadUrl(address, userAgent, headers); });
}

void CanvasWebViewHost::ShowProviderHtml(const QString& page) {
  Begin([=, this] { LoadProviderHtml(page); });
}

void CanvasWebViewHost::ShowFile(const QString& path) {
  Begin([=, this] { LoadFile(path); });
}

void CanvasWebViewHost::ShowHtml(const QString& page) {
  Begin([=, this] { LoadHtml(page); });
}

void CanvasWebViewHost::ShowFragment(const QString& content) {
  using namespace WebViewHtmlSyntax;
  ShowHtml(GetHtmlSyntax(content, kBackgroundColorKey, kFontColorKey, {}, {}, {}, {}, kFontSize));
}

void CanvasWebViewHost::Retry() {
  if (load_) Begin(load_);
}

// Loading is set before load() runs, and Enter gets state_ rather than Loading, so an event raised
// during load() isn't overwritten. The parameter is a copy: Retry passes load_ itself, and the
// running function must outlive a change of that member.
void CanvasWebViewHost::Begin(std::function<void()> load) {
  EndDrag();
  load_ = load;
  state_ = Loading;
  patience_ = Clock::Instance().After(kPatienceMilliseconds, [this] { LookIfBegun(); });
  load();
  Enter(state_);
}

// Looks again and again, since a page that was hidden so far is drawn a moment later.
void CanvasWebViewHost::LookIfBegun() {
  if (state_ != Loading) return;
  // The answer may come after the state has moved on, so the callback asks for Loading again.
  ExecuteJavaScript(kHasBegunScript, [this](const QString& hasBegun) {
    if (state_ == Loading && hasBegun == "true") OnPage(Ready);
  });
  // Planned without waiting for the answer. The chain ends at the first look that finds another
  // state than Loading.
  patience_ = Clock::Instance().After(kPaintLookMilliseconds, [this] { LookIfBegun(); });
}

void CanvasWebViewHost::Clear() {
  EndDrag();
  Unload();
  // Without a stored load, Retry does nothing until the next Show call.
  load_ = nullptr;
  floatingButtonsHidden_.End();
  Enter(Empty);
}

// Called once when the text can be read, and again when the pictures have taken their room.
void CanvasWebViewHost::OnPage(PageState state) {
  if (state == Ready && IsTextPage()) AdaptiveSize();
  Enter(state);
}

void CanvasWebViewHost::Enter(PageState state) {
  state_ = state;
  UpdateShown();
  Q_EMIT PageStateChanged();
}

void CanvasWebViewHost::SetHiddenWhile(std::function<bool()> rule) {
  // A later rule only replaces the stored one. A second connection would run UpdateShown twice for
  // each frame.
  const bool isFirst = !std::exchange(hiddenWhile_, std::move(rule));
  if (isFirst && window())
    connect(window(), &QQuickWindow::afterAnimating, this, &CanvasWebViewHost::UpdateShown);
}

void CanvasWebViewHost::UpdateShown() {
  // The rule is asked only in the state Ready; in the others the page is hidden anyway.
  SetPageShown(state_ == Ready && !(hiddenWhile_ && hiddenWhile_()));
}

void CanvasWebViewHost::HideFloatingButtons() {
  floatingButtonsHidden_ = FloatingLayer::HideForWebPage();
}

void CanvasWebViewHost::AdaptiveSize() {
  scrollRect_ = ScrollViewItem::Around(this);
  // With no scroll view around, scrollRect_ is null, which also turns off the refit by width and
  // the handling of messages.
  if (!scrollRect_) return ExecuteJavaScript(kScrollItselfScript);
  if (!mouseCover_) mouseCover_ = new MouseCover(this);
  // An explicit height takes precedence over the implicit one, so a measurement would have no
  // effect here.
  if (heightValid()) {
    Console::Error(QStringLiteral("物件 ： %1 沒有設定到Layoutmenet組件").arg(objectName()));
  } else {
    ExecuteJavaScript(kMeasureScript, [this](const QString& measurement) { TakeHeight(measurement); });
  }
  ExecuteJavaScript(kNoPanningScript);
}

void CanvasWebViewHost::TakeHeight(const QString& measurement) {
  if (!window()) return;
  const double scale = window()->effectiveDevicePixelRatio();
  const auto size = Json::Read<ContentSize>(measurement.toUtf8());
  const double height = size.HeightIn(scale, window()->screen()->size().height() * scale);
  // Rounded up so that the last line isn't cut: 333.4 CSS pixels at a ratio of 1.5 are 500.1
  // device pixels, at a scale of 1.5 again 333.4 units, and so 334. A result of 0 keeps the former
  // height.
  if (height > 0) setImplicitHeight(std::ceil(height));
}

void CanvasWebViewHost::geometryChange(const QRectF& now, const QRectF& before) {
  WebViewItem::geometryChange(now, before);
  // Only a new width counts. TakeHeight changes the height itself, and answering that would
  // measure in a circle.
  if (!scrollRect_ || !IsTextPage() || now.width() == before.width()) return;
  refit_ = Clock::Instance().After(kRefitMilliseconds, [this] { AdaptiveSize(); });
}

void CanvasWebViewHost::OnMessageReceived(const QString& message) {
  if (!scrollRect_) return;
  WebviewMessageData data;
  try {
    // A message that can't be read as JSON is dropped without a change to the drag.
    data = Json::Read<WebviewMessageData>(message.toUtf8());
  } catch (const JsonError&) {
    return;
  }
  if (data.type == "dragStart") {
    isDraggingFromWeb_ = true;
    scrollRect_->SetElastic(false);
  } else if (data.type == "dragEnd") {
    EndDrag();
  } else if (data.type == "grown") {
    AdaptiveSize();
  } else if (data.type == "callDrag" && isDraggingFromWeb_) {
    // Despite its name deltaY is a velocity per second, already negated and smoothed by the page's
    // script. The sideways velocity stays as it is.
    scrollRect_->SetVelocity({scrollRect_->Velocity().x(), data.deltaY});
  }
}

void CanvasWebViewHost::EndDrag() {
  // Begin and Clear call this too, since a page that is replaced in the middle of a drag can't
  // send its dragEnd. Without a drag it does nothing.
  if (std::exchange(isDraggingFromWeb_, false) && scrollRect_) scrollRect_->SetElastic(true);
}
