#include "core/assets/FilePathMgr.h"

#include <QCoreApplication>

#include "core/api/ApiSettings.h"
#include "core/assets/AddressableLoader.h"
#include "core/common/VersionInfo.h"
#include "engine/storage/Paths.h"

using EnumExtensions::GetEnumDescription;
using EnumExtensions::GetEnumName;

namespace FilePathMgr {

QString ImgCDNPath;
QString SiteTag;

namespace {

QString Joined(const QStringList& segments) {
  return segments.join(QLatin1Char('/'));
}

QString VersionPath() {
  return Joined({AddressableLoader::RemotePath(), QCoreApplication::applicationVersion()});
}

QString LayoutPath() {
  return Joined({VersionPath(), GetEnumName(VersionSetup::Version.UseLayout)});
}

QString SkinPath() {
  return Joined({LayoutPath(), GetEnumName(VersionSetup::Version.UseSkin)});
}

// A picture's name carries the language in which it is drawn.
QString InLanguage(const char* name) {
  return QLatin1String(name) + GetEnumDescription(VersionSetup::Version.UseLanguage) + QStringLiteral(".png");
}

QString PictureBase() {
  return ImgCDNPath.isEmpty() ? Globals::ApiSettings().BaseURL() : ImgCDNPath;
}

bool IsAbsolute(const QString& path) {
  return path.startsWith(QLatin1String("https://")) || path.startsWith(QLatin1String("http://"));
}

bool IsOnFileServer(const QString& path) {
  return path.startsWith(QLatin1String("/fserver"));
}

QString PicturePath(const QString& path, const char* folder) {
  if (IsAbsolute(path)) return path;
  return PictureBase() + (IsOnFileServer(path) ? QString() : QString::fromLatin1(folder)) + path;
}

}  // namespace

QString NormalTemplatesCatalogUrl() {
  return Joined(
      {VersionPath(), QStringLiteral("Layout_Normal/NormalTemplates/catalog_NormalTemplates.json")});
}

QString TemplatesCatalogUrl() {
  return Joined({LayoutPath(), QStringLiteral("Templates/catalog_Templates.json")});
}

QString CommonAssetsCatalogUrl() {
  return Joined({GetAddressableRemoteUseLayoutPath(),
                 QStringLiteral("catalog_CommonAssets_%1.json").arg(QCoreApplication::applicationVersion())});
}

QString LanguageAtlasCatalogUrl() {
  return Joined({GetAddressableRemoteVersionSetupLoadPath(),
                 QStringLiteral("catalog_%1.json").arg(GetEnumName(VersionSetup::Version.UseLanguage))});
}

QString RemoteThemeCatalogUrl() {
  return Joined({SkinPath(), QStringLiteral("Theme/catalog_Theme.json")});
}

QString GetAddressableRemoteVersionSetupLoadPath() {
  return Joined({SkinPath(), GetEnumName(VersionSetup::Version.UseLanguage)});
}

QString GetSystemTextDataPath() {
  return GetAddressableRemoteVersionSetupLoadPath();
}

QString GetSystemColorDataPath() {
  return GetAddressableRemoteVersionSetupLoadPath();
}

QString GetAddressableRemoteUseLayoutPath() {
  return Joined({LayoutPath(), QStringLiteral("CommonAssets")});
}

QString GetPrefabSheetDataPath() {
  return GetAddressableRemoteUseLayoutPath();
}

QString StaticAssetsPath() {
  const QString host = AddressableLoader::HostProvider().Host();
  return host + (host.endsWith(QLatin1Char('/')) ? QString() : QStringLiteral("/")) +
         QStringLiteral("MervoxAssets");
}

QString GetVersionInfoPath() {
  return Joined({StaticAssetsPath(), QStringLiteral("VersionInfo.json")});
}

QString GetSiteSettingPath() {
  return GetSiteImaegPath(QStringLiteral("SiteSetting.json"));
}

QString GetSiteImaegPath(const QString& path) {
  return Joined({StaticAssetsPath(), QStringLiteral("Sites"), SiteTag, path});
}

QString GetLayoutImaegPath(const QString& path) {
  return GetSiteImaegPath(path);
}

QString GetADFullImagePath() {
  const QString name = InLanguage("PopAd_Default_01_");
  return VersionSetup::Version.UseSkin == VersionInfo::Skin::Skin_FluorescentBlack
             ? Joined({StaticAssetsPath(), name})
             : name;
}

QString GetCommissionDescriptionImagePath() {
  return Joined({StaticAssetsPath(), InLanguage("CommissionDescription_")});
}

QString GetHttpErrorImagePath(const QString& code) {
  return Joined({StaticAssetsPath(), code + QStringLiteral(".png")});
}

QString GetGoogleServiceInfoPath() {
  return Joined({Paths::Shipped(), QStringLiteral("GoogleService-Info.plist")});
}

QString GetGoogleServicePath() {
  return Joined({Paths::Shipped(), QStringLiteral("google-services.json")});
}

QString GetFullImaegPath(const QString& url) {
  return PicturePath(url, "/resources/common");
}

QString GetFloatButtonImaegPath(const QString& url) {
  return PicturePath(url, "/fserver/files");
}

QString GetCommunityImaegPath(const QString& url) {
  return PicturePath(url, "");
}

QString GetActivityImaegPath(const QString& url) {
  if (IsOnFileServer(url)) return ImgCDNPath + url;
  return PictureBase() + QStringLiteral("/resources/") + SiteImageTemplateCode() + url;
}

QString GetTemplatesImagePath(const QString& url) {
  return PictureBase() + QStringLiteral("/resources/blue") + url;
}

QString GetChannelImagePath(const QString& path, const QString& channelCode) {
  if (channelCode == QLatin1String("bankcard")) {
    return PictureBase() + QStringLiteral("/mp/webp/deposit/account-icon/bank.webp");
  }
  if (channelCode == QLatin1String("pix") || channelCode == QLatin1String("ustd")) {
    return Joined({PictureBase(), SiteImageTemplateCode(),
                   QStringLiteral("mp/png/deposit/deposit_img_%1.png").arg(channelCode)});
  }
  return path.isEmpty() ? QStringLiteral("/images/channel/%1.png").arg(channelCode.toLower()) : path;
}

}  // namespace FilePathMgr
