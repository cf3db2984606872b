#pragma once

// The launch screen's logo: the site's current one, else the last one that was shown, else the shipped one.
// Behind it a site may have a picture or a page of its own.

#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/SceneComponent.h"

class SiteBgSiteLogoProcess : public SceneComponent {
 public:
  static constexpr QLatin1String BackgroundName{"bg_image.png"};
  static constexpr QLatin1String LogoName{"app_logo.png"};
  static constexpr QLatin1String LAST_LOGO_URL{"last_logo_url"};

  Part<PictureItem> LogoImage{this, "LogoImage"};
  Part<PictureItem> BackgroundImage{this, "BackgroundImage", Optional};
  Part<QQuickItem> LaunchPageDynamicParent{this, "LaunchPageDynamicParent", Optional};

  // Sets the path of the site's current logo, which the site data name.
  void InjectLogoMain(const QString& logoMain) { logoMain_ = logoMain; }
  // Whether the site's own logo may show, or only the shipped one. Nothing in the client calls it.
  void SetUseLogoApi(bool value) { isUseLogoApi_ = value; }
  void StartLogo() { Forget("the logo", LoadAppLogo()); }
  // Loads the logo and shows it. Never fails. Of two runs the later one decides what is shown.
  Task<> LoadAppLogo();

  // Loads the shipped background, if the build has one.
  void StartBackground();
  Task<> LoadAppBG();
  // Shows the downloaded template of that key in the background's place. A second call replaces the page.
  Task<> LoadingLaunchPageDynamicAddressable(QString name);

 private:
  Task<bool> ShowRemoteLogo(QString url, LatestCall::Ticket run);
  Task<> ShowShippedLogo();
  void Show(const QImage& logo);

  bool isUseLogoApi_ = true;
  QPointer<SceneObject> launchPage_;
  QString logoMain_;
  LatestCall runs_;
};
