#include <gtest/gtest.h>

#include "core/api/ApiSettings.h"
#include "services/account/AccountService.h"
#include "services/game/GameService.h"
#include "services/site/AdvertisementService.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"

// Tests that the client's services can read the sandbox's replies.
TEST(ClientServicesTest, ReadTheSandbox) {
  SandboxProcess sandbox;
  Globals::ApiSettings().SetBaseURL(sandbox.Url());

  const auto site = Await(GameService::GetSiteDataAsync());
  ASSERT_TRUE(site->IsSuccess());
  EXPECT_EQ(site->Data->SiteId, "1");
  EXPECT_EQ(site->Data->MainCurrencySign, "₹");
  EXPECT_EQ(site->Data->PhonePattern->MaxLength, 10);
  EXPECT_EQ(site->Data->SiteSettingsModel->LogoMain, "/demo/logo.png");

  const auto banners = Await(AdvertisementService::GetGameTopCarouselList());
  ASSERT_TRUE(banners->IsSuccess());
  EXPECT_EQ(banners->Data->IntervalTime, "4");
  const auto& first = banners->Data->CarouselBannerData->List.at(0);
  EXPECT_EQ(first.UseStatus, "using");
  EXPECT_EQ(first.LinkTarget, LinkTarget::Deposit);
  EXPECT_EQ(first.I18NData.GetDataByLang("hi_IN", "")->Cover, "/demo/banners/welcome_hi_IN.webp");

  const auto captcha = Await(AccountService::GetCaptchaAsync());
  EXPECT_EQ(captcha->Data->CaptchaData->Type, VerificationType::Slider);
  const int gap =
      static_cast<int>(sandbox.Control("GET", "captcha?id=" + captcha->Data->Id)["gapX"].ToInt64());
  CheckCaptchaTrack track{.id = captcha->Data->Id, .bgImageWidth = 600};
  track.trackList = {{0, 0, 0, "down"}, {gap / 2, 0, 200, "move"}, {gap, 0, 400, "up"}};
  EXPECT_TRUE(Await(AccountService::CheckCaptchaAsync(track))->Data);

  const auto code = Await(AccountService::SendSmsVerifyCode("9876543210", "91"));
  EXPECT_TRUE(code->Data->sendSuccess);
  EXPECT_EQ(code->Data->smsLimitType, SmsLimitType::Daily);
}
