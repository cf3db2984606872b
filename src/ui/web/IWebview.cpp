/*
 * Puts a body text into a text element or, if it holds HTML, into the web view, and hides the
 * other of the two. IsContainHTML chooses; SetWebView builds the page and gives the host the rule
 * for hiding it.
 */
#include "ui/web/IWebview.h"

#include "localization/RichText.h"
#include "ui/text/HtmlToRichText.h"

namespace {

constexpr int kTextToPageSize = -11;
constexpr int kSmallestReadableSize = 11;

}  // namespace

bool IWebview::IsHtml(const QString& content) {
  return HtmlToRichText::IsHtml(content);
}

void IWebview::IsContainHTML(TextItem* originText, const QString& content, int baseFontSize) {
  if (IsHtml(content)) {
    if (baseFontSize == -1 && originText) baseFontSize = BaseFontSizeOf(*originText);
    return SetWebView(content, baseFontSize < 1 ? WebViewHtmlSyntax::kFontSize : baseFontSize);
  }
  if (!originText) return;
  RichText::Show(*originText, content);
  if (originTextObj) originTextObj->setVisible(true);
  WebViewHost->Clear();
  WebViewHost->setVisible(false);
}

// A text of 26 pixels gives a page size of 15. One of 20 would give 9, which is below 11, so the
// default size is taken.
int IWebview::BaseFontSizeOf(const TextItem& text) {
  const int size = text.font().pixelSize() + kTextToPageSize;
  return size < kSmallestReadableSize ? WebViewHtmlSyntax::kFontSize : size;
}

void IWebview::SetWebView(const QString& content, int baseFontSize) {
  if (originTextObj) originTextObj->setVisible(false);
  WebViewHost->setVisible(true);
  WebViewHost->HideFloatingButtons();
  // The owner is checked first, because the rule may still be asked when the owner is gone and
  // forceDisable_ with it.
  WebViewHost->SetHiddenWhile([this, weak = owner_->weak_from_this()] {
    const auto owner = weak.lock();
    return !owner || !owner->IsAlive() || forceDisable_ || IsBelowAPopup(owner->Object());
  });
  WebViewHost->ShowHtml(WebViewHtmlSyntax::VideoDisplay(WebViewHtmlSyntax::GetHtmlSyntax(
      content, DefaultBackgroundColorKey, DefaultFontColorKey, {}, {}, {}, {}, baseFontSize)));
}

void IWebview::SetForceDisable(bool disable) {
  forceDisable_ = disable;
  WebViewHost->UpdateShown();
}
