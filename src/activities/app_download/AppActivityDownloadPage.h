#pragma once

// The card with the links to the app, for a player who doesn't play in it yet.

#include "ui/UIComponent.h"

class AppActivityDownloadPage : public UIComponent {
 public:
  // A platform without a link is hidden. Nothing in the client gives it any links.
  void SetData(const QString& androidUrl, const QString& iOSUrl);

 protected:
  void OnCreate() override;

 private:
  struct Platform {
    Part<QQuickItem> Block;
    Part<ButtonItem> DownloadBtn;
    Part<ButtonItem> CopyBtn;
    QString Url;
  };

  Platform android_{
      {this, "AndroidAPPObj"}, {this, "AndroidDownloadBtn"}, {this, "CopyAndroidDownloadUrlBtn"}};
  Platform iOS_{{this, "IOSAPPObj"}, {this, "IOSDownloadBtn"}, {this, "CopyIOSDownloadUrlBtn"}};
};
