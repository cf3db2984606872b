/*
 * Feeds the language menu lists of codes and names, then checks which entries it shows, where its
 * panel lands and when a choice reloads the interface. A list that yields no entry has to close
 * the menu and still run the caller's callback.
 */
#include "data/PreferenceData.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/inputs/LanguageSelector.h"

namespace {

struct LanguageMenu : PlayFixture {
  void OpenWith(const JsonValue& languages, DialogManager::Action closed = {}) {
    // Left empty, so that the raw list set next decides what the menu offers.
    SiteSettingData::Instance().SupportsLanguages = {};
    LobbyGameListData::Instance().SiteData->SupportLanguagesRaw = languages;
    Dialogs().ShowSwitchLanguageMenu(RectAlignment::TopRight, {374, 60}, std::move(closed));
  }
};

TEST_F(LanguageMenu, ListsTheKnownLanguagesAndReloadsInAnother) {
  const auto languages = JsonValue::Object(
      {{"en_US", "English"}, {"xx_XX", "Unknown"}, {"pt_BR", ""}, {"hi_IN", "हिन्दी"}, {"th_TH", "ไทย"}});
  OpenWith(languages);
  ASSERT_TRUE(Opens(DialogManager::SwitchLanguageMenuAssetsName));
  EXPECT_FALSE(Screen.Find("xx_XX"));
  EXPECT_FALSE(Screen.Find("pt_BR"));
  Save("messages/languages");
  // The given point is the panel's upper right corner: 374 - 154 leaves a width of 220.
  EXPECT_EQ(Screen.Find("LanguagePanel")->position(), QPointF(154, 60));

  int reloads = 0;
  const auto counting = UIGlobal::Reloading.Subscribe([&] { ++reloads; });
  // Choosing the language already in use closes the menu without a reload.
  Tap("en_US");
  ASSERT_TRUE(Closes(DialogManager::SwitchLanguageMenuAssetsName));
  EXPECT_EQ(reloads, 0);
  OpenWith(languages);
  ASSERT_TRUE(Opens(DialogManager::SwitchLanguageMenuAssetsName));
  Tap("hi_IN");
  EXPECT_EQ(reloads, 1);
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_hi_IN);
}

TEST_F(LanguageMenu, ClosesAtOnceWithNothingToList) {
  bool isClosed = false;
  OpenWith(JsonValue::Object({{"xx_XX", "Unknown"}}), [&] { isClosed = true; });
  EXPECT_TRUE(WaitUntil([&] { return isClosed; }));
  EXPECT_TRUE(Closes(DialogManager::SwitchLanguageMenuAssetsName));
}

}  // namespace
