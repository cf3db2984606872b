#pragma once

// The launch screen's logo: the site's current one, else the last one that was shown, else the shipped one.

#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/scene/PictureItem.h"
#include "engine/scene/SceneComponent.h"

class SiteBgSiteLogoProcess : public SceneComponent {
 public:
  static constexpr QLatin1String LogoName{"app_logo.png"};
  static constexpr QLatin1String LAST_LOGO_URL{"last_logo_url"};

  Part<PictureItem> LogoImage{this, "LogoImage"};

  // The path that the site data names.
  void InjectLogoMain(const QString& logoMain) { logoMain_ = logoMain; }
  // Without it only the shipped logo shows.
  void SetUseLogoApi(bool value) { isUseLogoApi_ = value; }
  void StartLogo() { Forget("the logo", LoadAppLogo()); }
  // Never fails. Of two runs the later one decides what is shown.
  Task<> LoadAppLogo();

 private:
  Task<bool> ShowRemoteLogo(QString url, LatestCall::Ticket run);
  Task<> ShowShippedLogo();
  void Show(const QImage& logo);

  bool isUseLogoApi_ = true;
  QString logoMain_;
  LatestCall runs_;
};
