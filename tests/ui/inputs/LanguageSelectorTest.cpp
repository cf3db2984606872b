#include "ui/inputs/LanguageSelector.h"

#include "app/UIGlobal.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "localization/MessageLibrary.h"
#include "support/ConsoleLines.h"
#include "ui/inputs/FormFixture.h"

namespace {

using Alignment = LanguageSelector::RectAlignment;

struct LanguageSelectorTest : FormFixture {
  ~LanguageSelectorTest() override { SiteSettingData::Instance() = {}; }

  void Offer(const QStringList& codes) {
    SiteSettingData::Instance() = {};
    for (const QString& code : codes) SiteSettingData::Instance().SupportsLanguages[code] = "name";
    Selector = Make("LanguageSwitch {}")->FindComponent<LanguageSelector>();
    Selector->SetData(Alignment::TopLeft, {3, 4});
    Window.grabWindow();
  }
  std::shared_ptr<LanguageSelector> Selector;
};

TEST_F(LanguageSelectorTest, OneLanguageIsNoChoiceAndThreeAskForTheMenu) {
  Offer({"en_US"});
  EXPECT_FALSE(Find("MainBtn") || Find("LanguageBtn"));

  Offer({"pt_BR", "en_US", "th_TH"});
  EXPECT_FALSE(Find("MainBtn"));
  EXPECT_EQ(Selector->LanguageText->Text(), "EN");
  std::optional<std::pair<Alignment, QPointF>> wanted;
  const Subscription menu = LanguageSelector::MenuWanted.Subscribe([&](Alignment type, QPointF at) {
    wanted = {type, at};
  });
  Tap("LanguageBtn");
  EXPECT_EQ(wanted, std::pair(Alignment::TopLeft, QPointF(3, 4)));
}

TEST_F(LanguageSelectorTest, OfTwoLanguagesTheOtherOneReloadsTheApplication) {
  Offer({"pt_BR", "en_US"});
  const auto buttons = Selector->BilingualBtns.All();
  EXPECT_EQ(buttons[0]->MainText->Text(), "PT");
  EXPECT_EQ(buttons[0]->MainImage->property("color"), MessageLibrary::GetColor("surfaceRaised"));
  EXPECT_EQ(buttons[1]->MainImage->property("color"), MessageLibrary::GetColor("accent"));
  int reloads = 0;
  const Subscription reloading = UIGlobal::Reloading.Subscribe([&] { ++reloads; });

  Finger.Tap(buttons[1]->MainBtn.Get());
  EXPECT_EQ(reloads, 0);
  Finger.Tap(buttons[0]->MainBtn.Get());
  EXPECT_EQ(reloads, 1);
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_pt_BR);
}

TEST_F(LanguageSelectorTest, ALanguageThatTheClientLacksIsLeftOut) {
  const ConsoleLines warnings(ConsoleLevel::Warning);
  Offer({"xx_XX", "en_US"});
  ASSERT_TRUE(Find("MainText"));
  EXPECT_EQ(Find<TextItem>("MainText")->Text(), "EN");
  EXPECT_EQ(warnings.CountWith("xx_XX"), 1);
}

}  // namespace
