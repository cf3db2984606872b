/*
 * Opens the error page through the dialogs against a scripted server and checks what the player
 * can read and tap. SiteSays must set the site's answer before the page opens, because the page
 * shows at once and takes languages and the end of maintenance from that answer later. Tests
 * therefore wait with Says for the language text before they check what depends on it. Callbacks
 * leave their names in Notes, in the order they run.
 */
#include "shell/errors/HttpErrorStatusWnd.h"

#include "data/PreferenceData.h"
#include "support/fixtures/DialogFixture.h"
#include "support/samples/PictureSamples.h"

struct HttpErrorStatusWndTest : DialogFixture {
  // The answer has status 503 and still carries a body, so the page has to read the body of a
  // failed answer.
  void SiteSays(const QByteArray& json) {
    Server.Reply("/__vaho/siteInfo.html", {.Status = 503, .Body = json});
  }
};

TEST_F(HttpErrorStatusWndTest, SpeaksAtOnceAndThenTellsTheEndInTheSitesTime) {
  SiteSays(
      R"({"timeZone":"GMT+08:00","maintenanceEndTime":1700000000,"supportLanguages":{"en_US":"English"}})");
  Dialogs().ShowHttpErrorStatusWnd(503);
  // Checked without waiting: the title must not depend on the site's answer.
  EXPECT_EQ(TextOf("ErrorStatusTitle"), "Under maintenance");
  ASSERT_TRUE(Says("LanguageText", "English"));
  // 1700000000 seconds is 22:13:20 UTC on the 14th, and eight hours later, in the site's zone, it
  // is 6:13:20 on the 15th.
  const QString end = TextOf("MaintenanceEndTimeText");
  EXPECT_TRUE(end.startsWith("Back at: ") && end.contains("15") && end.contains("6:13:20"))
      << qPrintable(end);
}

TEST_F(HttpErrorStatusWndTest, TakesTheSitesLanguageWithItsPromptWhereTheCurrentOneIsNotOffered) {
  SiteSays(R"({"mainLanguage":"pt_BR","supportLanguages":{"zh_CN":"中文","pt_BR":"Português"}})");
  Dialogs().ShowHttpErrorStatusWnd(503);
  Dialogs().ShowLocalPopPrompt(
      {.Content = "retry", .ContentKey = "ServiceConnenctFail", .StandsAside = true});
  ASSERT_TRUE(Says("LanguageText", "Português"));
  EXPECT_TRUE(TextOf("ErrorStatusTitle").contains("manutenção"));
  // The prompt was opened before the language was known, so its text must be replaced through
  // ContentKey.
  EXPECT_TRUE(TextOf("ContentText").startsWith("O serviço")) << qPrintable(TextOf("ContentText"));
  // This answer names no end of maintenance, so the line is left out.
  EXPECT_FALSE(Find("MaintenanceEndTimeText"));
  Tap("LanguageBtn");
  EXPECT_EQ(Find("ContentRect")->childItems().size(), 1);
  TapBackground();
  EXPECT_FALSE(Find("ContentRect"));
}

TEST_F(HttpErrorStatusWndTest, AChosenLanguageIsStoredAndCustomerServiceSpeaksIt) {
  SiteSays(R"({"supportLanguages":{"en_US":"English","pt_BR":"Português"}})");
  const auto reloading = UIGlobal::Reloading.Subscribe(Note("reload"));
  Dialogs().ShowHttpErrorStatusWnd(500);
  ASSERT_TRUE(Says("LanguageText", "English"));
  Tap("LanguageBtn");
  Tap("pt_BR");
  EXPECT_EQ(TextOf("LanguageText"), "Português");
  EXPECT_EQ(PreferenceData::GetUseLanguage(), VersionInfo::Languages::Lang_pt_BR);
  // Choosing a language changes the page's texts but does not reload the app yet.
  EXPECT_TRUE(Notes.isEmpty());

  Tap("ContactUsBtn");
  EXPECT_TRUE(TextOf("TitleText").contains("Atendimento")) << qPrintable(TextOf("TitleText"));
  // Closing the error page must take the customer service window opened from it along.
  Dialogs().CloseHttpErrorStatusWnd();
  EXPECT_FALSE(Find("TitleText"));
  EXPECT_FALSE(Find("ErrorStatusTitle"));
}

TEST_F(HttpErrorStatusWndTest, StaysInUseBesideARetryPromptAndSwallowsNoneWhenItGoes) {
  Window.resize(360, 640);
  SiteSays(R"({"maintenanceEndTime":1700000000,"supportLanguages":{"en_US":"English"}})");
  Dialogs().ShowHttpErrorStatusWnd(503);
  // Confirming closes the error page while the prompt itself is closing, and CloseAction must
  // still run.
  Dialogs().ShowLocalPopPrompt({.Content = "retry",
                                .ComfirmAction = [] { Dialogs().CloseHttpErrorStatusWnd(); },
                                .CloseAction = Note("retried"),
                                .StandsAside = true});
  // Waits behind the first prompt and shows up once that one is gone.
  Dialogs().ShowLocalPopPrompt({.Content = "next", .ComfirmAction = Note("next"), .StandsAside = true});
  ASSERT_TRUE(Says("LanguageText", "English"));

  // The page's buttons must work while the prompt is open.
  Tap("LanguageBtn");
  EXPECT_TRUE(Find("ContentRect"));
  TapBackground();
  Tap("ContactUsBtn");
  ASSERT_TRUE(Find("RemindText"));
  Tap("CloseButton");

  Tap("ComfirmBtn");
  EXPECT_FALSE(Find("ErrorStatusTitle"));
  EXPECT_EQ(TextOf("ContentText"), "next");
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, (QStringList{"retried", "next"}));
}

TEST_F(HttpErrorStatusWndTest, AToastThatIsShownLeavesItsButtonsFree) {
  Await(Dialogs().LoadToastWndAsync());
  Dialogs().ShowToast("Refused", 60);
  ASSERT_TRUE(Says("ToastText", "Refused"));
  Dialogs().ShowHttpErrorStatusWnd(500);
  const QQuickItem* const toast = Find("ToastText");
  // Scene coordinates grow downwards, so the toast's lower edge must have a smaller y than the top
  // of the title.
  const double foot = toast->mapToScene({0, toast->height()}).y();
  EXPECT_LT(foot, Find("ErrorStatusTitle")->mapToScene({}).y());
}

TEST_F(HttpErrorStatusWndTest, StandsWithoutTextsOrSiteAndTakesThePictureFromTheSecondSource) {
  Server.Reply("/resources/blue599", {.Body = PictureBytes(Qt::red)});
  // This is not JSON, so there are no languages to offer and the language button stays away.
  SiteSays("<html>");
  Mistakes.Expect("kay : 599");
  Dialogs().ShowHttpErrorStatusWnd(599);
  ASSERT_TRUE(WaitUntil([&] { return Find<PictureItem>("StatusIcon")->HasPicture(); }));
  // With no text for this status, the number itself becomes the title.
  EXPECT_EQ(TextOf("ErrorStatusTitle"), "599");
  EXPECT_FALSE(Find("LanguageBtn"));
}

TEST_F(HttpErrorStatusWndTest, TryingAgainLeadsBackToAWindowUnlessTheLanguageIsNew) {
  SiteSays(R"({"supportLanguages":{"en_US":"English","pt_BR":"Português"}})");
  const auto reloading = UIGlobal::Reloading.Subscribe(Note("reload"));
  OpenLobby();
  LobbyScene::Instance()->OpenSettingsWnd();
  ASSERT_TRUE(Reaches("SettingsWnd"));
  Dialogs().ShowHttpErrorStatusWnd(500);
  Tap("TryAgainBtn");
  EXPECT_FALSE(Find("ErrorStatusTitle"));
  EXPECT_TRUE(Reaches("SettingsWnd"));
  // The language is unchanged, so the player returns to the settings without a reload.
  EXPECT_TRUE(Notes.isEmpty());

  Dialogs().ShowHttpErrorStatusWnd(500);
  ASSERT_TRUE(Says("LanguageText", "English"));
  Tap("LanguageBtn");
  Tap("pt_BR");
  Tap("TryAgainBtn");
  // The new language takes effect through a reload, which comes only with this tap.
  EXPECT_EQ(Notes, QStringList{"reload"});
}
