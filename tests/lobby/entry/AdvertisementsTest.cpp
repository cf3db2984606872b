/*
 * Exercises the advertisements shown at the entry: a full-page dialog for publicity, one for
 * activities, and the rules that pick what is due. The fixture logs in, takes the ads from the
 * sandbox and makes exactly three of them. Open shows these under a given configuration, and
 * Closed counts how often a dialog has reported its end. The rules are also called directly with
 * small tables of cases.
 */
#include "data/PreferenceData.h"
#include "lobby/HomeFixture.h"
#include "services/activity/ActivityList.h"
#include "services/site/AdvertisementService.h"
#include "shell/entry/AdvertisementRules.h"

namespace {

using AdvertisementRules::IsHiddenToday;

struct AdvertisementsTest : HomeFixture {
  AdvertisementsTest() {
    LogIn();
    Ads = Await(AdvertisementService::GetPlayerPopUpDatas())->Data;
    // The answer must hold at least one ad, as its first one fills the missing places. The copies
    // then get ids of their own, because the marks for "not today" are kept by id.
    Ads.resize(3, Ads.front());
    for (int i = 0; i < 3; ++i) Ads[i].Id = QString::number(i);
  }
  void Open(PlayerPopUpConfigData config) {
    Dialogs().ShowPopPublicityADFullPage(std::make_shared<PlayerPopUpConfigData>(config), Ads,
                                         [this] { ++Closed; });
  }

  std::vector<PlayerPopUpUnitData> Ads;
  int Closed = 0;
};

TEST_F(AdvertisementsTest, ClosingStepsOnAndFollowingOneEndsThemAll) {
  Ads[1].LinkTarget = LinkTarget2::Deposit;
  Open({.AllowNoMoreReminders = true});
  ASSERT_TRUE(Opens("PopPublicityADFullPage"));
  SaveWithPictures("lobby/publicity");
  Tap("CloseButton");
  // Closing ad 0 has brought up ad 1, so the toggle marks "1" and the picture leads to the deposit
  // page. Ad 2 isn't reached, hence false, true, false and a single report of the end.
  Tap("AdNotShowToggle");
  Tap("AdImageButton");
  EXPECT_TRUE(Reaches("DepositWnd"));
  EXPECT_EQ(Closed, 1);
  EXPECT_EQ(std::tuple(IsHiddenToday("0"), IsHiddenToday("1"), IsHiddenToday("2")),
            std::tuple(false, true, false));
}

TEST_F(AdvertisementsTest, OnceADayMarksEachAndNoOtherPreference) {
  // An id that reads like the name of another preference. Marking the ad as shown must leave the
  // audio setting alone.
  Ads[0].Id = "IsOpenAudioKey";
  Open({.PopUpType = PopUpTypeEnum::OnceADay});
  for (int i = 0; i < 3; ++i) Tap("CloseButton");
  EXPECT_EQ(Closed, 1);
  EXPECT_TRUE(PreferenceData::IsOpenAudio());
  // The first round has marked the three ads for today, so this one has nothing to show and ends
  // without a tap.
  Open({.PopUpType = PopUpTypeEnum::OnceADay});
  EXPECT_TRUE(WaitUntil([this] { return Closed == 2; }));
}

TEST_F(AdvertisementsTest, APosterGreetsThoseWhoseLanguageItSpeaks) {
  // With en_US as the language, a name or a cover in its own entry is enough. In the third case
  // that entry has neither, and the Thai cover doesn't make up for it.
  const std::pair<const char*, bool> cases[] = {
      {R"([{"language":"en_US","name":"","cover":"/a.png"}])", true},
      {R"([{"language":"en_US","name":"Gift","cover":null}])", true},
      {R"([{"language":"en_US","name":"","cover":null},{"language":"th_TH","cover":"/a.png"}])", false},
      {R"([{"language":"th_TH","name":"Gift","cover":"/a.png"}])", false},
      {"[]", false},
  };
  for (const auto& [texts, isDue] : cases) {
    PlayerPopUpUnitData ad{.Id = "a"};
    ad.I18NData.ImportDataByJson(texts);
    const auto due = AdvertisementRules::Due(std::make_shared<PlayerPopUpConfigData>(), {ad});
    // The flag is compared as a number: true stands for one due ad, false for none.
    EXPECT_EQ(due.size(), isDue) << texts;
  }
}

TEST_F(AdvertisementsTest, ThoseForVisitorsCloseAtOnceAndAMissingPictureStillLeadsOn) {
  // The fixture has logged in, so an ad meant for visitors has nobody to greet and the dialog ends
  // by itself.
  Open({.DisplayTiming = PopUpDisplayTimingEnum::ShowWhenNotLoggedIn});
  EXPECT_TRUE(WaitUntil([this] { return Closed == 1; }));

  Resize({360, 640});
  Dialogs().ShowPopADFullPage({{.ActivityId = "a", .ActivityName = "Weekend gift"}});
  ASSERT_TRUE(Shows("Weekend gift"));
  Save("lobby/advertisement-without-picture");
  Tap("AdNotShowToggle");
  Tap("AdImageButton");
  EXPECT_TRUE(Reaches("ActivityWnd"));
  // The toggle above has hidden activity "a" for today, so the dialog goes straight to its
  // callback.
  Dialogs().ShowPopADFullPage({{.ActivityId = "a"}}, [this] { ++Closed; });
  EXPECT_TRUE(WaitUntil([this] { return Closed == 2; }));
}

TEST(AdvertisementRulesTest, TheActivitySuitsWhatThePlayerHasDone) {
  // Ids of one letter let the joined string tell both which ads remain and in which order.
  const std::vector<PopADUnitData> all{{.ActivityId = "d", .ActivityType = ActivityType::Day_First_Recharge},
                                       {.ActivityId = "w", .ActivityType = ActivityType::Wheel},
                                       {.ActivityId = "v", .ActivityType = ActivityType::VIP}};
  const std::pair<std::optional<UserActivityStatusData>, const char*> cases[] = {
      {std::nullopt, "dwv"},
      {UserActivityStatusData{}, "wv"},
      {UserActivityStatusData{.IsFromRegisterWheel = true}, "d"},
      {UserActivityStatusData{.HasRecharge = true, .HasReceiveVipBonus = true}, "dwv"},
  };
  for (const auto& [status, expected] : cases) {
    QString ids;
    // Without a status the rules get a null pointer and keep all three ads. An empty status is
    // different: it drops the first recharge.
    for (const auto& ad : AdvertisementRules::Candidates(
             all, status ? std::make_shared<UserActivityStatusData>(*status) : nullptr))
      ids += ad.ActivityId;
    EXPECT_EQ(ids, expected);
  }
}

}  // namespace
