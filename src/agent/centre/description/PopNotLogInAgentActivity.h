#pragma once

// A popup with the pictures of the agent activity's description. A visitor gets it in place of the agent
// centre, an agent as its help.

#include "ui/BasePopup.h"
#include "ui/web/CanvasWebViewHost.h"

class PopNotLogInAgentActivity : public BasePopup {
 public:
  Part<CanvasWebViewHost> HostWebView{this, "WebViewHost"};

  // Loads the description. The popup closes again when there is none.
  void SetData(const QString& activityId, Action closeAction);

  // The description's pictures as new tags with nothing but a source, each on its line. The source is a
  // relative, http or https address, or the picture itself.
  static QString PictureTags(const QString& description);
  static QString GetHtmlSyntax(const QString& pictureTags);

 private:
  Task<> Load(QString activityId);
  void SetWebView(const QString& description);

  Property<bool> hasNoPictures_{this, "bare"};
};
