/*
 * Checks which choices the client remembers, for whom and for how long. Some belong to the device,
 * others to the player, and some expire at midnight, either the device's or the site's. Values go
 * through PreferenceData into a data folder, and the player comes from the shared
 * PlayerInformation. The clock is set by hand, so days pass at once; the fixture resets clock,
 * player and site afterwards.
 */
#include "data/PreferenceData.h"

#include <gtest/gtest.h>

#include "core/common/LocalTime.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "support/DataFolder.h"

using namespace std::chrono;

namespace {

// The time at which the tests run: six in the evening UTC, half past eleven by the device's clock.
constexpr UtcTime kEvening = sys_days{2026y / 12 / 26} + 18h;

struct PreferenceDataTest : testing::Test {
  // With this offset the device's midnight is half an hour away, but the UTC one six hours, so a
  // mix-up of the two days shows.
  PreferenceDataTest() { Clock::Instance().SetManual(kEvening, 5h + 30min); }
  ~PreferenceDataTest() override {
    PlayerInformation::Instance().Clear();
    LobbyGameListData::Instance().SiteData = nullptr;
    Clock::Instance().SetReal();
  }
  // The name serves as the ID unless one is given; a separate ID lets a test rename the same
  // player.
  void LogIn(const QString& username, const QString& id = {}) {
    PlayerInformation::Instance().SID = "session";
    PlayerInfoData player;
    player.Username = username;
    player.Id = id.isEmpty() ? username : id;
    PlayerInformation::Instance().SetPlayerData(player);
  }
  DataFolder folder_;
};

}  // namespace

TEST_F(PreferenceDataTest, AFreshInstallHasItsDefaults) {
  EXPECT_TRUE(PreferenceData::IsNeverLogin() && PreferenceData::IsRecordPassword() &&
              PreferenceData::IsRecordLogin());
  EXPECT_TRUE(PreferenceData::IsOpenAudio() && PreferenceData::IsOpenSound());
  EXPECT_EQ(PreferenceData::GetMusicVolume(), 0.5F);
  EXPECT_FALSE(PreferenceData::IsGuestLogin());
  EXPECT_EQ(PreferenceData::DigitalCurrencyType(), "USDT");
  // No language is preset, so the caller can tell a player who has never chosen.
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::None);
  EXPECT_TRUE(PreferenceData::IsFirstTimeOpenApp() && PreferenceData::IsFirstLaunch());
  PreferenceData::EndFirstTimeOpenApp();
  PreferenceData::SetIsFirstLaunch(false);
  EXPECT_FALSE(PreferenceData::IsFirstTimeOpenApp() || PreferenceData::IsFirstLaunch());
}

// The stored texts are fixed here along with the values read back: renaming one would orphan the
// choices already saved on devices.
TEST_F(PreferenceDataTest, ChoicesAreStoredUnderTheTextsThatServersKnow) {
  PreferenceData::SetUseLanguage(VersionInfo::Languages::Lang_BN_BD);
  PreferenceData::SetUseSkin(VersionInfo::Skin::Skin_BlueWhite);
  PreferenceData::SetUseLayout(VersionInfo::Layout::Layout_Mode2);
  EXPECT_EQ(Preferences::GetString("UseLanguage"), "bn_BD");
  EXPECT_EQ(Preferences::GetString("UseSkin"), "light_blue");
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_BN_BD);
  EXPECT_EQ(PreferenceData::GetUseSkin(), VersionInfo::Skin::Skin_BlueWhite);
  EXPECT_EQ(PreferenceData::GetUseLayout(), VersionInfo::Layout::Layout_Mode2);
}

TEST_F(PreferenceDataTest, PasswordsAndTokensStayOutOfThePreferences) {
  PreferenceData::SetLoginPassword("hunter2");
  PreferenceData::SetThirdLoginToken("t0ken");
  EXPECT_EQ(PreferenceData::GetLoginPassword().Result(), "hunter2");
  PreferenceData::SetLoginUserName("amy");
  Preferences::Save();
  const QByteArray file = AtomicFile::Read(folder_.Path("preferences.json")).value();
  // The user name shows that the file has really been written, and only then does the absence of
  // the two secrets mean anything.
  EXPECT_TRUE(file.contains("amy"));
  EXPECT_FALSE(file.contains("hunter2") || file.contains("t0ken"));
}

TEST_F(PreferenceDataTest, APopupHiddenForTodayReturnsAfterTheDevicesMidnight) {
  const QString key = PreferenceData::IsShowReliefRechargeKey;
  // With the key alone the call only asks. With true as second argument it stores the third, where
  // true means hidden, and answers whether the popup may now be shown.
  EXPECT_TRUE(PreferenceData::IsShowToggleByToDay(key));
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(key, true, true));
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(key));
  EXPECT_TRUE(PreferenceData::IsShowToggleByToDay(key, true, false));
  EXPECT_TRUE(PreferenceData::IsShowToggleByToDay(key));
  PreferenceData::IsShowToggleByToDay(key, true, true);
  // 31 minutes take the device from 23:30 to 00:01 of the next day.
  Clock::Instance().Advance(31 * 60'000);
  EXPECT_TRUE(PreferenceData::IsShowToggleByToDay(key));
}

TEST_F(PreferenceDataTest, RedDotsBelongToThePlayerAndTheWheelsReturnsEverySiteDay) {
  const QString wheel = PreferenceData::ReddotVIPWheelKey;
  const QString bonus = PreferenceData::ReddotSevenDayBonusKey;
  // A red dot needs an owner: without a player it is neither stored nor shown.
  EXPECT_FALSE(PreferenceData::SaveReddotFlag(wheel) || PreferenceData::CheckReddotFlag(wheel))
      << "nobody is there";
  PublicConfig site;
  site.TimeZone = "GMT+00:00";
  LobbyGameListData::Instance().SiteData = site;
  LogIn("amy");
  EXPECT_TRUE(PreferenceData::CheckReddotFlag(wheel));
  EXPECT_TRUE(PreferenceData::SaveReddotFlag(wheel) && PreferenceData::SaveReddotFlag(bonus));
  // It is now 23:00 at the site but already 04:30 of the next day at the device, and the dot stays
  // away.
  Clock::Instance().Advance(5 * 3'600'000);
  EXPECT_FALSE(PreferenceData::CheckReddotFlag(wheel)) << "a new day at the device, not at the site";
  // Now it is 01:00 of the next day at the site too, so the wheel's dot returns. The bonus dot
  // isn't tied to the day and stays off.
  Clock::Instance().Advance(2 * 3'600'000);
  EXPECT_TRUE(PreferenceData::CheckReddotFlag(wheel));
  EXPECT_FALSE(PreferenceData::CheckReddotFlag(bonus));
  LogIn("ben");
  EXPECT_TRUE(PreferenceData::CheckReddotFlag(bonus));
}

TEST_F(PreferenceDataTest, WhatOnePlayerHasSeenAndHiddenIsNewToTheNext) {
  const QString popup = PreferenceData::IsShowReliefRechargeKey;
  const QString news = PreferenceData::NewsReciveIdsKey;
  const QString isHidden = "2026-12-26";
  // This entry has no owner in its key but is still respected. It is deleted afterwards, as it
  // would hide the popup from the next player too.
  Preferences::SetString(popup, isHidden);  // as an earlier version of the client stored it
  LogIn("amy");
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(popup));
  Preferences::DeleteKey(popup);

  PreferenceData::IsShowToggleByToDay(popup, true, true);
  PreferenceData::SetOwnText(news, "[\"1\"]");
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  PreferenceData::SetPlayGameUTCStartTime("noon");
  PreferenceData::SetToldBetBonus(7);
  // True only if all five values read as if they had never been set, so a single leak from another
  // player fails the check.
  const auto isNew = [&] {
    return PreferenceData::IsShowToggleByToDay(popup) && PreferenceData::OwnText(news).isEmpty() &&
           !PreferenceData::IsPopFirstUserFreezeBonus() &&
           PreferenceData::GetPlayGameUTCStartTime().isEmpty() && PreferenceData::ToldBetBonus().IsZero();
  };
  LogIn("ben");
  EXPECT_TRUE(isNew());
  // With nobody logged in there must be nothing left of the last player either.
  PlayerInformation::Instance().Clear();
  EXPECT_TRUE(isNew());
  // The first player's values were kept apart, not wiped, and are back at the next login.
  LogIn("amy");
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(popup));
  EXPECT_EQ(PreferenceData::OwnText(news), "[\"1\"]");
  EXPECT_TRUE(PreferenceData::IsPopFirstUserFreezeBonus());
  EXPECT_EQ(PreferenceData::ToldBetBonus(), 7);
}

TEST_F(PreferenceDataTest, AGuestWhoBecomesAMemberKeepsWhatHeHasSeenAndHidden) {
  const QString popup = PreferenceData::IsShowReliefRechargeKey;
  const QString news = PreferenceData::NewsReciveIdsKey;
  LogIn("u1", "7");
  PreferenceData::SetOwnText(news, "[\"1\"]");
  PreferenceData::IsShowToggleByToDay(popup, true, true);
  // A new session knows only the user name until the profile brings the ID. What is stored in
  // between has to be readable at once and still be there after the profile has come.
  PlayerInformation::BeginSession("another", "u1");
  PreferenceData::SetOwnText(news, "[\"2\"]");
  EXPECT_EQ(PreferenceData::OwnText(news), "[\"2\"]") << "before his profile has come";
  LogIn("u1", "7");
  EXPECT_EQ(PreferenceData::OwnText(news), "[\"2\"]");
  PreferenceData::SetOwnText(news, "[\"3\"]");

  // The user name has changed but the ID is still 7, and that is what the stored values follow.
  LogIn("9000000001", "7");
  EXPECT_EQ(PreferenceData::OwnText(news), "[\"3\"]");
  EXPECT_FALSE(PreferenceData::IsShowToggleByToDay(popup));
}

TEST_F(PreferenceDataTest, TheChosenLanguageBelongsToThePlayer) {
  // Nobody is logged in, so this choice has no owner and isn't kept, not even for the player who
  // logs in next.
  PreferenceData::SetPlayerSelectsLanguage("th_TH");
  EXPECT_EQ(PreferenceData::PlayerSelectsLanguage(), "");
  LogIn("amy");
  PreferenceData::SetPlayerSelectsLanguage("pt_BR");
  EXPECT_EQ(PreferenceData::PlayerSelectsLanguage(), "pt_BR");
  LogIn("ben");
  EXPECT_EQ(PreferenceData::PlayerSelectsLanguage(), "");
}

TEST_F(PreferenceDataTest, TheCashbackCountdownRunsOnceAndOnlyWithALength) {
  // The first question starts the countdown and stores its end; later ones return that same end
  // instead of starting again.
  const auto end = PreferenceData::GetFirstRechargeCashbackTime("7", 90);
  EXPECT_EQ(end, LocalTime::Now() + 90min);
  Clock::Instance().Advance(60 * 60'000);
  EXPECT_EQ(PreferenceData::GetFirstRechargeCashbackTime("7", 90), end);
  EXPECT_EQ(PreferenceData::GetFirstRechargeCashbackTime("8", 0), std::nullopt);
  // The 90 minutes are now exactly over. The answer is none, and the countdown must not start a
  // second time.
  Clock::Instance().Advance(30 * 60'000);
  EXPECT_EQ(PreferenceData::GetFirstRechargeCashbackTime("7", 90), std::nullopt);
  // 525,600 minutes are 365 days, which plants an end far in the future for the next check.
  EXPECT_EQ(PreferenceData::GetFirstRechargeCashbackTime("9", 525'600), LocalTime::Now() + 365 * 24h);
  // More time is left than the whole length of 90 minutes, which can't be right, so the stored end
  // is thrown away and a new countdown starts.
  EXPECT_EQ(PreferenceData::GetFirstRechargeCashbackTime("9", 90), LocalTime::Now() + 90min)
      << "the clock was a year ahead";

  EXPECT_LT(PreferenceData::GuestNotRemindEndTime(), LocalTime::Now());
  PreferenceData::SetGuestNotRemindEndTime(LocalTime::Now());
  // An hour and a half has passed since 23:30, so the device shows 01:00 on the 27th, and the
  // reminder rests until the last second of that day.
  EXPECT_EQ(LocalTime::Face(PreferenceData::GuestNotRemindEndTime()),
            SiteTime(local_days{2026y / 12 / 27} + 24h - 1s));
  // Ticks are steps of 100 nanoseconds counted from the year 1, so the Unix epoch isn't zero but
  // this number.
  EXPECT_EQ(LocalTime::ToTicks(DeviceTime()), 621'355'968'000'000'000);
}
