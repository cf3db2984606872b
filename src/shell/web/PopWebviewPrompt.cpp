/*
 * Opens the web popup for an address or a piece of HTML and decides where a tapped link is shown.
 * The ByUrl and ByHtml variants start the same task, ShowPopWebviewPrompt, and do not wait for it.
 * That task hands the new popup to SetHTTPUrl or SetContent.
 */
#include "shell/web/PopWebviewPrompt.h"

#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"

namespace {

// The web view passes for a phone. Sites then send their page for phones, which may hear touches only.
constexpr char kUserAgent[] =
    "Mozilla/5.0 (Linux; Android 6.0.1; Moto G (4)) AppleWebKit/537.36 (KHTML, like Gecko) "
    "Chrome/81.0.4044.129 Mobile Safari/537.36";

// The text may vanish while the popup opens, so it is held by a QPointer and tested after the
// wait. The address is taken by value because the coroutine outlives the call, and keptAlive holds
// the dialog manager until the end.
Task<> OpenAbove(QPointer<QQuickItem> text, QString address) {
  DialogManager& dialogs = UIGlobal::DialogManager();
  const auto keptAlive = dialogs.shared_from_this();
  co_await dialogs.ShowPopWebviewPrompt(address);
  // The popup changes its parent only if the tapped text itself lies within PromptRect.
  if (text && dialogs.IsAlive() && dialogs.PromptRect->isAncestorOf(text))
    dialogs.DialogWndChangeParent(DialogManager::PopWebviewPromptAssetsName, dialogs.PromptRect.Get());
}

}  // namespace

REGISTER_COMPONENT(PopWebviewPrompt);

Task<> DialogManager::ShowPopWebviewPrompt(const QString& url, const QString& content, Action closeAction) {
  return Open<PopWebviewPrompt>(PopWebviewPromptAssetsName, std::move(closeAction),
                                [=](PopWebviewPrompt& popup, Action close) {
                                  // An address wins over content when both are given. The lambda
                                  // holds copies of both, so it does not rely on the caller's
                                  // strings.
                                  if (url.isEmpty()) return popup.SetContent(content, std::move(close));
                                  popup.SetHTTPUrl(url, std::move(close));
                                });
}

void DialogManager::ShowPopWebviewPromptByUrl(const QString& url, Action closeAction) {
  Forget("opening a web prompt", ShowPopWebviewPrompt(url, {}, std::move(closeAction)));
}

void DialogManager::ShowPopWebviewPromptByHtml(const QString& content, Action closeAction) {
  Forget("opening a web prompt", ShowPopWebviewPrompt({}, content, std::move(closeAction)));
}

void WebViewItem::OpenLink(const QString& address) {
  LobbyScene* const lobby = LobbyScene::Instance();
  // A text within the lobby opens the lobby's web window, and only texts elsewhere, such as in
  // popups, go on to the web popup.
  if (lobby && lobby->Object()->isAncestorOf(this)) return lobby->OpenWebViewWndByUrl(address);
  // Only one web popup can be open, so its own text gives way to the link's page.
  if (UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopWebviewPromptAssetsName))
    return LoadUrl(address);
  Forget("opening a text's link", OpenAbove(this, address));
}

void PopWebviewPrompt::SetHTTPUrl(const QString& url, Action closeAction) {
  BindClose(std::move(closeAction));
  // The script and the handler for addresses that are no page are set before ShowUrl, so that both
  // are in place when loading begins.
  WebViewHost->PageScript = QUrl(QStringLiteral("qrc:/Shell/PhoneTouches.js"));
  Keep(OutsidePage::TakeWhatIsNoPage(*WebViewHost, url, [this] { Close(); }));
  WebViewHost->ShowUrl(url, kUserAgent);
}

void PopWebviewPrompt::SetContent(const QString& content, Action closeAction) {
  // Bound before the content is tested, so that an empty popup can be closed too.
  BindClose(std::move(closeAction));
  if (!content.isEmpty()) WebViewHost->ShowFragment(content);
}
