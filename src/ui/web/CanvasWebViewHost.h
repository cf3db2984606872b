#pragma once

// The web view of templates (WebPage in QML): it shows that a page loads, has failed or is missing, and fits
// itself to a page from text. Inside a scroll view leave its height open; elsewhere the page scrolls by
// itself.

#include "engine/Clock.h"
#include "engine/scene/ScrollViewItem.h"
#include "engine/web/WebViewItem.h"

class MouseCover;

class CanvasWebViewHost : public WebViewItem {
  Q_OBJECT
  Q_PROPERTY(PageState pageState READ GetPageState NOTIFY PageStateChanged)
  Q_PROPERTY(bool textPage READ IsTextPage NOTIFY PageStateChanged)

 public:
  enum PageState { Empty, Loading, Ready, Failed };
  Q_ENUM(PageState)

  // A page that loads for longer shows as soon as there is something of it to see. Nor does its window cover
  // the way back any longer.
  static constexpr int kPatienceMilliseconds = 15'000;

  explicit CanvasWebViewHost(QQuickItem* parent = nullptr);

  // The latest call wins.
  void ShowUrl(const QString& address, const QString& userAgent = {}, const WebHeaders& headers = {});
  void ShowProviderHtml(const QString& page);
  void ShowFile(const QString& path);
  // A whole page, as WebViewHtmlSyntax builds it.
  void ShowHtml(const QString& page);
  // A piece of HTML from the server, in a page of the default colours and size.
  void ShowFragment(const QString& content);
  void Clear();
  Q_INVOKABLE void Retry();
  PageState GetPageState() const { return state_; }

  // The rule is asked before each frame that is drawn. While it says so, the page is hidden.
  void SetHiddenWhile(std::function<bool()> rule);
  void UpdateShown();
  // Hides the floating buttons until the host is cleared or destroyed.
  void HideFloatingButtons();

  // Inside a scroll view the host takes the page's height and the page's drags move that view.
  void AdaptiveSize();
  void OnMessageReceived(const QString& message);

 Q_SIGNALS:
  void PageStateChanged();

 protected:
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  void Begin(std::function<void()> load);
  void LookIfBegun();
  void OnPage(PageState state);
  void Enter(PageState state);
  void TakeHeight(const QString& measurement);
  void EndDrag();

  PageState state_ = Empty;
  std::function<void()> load_;
  std::function<bool()> hiddenWhile_;
  QPointer<ScrollViewItem> scrollRect_;
  MouseCover* mouseCover_ = nullptr;
  bool isDraggingFromWeb_ = false;
  ClockTimer refit_;
  ClockTimer patience_;
  Subscription floatingButtonsHidden_;
  std::vector<Subscription> subscriptions_;
};
