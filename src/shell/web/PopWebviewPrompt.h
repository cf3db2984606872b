#pragma once

// A popup that shows a web page, such as the customer service's, or a piece of HTML.

#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "ui/web/CanvasWebViewHost.h"

class PopWebviewPrompt : public SceneComponent {
 public:
  using Action = std::function<void()>;

  Part<ButtonItem> BackgroundBtn{this, "BackgroundButton"};
  Part<ButtonItem> CloseBtn{this, "CloseButton"};
  Part<CanvasWebViewHost> WebViewHost{this, "WebViewHost"};
  Action CloseAction;

  void SetHTTPUrl(const QString& url, Action closeAction);
  // Without content the popup says that there is nothing to show.
  void SetContent(const QString& content, Action closeAction);
  void ClickCloseBtn();

 protected:
  void OnCreate() override;

 private:
  std::vector<Subscription> taps_;
};
