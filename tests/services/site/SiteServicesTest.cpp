#include "core/common/DeviceUtils.h"
#include "services/ServiceCaches.h"
#include "services/site/AdvertisementService.h"
#include "services/site/CommonService.h"
#include "services/site/CommunityService.h"
#include "services/site/FCMService.h"
#include "support/fixtures/ServiceTable.h"

TEST_F(SandboxServices, AdvertisementCalls) {
  using namespace AdvertisementService;
  EXPECT_TRUE(Await(GetPlayerPopUpDatas())->Data.empty());
  LogIn();
  const auto hasBanners = [](const auto& carousel) {
    EXPECT_EQ(carousel->CarouselBannerData->List.size(), 4);
  };
  Expect("GET /cms-api/playerCarousel/gameTopCarouselList", {}, GetGameTopCarouselList(), hasBanners);
  Expect("GET /cms-api/playerCarousel/accountCarouselList", {}, GetAccountCarouselList(), hasBanners);
  Expect("GET /cms-api/playerCarousel/list.html", {}, GetBannerListAsync(),
         [](const auto& page) { EXPECT_EQ(page->List.at(0).LinkTarget, LinkTarget::Deposit); });
  Expect("GET /cms-api/playerCarousel/intervalTime.html", {}, GetPlayerCarouselIntervalTime(),
         [](const QString& seconds) { EXPECT_EQ(seconds, "4"); });
  Expect("GET /cms-api/playerPopUp/list", {}, GetPlayerPopUpDatas(),
         [](const auto& popUps) { EXPECT_EQ(popUps.at(1).LinkTarget, LinkTarget2::Jackpot); });
  Sandbox.Control("PUT", "popups", JsonValue::Object({{"popUpType", "onceADay"}}));
  Expect("GET /cms-api/playerPopUp/config", {}, GetPlayerPopUpConfigData(),
         [](const auto& config) { EXPECT_EQ(config->PopUpType, PopUpTypeEnum::OnceADay); });
  Expect("POST /activity-api/activity/homePop.html", {}, GetPopupAds(), [](const auto& ads) {
    EXPECT_EQ(Await(ApiOperation::Create(ads.at(0).ActivityPopImage)->Get())->Status, 200);
  });
  EXPECT_EQ(Await(CommonService::GetHTTPErrorSiteInfoAsync())->TimeZone, "GMT+05:30");
}

TEST_F(SandboxServices, CommunityLinksAreKeptUntilTheCachesAreCleared) {
  using namespace CommunityService;
  const QString path = "/merchant-api/community/communityList";
  Expect("GET " + path, {}, GetCommunityListAsync(),
         [](const auto& links) { EXPECT_EQ(links.at(0).IconId, "Telegram"); });
  Expect("GET /merchant-api/community/communityPromotionList", {}, GetCommunityPromotionListAsync(),
         [](const auto& links) { EXPECT_EQ(links.at(0).IconId, "Whatsapp"); });
  Clock::Instance().SetManual(Clock::Instance().Now() + std::chrono::days(400));
  Await(GetCommunityListAsync());
  EXPECT_EQ(Sandbox.RequestCount(path), 1);
  ServiceCaches::Clear();
  Await(GetCommunityListAsync());
  EXPECT_EQ(Sandbox.RequestCount(path), 2);
}

TEST_F(SandboxServices, APushTokenIsRegisteredOnlyWhenThereIsOne) {
  const QString path = "/merchant-api/deviceNotification/registerFcmToken";
  Await(FCMService::DeviceFcmTokenRegisterRequest(""));
  EXPECT_EQ(Sandbox.RequestCount(path), 0);

  Sandbox.AddFault(JsonValue::Object({{"path", path}, {"body", "<html>"}}));
  EXPECT_NO_THROW(Await(FCMService::DeviceFcmTokenRegisterRequest("abc")));
  ExpectRequest("POST " + path,
                {R"({"deviceFcmToken":"abc","deviceNo":")" + DeviceUtils::GetDeviceIdMD5Hash() + R"("})"});
}

using MaintenancePage = ServiceFixture;

TEST_F(MaintenancePage, IsAskedForAsAFormAndCountsWhateverItsStatus) {
  Server.Reply("/__vaho/siteInfo.html",
               {.Status = 404, .Body = R"({"maintenanceEndTime":60,"templateCode":"unknown"})"});
  const auto site = Await(CommonService::GetHTTPErrorSiteInfoAsync());
  EXPECT_EQ(site->EndTimeTimestamp, 60);
  EXPECT_EQ(site->TemplateCode, TemplateCodeType::Iddefault);
  EXPECT_TRUE(Server.Last().Headers.value("content-type").startsWith("application/x-www-form-urlencoded"));
}
