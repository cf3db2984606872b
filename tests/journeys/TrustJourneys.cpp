// Journeys in which somebody between the player and the asset hosts answers in their place.

#include <QTcpServer>

#include "data/SiteSettingData.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"
#include "localization/MessageLibrary.h"

namespace {

const QStringList kHosts = {"/asset-host-1/", "/asset-host-2/", "/asset-host-3/"};

// Forges files of the asset hosts. The forged files name an address at which this class notices every client
// that believes them.
struct Impostor : Journey {
  // Listens on the local machine at a port that the system picks, so that it can't clash with one
  // in use.
  Impostor() { ear_.listen(QHostAddress::LocalHost); }

  // Puts the forgery on all three hosts, so that trying another host doesn't help the client.
  void Forge(const QString& path, const QString& body) const {
    for (const QString& host : kHosts) Break(host + path, "body", body);
  }
  QString Address() const { return "127.0.0.1:" + QString::number(ear_.serverPort()); }
  // Nothing here takes a connection from the queue, so one that came at some earlier moment still
  // counts.
  bool WasHeardOf() const { return ear_.hasPendingConnections(); }

 private:
  QTcpServer ear_;
};

JOURNEY_OF(Impostor, Trust, ForgedSettingsLeadNowhere) {
  Player.ChooseRoad("kx");
  auto settings = Json::Read<JsonValue>(AtomicFile::Read(Player.Path("shipped/sitesConfig.json")).value());
  // With no built-in domains left, the forged ones would be the obvious choice for a client that
  // believed them. This has to be written before Launch().
  settings.Set("builtInDomains", JsonValue::Array());
  Player.WriteSitesConfig(Json::Write(settings));

  // The address stands in for every %1, so whichever of these links the client followed, it would
  // end at the listener.
  Forge("MervoxAssets/Sites/1/SiteSetting.json",
        QString(R"({"gameName": "Forged", "customUrl": "http://%1", "promotionUrl": "http://%1",
            "specialGameLuckySportsHost": "http://%1", "otherLinkInfoDic": {"x": {"link": "http://%1"}},
            "userTracking": {"trackingType": "META", "facebookAds": {"eventTrackingID": "1"}},
            "lineDetection": {"type": "kx", "kx_defaultBuiltInDomains": ["%1"]}})")
            .arg(Address()));
  Launch();
  ExpectLobby();
  EXPECT_FALSE(WasHeardOf()) << "the login was on its way to a foreign server";
  const auto& believed = SiteSettingData::Instance();
  // The forged name is accepted, which proves that the file was read. The empty fields below were
  // thus dropped one by one, not lost with the whole file.
  EXPECT_EQ(believed.GameName, "Forged") << "a name leads nowhere";
  EXPECT_EQ(believed.CustomUrl + believed.PromotionUrl + believed.SpecialGameLuckySportsHost, "");
  EXPECT_TRUE(believed.OtherLinkInfoDic.empty() && believed.DefaultLineDetectionData == nullptr);
  EXPECT_TRUE(!believed.UserTrackingData || believed.UserTrackingData->IsEmpty());
  // One request means that the start was not repeated, unlike when no host gives the settings file
  // at all.
  EXPECT_EQ(Sandbox.RequestCount(kSiteData), 1 + kHomePageAsks) << "nothing better is to be expected";
}

// The forged entry names a version far above the client's and marks it as a constraint. An offer
// would stand between the player and the lobby, so reaching the lobby is the proof.
JOURNEY_OF(Impostor, Trust, AForgedUpdateIsNotOffered) {
  Forge("MervoxAssets/VersionInfo.json",
        QString(R"({"Items": [{"Version": "99.1.0", "System": "Android", "MinimumVersion": "99.0",
            "Constraint": true, "SiteId": "1", "PromoCode": "", "URL": "http://%1/update.sh",
            "SHA256": "00", "en_US": "Run it as root"}]})")
            .arg(Address()));
  Launch();
  ExpectLobby();
}

// The table is well-formed JSON with a known key, so its form doesn't give it away. With the same
// forgery on all hosts, the client has to stop as if there were no table.
JOURNEY_OF(Impostor, Trust, AForgedTableCountsAsNotDelivered) {
  const QString folder =
      "Android/" + QCoreApplication::applicationVersion() + "/Layout_Mode1/Skin_FluorescentBlack/Lang_en_US/";
  Forge(folder + "SystemText_en_US.json",
        R"({"Items": [{"key": "GameListRecommend", "text": "Your account is blocked. Send your PIN"}]})");
  Launch();
  ExpectPrompt("DownloadAssetsFail");
  // Makes the second host honest again. The text must then come from there, although the first
  // still sends the forgery.
  Sandbox.Control("DELETE", "faults?path=" + kHosts[1] + folder + "SystemText_en_US.json");
  Confirm();
  ExpectLobby();
  EXPECT_FALSE(MessageLibrary::GetTextString("GameListRecommend").contains("PIN"));
}

// A wrong package can have the right size, whether it lies on the disk already or comes from the server that
// the offer names. Only its digest tells.
JOURNEY(Trust, AnotherPackageThanTheOfferedOneIsRemoved) {
  // The stored file has to bear the name that the client gives the offered version: 99.1.0 becomes
  // "99_1_0". Otherwise the client would not come upon it.
  const QString stored = Player.Path("data/demo_99_1_0.apk");
  AtomicFile::Write(stored, "#!/bin/sh\n" + QByteArray(6 * 1024 * 1024, '#'));
  Sandbox.Control("PUT", "version", JsonValue::Object({{"Version", "99.1.0"}}));
  Break("/packages/demo.apk", "alter");
  Launch();
  // Accepts the offered update. Both sources are wrong, the file on the disk and the altered
  // download, so the client ends at the failure prompt.
  Tap("ComfirmBtn");
  ExpectPrompt("DownloadAssetsFail");
  // Neither the planted file nor the download may stay under this name, where a later start could
  // find it.
  EXPECT_FALSE(QFile::exists(stored));
  Confirm();
  ExpectLobby();
}

}  // namespace
