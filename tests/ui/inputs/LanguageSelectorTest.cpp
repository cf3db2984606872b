/*
 * Offers a site's languages to a LanguageSwitch and checks what it shows: nothing for one, a pair
 * of buttons for two, and for three a single button that opens a menu. Offer comes before all else
 * in a test, as it fills the site's data, builds the switch and sets Selector. The data are shared
 * between tests, so the destructor empties them.
 */
#include "ui/inputs/LanguageSelector.h"

#include "app/UIGlobal.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "localization/MessageLibrary.h"
#include "shell/popups/DialogManager.h"
#include "support/watch/ConsoleLines.h"
#include "ui/inputs/FormFixture.h"

namespace {

struct LanguageSelectorTest : FormFixture {
  ~LanguageSelectorTest() override { SiteSettingData::Instance() = {}; }

  void Offer(const QStringList& codes) {
    SiteSettingData::Instance() = {};
    for (const QString& code : codes) SiteSettingData::Instance().SupportsLanguages[code] = "name";
    Selector = Make("LanguageSwitch {}")->FindComponent<LanguageSelector>();
    Selector->SetData(RectAlignment::TopLeft, {3, 4});
    Window.grabWindow();
  }
  std::shared_ptr<LanguageSelector> Selector;
};

TEST_F(LanguageSelectorTest, OneLanguageIsNoChoiceAndThreeOpenTheMenu) {
  Offer({"en_US"});
  EXPECT_FALSE(Find("MainBtn") || Find("LanguageBtn"));

  Offer({"pt_BR", "en_US", "th_TH"});
  EXPECT_FALSE(Find("MainBtn"));
  EXPECT_EQ(Selector->LanguageText->Text(), "EN");
  Tap("LanguageBtn");
  // Each round of waiting calls Wait(0), so that what is due on the halted clock gets its turn.
  ASSERT_TRUE(WaitUntil([] {
    Wait(0);
    return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::SwitchLanguageMenuAssetsName);
  }));
  EXPECT_TRUE(WaitUntil([&] { return Find("LanguagePanel"); }));
}

TEST_F(LanguageSelectorTest, OfTwoLanguagesTheOtherOneReloadsTheApplication) {
  Offer({"pt_BR", "en_US"});
  const auto buttons = Selector->BilingualBtns.All();
  EXPECT_EQ(buttons[0]->MainText->Text(), "PT");
  EXPECT_EQ(buttons[0]->MainImage->property("color"), MessageLibrary::GetColor("surfaceRaised"));
  EXPECT_EQ(buttons[1]->MainImage->property("color"), MessageLibrary::GetColor("accent"));
  int reloads = 0;
  const Subscription reloading = UIGlobal::Reloading.Subscribe([&] { ++reloads; });

  // The accent marks English as the language in use, so its button does nothing. The other one
  // stores its language and reloads once.
  Finger.Tap(buttons[1]->MainBtn.Get());
  EXPECT_EQ(reloads, 0);
  Finger.Tap(buttons[0]->MainBtn.Get());
  EXPECT_EQ(reloads, 1);
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_pt_BR);
}

TEST_F(LanguageSelectorTest, ALanguageThatTheClientLacksIsLeftOut) {
  const ConsoleLines warnings(ConsoleLevel::Warning);
  Offer({"xx_XX", "en_US"});
  // The unknown code costs one warning and no more: the language that is left still gets its text.
  ASSERT_TRUE(Find("MainText"));
  EXPECT_EQ(Find<TextItem>("MainText")->Text(), "EN");
  EXPECT_EQ(warnings.CountWith("xx_XX"), 1);
}

}  // namespace
