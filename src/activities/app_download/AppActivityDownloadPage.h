#pragma once

// For a player who isn't in the app yet: where to get it.

#include "ui/UIComponent.h"

class AppActivityDownloadPage : public UIComponent {
 public:
  // A platform without a link is hidden.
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
