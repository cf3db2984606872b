/*
 * Plays a guest's start, a registration and a first deposit against the sandbox, once for each of
 * two tracking settings, and checks which events come out. The settings go into a configuration
 * file before the launch, so the tests differ only in that JSON and in where they read the events:
 * the application's journal or the sandbox's list. Each waits for the deposit's event, which comes
 * last, and then compares the whole sequence, so a missing, doubled or reordered event fails.
 */
#include <QNetworkAccessManager>

#include "app/tracking/SdkJournal.h"
#include "data/PlayerInformation.h"
#include "engine/OutsideAddress.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"
#include "services/account/AccountService.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/Wait.h"
#include "ui/loading/UILoading.h"

namespace {

// The steps whose events are tracked: the first start, which registers a guest, then the player's own
// registration and first deposit.
struct TrackedPlayer : Journey {
  // Launch comes after the file is written, so the application starts with these settings. The
  // expected lists depend on Register running before Deposit.
  void PlayWith(const QByteArray& settings) {
    AtomicFile::Write(Player.Path("shipped/userTrackingConfig.json"), settings);
    AtomicFile::Finish();
    Launch();
    ExpectLobby();
    Register();
    Deposit();
  }

  void Register() {
    ::Await(AccountService::Logout());
    UIGlobal::DialogManager().ClearAllPopupDialog();
    UIGlobal::DialogManager().ShowPopRegister();
    Await("the form", [&] { return Find("CheckPasswordField") && !UILoading::Current()->IsShow(); });
    // The names belong to containers, so the text field has to be looked up among the children.
    const auto input = [this](const QString& field) { return Find(field)->findChild<TextFieldItem*>(); };
    input("MailPhoneField")->SetText("9111111111");
    input("PasswordField")->SetText("abc123");
    input("CheckPasswordField")->SetText("abc123");
    // The two toggles come before the submit button. Clicked is raised directly, so nothing needs
    // to be scrolled into sight for a tap.
    for (const char* button : {"RealPhoneNumberToggle", "AgreeToggle", "SubmitButton"})
      qobject_cast<ButtonItem*>(Find(button))->Clicked.Raise();
    // The new name in the profile isn't enough: the form must have closed too, or the dialog count
    // below would include it.
    Await("the player", [this] {
      const auto& profile = PlayerInformation::Instance().PlayerData();
      return profile && profile->Username == "9111111111" && !Find("SubmitButton");
    });
    Await("the bonus", [] { return UIGlobal::DialogManager().DialogBoxCount() > 0; });
  }

  void Deposit() {
    // Pays in the browser's place by posting to the page. The result only says that the request
    // was started; Deposit learns of the payment from a later request to the sandbox.
    OutsideAddress::SetLauncher([this](const QUrl& page) {
      QNetworkRequest form(page);
      form.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
      return browser.post(form, "action=pay") != nullptr;
    });
    UIGlobal::DialogManager().ClearAllPopupDialog();
    LobbyScene::Instance()->OpenDepositWnd();
    Await("the page", [&] {
      return Find("SubmitBtn") && Find("SubmitBtn")->isEnabled() && !UILoading::Current()->IsShow();
    });
    qobject_cast<ButtonItem*>(Find("SubmitBtn"))->Clicked.Raise();
    Await("the payment", [&] { return Sandbox.RequestCount("/fund-api/burialPoint/delete") > 0; });
    // Leaves time for an event that is sent once too often.
    ::Await(Delay(1000));
  }

  // A member and not a local of Deposit, because the launcher keeps using it and deleting it would
  // abort a reply that is still under way.
  QNetworkAccessManager browser;
};

JOURNEY_OF(TrackedPlayer, Tracking, TheJournalHasEachEventOnce) {
  PlayWith(R"({"trackingType":"ADJUST","adjust_android":{"appToken":"token",
      "adjustEventTokenInstall":"install","adjustEventTokenLogin":"login","adjustEventTokenRegister":"register",
      "adjustEventTokenRecharagClick":"order","adjustEventTokenFirstRecharagSuccess":"first-deposit",
      "adjustEventTokenRechargeSuccess":"deposit"}})");
  const auto journal = [] { return QString::fromUtf8(AtomicFile::Read(SdkJournal::Path()).value_or("")); };
  // "first-deposit" contains "deposit" too, so either token ends the wait. The comparison below
  // then accepts only the first.
  Await("the deposit's event", [&] { return journal().contains("deposit"); });
  // Without the prefix, "adjust event install" becomes "install". The start line doesn't contain
  // the prefix and stays whole.
  EXPECT_EQ(journal().remove("adjust event ").toStdString(),
            "adjust start production warn\ninstall\n"
            "register\nanalytics event sign_up\n"
            "login\nanalytics event login\n"
            "login\nanalytics event login\n"
            "register\nanalytics event sign_up\n"
            "order\nanalytics event begin_checkout\n"
            "first-deposit 100 INR\nanalytics event purchase\n");
}

JOURNEY_OF(TrackedPlayer, Tracking, TheSandboxGetsEachEventOnce) {
  PlayWith(R"({"trackingType":"META","addresses":{"facebookApi":")" + Sandbox.Url().toUtf8() +
           R"(/conversions"},
      "facebookAds":{"eventTrackingID":"7","eventTrackingToken":"sandbox-token","eventTrackingVersion":"v1"}})");
  const auto events = [this] { return Sandbox.Control("GET", "conversions").As<QStringList>(); };
  // This looks for a whole entry of the list, not for a part of a text as in the journal's test.
  Await("the deposit's event", [&] { return events().contains("Purchase"); });
  EXPECT_EQ(events().join(u' ').toStdString(),
            "CompleteRegistration pixel_login pixel_login CompleteRegistration InitiateCheckout Purchase");
}

}  // namespace
