/*
 * Follows a claimed reward from the server's reply to what the player sees and where the money can
 * be found. Claim turns a reply into an outcome, the reply's terms correct what the caller
 * expected of the reward, and a popup, list or toast tells the result. Tests shape replies with
 * sandbox faults and the booking with the site's audit model, then read requests, balances,
 * dialogs and callbacks. The fixture logs a player in first, and several tests swap that session
 * while a claim is still under way.
 */
#include "core/api/ApiPaths.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"
#include "data/activity/ActivityData.h"
#include "kit/rewards/ClaimReply.h"
#include "services/activity/ActivityInfo.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/DepositBonuses.h"
#include "services/activity/sign_in/SignIn.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "services/jackpot/JackpotRankModels.h"
#include "support/fixtures/PlayFixture.h"
#include "ui/loading/UILoading.h"

namespace {

using Prize = RouletteBonusItemType;

const QString kMoneyPopup = DialogManager::PopupActivityBonusAssetsName;
const QString kPrizeList = DialogManager::PopActivityMultipleAwardAssetsName;
const QString kCashbackPath = ApiPaths::GetCashBackReceive;
constexpr char kFreezes[] = "FREEZE_AND_BONUS_AUDIT";
constexpr auto kFreeze = ActivityBonusSendWayEnum::Freeze;
constexpr auto kWithdraw = ActivityBonusSendWayEnum::Withdraw;

struct RewardsTest : PlayFixture {
  RewardsTest() {
    PreferenceData::SetIsPopFirstUserFreezeBonus(true);
    LogIn();
  }

  // The model is a setting of the site, and it decides whether frozen money is a separate booking
  // at all. A test has to set it before it claims.
  void UseAuditModel(const char* model) { ChangeSite(JsonValue::Object({{"withdrawAuditModel", model}})); }
  // The reward holds what the caller expects, 1,288.5 to be frozen with an audit of 3. The reply
  // and the site's model may lead to another place.
  static ClaimOutcome ClaimCashback() {
    const Reward reward{{{Prize::FixedBrl, 1288.5_m}}, ActivityBonusSendWayEnum::Freeze, 3};
    return Await(Claim(ActivityService::GetCashBackReceiveAsync(), reward));
  }
  // Buttons can come later than the amounts, because the ways to the money are asked for
  // separately. This waits for one to appear.
  bool Offers(const char* button) const {
    return WaitUntil([&] { return Screen.Find(button); });
  }
  // The callback writes into the fixture, so the notes show both which callbacks ran and in what
  // order.
  std::function<void()> Note(const QString& name) {
    return [this, name] { notes << name; };
  }
  QStringList notes;
};

}  // namespace

TEST_F(RewardsTest, APaidClaimEndsInTheMoneyPopupAndTheNewBalance) {
  const Decimal before = Ledger()["balance"].ToDecimal();
  // Asks for the activity info and returns how many such requests the server has seen. A kept
  // answer would leave the number unchanged.
  const auto askWhatWaits = [&] {
    Await(ActivityService::ActivityInfoAsync());
    return Sandbox.RequestCount(ApiPaths::ActivityInfoUrl);
  };
  const int asked = askWhatWaits();
  EXPECT_EQ(ClaimCashback(), ClaimOutcome::Paid);
  ASSERT_TRUE(Shows("₹ 1,288.5"));
  // After a payment the info from before is out of date, so it must have been requested anew.
  EXPECT_GT(askWhatWaits(), asked);
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd(kMoneyPopup));
  const Decimal after = Ledger()["balance"].ToDecimal();
  EXPECT_GT(after, before);
  // The wallet catches up with the server's ledger on its own time, hence the wait.
  EXPECT_TRUE(WaitUntil([&] { return PlayerInformation::Instance().PlayerData()->WalletBalance == after; }));
  Save("kit/reward-money");

  Tap("ConfirmBtn");
  // The cashback is gone after the first claim, so a second one must neither pay nor move the
  // balance.
  EXPECT_EQ(ClaimCashback(), ClaimOutcome::NotPaid);
  EXPECT_EQ(Ledger()["balance"].ToDecimal(), after);
}

TEST_F(RewardsTest, AnAnswerAfterALogoutIsToldToNobodyButTheSamePlayerWhenHeIsBack) {
  const QString player = "9000000001", another = "9111111111";
  Sandbox.Control("POST", "account", JsonValue::Object({{"username", another}, {"password", "demo1234"}}));
  // The answer takes a second, which leaves time to change the session while the claim is on its
  // way.
  Sandbox.AddFault(JsonValue::Object({{"path", kCashbackPath},
                                      {"delay", 1000},
                                      {"body", R"({"code":"200","data":{"receiveStatus":true}})"}}));
  // Waits up to 700 ms for the popup, so a false result means that it stayed away for that long.
  const auto isTold = [] { return WaitUntil([] { return Dialogs().CheckOpenDialogWnd(kMoneyPopup); }, 700); };
  // The four rounds pair who logs in next with when: during the delay, or after the answer has
  // come to a logged-out client.
  for (const auto& [next, isBackInTime] :
       {std::pair(another, true), {another, false}, {player, true}, {player, false}}) {
    SCOPED_TRACE(qPrintable(next) + std::string(isBackInTime ? " before the answer" : " after it"));
    LogIn(player);
    const int asked = Sandbox.RequestCount(kCashbackPath);
    const auto claim = Claim(ActivityService::GetCashBackReceiveAsync(), Reward{{{Prize::FixedBrl, 12}}});
    // The request must have reached the server under the first player's session before that
    // session is replaced.
    ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kCashbackPath) > asked; }));
    isBackInTime ? LogIn(next) : LogOut();
    // The payment is withheld from the caller in one round only, when another player is logged in
    // as the answer arrives. With nobody logged in the outcome is still Paid, but the popup has to
    // wait.
    EXPECT_EQ(Await(claim) == ClaimOutcome::Paid, next == player || !isBackInTime);
    if (!isBackInTime) {
      EXPECT_FALSE(isTold());
      // The news was kept during the logout. It comes up now if the same player returns, and stays
      // hidden from anyone else.
      LogIn(next);
    }
    EXPECT_EQ(isTold(), next == player);
    // A popup left open would make the next round believe that it had been told.
    Dialogs().ClearAllPopupDialog();
  }
}

TEST_F(RewardsTest, AfterALogoutNobodyIsToldThatNothingWasPaid) {
  // The reply succeeds but leaves the flag out, so it doesn't show that anything was paid.
  Sandbox.AddFault(
      JsonValue::Object({{"path", kCashbackPath}, {"delay", 300}, {"body", R"({"code":"200","data":{}})"}}));
  const auto claim = Claim(ActivityService::GetCashBackReceiveAsync(), Reward{{{Prize::FixedBrl, 12}}});
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kCashbackPath) == 1; }));
  LogOut();
  EXPECT_EQ(Await(claim), ClaimOutcome::Unknown);
  // The toast has 300 ms to appear. The player it would concern has left.
  EXPECT_FALSE(WaitUntil([&] { return Screen.Find("ToastText"); }, 300));
}

TEST_F(RewardsTest, AnAnswerThatComesBeforeTheNewLoginsProfileWaitsForIt) {
  Sandbox.AddFault(JsonValue::Object({{"path", kCashbackPath},
                                      {"delay", 300},
                                      {"body", R"({"code":"200","data":{"receiveStatus":true}})"}}));
  const auto claim = Claim(ActivityService::GetCashBackReceiveAsync(), Reward{{{Prize::FixedBrl, 12}}});
  ASSERT_TRUE(WaitUntil([&] { return Sandbox.RequestCount(kCashbackPath) == 1; }));
  // The session is kept to log in with it again under a different name. The name alone can't show
  // that this is the same player; that takes the profile.
  const QString session = PlayerInformation::Instance().SID;
  // The profile takes 1,000 ms and the claim 300, so the answer is sure to come while it's still
  // unknown who has logged in.
  Sandbox.AddFault(JsonValue::Object({{"path", QString(ApiPaths::GetPlayerInfo)}, {"delay", 1000}}));
  PlayerInformation::EndSession();
  PlayerSession::LogIn(session, "another name of his");
  const auto profile = PlayerInformation::Instance().RefreshPlayerInfoData();
  EXPECT_EQ(Await(claim), ClaimOutcome::Paid);
  // The outcome is returned without waiting for the profile. Just the popup is held back until the
  // player is known.
  EXPECT_FALSE(profile.IsDone());
  EXPECT_TRUE(Opens(kMoneyPopup));
}

TEST_F(RewardsTest, AFrozenOneEndsInThePrizeListWhichLeadsToTheBonusWallet) {
  UseAuditModel("FREEZE_AND_BONUS_AUDIT");
  EXPECT_EQ(ClaimCashback(), ClaimOutcome::Paid);
  ASSERT_TRUE(Shows("bonus wallet"));
  Save("kit/reward-frozen");
  Tap("ViewBtn");
  EXPECT_TRUE(Reaches("FreezeBonusWnd"));
  EXPECT_TRUE(Closes(kPrizeList));
}

// Reads the answer as the given reply type, applies its terms to a reward of 5 and returns where
// that sum ends up. The signature doesn't depend on the type, so the variants can stand in one
// list.
template <class Paid>
ActivityBonusSendWayEnum PlaceBy(const QString& answer) {
  return Reward{{{Prize::FixedBrl, 5}}}.PaidBy(PaidTerms(Json::Read<Paid>(answer))).at(0).BonusSendWay;
}

TEST_F(RewardsTest, AFrozenOneIsAuditedUnlessTheServerDeniesIt) {
  UseAuditModel(kFreezes);
  for (const auto& placeBy :
       {PlaceBy<JackpotReceiveData>, PlaceBy<CustomActivityReceiveData>, PlaceBy<PlayerBonusRewardData>}) {
    EXPECT_EQ(placeBy(R"({"bonusSendWay":"freeze"})"), kFreeze);
    // Without an audit there is nothing to unlock, so the money counts as withdrawable although
    // the server calls it frozen. If hasAudit is left out, as in the line before, it stays frozen.
    EXPECT_EQ(placeBy(R"({"bonusSendWay":"freeze","hasAudit":false})"), kWithdraw);
    EXPECT_EQ(placeBy(R"({"bonusSendWay":"withdraw"})"), kWithdraw);
  }
}

TEST_F(RewardsTest, WhatWasWonIsReadBeforeTheWaysToIt) {
  UseAuditModel("FREEZE_AND_BONUS_AUDIT");
  // Holds the audit requests back for a minute, longer than the test looks on. The amount must be
  // readable meanwhile, without a button whose target isn't known yet.
  Sandbox.AddFault(JsonValue::Object({{"path", "/activity-api/auditBonus/*"}, {"delay", 60'000}}));
  EXPECT_EQ(ClaimCashback(), ClaimOutcome::Paid);
  ASSERT_TRUE(Shows("₹ 1,288.5"));
  EXPECT_FALSE(Screen.Find("ConfirmBtn"));
  Save("kit/reward-ways-to-come");
}

TEST_F(RewardsTest, WhatWasNotPaidIsToldAndNeverCelebrated) {
  // A refusal by the server is NotPaid. A reply that can't be read or a closed connection leaves
  // open whether money was booked, so it is Unknown and worded differently.
  const std::tuple<JsonValue::Member, ClaimOutcome, const char*> cases[] = {
      {{"body", R"({"code":"500","message":"Too late"})"}, ClaimOutcome::NotPaid, "Too late"},
      {{"body", R"({"code":"200","data":{"receiveStatus":false}})"},
       ClaimOutcome::NotPaid,
       "couldn't be claimed"},
      {{"body", "<html>"}, ClaimOutcome::Unknown, "couldn't confirm"},
      {{"close", true}, ClaimOutcome::Unknown, "couldn't confirm"},
  };
  for (const auto& [fault, outcome, words] : cases) {
    QString toast;
    UserNotices::ShowToast = [&](const QString& text, double) { toast = text; };
    // Every round adds a fault for the same path, and the newest one has to win.
    Sandbox.AddFault(JsonValue::Object({{"path", kCashbackPath}, fault}));
    EXPECT_EQ(ClaimCashback(), outcome) << words;
    EXPECT_TRUE(toast.contains(words)) << qPrintable(toast);
    EXPECT_FALSE(UILoading::Current()->IsShow());
    // Neither form may be open or even on its way, since a popup that finishes loading later would
    // celebrate after all.
    for (const QString& key : {kMoneyPopup, kPrizeList})
      EXPECT_FALSE(Dialogs().IsDialogLoading(key) || Dialogs().CheckOpenDialogWnd(key));
  }
  // The hook refers to a string that lived for one round, so it must not stay behind.
  UserNotices::ShowToast = {};
  // One request per case: an unknown outcome must not lead to a silent second claim.
  EXPECT_EQ(Sandbox.RequestCount(kCashbackPath), std::size(cases));
}

// Expects of each reply to a claim that it proves the payment where it should. `flag` is the claim's own.
template <class Reply>
void ExpectProofs(const QString& flag) {
  using enum PaymentProof;
  // Each entry pairs a reply with the proofs it satisfies. A flag that is present and false
  // overrules the other two, whereas a missing flag leaves Data and Success standing, and a reply
  // without data leaves just Success.
  const std::pair<QString, std::set<PaymentProof>> replies[] = {
      {R"({"code":"200","data":{"%1":true}})", {Flag, Data, Success}},
      {R"({"code":"200","data":{"%1":false}})", {}},
      {R"({"code":"200","data":{}})", {Data, Success}},
      {R"({"code":"200"})", {Success}},
      {R"({"code":"500","data":{"%1":true}})", {}},
  };
  for (const auto& [reply, proofs] : replies) {
    const auto read = Json::Read<ApiReply<Reply>>(QString(reply).replace("%1", flag));
    // All three proofs are tried on each reply, so one that isn't listed must fail.
    for (const PaymentProof proof : {Flag, Data, Success})
      EXPECT_EQ(IsPaid(read, proof), proofs.contains(proof))
          << reply.toStdString() << static_cast<int>(proof);
  }
}

// The reply types name their flag differently. Passing the wrong name would make the first two
// replies look like ones without a flag.
TEST(PaymentProofTest, AFlagThatIsLeftOutProvesNothing) {
  ExpectProofs<ActivityReceiveRewardData>("receiveStatus");
  ExpectProofs<CustomActivityReceiveData>("receiveStatus");
  ExpectProofs<SignRewardData>("status");
  ExpectProofs<JackpotReceiveData>("success");
  ExpectProofs<PlayerBonusRewardData>("rewardState");
}

// Neither the caller nor the reply knows the amount.
TEST_F(RewardsTest, ARewardWithoutAnAmountIsToldByAToast) {
  // There is no sum to show, so no dialog opens. The close callback still has to run, because the
  // caller may be waiting for it.
  Celebrate({.Lines = {{Prize::FixedBrl}}, .CloseAction = Note("close")}, PaidTerms());
  EXPECT_TRUE(Shows("Claimed"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_EQ(notes, QStringList("close"));
}

TEST_F(RewardsTest, CheckingMoneyLeadsToWhereItWasBooked) {
  using enum PopupType;
  const struct {
    const char* Model;
    ActivityBonusSendWayEnum Way;
    int Audit;
    // This is the server's word from the reply, while Way and Audit are what the caller assumed.
    // In the second case it overrules both.
    PopupType Answer;
    const char* Words;
    const char* Button;
    const char* Window;
  } cases[] = {
      {kFreezes, kFreeze, 5, UNAUDITED, "bonus wallet", "ViewBtn", "FreezeBonusWnd"},
      // Spare points have unlocked the bonus before the reply came.
      {kFreezes, kFreeze, 5, AUDIT_FREE_BONUS, "It is in your balance.", "CheckBtn", "AccountDetailWnd"},
      {kFreezes, kFreeze, 0, UNAUDITED, "It is in your balance.", "CheckBtn", "AccountDetailWnd"},
      {kFreezes, kWithdraw, 5, UNAUDITED, "turnover", "CheckBtn", "FreezeBonusWnd"},
      {"WITHDRAWAL_AUDIT", kFreeze, 5, UNAUDITED, "turnover", "CheckBtn", "AccountDetailWnd"},
  };
  for (const auto& each : cases) {
    // The distance from the start of the array is the index of the case.
    SCOPED_TRACE(&each - cases);
    UseAuditModel(each.Model);
    // This popup lies below that of the reward, and must not cover the page to which the button leads.
    Dialogs().ShowPopupEventAndRewardTips(EventAndRewardTab::Reward);
    ASSERT_TRUE(Shows("Events and rewards"));
    Celebrate({.Lines = {{Prize::FixedBrl, 5, "Gift"}},
               .SendWay = each.Way,
               .Audit = each.Audit,
               .ConfirmAction = Note("confirm"),
               .CloseAction = Note("close")},
              PaidTerms(each.Answer));
    EXPECT_TRUE(Shows(each.Words) && Shows("Gift"));
    Tap(each.Button);
    ASSERT_TRUE(Reaches(each.Window));
    // The forms may run the two callbacks in a different order, and here it only matters that each
    // ran once.
    std::ranges::sort(notes);
    // Empties the notes as well, so the next round starts from none.
    EXPECT_EQ(std::exchange(notes, {}), (QStringList{"close", "confirm"}));
    EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(DialogManager::PopupEventAndRewardTipsAssetsName));
    Tap("BackButton");
  }
  UseAuditModel(kFreezes);
  const auto sum = [](int audit) {
    return ActivityBonusData{.BonusItemType = Prize::FixedBrl, .BonusNumber = 5, .Audit = audit};
  };
  // One sum is free and the other has an audit of 5. The popup has a single button, so it leads to
  // the place of the sum that still needs wagering.
  Dialogs().ShowPopupBonus({sum(0), sum(5)});
  Tap("CheckBtn");
  EXPECT_TRUE(Reaches("FreezeBonusWnd")) << "one of the two must still be wagered";
  // With nothing to show, the popup is skipped and the close callback runs at once, so a chain of
  // dialogs can go on.
  Dialogs().ShowPopupBonus({}, Note("confirm"), Note("close"));
  EXPECT_EQ(notes, QStringList{"close"});
  EXPECT_FALSE(Dialogs().IsDialogLoading(kMoneyPopup));
}

TEST_F(RewardsTest, EachAmountStandsWithItsPlaceAndTheWayThere) {
  UseAuditModel(kFreezes);
  const auto money = [](int amount, const char* name, ActivityBonusSendWayEnum way) {
    return ActivityBonusData{
        .BonusItemType = Prize::FixedBrl, .BonusNumber = amount, .BonusName = name, .BonusSendWay = way};
  };
  std::vector<ActivityBonusData> lines = {
      money(10'000, "Cashback", kFreeze),
      money(80, "Sign-in", kWithdraw),
      {.BonusItemType = Prize::RandomJackpot, .BonusNumber = 30, .BonusName = "Wheel"}};
  // The lines are rotated after each round, so another place comes first. Two of the places use
  // the same button name, and the tap is meant for the upper one: the account in the second round,
  // the jackpot in the third.
  for (const auto& [button, window] : {std::pair("RowViewBtn", "FreezeBonusWnd"),
                                       {"RowCheckBtn", "AccountDetailWnd"},
                                       {"RowCheckBtn", "JackpotWnd"}}) {
    // Amounts that are booked in the same place are shown together.
    std::vector<ActivityBonusData> paid = lines;
    // Frozen like the cashback, so both make one row of 10,000 + 300 = 10,300 that still names
    // each source.
    paid.push_back(money(300, "Slots rebate", kFreeze));
    Dialogs().ShowPopupBonus(paid);
    for (const char* words :
         {"₹ 10,300", "Slots rebate", "₹ 80", "bonus wallet", "in your balance", "Jackpot"})
      EXPECT_TRUE(Shows(words)) << words;
    ASSERT_TRUE(Offers(button));
    if (window == QString("FreezeBonusWnd")) Save("kit/reward-places");
    Screen.Tap(button);
    ASSERT_TRUE(Reaches(window));
    EXPECT_TRUE(Closes(kPrizeList));
    Lobby().ClearWnd();
    std::ranges::rotate(lines, lines.begin() + 1);
  }
}

TEST_F(RewardsTest, SeveralAmountsArePagedAndOtherPrizesListed) {
  // Money alone goes to the popup, one amount per page. On the last page the button to the right
  // disappears.
  Dialogs().ShowPopupBonus({{Prize::FixedBrl, 10}, {Prize::RandomBrl, 22.5_m}});
  Tap("RightBtn");
  EXPECT_TRUE(Shows("₹ 22.5"));
  EXPECT_FALSE(Screen.Find("RightBtn"));
  Tap("CloseButton");

  // A small screen, so the five mixed prizes have to fit or scroll.
  Resize({360, 640});
  Dialogs().ShowPopupBonus({{.BonusItemType = Prize::Coupon, .BonusNumber = 50, .ApiTypeName = "Slots"},
                            {Prize::FixedBrl, 100},
                            {Prize::Custom, 9000, "Smart watch"},
                            {Prize::VIPWheel, 2},
                            {Prize::RandomJackpot, 30}},
                           Note("confirm"), Note("close"));
  ASSERT_TRUE(Shows("Slots coupon: ₹ 50"));
  ASSERT_TRUE(Offers("RowCheckBtn"));
  Save("kit/reward-list");
  // The coupon is the first row, so its button is the one expected here.
  Screen.Tap("RowCheckBtn");
  EXPECT_TRUE(Reaches("CouponWnd"));
  EXPECT_EQ(notes, (QStringList{"confirm", "close"}));
}

TEST_F(RewardsTest, TheOtherFormsOpenByTheirOpeners) {
  // There is no prize, just two draws left. The confirm button therefore runs the close callback,
  // and "confirm" never appears in the notes.
  Dialogs().ShowPopActivityMultipleAward({{.CanDrawCount = 2}}, Note("confirm"), Note("closed"));
  ASSERT_TRUE(Shows("Draws left: 2"));
  ASSERT_TRUE(Offers("ConfirmBtn"));
  Save("kit/reward-nothing");
  Tap("ConfirmBtn");

  // A decimal keeps 0.29 exact. As a binary double, 0.29 times 100 falls just short of 29 and
  // would be cut down to 28%.
  Dialogs().ShowPopupBonusAudit({{Prize::FixedBrl, 200}}, 0.29_m, "Deposit bonus",
                                "Keep playing to unlock it.", "Play", Note("go"));
  ASSERT_TRUE(Shows("29%"));
  Save("kit/reward-audit");
  Tap("GoToBtn");

  Dialogs().ShowPopActivityAward("Coupon used", "₹ 50 has been added to your balance", Note("award"));
  ASSERT_TRUE(Shows("Coupon used"));
  Save("kit/reward-award");
  Tap("ConfirmBtn");
  EXPECT_EQ(notes, (QStringList{"closed", "go", "award"}));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
}
