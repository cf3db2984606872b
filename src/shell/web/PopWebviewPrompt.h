#pragma once

// A popup that shows a web page, such as the customer service's, or a piece of HTML.

#include "ui/BasePopup.h"
#include "ui/web/CanvasWebViewHost.h"

class PopWebviewPrompt : public BasePopup {
 public:
  Part<CanvasWebViewHost> WebViewHost{this, "WebViewHost"};

  void SetHTTPUrl(const QString& url, Action closeAction);
  // Without content the popup says that there is nothing to show.
  void SetContent(const QString& content, Action closeAction);
};
