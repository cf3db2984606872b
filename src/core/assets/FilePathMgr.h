#pragma once

// Turns the current asset host, the current selection and the site's picture settings into the addresses of
// remote content. Everything is computed at the moment of the call, so a switch shows in the next result.

#include <QString>

namespace FilePathMgr {

extern QString ImgCDNPath;  // named by the site's data. While it is empty, pictures come from the server line
extern QString SiteTag;     // the site id in decimal

inline constexpr char HomeGameSuffix[] = "_en_US";

// Remote catalogues.
QString NormalTemplatesCatalogUrl();
QString TemplatesCatalogUrl();
QString CommonAssetsCatalogUrl();
QString LanguageAtlasCatalogUrl();
QString RemoteThemeCatalogUrl();

// Folders of the downloaded tables.
QString GetAddressableRemoteVersionSetupLoadPath();
QString GetSystemTextDataPath();
QString GetSystemColorDataPath();
QString GetAddressableRemoteUseLayoutPath();
QString GetPrefabSheetDataPath();

// Static files on the asset host.
QString StaticAssetsPath();
QString GetVersionInfoPath();
QString GetSiteSettingPath();
QString GetSiteImaegPath(const QString& path);
QString GetLayoutImaegPath(const QString& path);
QString GetADFullImagePath();
QString GetCommissionDescriptionImagePath();
QString GetHttpErrorImagePath(const QString& code);

// Files shipped with the program.
QString GetGoogleServiceInfoPath();
QString GetGoogleServicePath();

// Pictures by a path that the server sent.
QString GetFullImaegPath(const QString& url);
QString GetFloatButtonImaegPath(const QString& url);
QString GetCommunityImaegPath(const QString& url);
QString GetActivityImaegPath(const QString& url);
QString GetTemplatesImagePath(const QString& url);
QString GetChannelImagePath(const QString& path, const QString& channelCode);

}  // namespace FilePathMgr

// The folder of the site's picture template. Defined in data/SiteSettingData.cpp.
QString SiteImageTemplateCode();
