// A long journey: the evening of a new player, from the first start to the logout, by taps and with all entry
// popups.

#include <QClipboard>
#include <QGuiApplication>

#include "data/news/NewsCenterData.h"
#include "journeys/Secrets.h"
#include "journeys/account/OnTheAccountTab.h"
#include "services/account/FundRecords.h"
#include "support/EntryPopups.h"
#include "support/look/Sight.h"
#include "support/player/WayHome.h"
#include "support/player/WebPage.h"
#include "support/watch/RequestWatch.h"
#include "ui/lists/PagedList.h"

namespace {

const QString kEveningPassword = "evening2026";

// The methods are the steps of the evening. Those that use the screen go home first, through
// GoHome, GoTo or OnTheTab, so they don't rely on where the step before ended. They do rely on its
// effects: the bonuses, for example, must exist before they can be worked off.
class Evening : public OnTheAccountTab {
 protected:
  void BecomeAMember() {
    OnTheTab("AccountUpgradeBtn");
    Fill("MailPhoneField", kNewMember);
    for (const char* field : {"PasswordField", "CheckPasswordField"}) Fill(field, kEveningPassword);
    // The submit button comes last in the list, after both toggles are set.
    for (const char* toggle : {"RealPhoneNumberToggle", "AgreeToggle", "SubmitButton"}) Choose(toggle);
    Await("the member", [] { return Username() == kNewMember; });
  }

  void Deposit(const Decimal& amount) {
    const Decimal before = Balance();
    OnTheTab("DepositBtn");
    Choose("Account swiftpay-qr");
    // Lets whatever the choice of account sets off come to an end before the amount is filled in.
    Rest();
    Fill("MoneyInputField", amount.ToString());
    Choose("SubmitBtn");
    AwaitText("Scan the code to pay");
    Sandbox.Control("POST", "pay-order");
    // At least the amount, because a bonus may come on top of the deposit.
    EXPECT_GE(Balance(), before + amount);
  }

  void WinARound() {
    GoHome();
    Choose("SearchButton");
    AwaitItem("SearchInputField");
    auto* const field = qobject_cast<TextFieldItem*>(Find("SearchInputField"));
    field->Activate();
    field->SetText("ruby");
    field->Deactivate();
    Rest();
    TapOnText("Ruby Hall");
    // Looked up at each use, since the host doesn't exist until the game opens.
    const auto page = [this] { return qobject_cast<CanvasWebViewHost*>(Find("WebViewHost")); };
    Await("the game", [&] { return page() && page()->IsPageShown() && !UILoading::Current()->IsShow(); });
    // The reels must be fixed before the spin. The spin button belongs to the web page and not to
    // the scene, so a script clicks it.
    Sandbox.Control("PUT", "next-round", JsonValue::Object({{"reels", JsonValue::Array({5, 5, 5})}}));
    AskPage(*page(), "document.getElementById('spin').click()");
    EXPECT_TRUE(PageComesTo(*page(), "document.body.className == 'won'"));
  }

  void SignIn() {
    OnTheTab("SignInBtn");
    Choose("SignTodayBtn");
    AwaitItem("RewardTitle");
  }

  void ClaimTheCashback() {
    GoTo("MenuActivity", "ActivityWnd");
    TapOnText("First Deposit Cashback");
    Choose("ClaimButton");
    AwaitItem("RewardTitle");
  }

  void WorkOffTheBonuses() {
    // Makes sure that there is something to work off; otherwise the zero below would prove
    // nothing.
    EXPECT_GT(Ledger()["frozen"].ToDecimal(), 0);
    // Four rounds stake 4,000 in all. Each wins back its stake, so they cost the player nothing.
    for (int round = 0; round < 4; ++round)
      Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 1000}, {"win", 1000}}));
    EXPECT_EQ(Ledger()["frozen"].ToDecimal(), 0);
  }

  void Withdraw(const Decimal& amount) {
    const Decimal before = Balance();
    OnTheTab("WithdrawalBtn");
    Choose("Channel swiftpay");
    AwaitItem("Field phone");
    Fill("Field name", "Asha Rao");
    Fill("Field account", "asha@demo");
    Fill("Field phone", kNewMember);
    Fill("MoneyInputField", amount.ToString());
    Choose("SubmitBtn");
    AwaitText("Withdrawal requested");
    Sandbox.Control("POST", "pay-order");
    EXPECT_EQ(Balance(), before - amount);
  }

  void Invite() {
    GoTo("MenuRecommend", "AgentActivityPage");
    Choose("CopyBtn");
    EXPECT_TRUE(QGuiApplication::clipboard()->text().contains("?c="));
  }

  void ReadTheNews() {
    Sandbox.Control("POST", "message", JsonValue::Object({{"title", "Good evening"}, {"popup", false}}));
    // The page is opened only when the message has arrived, so that there is something to mark as
    // read.
    Await("the message", [] { return NewsCenterData::Instance().TotalUnreadNum() > 0; });
    OnTheTab("NewsCenterBtn");
    Rest();
    Choose("AllReadButton");
    Await("that all is read", [] { return NewsCenterData::Instance().TotalUnreadNum() == 0; });
  }

  // Steps that look for English texts, such as WinARound, ClaimTheCashback and Withdraw, have to
  // run before this one.
  void SpeakPortuguese() {
    OnTheTab("LanguageBtn");
    Tap("pt_BR");
    AwaitText("Início");
  }

  void ExpectTheRecordsToAddUp() {
    GoHome();
    AwaitText(Money::Figure(Balance()));
    OnTheTab("AmountDetailsBtn");
    AwaitWindow("AccountDetailWnd");
    auto* const list = LobbyScene::Instance()->GetLobbyObject("AccountDetailWnd")->findChild<PagedList*>();
    // The ledger says how many records to expect. The list loads them page by page, so it is
    // scrolled until it holds that many.
    const int entries = int(Ledger()["entries"].Items().size());
    Await("every record", [&] {
      ScrollOn();
      return list->RecordCount() == entries;
    });
    Decimal sum;
    for (int row = 0; row < entries; ++row) sum = sum + list->RecordAt<PlayerAccountDetailData>(row).Amount;
    // Holds only if each change of the balance since the account began has its record.
    EXPECT_EQ(sum, Balance());
    Save("evening-records");
  }

  void LogOut() {
    OnTheTab("LogoutBtn");
    Confirm();
    Await("the logout", [] { return !PlayerInformation::Instance().IsLogin(); });
  }

 private:
  JsonValue Ledger() const { return Sandbox.Control("GET", "ledger"); }

  // Waits until the application is idle. The timer is needed besides the quiet of the requests:
  // right after a tap the earlier quiet would still count, and the wait could end before the tap's
  // own request is sent.
  void Rest() {
    QElapsedTimer waited;
    waited.start();
    Await("a rest", [&] {
      return waited.hasExpired(400) && requests_.IsQuietFor(400) && LobbyScene::Instance() &&
             !UILoading::Current()->IsShow();
    });
  }

  // Taps back until the home page is on top, through any popups on the way.
  void GoHome() {
    // Taps back at most once a round and rests before it looks again, so that it doesn't judge a
    // screen that is still changing.
    Await("the way home", [this] {
      Rest();
      if (WayHome::IsThere(Window())) return true;
      WayHome::TapBack(Window());
      return false;
    });
  }

  void OnTheTab(const QString& entry) {
    GoTo("MenuAccount", "PersonalWnd");
    Choose(entry);
  }

  // Opens a tab of the menu bar. Taps again if an entry popup has come up over it.
  void GoTo(const QString& tab, const QString& page) {
    Await(page, [&] {
      GoHome();
      Tap(tab);
      Rest();
      return LobbyScene::Instance()->IsCurrentWnd(page);
    });
  }

  // Scrolls down until the text is in sight, and taps it.
  void TapOnText(const QString& text) {
    // Each round looks, then clears popups, then scrolls, so that the wheel reaches the page and
    // not a popup. It only scrolls down, so a text above the present view isn't found.
    Await(text, [&] {
      LayOutNow(Window().contentItem());
      for (const SeenItem& seen : SeenItemsOf(Window())) {
        if (!seen.Text || seen.Item->property("text") != text) continue;
        // Taps the part of the text that is open to the finger, as something else may cover its
        // middle.
        Pointer(&Window()).Tap(WayHome::FreestPointOf(seen.Open));
        return true;
      }
      // A popup with news may have covered the page.
      if (UIGlobal::DialogManager().InFront()) UIGlobal::DialogManager().ClearAllPopupDialog();
      ScrollOn();
      return false;
    });
  }

  void ScrollOn() {
    // A negative vertical turn scrolls down. The rest afterwards gives further rows time to load.
    Pointer(&Window()).Wheel({200, 600}, {0, -200});
    Rest();
  }

  RequestWatch requests_;
};

}  // namespace

// The order matters: the deposit comes before the cashback, the bonuses are worked off before the
// withdrawal, and the records are added up after the last step that moves money.
JOURNEY_OF(Evening, Whole, OneLongEvening) {
  // Both objects are made before the launch and live until the test ends, so they cover the whole
  // evening, including the logout.
  const SecretsSeen secrets(Player, kEveningPassword);
  const EntryPopupsOn popups;
  Launch();
  Await("the guest", [] { return !Username().isEmpty(); });
  BecomeAMember();
  Deposit(500);
  WinARound();
  SignIn();
  ClaimTheCashback();
  WorkOffTheBonuses();
  Withdraw(300);
  Invite();
  ReadTheNews();
  SpeakPortuguese();
  ExpectTheRecordsToAddUp();
  LogOut();
}
