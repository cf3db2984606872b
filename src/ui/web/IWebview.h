#pragma once

// A body text from the server that may be HTML: plain text goes into a text element, markup into a web view.
// Windows have it through BaseCanvasUsedWebviewWnd, popups and panels through NormalUsedWebview.

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "ui/web/CanvasWebViewHost.h"
#include "ui/web/WebViewHtmlSyntax.h"

// Whether a popup is open that this object is no part of. Defined in shell/popups/DialogManager.cpp.
bool IsBelowAPopup(const QQuickItem* object);

class IWebview {
 public:
  virtual ~IWebview() = default;

  Part<QQuickItem> originTextObj;
  Part<CanvasWebViewHost> WebViewHost;
  QString DefaultBackgroundColorKey = WebViewHtmlSyntax::kBackgroundColorKey;
  QString DefaultFontColorKey = WebViewHtmlSyntax::kFontColorKey;

  // Whether the text holds HTML. Colour tags alone don't count.
  static bool IsHtml(const QString& content);
  // A baseFontSize of -1 is taken from originText.
  void IsContainHTML(TextItem* originText, const QString& content, int baseFontSize = -1);
  virtual void SetWebView(const QString& content, int baseFontSize);
  // The page's size for a text element's.
  static int BaseFontSizeOf(const TextItem& text);

  // Keeps the web view hidden.
  bool ForceDisable() const { return forceDisable_; }
  void SetForceDisable(bool disable);

 protected:
  explicit IWebview(SceneComponent* owner)
      : originTextObj(owner, "originTextObj", Optional), WebViewHost(owner, "WebViewHost"), owner_(owner) {}

 private:
  SceneComponent* owner_;
  bool forceDisable_ = false;
};
