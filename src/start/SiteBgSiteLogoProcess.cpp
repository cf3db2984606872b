#include "start/SiteBgSiteLogoProcess.h"

#include "app/UIGlobal.h"
#include "core/assets/FilePathMgr.h"
#include "data/LobbyGameListData.h"
#include "engine/storage/Paths.h"
#include "engine/storage/Preferences.h"
#include "ui/pictures/PngOrWebplToTexture.h"

REGISTER_COMPONENT(SiteBgSiteLogoProcess);

Task<> SiteBgSiteLogoProcess::LoadAppLogo() {
  const LatestCall::Ticket run = runs_.Begin();
  const QString current = logoMain_.isEmpty() ? QString() : FilePathMgr::GetFullImaegPath(logoMain_);
  const QString url = current.isEmpty() ? Preferences::GetString(LAST_LOGO_URL) : current;
  bool isShown = false;
  if (isUseLogoApi_ && !url.isEmpty()) isShown = co_await ShowRemoteLogo(url, run);
  if (isShown && !current.isEmpty()) {
    Preferences::SetString(LAST_LOGO_URL, current);
    Preferences::Save();
  }
  if (!isShown && LogoImage && !LogoImage->HasPicture()) co_await ShowShippedLogo();
}

Task<bool> SiteBgSiteLogoProcess::ShowRemoteLogo(QString url, LatestCall::Ticket run) {
  try {
    const QImage logo = co_await PngOrWebplToTexture::LoadPngTextureFast(url);
    if (logo.isNull() || !run.IsLatest()) co_return false;
    Show(logo);
    co_return true;
  } catch (...) {
    LogError("the site's logo", std::current_exception());
    co_return false;
  }
}

Task<> SiteBgSiteLogoProcess::ShowShippedLogo() {
  const QString path = Paths::Shipped() + '/' + LogoName;
  const QImage logo = co_await PngOrWebplToTexture::LoadTextureFromFileAsync(path);
  if (logo.isNull()) co_return Console::Error(QStringLiteral("the logo can't be read: ") + path);
  if (LogoImage && !LogoImage->HasPicture()) Show(logo);
}

// Shows the logo here and keeps it for the lobby, also when it arrives after this scene has ended.
void SiteBgSiteLogoProcess::Show(const QImage& logo) {
  LobbyGameListData::Instance().LogoSprite = logo;
  if (LogoImage) LogoImage->SetImage(logo);
}

void SiteBgSiteLogoProcess::StartBackground() {
  if (QFile::exists(Paths::Shipped() + '/' + BackgroundName)) Forget("the launch background", LoadAppBG());
}

Task<> SiteBgSiteLogoProcess::LoadAppBG() {
  const QString path = Paths::Shipped() + '/' + BackgroundName;
  const QImage picture = co_await PngOrWebplToTexture::LoadTextureFromFileAsync(path);
  if (picture.isNull()) Console::Error(QStringLiteral("the launch background can't be read: ") + path);
  BackgroundImage->SetImage(picture);
  BackgroundImage->setVisible(!picture.isNull() && !launchPage_);
}

Task<> SiteBgSiteLogoProcess::LoadingLaunchPageDynamicAddressable(QString name) {
  SceneObject* const page = co_await UIGlobal::LoadObject(name, LaunchPageDynamicParent.Get(), true);
  if (!page) co_return;
  if (launchPage_) launchPage_->Destroy();
  launchPage_ = page;
  BackgroundImage->setVisible(false);
}
