/*
 * Checks what the site's configuration does to times, dates, amounts, phone numbers and languages.
 * Most tests parse a small JSON text into a PublicConfig, put it into the shared LobbyGameListData
 * and ask that store for formatted values. Without a configuration the store has to answer with
 * defaults.
 */
#include "data/LobbyGameListData.h"

#include "core/common/BuildConfigData.h"
#include "core/common/LocalTime.h"
#include "support/fixtures/ServiceFixture.h"

using SiteDataTest = ServiceFixture;

namespace {

PublicConfig Site(const QByteArray& json) {
  return Json::Read<PublicConfig>(json);
}

// Keeps the order of the map, so the comparisons below check the order of the languages too.
QStringList Codes(const OrderedMap<QString>& languages) {
  QStringList codes;
  for (const auto& [code, name] : languages) codes.append(code);
  return codes;
}

}  // namespace

TEST_F(SiteDataTest, TimesAreMovedToTheSitesZone) {
  auto& data = LobbyGameListData::Instance();
  const UtcTime noon = UtcTime(std::chrono::hours(12));
  const struct {
    const char* Zone;
    // The sign covers the minutes even when the hours are zero: GMT-00:30 gives -30, not 30. Text
    // that doesn't have the full form, such as GMT+8 or GMT+05:3x, counts as no shift at all
    // rather than being read in part.
    int Minutes;
  } cases[] = {{"GMT+05:30", 330}, {"GMT-03:00", -180}, {"GMT-00:30", -30}, {"GMT+8", 0}, {"UTC", 0}, {"", 0},
               {"GMT+aa:30", 0},   {"GMT+05:3x", 0}};
  for (const auto& each : cases) {
    data.SiteData = Site(R"({"timeZone":")" + QByteArray(each.Zone) + R"("})");
    EXPECT_EQ(data.ChangeTimeZoneToDateTime(noon).time_since_epoch(),
              noon.time_since_epoch() + std::chrono::minutes(each.Minutes))
        << each.Zone;
  }
  data.SiteData = Site(R"({"timeZone":"GMT+08:00"})");
  PlayerInfoData player;
  // A player without a creation time stands at the epoch, which is eight in the morning in this
  // zone.
  EXPECT_EQ(player.CreateTime(), SiteTime(std::chrono::hours(8)));
  // Eight more hours would overflow the latest possible time, so the fallback value comes back
  // instead.
  EXPECT_EQ(data.ChangeTimeZoneToDateTime(UtcTime::max()), LocalTime::kFirst);
}

TEST_F(SiteDataTest, AnswersBeforeTheSiteHasAnswered) {
  const auto& data = LobbyGameListData::Instance();
  EXPECT_EQ(data.AreaCode(), "91");
  for (const char* phone : {"98****21", "******0030"})
    EXPECT_EQ(data.WithAreaCode(phone), "91" + QString(phone));
  for (const char* name : {"jo***a@mail.com", "7up***a@mail.com", "jo***a", ""})
    EXPECT_EQ(data.WithAreaCode(name), name);
  EXPECT_EQ(data.MainCurrency(), "INR");
  EXPECT_EQ(data.YearMonthPattern(), "MM/yyyy");
  // The plain number is in milliseconds, so 1000 is one second, and without a site no zone is
  // added.
  EXPECT_EQ(data.ChangeTimeZoneToDateTime(1000), SiteTime(std::chrono::seconds(1)));
}

TEST_F(SiteDataTest, ShortDatesGoByTheCurrency) {
  auto& data = LobbyGameListData::Instance();
  const struct {
    const char* Currencies;
    const char* YearMonth;
    const char* DateHourMinute;
    const char* MonthDayTime;
    const char* MonthDay;
  } cases[] = {{"BDT", "yyyy/MM", "yyyy/MM/dd HH:mm", "dd-MM HH:mm", "dd-MM"},
               {"BRL INR IDR", "MM/yyyy", "dd/MM/yyyy HH:mm", "dd/MM HH:mm", "dd/MM"},
               {"USD CNY THB", "yyyy/MM", "yyyy/MM/dd HH:mm", "MM/dd HH:mm", "MM/dd"}};
  // The language is en_US throughout, so the currency alone makes the difference. Note that BDT
  // puts the year first in long dates but the day first in short ones.
  for (const auto& each : cases) {
    for (const QByteArray& currency : QByteArray(each.Currencies).split(' ')) {
      data.SiteData = Site(R"({"mainLanguage":"en_US","mainCurrency":")" + currency + R"("})");
      EXPECT_EQ(data.YearMonthPattern(), each.YearMonth) << currency.data();
      EXPECT_EQ(data.DateHourMinutePattern(), each.DateHourMinute) << currency.data();
      EXPECT_EQ(data.MonthDayTimePattern(), each.MonthDayTime) << currency.data();
      EXPECT_EQ(data.MonthDayPattern(), each.MonthDay) << currency.data();
    }
  }
}

TEST_F(SiteDataTest, LargeNumbersGetAUnit) {
  auto& data = LobbyGameListData::Instance();
  data.SiteData = Site(R"({"mainLanguage":"en_US"})");
  const struct {
    Decimal Value;
    int Decimals, RoundingMode;
    // Mode 0 cuts 1.5K down to 1K, while mode 1 rounds 999.995 up to 1,000. That one gets no K,
    // since the unit goes by the value before rounding. T is the largest unit, so bigger amounts
    // are grouped, as in 5,000T; trailing zeros go, and a minus stays even before 0.
    const char* Text;
  } cases[] = {
      {1500, 0, 0, "1K"},         {1234567, 2, 0, "1.23M"}, {-2500, 1, 0, "-2.5K"},
      {999.995_m, 2, 1, "1,000"}, {-0.5_m, 0, 0, "-0"},     {5000000000000000, 2, 0, "5,000T"},
      {12.50_m, 2, 0, "12.5"},    {999, 0, 0, "999"},       {1999, 3, 0, "2K"},
  };
  for (const auto& each : cases) {
    EXPECT_EQ(data.FormatNumberWithUnit(each.Value, each.Decimals, each.RoundingMode), each.Text);
  }
  data.SiteData = Site(R"({"mainLanguage":"pt_BR"})");
  EXPECT_EQ(data.FormatNumberWithUnit(1500, 1, 0), "1,5K");
  // The language is still pt_BR, yet this currency sign alone turns the decimal comma into a
  // point.
  data.SiteData->MainCurrencySign = "৳";
  EXPECT_EQ(data.FormatNumberWithUnit(1500, 1, 0), "1.5K") << "as every other amount of such a site";

  data.SiteData = Site(R"({"mainLanguage":"id_ID"})");
  // The letters differ from the English ones: M stands for a thousand million here, and a million
  // is jt.
  const std::pair<Decimal, const char*> indonesian[] = {
      {999, "999"}, {1500, "1,5rb"}, {-2000000, "-2jt"}, {3000000000, "3M"}, {4000000000000, "4T"}};
  for (const auto& [value, text] : indonesian) EXPECT_EQ(data.FormatNumberWithUnit(value, 2, 0), text);
}

TEST_F(SiteDataTest, LanguagesAreThoseOfTheSettingFileElseThoseThatSkinAndServerShare) {
  const auto site =
      Site(R"({"supportLanguages":{"pt_BR":"Português","zh_CN":"中文","xx_XX":"?","en_US":"English"}})");
  // zh_CN and xx_XX are dropped, and the others keep the server's order.
  EXPECT_EQ(Codes(site.SupportLanguages()), QStringList({"pt_BR", "en_US"}));
  // A list in the setting file replaces the server's completely, even with a language that was
  // dropped a moment ago.
  SiteSettingData::Instance().SupportsLanguages = {{"zh_CN", "中文"}};
  EXPECT_EQ(Codes(site.SupportLanguages()), QStringList({"zh_CN"}));
}

TEST_F(SiteDataTest, TheConfigurationReadsNullsNumbersAndTexts) {
  // Null has to be readable for a text and for a flag, where it means false. Enums come as numbers
  // or as texts, and the text's case may differ from the enum's name: live is read as Live.
  const auto site = Site(R"({"siteId":null,"isRegisterSendSms":null,"trackingType":3,"templateCode":"live",
      "phonePattern":{"regex":"^\\d+$","minLength":10},"withdrawAuditModel":"WITHDRAWAL_AUDIT"})");
  EXPECT_TRUE(site.SiteId.isNull());
  EXPECT_FALSE(site.IsRegisterSendSms);
  EXPECT_EQ(site.TrackingType, TrackingType::tikTok);
  EXPECT_EQ(site.TemplateCode, TemplateCodeType::Live);
  EXPECT_EQ(site.PhonePattern->MinLength, 10);
  EXPECT_EQ(site.AuditModel, WithdrawAuditModel::WITHDRAWAL_AUDIT);
  EXPECT_FALSE(site.SiteSettingsModel);
}
