// Pictures of every popup of the shell, saved in build/screens/popups/, in three scripts and two skins.

#include "localization/MessageLibrary.h"
#include "shell/list_select/ListSelectRequest.h"
#include "shell/popups/CustomerServiceController.h"
#include "support/fixtures/DialogFixture.h"
#include "support/samples/PictureSamples.h"

namespace {

// One set of conditions under which each picture test runs. Name ends up in the file names and in
// the test names, so it must be unique among the looks and keep to letters, digits and
// underscores.
struct Look {
  const char* Name;
  VersionInfo::Languages Language;
  VersionInfo::Skin Skin;
  QSize Size;
};

// GoogleTest finds this by the type's namespace, and PrintToStringParamName builds the test name
// from what it prints. It must therefore write the bare name and nothing else.
void PrintTo(const Look& look, std::ostream* out) {
  *out << look.Name;
}

QString Text(const char* key) {
  return MessageLibrary::GetTextString(key);
}

struct PopupLookTest : DialogFixture, testing::WithParamInterface<Look> {
  PopupLookTest() {
    // Language, skin and size are set before the frame is made, so that it is built in the look
    // under test.
    UseLanguage(GetParam().Language);
    UseSkin(GetParam().Skin);
    Window.resize(GetParam().Size);
    Make(R"(WindowFrame { titleKey: "DepositPageTitle" })");
  }
  // With the look "en", Shoot("toasts") saves "popups/toasts-en".
  void Shoot(const QString& name) { Save("popups/" + name + '-' + GetParam().Name); }
  // A failed ASSERT_TRUE leaves only this helper, so the test goes on to its next prompt. The
  // toggle is tapped to be pictured switched on, and the clearing at the end keeps this prompt out
  // of the next picture.
  void ShootPrompt(const QString& name, const PromptRequest& request) {
    Dialogs().ShowPopPrompt(request);
    ASSERT_TRUE(Asks(request.Content));
    if (request.EnableToggle) Tap("NotShowToggle");
    Shoot("prompt-" + name);
    Dialogs().ClearAllDialog();
  }
};

}  // namespace

TEST_P(PopupLookTest, Prompts) {
  ShootPrompt("plain",
              {.Title = Text("LineDetectNetworkNotReachable"), .Content = Text("NetworkConnenctFail")});
  ShootPrompt("question", {.Content = Text("CancelLoadContent"),
                           .ShowCancelBtn = true,
                           .ShowCloseBtn = true,
                           .ComfirmBtnName = Text("ContinueDownload"),
                           .CancelBtnName = Text("CancelDownload"),
                           .EnableToggle = true,
                           .ToggleName = Text("DoNotShowAgainToday")});
  // The crowded case: the text repeated nine times with blank lines between, together with the
  // cancel, close, unable and double buttons.
  ShootPrompt("full", {.Title = Text("403_Title"),
                       .Content = (Text("503") + "\n\n").repeated(9),
                       .ShowCancelBtn = true,
                       .ShowCloseBtn = true,
                       .ShowUnableComfirmBtn = true,
                       .ShowDoubleComfirmBtn = true,
                       .UnableComfirmBtnName = Text("InstallLater"),
                       .DoubleComfirmBtnName = Text("SecurityCenterPasswordBtn"),
                       .TextAnchor = TextAnchor::MiddleLeft});
  CustomerServiceController::OpenPopup();
  Shoot("prompt-service");
}

TEST_P(PopupLookTest, Toasts) {
  // The toast window is loaded first, so the toasts below don't have to wait for it.
  Await(Dialogs().LoadToastWndAsync());
  Dialogs().ShowAllFAB(true);
  Dialogs().ShowToast(Text("CaptchaSendSuccess"), 60);
  Dialogs().ShowToast(Text("NetworkConnenctFail"), 60, false, true);
  // Full opacity of the last line means that it has finished fading in; a picture taken earlier
  // would catch it half transparent.
  ASSERT_TRUE(WaitUntil([&] {
    const auto lines = Find("VerticalGroup")->childItems();
    return lines.size() == 3 && lines.last()->opacity() == 1;
  }));
  Shoot("toasts");
}

TEST_P(PopupLookTest, ErrorPage) {
  // The answer has to be in place before the error page asks for it. The wait for LanguageBtn
  // below then tells that the page is ready for its picture.
  Server.Reply("/__vaho/siteInfo.html", {.Body = R"({"timeZone":"GMT+05:30","maintenanceEndTime":1800000000,
    "supportLanguages":{"en_US":"English","hi_IN":"हिन्दी","th_TH":"ไทย","bn_BD":"বাংলা"}})"});
  Dialogs().ShowHttpErrorStatusWnd(503);
  ASSERT_TRUE(WaitUntil([&] { return Find("LanguageBtn"); }));
  Shoot("error");
  Tap("LanguageBtn");
  Shoot("error-menu");
  // Closes the language menu, so that the next picture has only the prompt over the error page.
  TapBackground();
  Dialogs().ShowLocalPopPrompt({.Content = Text("ServiceConnenctFail"), .StandsAside = true});
  Shoot("error-retry");
}

TEST_P(PopupLookTest, Lists) {
  ListSelectRequest request{.Title = Text("DepositPageTitle"), .StartIndex = 1, .Selecteds = {0, 2}};
  for (const char* key : {"TypeSlots", "TypeFish", "TypeSports", "TypeLiveCasino", "403"})
    request.Items.push_back({.ContentText = Text(key)});
  Dialogs().ShowListSelectMultiplePopPrompt(request, {});
  ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
  Shoot("list-multiple");
  Dialogs().ClearAllDialog();

  // The request is used again for the single choice: title, start index and selection stay, while
  // the items are replaced and the search is added.
  request.ShowSearch = true;
  request.Items.clear();
  for (int i = 1; i <= 14; ++i) {
    // Each icon is served before the list asks for it. The hue moves on by 47 degrees, so
    // neighbours differ clearly: item 1 gets 47 and item 8 gets 376 % 360 = 16.
    Server.Reply(QString("/bank%1.png").arg(i).toUtf8(),
                 {.Body = PictureBytes(QColor::fromHsl(i * 47 % 360, 150, 130))});
    request.Items.push_back({.IconUrl = Server.Url() + QString("/bank%1.png").arg(i),
                             .ContentText = QString("Demo Bank %1").arg(i)});
  }
  Dialogs().ShowListSelectPopPrompt(request, {});
  // The rows are there before their pictures, so this waits until the icon that Find returns has
  // loaded its own.
  ASSERT_TRUE(WaitUntil([&] { return Find("Icon") && Find("Icon")->property("hasPicture").toBool(); }));
  Shoot("list-search");
}

// Each test runs once per look, for example as Shell/PopupLookTest.Toasts/th. That look also has
// the smallest window, 360 by 640, where space is tightest.
INSTANTIATE_TEST_SUITE_P(
    Shell, PopupLookTest,
    testing::Values(
        Look{"en", VersionInfo::Languages::Lang_en_US, VersionInfo::Skin::Skin_FluorescentBlack, {390, 844}},
        Look{"hi", VersionInfo::Languages::Lang_hi_IN, VersionInfo::Skin::Skin_BlueGreenBlack, {390, 844}},
        Look{"th", VersionInfo::Languages::Lang_th_TH, VersionInfo::Skin::Skin_FluorescentBlack, {360, 640}}),
    testing::PrintToStringParamName());
