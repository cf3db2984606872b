/*
 * Checks the pages that list a player's money: fund records, bets, bonus audits, and coupons with
 * vouchers. Bookings go straight into the sandbox, and the tests then compare the rows and sums in
 * the window with them. The pages share one kind of paged list, so the fixture opens a window,
 * waits until its list has stopped loading and hands that list to the test. The client doesn't see
 * a booking by itself: a pushed message, a refresh or a newly opened page has to make it ask
 * again.
 */
#include "account/records/AccountDetailWnd.h"
#include "account/records/BonusDetailWnd.h"
#include "account/records/CouponWnd.h"
#include "account/records/HistoryBetWnd.h"
#include "core/api/ApiPaths.h"
#include "data/Balance.h"
#include "data/PreferenceData.h"
#include "services/ServiceCaches.h"
#include "services/account/AccountService.h"
#include "services/account/BetHistory.h"
#include "services/account/CashVouchers.h"
#include "services/account/FundRecords.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/text/Money.h"

namespace {

struct RecordsTest : PlayFixture {
  using Opener = void (LobbyScene::*)(LobbyScene::Action);

  // Opens the window and returns its list once the first page has come or failed.
  PagedList& Open(Opener open, const QString& window) {
    (Lobby().*open)({});
    // Throws because GoogleTest's ASSERT macros work only in functions that return void; the
    // exception still fails the test.
    if (!Reaches(window)) throw std::runtime_error("the window did not open");
    // Tests hold on to this list while they change tabs, so one list has to serve the whole
    // window.
    auto* const list = Lobby().GetLobbyObject(window)->findChild<PagedList*>();
    AwaitPage(*list);
    return *list;
  }
  // Ends on success and on failure alike, so a caller that cares must check the state itself.
  static void AwaitPage(const PagedList& list) {
    EXPECT_TRUE(WaitUntil([&] { return list.GetState() != PagedList::State::Loading; }));
  }
  void Book(const char* what, std::vector<JsonValue::Member> order) const {
    Sandbox.Control("POST", what, JsonValue::Object(std::move(order)));
  }
  // Looks only at the cells that are active now, not at all records. The buttons belong to those
  // cells, so fetch them again after the list has reloaded.
  static std::vector<ButtonItem*> UsableCoupons(const PagedList& coupons) {
    std::vector<ButtonItem*> usable;
    for (ScrollerCellView* cell : coupons.ActiveCells()) {
      auto* const button = cell->Object()->findChild<ButtonItem*>("SendBtn");
      if (button && button->IsInteractable()) usable.push_back(button);
    }
    return usable;
  }
  // Calls the handler directly instead of tapping. An index beyond the last tab throws from at().
  void ChooseTab(int index) const {
    auto& tabs = *Screen.Find<SceneObject>("Tabs")->GetComponent<UITabGroupController>();
    tabs.HandleTabSelected(*tabs.TabButtons().at(index));
  }
};

const std::pair<RecordsTest::Opener, QString> kRecordPages[] = {
    {&LobbyScene::OpenAccountDetailWnd, "AccountDetailWnd"},
    {&LobbyScene::OpenHistoryBetWnd, "HistoryBetWnd"},
    {&LobbyScene::OpenBonusDetailWnd, "BonusDetailWnd"},
    {&LobbyScene::OpenCouponWnd, "CouponWnd"}};

}  // namespace

TEST_F(RecordsTest, FundRecordsAndBetsShowJustWhatHappenedAndAddUpToTheBalance) {
  LogInAsNewPlayer();
  Book("deposit", {{"amount", 1000}});
  Book("bet", {{"stake", 100}, {"win", 250.5_m}});
  Book("bet", {{"stake", 40}});
  // Stands for the server's push that the balance has changed, which makes the client read it
  // again.
  UIGlobal::Instance().OnMessageReceive(R"({"bizType":"UPDATE_AMOUNT","content":null})");

  const PagedList& funds = Open(&LobbyScene::OpenAccountDetailWnd, "AccountDetailWnd");
  Decimal sum;
  for (int row = 0; row < funds.RecordCount(); ++row)
    sum += funds.RecordAt<PlayerAccountDetailData>(row).Amount;
  // Stakes count as negative rows: 1000 - 100 + 250.5 - 40 = 1110.5.
  EXPECT_EQ(sum, 1110.5_m);
  EXPECT_TRUE(WaitUntil([&] { return Screen.Find<TextItem>("TotalMoneyText")->Text() == "₹ 1,110.5"; }));
  const auto asked =
      Json::Read<JsonValue>(Sandbox.LastRequest(ApiPaths::GetPlayerAccountDetails)["body"].ToText());
  // One day has 86,400,000 milliseconds; the range ends one short of that, on the last millisecond
  // of the same day.
  EXPECT_EQ(asked["endTime"].ToInt64() - asked["startTime"].ToInt64(), 86'399'999);

  const int before = funds.RecordCount();
  Book("deposit", {{"amount", 50}});
  UIGlobal::Instance().OnMessageReceive(R"({"bizType":"UPDATE_AMOUNT","content":null})");
  // The window stays open here: the push alone must add the row and raise the total by 50.
  EXPECT_TRUE(WaitUntil([&] { return Shows("₹ 1,160.5") && funds.RecordCount() == before + 1; }));
  Tap("BackButton");

  EXPECT_EQ(Open(&LobbyScene::OpenHistoryBetWnd, "HistoryBetWnd").RecordCount(), 2);
  // The stakes add up to 100 + 40 = 140, and the win of 250.5 less 140 leaves 110.5.
  EXPECT_TRUE(Shows("140"));
  EXPECT_TRUE(Shows("110.5"));
}

TEST_F(RecordsTest, ACancelledBetAndAnOpenOneAreNeitherWonNorLost) {
  LogIn();
  // The first bet is marked as won and cancelled at once, so the status has to outweigh the
  // result. The second has no result at all.
  const QString bets =
      R"({"code":"200","data":{"model":[{"betId":"1","orderResult":"WIN","orderStatus":"CANCEL"},)"
      R"({"betId":"2","orderStatus":"UNSETTLED"},)"
      R"({"betId":"3","orderResult":"WIN","orderStatus":"SETTLED"}]}})";
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetHistoryBet)}, {"body", bets}}));
  const PagedList& list = Open(&LobbyScene::OpenHistoryBetWnd, "HistoryBetWnd");
  QStringList words;
  for (ScrollerCellView* cell : list.ActiveCells()) {
    const QQuickItem* const status = cell->Object()->findChild<QQuickItem*>("Status");
    // The text key is compared and not the shown words, so the check holds in any language.
    if (status) words << status->property("textKey").toString();
  }
  EXPECT_EQ(words, (QStringList{"Canceled", "UnSettled", "Win"}));
}

TEST_F(RecordsTest, EveryPageShowsAFullListAnEmptyOneAndAFailure) {
  LogIn();
  for (const auto& [open, window] : kRecordPages) {
    EXPECT_GT(Open(open, window).RecordCount(), 0) << qPrintable(window);
    Save("account/" + window);
    Tap("BackButton");
  }
  LogInAsNewPlayer();
  for (const auto& [open, window] : kRecordPages) {
    const PagedList& list = Open(open, window);
    EXPECT_EQ(list.RecordCount(), 0) << qPrintable(window);
    EXPECT_EQ(list.GetState(), PagedList::State::Complete);
    Save("account/" + window + "-empty");
    Tap("BackButton");
  }
  for (const auto& [open, window] : kRecordPages) {
    // An answer of success with null data counts as an empty list, not as a failure. The fault
    // covers all paths, so it is set after the login and cleared before going back.
    Sandbox.AddFault(JsonValue::Object({{"path", "/*"}, {"body", R"({"code":"200","data":null})"}}));
    EXPECT_EQ(Open(open, window).GetState(), PagedList::State::Complete) << qPrintable(window);
    Sandbox.ClearFaults();
    Tap("BackButton");
  }
  for (const auto& [open, window] : kRecordPages) {
    // This body isn't JSON, so the list must fail and offer a retry.
    Sandbox.AddFault(JsonValue::Object({{"path", "/*"}, {"body", "broken"}}));
    const PagedList& list = Open(open, window);
    EXPECT_EQ(list.GetState(), PagedList::State::Failed) << qPrintable(window);
    // Has to come before the tap, or the retry would meet the same broken answer.
    Sandbox.ClearFaults();
    Tap("RetryButton");
    EXPECT_TRUE(WaitUntil([&] { return list.GetState() == PagedList::State::Complete; }));
    Tap("BackButton");
  }
}

TEST_F(RecordsTest, ThePagesFitASmallScreenInALongLanguage) {
  Stage::UseLanguage(VersionInfo::Languages::Lang_pt_BR);
  Resize({360, 640});
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogIn();
  for (const auto& [open, window] : kRecordPages) {
    Open(open, window);
    Save("account/" + window + "-small");
    Tap("BackButton");
  }
}

TEST_F(RecordsTest, AWaitingAuditMovesToTheFrontAndTheCompletedBeginAtPageZero) {
  LogInAsNewPlayer();
  Book("bonus", {{"amount", 100}, {"multiple", 3}});
  Book("bonus", {{"amount", 50}, {"multiple", 2}});
  // Drops cached answers, so that the amount read next includes both bonuses just booked.
  ServiceCaches::Clear();
  EXPECT_EQ(Await(AccountService::GetAmountInfo())->Data->FreezeBonus, 150) << "the sum beside the list";
  const PagedList& audits = Open(&LobbyScene::OpenBonusDetailWnd, "BonusDetailWnd");
  Tap("SetFirstButton");
  // Opening the page makes the first request and the move to the front the second; waiting for it
  // keeps the bet from being booked too early.
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(ApiPaths::GetBonusDetailProgress) == 2; }));
  Book("bet", {{"stake", 32}});
  ChooseTab(0);
  // The bonus of 100 must be wagered 3 times, which makes 300. The bet of 32 counts towards it,
  // and 32 / 300 is 10.7%, shown as 11%.
  EXPECT_TRUE(Shows("32 / 300"));
  EXPECT_TRUE(Shows("11%"));

  ChooseTab(1);
  AwaitPage(audits);
  EXPECT_THAT(Sandbox.LastRequest(ApiPaths::GetBonusDetailComplete)["query"].ToText().toStdString(),
              testing::HasSubstr("pageNo=0"));
}

TEST_F(RecordsTest, ACouponIsUsedOnceAndOnlyWhenTheServerSaysSo) {
  LogIn();
  const PagedList& items = Open(&LobbyScene::OpenCouponWnd, "CouponWnd");
  Save("account/coupons");
  ASSERT_FALSE(UsableCoupons(items).empty());
  ButtonItem* use = UsableCoupons(items).front();
  const Decimal before = Ledger()["balance"].ToDecimal();

  // The code says success but the data is false, so nothing may be paid out.
  Sandbox.AddFault(JsonValue::Object(
      {{"path", ApiPaths::UseCoupon.toString()}, {"body", R"({"code":"200","data":false})"}}));
  use->Clicked.Raise();
  EXPECT_TRUE(Shows("couldn't be claimed"));

  // The refusal has made the list load anew, because the coupon may have been used on another device.
  Sandbox.ClearFaults();
  ASSERT_TRUE(WaitUntil([&] { return !UsableCoupons(items).empty(); }));
  // The reload may have replaced the cells, so the button found earlier must not be used again.
  use = UsableCoupons(items).front();
  use->Clicked.Raise();
  // A second click straight after the first must send nothing: the 2 requests counted below are
  // the refused one and this one.
  use->Clicked.Raise();
  ASSERT_TRUE(Opens(DialogManager::PopActivityAwardAssetsName));
  // The amount comes from the change in the ledger, so the test doesn't depend on what the coupon
  // is worth.
  EXPECT_TRUE(Shows(Money::Text(Ledger()["balance"].ToDecimal() - before)));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::UseCoupon), 2);
  EXPECT_FALSE(use->IsInteractable());
  Tap("ConfirmBtn");

  ChooseTab(1);
  EXPECT_TRUE(Shows("Deposit voucher"));
  Save("account/vouchers");
}

TEST_F(RecordsTest, AVoucherThatHasRunOutIsNoneToUse) {
  using enum UseCashVoucherStatus;
  LogIn();
  const PagedList& items = Open(&LobbyScene::OpenCouponWnd, "CouponWnd");
  // Gathers the states in a set, so neither the order nor the number of vouchers matters.
  const auto states = [&items] {
    AwaitPage(items);
    std::set<UseCashVoucherStatus> all;
    for (int row = 0; row < items.RecordCount(); ++row)
      all.insert(items.RecordAt<CashVoucherData>(row).UseStatus);
    return all;
  };
  ChooseTab(1);
  EXPECT_EQ(states(), std::set{NOT_USE});
  Tap("SortBtn");
  ASSERT_TRUE(Opens(DialogManager::PopListSelectAssetsName));
  Tap("Row1");
  ASSERT_TRUE(Closes(DialogManager::PopListSelectAssetsName));
  EXPECT_EQ(states(), (std::set{EXPIRE, USED}));
  EXPECT_TRUE(Shows("Expired"));
  Save("account/vouchers-used");
}

TEST_F(RecordsTest, AVoucherThatADepositEarnsJoinsTheOpenList) {
  LogInAsNewPlayer();
  const PagedList& items = Open(&LobbyScene::OpenCouponWnd, "CouponWnd");
  ChooseTab(1);
  AwaitPage(items);
  const int before = items.RecordCount();
  Book("deposit", {{"amount", 2000}});
  Await(RefreshBalance());
  // Nobody reopens the page or changes the tab, so the refreshed balance must be what brings the
  // new voucher in.
  EXPECT_TRUE(WaitUntil([&] { return items.RecordCount() == before + 1; }));
}

TEST_F(RecordsTest, ACouponWhoseAnswerIsLostShowsWhatBecameOfIt) {
  LogIn();
  const PagedList& items = Open(&LobbyScene::OpenCouponWnd, "CouponWnd");
  const size_t usable = UsableCoupons(items).size();
  Sandbox.AddFault(JsonValue::Object({{"path", ApiPaths::UseCoupon.toString()}, {"close", true}}));
  UsableCoupons(items).front()->Clicked.Raise();
  // The coupon was used although the answer got lost. The list must show one fewer without a
  // second request, which could use another coupon.
  EXPECT_TRUE(WaitUntil([&] { return UsableCoupons(items).size() == usable - 1; }));
  EXPECT_EQ(Sandbox.RequestCount(ApiPaths::UseCoupon), 1);
}

TEST_F(RecordsTest, FundRecordsAndTheWindowsBesideThemLeadToEachOtherAgainAndAgain) {
  ChangeSite(JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  LogIn();
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  int closings = 0;
  Lobby().OpenAccountDetailWnd([&] { ++closings; });
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  Tap("FreezeBonusCardTotalBtn");
  ASSERT_TRUE(Reaches("FreezeBonusWnd"));
  Lobby().OpenAccountDetailWnd();
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  // The callback belongs to the first opening only. It must have run once by now, and the second
  // opening must not run it again.
  EXPECT_EQ(closings, 1);
  Tap("FreezeBonusCardTotalBtn");
  ASSERT_TRUE(Reaches("FreezeBonusWnd"));
  Tap("BackButton");
  ASSERT_TRUE(Reaches("AccountDetailWnd"));
  // Two steps back must be enough to reach the lobby, so the repeated openings may not pile up.
  Tap("BackButton");
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
}
