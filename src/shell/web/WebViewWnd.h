#pragma once

// A full-screen window that shows a web page, or a piece of HTML, under a title.

#include "ui/BaseCanvasWnd.h"
#include "ui/loading/LoadingScope.h"
#include "ui/web/IWebview.h"

class WebViewWnd : public BaseCanvasWnd {
 public:
  Part<TextItem> TitleText{this, "TitleText"};
  Part<CanvasWebViewHost> WebViewHost{this, "WebViewHost"};

  // The overlay stays until the page has loaded or failed, and at most 15 s.
  void SetHTTPUrl(const QString& url, Action closeAction, const QString& title);
  // Without content the window says that there is nothing to show.
  void SetContent(const QString& content, Action closeAction, const QString& title);

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void EndCover();

  Subscription loadEnd_;
  std::optional<LoadingScope> cover_;
  ClockTimer patience_;
};
