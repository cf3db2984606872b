/*
 * Opens the lobby's web window with a page or a piece of HTML. A page is loaded under a cover,
 * which goes when the load ends, when patience runs out or when the window is destroyed, whichever
 * is first. All three go through EndCover. HTML needs neither cover nor timer.
 */
#include "shell/web/WebViewWnd.h"

#include "engine/OutsideAddress.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(WebViewWnd);

Task<> LobbyScene::OpenWebViewWnd(const QString& url, const QString& content, Action closeAction,
                                  const QString& title) {
  return OpenWnd<WebViewWnd>(LobbyWindows::WebViewWndAssets, std::move(closeAction),
                             [=](WebViewWnd& window, Action back) {
                               if (url.isEmpty()) return window.SetContent(content, std::move(back), title);
                               window.SetHTTPUrl(url, std::move(back), title);
                             });
}

void LobbyScene::OpenWebViewWndByUrl(const QString& url, Action closeAction, const QString& title) {
  // OpenOrHandOver is asked only about addresses that the web view does not take. If it returns
  // false, the window is opened with the address after all.
  if (!OutsideAddress::ForWebView(url) && OutsidePage::OpenOrHandOver(url)) return;
  Forget("opening a web page", OpenWebViewWnd(url, {}, std::move(closeAction), title));
}

void LobbyScene::OpenWebViewWndByHtml(const QString& content, Action closeAction, const QString& title) {
  Forget("opening a web page", OpenWebViewWnd({}, content, std::move(closeAction), title));
}

void WebViewWnd::OnCreate() {
  WebViewHost->SetHiddenWhile([] { return IsBelowAPopup(nullptr); });
}

void WebViewWnd::SetHTTPUrl(const QString& url, Action closeAction, const QString& title) {
  TitleText->SetText(title);
  BindBack(std::move(closeAction), Swipe::StaysWithPage);
  WebViewHost->HideFloatingButtons();
  cover_.emplace();
  // Without this limit, a page that never reports the end of its load would stay covered.
  patience_ = Clock::Instance().After(CanvasWebViewHost::kPatienceMilliseconds, [this] { EndCover(); });
  // Subscribed before ShowUrl, so that the end of the load cannot be missed. A failed load is
  // logged and uncovers the window as well.
  loadEnd_ = WebViewHost->LoadEnded.Subscribe([this](bool succeeded) {
    if (!succeeded) Console::Error(QStringLiteral("WebViewWnd SetHTTPUrl. Msg: the page did not load"));
    EndCover();
  });
  Keep(OutsidePage::TakeWhatIsNoPage(*WebViewHost, url, [this] { Close(); }));
  WebViewHost->ShowUrl(url);
}

// Takes down the timer and the subscription along with the cover, so later loads in the same page
// do not come back here.
void WebViewWnd::EndCover() {
  patience_.Cancel();
  loadEnd_.End();
  cover_.reset();
}

void WebViewWnd::SetContent(const QString& content, Action closeAction, const QString& title) {
  TitleText->SetText(title);
  BindBack(std::move(closeAction), Swipe::StaysWithPage);
  if (!content.isEmpty()) WebViewHost->ShowFragment(content);
}

// Also runs for a window that showed HTML, where EndCover finds nothing started.
void WebViewWnd::OnDestroy() {
  EndCover();
}
