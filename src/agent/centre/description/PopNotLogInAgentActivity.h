#pragma once

// The pictures of the agent activity's description: for a visitor in place of the agent centre, and for an
// agent as its help.

#include "ui/BasePopup.h"
#include "ui/web/CanvasWebViewHost.h"

class PopNotLogInAgentActivity : public BasePopup {
 public:
  Part<CanvasWebViewHost> HostWebView{this, "WebViewHost"};

  // Closes again when there is no description.
  void SetData(const QString& activityId, Action closeAction);

  // New tags that hold nothing but a source, each on its line: relative, http, https or the picture itself.
  static QString PictureTags(const QString& description);
  static QString GetHtmlSyntax(const QString& pictureTags);

 private:
  Task<> Load(QString activityId);
  void SetWebView(const QString& description);

  Property<bool> hasNoPictures_{this, "bare"};
};
