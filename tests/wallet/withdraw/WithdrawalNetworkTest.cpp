/*
 * Checks that money for a crypto address goes over the network that was chosen for that very
 * address, whatever happens between the choice and the order. The fixture plays the player's steps
 * on the withdrawal page and in the security centre, and also saves accounts behind the page's
 * back. The main test crosses three starting states with a table of interruptions and reads the
 * result from the order that the sandbox has stored. The others look at a page opened during a
 * save, at a channel with a single network and at the memo beside an address.
 */
#include "account/BoundAccount.h"
#include "core/api/ApiPaths.h"
#include "engine/scene/ButtonItem.h"
#include "services/wallet/WithdrawService.h"
#include "ui/loading/UILoading.h"
#include "wallet/MoneyFixture.h"

namespace {

// Each test begins with the old address, which is paid over TRC20. The new address needs ERC20.
const QString kOldAddress(34, 'T'), kNewAddress(42, 'x');

// The ASSERT macros in these helpers leave only the helper itself. A test that must stop after a
// failed step has to ask HasFatalFailure, as the main test does.
struct WithdrawalNetworkTest : MoneyFixture {
  // Waits for the item and also for the end of the loading overlay, which would otherwise take the
  // next tap.
  bool Has(const QString& name) {
    return WaitUntil([&] { return Screen.Find(name) && !UILoading::Current()->IsShow(); });
  }
  // Dereferences without a check, so the field must be on the page already. LookAt makes sure of
  // that for the field it is given.
  TextFieldItem& Input(const QString& key = "address") const {
    return *Screen.Find("Field " + key)->findChild<TextFieldItem*>();
  }
  // Clears dialogs and windows first, so that the page is built anew and nothing typed into the
  // former one is left on the screen.
  void Open() {
    Dialogs().ClearAllPopupDialog();
    Lobby().ClearWnd();
    Lobby().OpenWithdrawWnd();
    ASSERT_TRUE(Reaches("WithdrawWnd") && Has("Channel usdt"));
    LookAt("usdt", "address");
  }
  void LookAt(const QString& channel, const QString& field) {
    Press("Channel " + channel);
    ASSERT_TRUE(Has("Field " + field));
  }
  void PressIfThere(const QString& name) {
    if (Screen.Find(name)) Press(name);
  }
  void Choose(const QString& network) {
    Press("DropDownBtn");
    PickRow(network);
  }
  // Unlocks a linked address if there is an edit button. Without a network the chooser is left
  // untouched, which is how the tests reach an address whose network is unknown.
  void Give(const QString& address, const QString& network = {}) {
    PressIfThere("EditBtn");
    Input().SetText(address);
    if (!network.isEmpty()) Choose(network);
  }
  // Saves the address, if the page has a button for it. Without one the first order links the address.
  void Save(const QString& refusal = {}) {
    if (!Screen.Find("BindBtn")) return;
    Press("BindBtn");
    // A successful save is recognised by the disappearing button, a refused one by its words,
    // since the button then stays.
    ASSERT_TRUE(refusal.isEmpty() ? WaitUntil([&] { return !Screen.Find("BindBtn"); }) : Shows(refusal));
  }
  // The page is gone, or another login has begun, when the answer comes.
  void LeaveWhileSaving(const std::function<void()>& leave) {
    if (!Screen.Find("BindBtn")) return;
    // The count is taken before the tap and the reply is held back, so that leave() runs after the
    // request has gone out but before its answer. The faults are lifted only once the save has
    // ended, so those of the caller also last through leave().
    const int saves = Sandbox.RequestCount(ApiPaths::UpdatePlayerAccountURL);
    Fail("delay", 1000);
    Press("BindBtn");
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::UpdatePlayerAccountURL) > saves; }));
    leave();
    Await(UntilAccountIsBound());
    Sandbox.ClearFaults();
  }
  // Stores a new address with the old network, as some servers do by themselves.
  void KeepOldNetwork(const QString& address) {
    // The new login comes before the save, so the server's record changes while no withdrawal page
    // of the player is open.
    ComeBack();
    SaveElsewhere({{"accountType", "TRC20"}, {"address", address}});
    Open();
  }
  void SaveElsewhere(const AccountParameters& account) {
    const QString player = PlayerInformation::Instance().PlayerData()->Id;
    ASSERT_TRUE(Await(WithdrawService::UpdatePlayerAccountAsync(player, "3", account))->Data);
  }
  // With isAnswered false the connection closes at the save, and the page must still find out that
  // the account was stored.
  void SaveInSecurityCenter(const QString& address, bool isAnswered = true) {
    const auto accounts = Await(BoundAccounts());
    Lobby().ClearWnd();
    Lobby().OpenSecurityCenterBindWnd(*FindChannel(*accounts, "3"), {}, {});
    ASSERT_TRUE(Reaches("SecurityCenterBindWnd") && Has("Field address"));
    Input().SetText(address);
    // A new address leaves the button dead until a network is chosen, so the check has to come
    // before Choose.
    if (address == kNewAddress)
      EXPECT_FALSE(Screen.Find<ButtonItem>("EditBtn")->IsInteractable()) << "over which network?";
    Choose("ERC20");
    // Set only now, after the page has loaded, so that the fault meets nothing but the save.
    if (!isAnswered) Fail("close", true);
    Press("EditBtn");
    Settle();
    ASSERT_TRUE(Shows("Withdrawal account saved"));
    Sandbox.ClearFaults();
  }
  // The order is paid at once, because a pending one would keep the page from offering the next.
  void Order() {
    Type("MoneyInputField", "500");
    ASSERT_TRUE(Has("SubmitBtn"));
    Tap("SubmitBtn");
    ASSERT_TRUE(Shows("Withdrawal requested"));
    Sandbox.Control("POST", "pay-order");
  }
  // The name is read while the session still lasts, as the same player has to log in again
  // afterwards.
  void ComeBack() {
    const QString player = PlayerInformation::Instance().PlayerData()->Username;
    PlayerInformation::EndSession();
    LogIn(player);
  }
  void Fail(const QString& how, const JsonValue& value,
            const QString& path = ApiPaths::UpdatePlayerAccountURL) {
    Sandbox.AddFault(JsonValue::Object({{"path", path}, {how, value}}));
  }
};

// Every pair of state and interruption gets a player of its own, so no remembered network passes
// from one case to the next. After the interruption the page must offer the address and network of
// the table, and then an order is placed to see that exactly these reach the server. Whatever the
// page leaves open is filled in with the new address and ERC20.
TEST_F(WithdrawalNetworkTest, AnAddressIsPaidOverTheNetworkThatWasChosenForIt) {
  const std::pair<const char*, std::function<void()>> kStates[] = {
      {"typed", [&] { Open(), Give(kOldAddress, "TRC20"); }},
      {"linked", [&] { SaveElsewhere({{"accountType", "TRC20"}, {"address", kOldAddress}}), Open(); }},
      {"paid before", [&] { Open(), Give(kOldAddress, "TRC20"), Order(), Open(); }},
  };
  // Each interruption, with the address and network that the page then offers in each of the three states. If
  // it offers no network, the player must choose one.
  const QString old = kOldAddress + " TRC20", fresh = kNewAddress + " ERC20", open = kNewAddress + ' ';
  // The two halves are split at the space. A lone space therefore means neither address nor
  // network, and an address with a space behind it means that the network is unknown.
  const QString none = " ", other = kOldAddress + " ERC20";
  const std::tuple<const char*, std::function<void()>, std::array<QString, 3>> kInterruptions[] = {
      {"another address, given up",
       [&] { Give(kNewAddress, "ERC20"), PressIfThere("CancelEditBtn"); },
       {fresh, old, old}},
      {"another network, given up",
       [&] { PressIfThere("EditBtn"), Choose("ERC20"), PressIfThere("CancelEditBtn"); },
       {other, old, old}},
      {"another channel",
       [&] { Give(kNewAddress, "ERC20"), LookAt("swiftpay", "phone"), LookAt("usdt", "address"); },
       {fresh, old, old}},
      {"page closed", [&] { Give(kNewAddress, "ERC20"), Open(); }, {none, old, old}},
      {"new login",
       [&] { Give(kNewAddress, "ERC20"), ComeBack(), LookAt("usdt", "address"); },
       {fresh, old, old}},
      {"saved without a network", [&] { Give(kNewAddress), Save(); }, {open, open, open}},
      {"saved with a network", [&] { Give(kNewAddress, "ERC20"), Save(); }, {fresh, fresh, fresh}},
      {"refused",
       [&] {
         Fail("body", R"({"code": "500", "message": "Not now"})");
         Give(kNewAddress, "ERC20"), Save("Not now"), PressIfThere("CancelEditBtn");
       },
       {fresh, old, old}},
      {"saved, but unanswered",
       [&] { Fail("close", true), Give(kNewAddress, "ERC20"), Save(); },
       {fresh, fresh, fresh}},
      {"lost on its way",
       [&] {
         // The reply can't be read, so the page may not claim success or failure. The edit is then
         // cancelled, and a linked address must come back with its own network.
         Fail("body", "no envelope");
         Give(kNewAddress, "ERC20"), Save("may have been linked"), PressIfThere("CancelEditBtn");
       },
       {fresh, old, old}},
      {"changed on another device",
       [&] { SaveElsewhere({{"address", kNewAddress}}), Open(); },
       {open, open, open}},
      {"paid over another", [&] { Choose("ERC20"), Order(), Open(); }, {other, kOldAddress + ' ', other}},
      {"paid over another, and then its player's profile is late",
       [&] {
         // The profile is refused during the next login, so the page opens before it knows who the
         // player is. It then shows the stored address but offers no network, since what it
         // remembers belongs to a player.
         Choose("ERC20"), Order();
         Fail("body", R"({"code": "500", "message": "Not now"})", ApiPaths::GetPlayerInfo);
         ComeBack(), Open();
       },
       {kOldAddress + ' ', kOldAddress + ' ', kOldAddress + ' '}},
      {"another network saved",
       [&] { PressIfThere("EditBtn"), Choose("ERC20"), Save(), Open(); },
       {none, other, other}},
      {"saved without a network where the server keeps the old one",
       [&] { Give(kNewAddress), Save(), KeepOldNetwork(kNewAddress); },
       {kNewAddress + " TRC20", open, open}},
      {"page closed while it is saved there",
       [&] {
         Give(kNewAddress, "ERC20");
         LeaveWhileSaving([&] { Lobby().ClearWnd(); }), KeepOldNetwork(kNewAddress);
       },
       {kNewAddress + " TRC20", open, open}},
      {"logged out while it is saved there",
       [&] {
         Give(kNewAddress, "ERC20"), LeaveWhileSaving([&] { ComeBack(); }), KeepOldNetwork(kNewAddress);
       },
       {kNewAddress + " TRC20", open, open}},
      {"another network refused",
       [&] {
         // The fault is set before the steps, yet strikes only the save. In the typed state there
         // is no save to refuse and the page is simply opened anew, which leaves nothing.
         Fail("body", R"({"code": "500", "message": "Not now"})");
         PressIfThere("EditBtn"), Choose("ERC20"), Save("Not now"), Open();
       },
       {none, old, old}},
      {"changed in the security centre",
       [&] { SaveInSecurityCenter(kNewAddress), Open(); },
       {fresh, fresh, fresh}},
      {"changed there without an answer where the server keeps the old one",
       [&] { SaveInSecurityCenter(kNewAddress, false), KeepOldNetwork(kNewAddress); },
       {open, open, open}},
      {"changed there where the server keeps no network",
       [&] {
         // The security centre links the same old address over ERC20. The later save repeats the
         // address without a network, so the remembered choice still fits and must be offered.
         SaveInSecurityCenter(kOldAddress);
         ComeBack();
         SaveElsewhere({{"address", kOldAddress}}), Open();
       },
       {other, other, other}},
  };
  int players = 0;
  for (size_t state = 0; state < std::size(kStates); ++state) {
    for (const auto& [interruption, interrupt, ready] : kInterruptions) {
      SCOPED_TRACE(std::string(kStates[state].first) + ", " + interruption);
      // The counter runs on through both loops. With 21 interruptions the first case of the second
      // state is player22.
      const QString player = QString("player%1").arg(++players);
      Sandbox.Control("POST", "account", JsonValue::Object({{"username", player}, {"password", "abc123"}}));
      LogIn(player);
      Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
      Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", 100}, {"win", 20000}}));
      kStates[state].second();
      interrupt();
      Sandbox.ClearFaults();
      // A fatal failure inside a state or an interruption has only ended its helper, so the test
      // is stopped here before it orders from the wrong page.
      ASSERT_FALSE(HasFatalFailure());

      const QString address = ready[state].section(' ', 0, 0), network = ready[state].section(' ', 1);
      ASSERT_TRUE(WaitUntil([&] { return Screen.Find("Field address") && Input().Text() == address; }))
          << qPrintable(Input().Text());
      Type("MoneyInputField", "500");
      // Must be asked before the gaps are filled: the order button may stand there only if the
      // page knows a network.
      EXPECT_EQ(Screen.Find("SubmitBtn") != nullptr, !network.isEmpty());
      if (address.isEmpty()) Input().SetText(kNewAddress);
      if (network.isEmpty()) Choose("ERC20");
      // Some states and interruptions have ordered already, so only the growth by one tells that
      // this order arrived.
      const size_t before = Orders().size();
      Order();
      ASSERT_EQ(Orders().size(), before + 1);
      const JsonValue order = Orders().back();
      EXPECT_EQ(order["accountParams"]["address"].ToText(), address.isEmpty() ? kNewAddress : address);
      EXPECT_EQ(order["accountType"].ToText(), network.isEmpty() ? "ERC20" : network);
    }
  }
}

// The faked form keeps naming the old address while the page is reopened, as LeaveWhileSaving
// clears the faults only after leave() and the end of the save. The page must therefore wait for
// the running save or take its address from there, in the same session as well as after a new
// login.
TEST_F(WithdrawalNetworkTest, APageThatOpensWhileAnAddressIsSavedShowsTheNewOne) {
  const QString oldFields = R"({"code": "200", "data": {"updateAccount": true, "fields": [
      {"fieldKey": "accountType", "fieldName": "Network", "require": true},
      {"fieldKey": "address", "fieldName": "Address", "require": true, "currentValue": "%1"}]}})";
  for (const bool logsInAnew : {false, true}) {
    SCOPED_TRACE(logsInAnew);
    LogIn();
    Sandbox.AddFault(JsonValue::Object(
        {{"path", QString(ApiPaths::GetWithdrawFieldsURL)}, {"body", oldFields.arg(kOldAddress)}}));
    Open();
    Give(kNewAddress, "ERC20");
    LeaveWhileSaving([&] {
      Lobby().ClearWnd();
      if (logsInAnew) ComeBack();
      Lobby().OpenWithdrawWnd();
      ASSERT_TRUE(Reaches("WithdrawWnd") && Has("Channel usdt"));
      Press("Channel usdt");
      ASSERT_TRUE(Has("Field address"));
    });
    ASSERT_EQ(Input().Text(), kNewAddress);
    Order();
    EXPECT_EQ(Orders().back()["accountParams"]["address"].ToText(), kNewAddress);
    EXPECT_EQ(Orders().back()["accountType"].ToText(), "ERC20");
    ComeBack();
  }
}

TEST_F(WithdrawalNetworkTest, TheSecurityCenterAsksForTheNetworkThoughTheServerKeepsAnOldOneAndHasNoOther) {
  LogIn();
  SaveElsewhere({{"accountType", "TRC20"}, {"address", kOldAddress}});
  Open();
  Give(kNewAddress, "ERC20");
  Save();
  KeepOldNetwork(kNewAddress);
  const auto accounts = Await(BoundAccounts());
  MonetaryInfoData channel = *FindChannel(*accounts, "3");
  // Only the network that the server wrongly keeps is left to choose from. Even a single choice
  // must not be made for the player, so the button stays dead.
  std::erase_if(channel.TypeList, [](const PayTypeListData& network) { return network.Code != u"TRC20"; });
  ASSERT_EQ(channel.TypeList.size(), 1);
  Lobby().OpenSecurityCenterBindWnd(channel, {}, {});
  ASSERT_TRUE(Reaches("SecurityCenterBindWnd") && Has("Field address"));
  EXPECT_EQ(Input().Text(), kNewAddress);
  EXPECT_FALSE(Screen.Find<ButtonItem>("EditBtn")->IsInteractable());
}

// Runs once with no memo on file and once with "111". A quite different address empties the memo,
// while a change of one letter keeps what was typed. Typing the address on file again, or giving
// up the edit, brings back the memo on file.
TEST_F(WithdrawalNetworkTest, AMemoStaysWithTheAddressThatItWasTypedFor) {
  const QString fields = R"({"code": "200", "data": {"updateAccount": true, "fields": [
      {"fieldKey": "address", "fieldName": "Address", "require": true, "currentValue": "%1"},
      {"fieldKey": "memo", "fieldName": "Memo", "currentValue": "%2"}]}})";
  LogIn();
  for (const QString memo : {"", "111"}) {
    Sandbox.AddFault(JsonValue::Object(
        {{"path", QString(ApiPaths::GetWithdrawFieldsURL)}, {"body", fields.arg(kOldAddress, memo)}}));
    Open();
    Give(kNewAddress);
    EXPECT_EQ(Input("memo").Text(), "");
    Input("memo").SetText("222");
    // Replaces only the last letter, which counts as mending a typing slip and not as a new
    // address.
    Input().SetText(kNewAddress.chopped(1) + 'y');
    EXPECT_EQ(Input("memo").Text(), "222") << "a mistyped address was put right";
    Input().SetText(kOldAddress);
    EXPECT_EQ(Input("memo").Text(), memo);
    Press("CancelEditBtn");
    EXPECT_EQ(Input().Text(), kOldAddress);
    EXPECT_EQ(Input("memo").Text(), memo);
    Sandbox.ClearFaults();
  }
}

}  // namespace
