#include "journeys/account/OnTheAccountTab.h"
#include "services/account/BetHistory.h"
#include "services/account/FundRecords.h"
#include "support/player/WebPage.h"
#include "ui/lists/PagedList.h"

JOURNEY_OF(OnTheAccountTab, Account, TheRecordsShowADepositAGameAndAWithdrawalAndAddUp) {
  const auto page = [this] { return qobject_cast<CanvasWebViewHost*>(Find("WebViewHost")); };
  const auto listOf = [this](const char* entry, const char* window) -> const PagedList& {
    Choose(entry);
    AwaitWindow(window);
    const auto* const list = LobbyScene::Instance()->GetLobbyObject(window)->findChild<PagedList*>();
    Await("the records", [&] { return list->RecordCount() > 0; });
    return *list;
  };
  LaunchAsNewMember();
  OpenTab();
  ASSERT_EQ(Balance(), 0);

  Choose("DepositBtn");
  Choose("Account swiftpay-qr");
  Choose("SubmitBtn");
  AwaitText("Scan the code to pay");
  Sandbox.Control("POST", "pay-order");
  LobbyScene::Instance()->ClearWnd();

  Sandbox.Control("PUT", "next-round", JsonValue::Object({{"reels", JsonValue::Array({5, 5, 5})}}));
  LobbyScene::Instance()->OpenPlayGameWnd("A game", "11", "1001", false);
  Await("the game", [&] { return page() && page()->IsPageShown() && !UILoading::Current()->IsShow(); });
  AskPage(*page(), "document.getElementById('spin').click()");
  ASSERT_TRUE(PageComesTo(*page(), "document.body.className == 'won'"));
  Tap("BackButton");
  Await("the money", [this] { return !Sandbox.Control("GET", "provider-wallets").Contains(u"11"); });

  ASSERT_EQ(Balance(), 540);
  LobbyScene::Instance()->OpenWithdrawWnd();
  Choose("Channel swiftpay");
  AwaitItem("Field phone");
  Fill("Field name", "Asha Rao");
  Fill("Field account", "asha@demo");
  Fill("Field phone", kNewMember);
  AwaitItem("MoneyInputField");
  qobject_cast<TextFieldItem*>(Find("MoneyInputField"))->SetText("300");
  Choose("SubmitBtn");
  AwaitText("Withdrawal requested");
  Sandbox.Control("POST", "pay-order");
  LobbyScene::Instance()->ClearWnd();
  UIGlobal::DialogManager().ClearAllPopupDialog();
  LobbyScene::Instance()->OpenPersonalWnd();

  const PagedList& funds = listOf("AmountDetailsBtn", "AccountDetailWnd");
  std::vector<Decimal> amounts;
  for (int row = 0; row < funds.RecordCount(); ++row)
    amounts.push_back(funds.RecordAt<PlayerAccountDetailData>(row).Amount);
  EXPECT_EQ(amounts, (std::vector<Decimal>{-300, 450, -10, 100}));
  EXPECT_EQ(Balance(), 240);
  Await("the balance",
        [this] { return qobject_cast<TextItem*>(Find("TotalMoneyText"))->Text() == Money::Text(240); });
  Save("fund-records");
  Tap("BackButton");

  const PagedList& bets = listOf("BetHistoryBtn", "HistoryBetWnd");
  ASSERT_EQ(bets.RecordCount(), 1);
  EXPECT_EQ(bets.RecordAt<HistoryBetData>(0).BetAmount, 10);
  EXPECT_EQ(bets.RecordAt<HistoryBetData>(0).PayoutAmount, 450);
  AwaitText("440");
}
