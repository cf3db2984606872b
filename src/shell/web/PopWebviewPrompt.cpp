#include "shell/web/PopWebviewPrompt.h"

#include "shell/popups/DialogManager.h"

namespace {

// Sites answer it with their page for phones, which may hear touches only.
constexpr char kUserAgent[] =
    "Mozilla/5.0 (Linux; Android 6.0.1; Moto G (4)) AppleWebKit/537.36 (KHTML, like Gecko) "
    "Chrome/81.0.4044.129 Mobile Safari/537.36";

}  // namespace

REGISTER_COMPONENT(PopWebviewPrompt);

Task<> DialogManager::ShowPopWebviewPrompt(const QString& url, const QString& content, Action closeAction) {
  return Open<PopWebviewPrompt>(PopWebviewPromptAssetsName, std::move(closeAction),
                                [=](PopWebviewPrompt& popup, Action close) {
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

void PopWebviewPrompt::SetHTTPUrl(const QString& url, Action closeAction) {
  BindClose(std::move(closeAction));
  WebViewHost->PageScript = QUrl(QStringLiteral("qrc:/Shell/PhoneTouches.js"));
  WebViewHost->ShowUrl(url, kUserAgent);
}

void PopWebviewPrompt::SetContent(const QString& content, Action closeAction) {
  BindClose(std::move(closeAction));
  if (!content.isEmpty()) WebViewHost->ShowFragment(content);
}
