// Tests that the site keeps its promises. Each offer that a player finds is carried out as its card and page
// say. It must then pay the promised amount, once, and to where the player is told. No listed offer may be
// out of reach.

#include <QRegularExpression>

#include "activities/OfferFixture.h"
#include "activities/rewards/DueRewards.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/storage/Preferences.h"
#include "kit/rewards/Claim.h"
#include "services/account/AccountService.h"
#include "services/activity/bonus_wallet/AuditBonus.h"
#include "services/activity/offers/CustomActivity.h"
#include "services/activity/offers/RedPackets.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "services/activity/referral/Commission.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/sign_in/SignIn.h"
#include "services/activity/vip/VIPStanding.h"
#include "services/activity/welcome/PlayerBonus.h"
#include "services/jackpot/JackpotService.h"
#include "services/wallet/DepositService.h"
#include "services/wallet/WithdrawService.h"
#include "ui/text/Money.h"

namespace {

using Way = ActivityBonusSendWayEnum;

// The account that the rookie offer saves and that the withdrawal sends its money to.
const AccountParameters kWallet = {{"address", "TDemo00000000000000000000000"}};

// The money that bonuses have brought so far, without deposits, bets and wins.
struct Gains {
  // Adds up the ledger's entries of the kind "bonus", and so is not the player's balance. After a
  // deposit of 100 and a bonus of 20 it is 20.
  Decimal Balance;
  // The ledger's own figure for money in the bonus wallet. Its growth is what tells the tests that
  // a payment went there.
  Decimal Frozen;
  Decimal Sum() const { return (Balance + Frozen).Trimmed(); }
};

// The amount that the client names for a payment, and where it says that the money lies.
struct Told {
  // Compared with the promise, while Place is compared with where the ledger shows the growth. A
  // step that gives no Told at all means that the offer couldn't be had.
  Decimal Amount;
  Way Place;
};
using Step = std::function<std::optional<Told>()>;

struct EveryOfferTest : OfferFixture {
  // Resets the sandbox and logs in as a player with whom nothing has happened since his registration.
  void Become(const QString& who) {
    // The order matters: the sandbox is reset before the caches are cleared, and the login comes
    // last. Otherwise replies or popups of the former player could be taken for those of the new
    // one.
    Dialogs().ClearAllPopupDialog();
    Sandbox.Reset();
    // These preferences are kept by the client, so resetting the sandbox doesn't touch them. They
    // are deleted by hand to let each player start without what an earlier one left there.
    for (const QString claimed :
         {PreferenceData::PopupEventAndRewardNormalKey, PreferenceData::PopupEventAndRewardLimitedKey})
      Preferences::DeleteKey(claimed);
    ServiceCaches::Clear();
    ChangeSite(JsonValue::Object());
    // A guest needs an account of his own, so the present session ends first. The name that the
    // registration yields is then used to log in to the sandbox.
    if (who == "guest") {
      PlayerInformation::EndSession();
      Await(AccountService::GuestRegister({}, {}));
      SandboxServices::LogIn(AccountService::GuestName());
    } else if (who == "member") {
      SandboxServices::LogInAsNewPlayer();
    } else {
      SandboxServices::LogIn();
    }
    if (who != "demo") Await(ActivityService::EditAutoAllocationAsync(true, true));
  }

  Gains Held() const {
    // This request makes the sandbox remove bonuses that have lapsed.
    Await(ActivityService::GetAuditBonusWalletAsync());
    const JsonValue ledger = Ledger();
    // Balance starts at zero and grows by bonus entries alone. A step may therefore deposit, bet
    // or win between two calls without changing the difference that the tests compare.
    Gains held{.Frozen = ledger["frozen"].ToDecimal()};
    for (const JsonValue& entry : ledger["entries"].Items())
      if (entry["kind"].ToText() == u"bonus") held.Balance += entry["amount"].ToDecimal();
    return held;
  }

  // Returns the sandbox's reply, which some offers need: "friend" names the invited player whose
  // deposits and bets follow.
  JsonValue Do(const char* control, const std::vector<JsonValue::Member>& body = {}) {
    return Sandbox.Control("POST", control, JsonValue::Object(body));
  }
  void Advance(int days) { Do("day", {{"days", days}}); }
  void Pay(const Decimal& amount) { Do("deposit", {{"amount", amount}}); }
  // Places a bet and wins its stake back, so that the balance stays the same.
  void Wager(const Decimal& amount, const char* kind = "slots") {
    // Deposits the stake first, so the bet is covered whatever the player had. Wager(1000) adds a
    // deposit of 1000, then bets 1000 and wins 1000. The deposit counts for offers on deposits
    // too.
    Pay(amount);
    Do("bet", {{"kind", kind}, {"stake", amount}, {"win", amount}});
  }
  void Lose(const Decimal& amount) {
    Pay(amount);
    // Names no win, so the whole stake is lost. Together with the deposit this leaves the balance
    // as it was, but the player has a loss that the loss offers can pay back.
    Do("bet", {{"stake", amount}});
  }

  // Clears the caches first, so the page shows the progress after the latest deposit, bet or
  // change of day. Offers keep the old page when they need the promise as it stood before.
  static Ref<ActivityDetailData> Page(const QString& id) {
    ServiceCaches::Clear();
    return DetailOf(id);
  }
  static QStringList Listed() {
    ServiceCaches::Clear();
    Await(ActivityData::Instance().GetActivityList());
    QStringList ids;
    for (const ActivityListData& each : ActivityData::Instance().LobbyActivityList()) ids << each.ActivityId;
    return ids;
  }

  template <class Terms>
  static Way PlaceBy(const Terms& terms, const PaidTerms& answer = PaidTerms()) {
    // The amount of 1 has no bearing on the result, since only the place of the first part is
    // read. Without an answer the place follows from the offer's terms and an empty PaidTerms.
    return Reward::OfMoney(1, terms).PaidBy(answer).at(0).BonusSendWay;
  }
  template <class Terms, class Data>
  static std::optional<Told> ToldBy(const ApiReply<Data>& reply, const Decimal& amount, const Terms& terms) {
    // No reply, a refusal and a reply without data all count as not paid. ExpectPaidBy fails on
    // that in the first run of a step and ignores it in the second, where a refusal is quite in
    // order.
    if (!reply || !reply->IsSuccess() || !reply->Data) return std::nullopt;
    return Told{amount, PlaceBy(terms, PaidTerms(*reply->Data))};
  }

  // Runs the step twice, so a step must be fit to be repeated: the first run has to pay and the
  // second has to add nothing. With a promise of 15 and 0 held before, 15 in the bonus wallet
  // gives a sum of 15 and the place Freeze. After the second run the sum must still be 15.
  void ExpectPaidBy(const Decimal& promised, const Step& step) {
    const Gains before = Held();
    const auto told = step();
    const Gains after = Held();
    // Must stop here if the step told nothing, because the lines below read its result. A promise
    // of zero fails as well, or an offer that pays nothing would pass.
    ASSERT_TRUE(told && promised > 0) << "it can't be had";
    EXPECT_EQ(told->Amount, promised);
    EXPECT_EQ(after.Sum() - before.Sum(), promised);
    EXPECT_EQ(told->Place, after.Frozen > before.Frozen ? Way::Freeze : Way::Withdraw);
    step();
    EXPECT_EQ(Held().Sum(), after.Sum()) << "it was paid twice";
  }

  // Pays the order, and expects the channel's rebate to arrive together with its money.
  void ExpectRebate(const Decimal& amount, const RebateDetailList& way) {
    const Decimal before = Held().Balance;
    Do("pay-order");
    // The rebate is a percentage: an order of 500 with a Bonus of 2 must bring 500 * 2 / 100 = 10.
    // Held leaves out the order's own money, and since only Balance is compared, a rebate in the
    // bonus wallet would fail.
    EXPECT_EQ(Held().Balance - before, amount * way.PerBonusItems.at(0).Bonus / 100);
  }

  // Expects the promised amount among the unclaimed rewards, claims it, and checks where the popup says that
  // it lies.
  void ExpectClaimed(const QString& activityName, const Decimal& promised) {
    const std::vector<UnclaimedReward> rewards = Waiting(activityName);
    ASSERT_FALSE(rewards.empty()) << "it can't be had";
    ExpectClaimed(rewards, promised);
  }
  void ExpectClaimed(const std::vector<UnclaimedReward>& rewards, const Decimal& promised) {
    ExpectPaidBy(promised, [&]() -> std::optional<Told> {
      const Gains before = Held();
      // Closes old popups, so that the texts found below belong to this claim. When the step runs
      // again there should be nothing left to claim, and with neither a popup nor a loading dialog
      // it reports no payment.
      Dialogs().ClearAllPopupDialog();
      Await(DueRewards::Receive(rewards));
      if (Dialogs().DialogBoxCount() == 0 && !Dialogs().IsLoadingDialog()) return std::nullopt;
      // Takes the place from the ledger and then demands the matching words in the popup. The
      // amount is checked the same way, by looking for the promised sum in the text.
      const bool isFrozen = Held().Frozen > before.Frozen;
      EXPECT_TRUE(Shows(isFrozen ? "in your bonus wallet" : "in your balance"));
      EXPECT_TRUE(Shows(Money::Text(promised)));
      return Told{promised, isFrozen ? Way::Freeze : Way::Withdraw};
    });
  }
  static std::vector<UnclaimedReward> Waiting(const QString& activityName) {
    ServiceCaches::Clear();
    Await(ActivityData::Instance().GetActivityAndUnReceiveBonus());
    std::vector<UnclaimedReward> rewards = DueRewards::InStore();
    // Rewards of other activities may be waiting at the same time. They are dropped, as are
    // rewards that aren't money, because their claim would spoil the comparison with the promise.
    std::erase_if(rewards, [&](const auto& each) {
      return each.Message.ActivityName != activityName || !each.IsMoney();
    });
    return rewards;
  }
};

using Test = EveryOfferTest;

void RebateOf(Test& test, const char* id, const char* kind) {
  test.Wager(1000, kind);
  auto page = Test::Page(id);
  // The lobby may have requested the page just before the bet, and then this request gets the same reply.
  if (page->RebackWaterDetailData->NowDayAmount == 0) page = Test::Page(id);
  // The page's amount is that of the current day, so it is read before the day changes. Only on
  // the next day is it looked for among the unclaimed rewards.
  test.Advance(1);
  test.ExpectClaimed(page->ActivityName, page->RebackWaterDetailData->NowDayAmount);
}

// Opens a red packet. The reply names an amount, which must lie in the range that the page promises.
template <class Trigger>
void OpenPacket(Test& test, const char* id, Task<ApiReply<std::vector<Trigger>>> triggers,
                const std::vector<GivenPacketConfig>& ranges) {
  // At least one packet must be waiting, so callers make the deposit that leads to it first. The
  // amount is drawn by the server and can't be foretold, hence the check against the range and
  // then against the ledger.
  const auto terms = Test::Page(id);
  const Trigger packet = Await(triggers)->Data.at(0);
  const auto open = [&] { return ActivityService::PacketLuckyDrawAsync(packet.MessageId, packet.PacketId); };
  const Gains before = test.Held();
  const auto drawn = Await(open())->Data;
  // Takes the lowest amount from the first range and the highest from the last, so the ranges must
  // be in ascending order. With 1 to 5 and 5 to 20, a packet may hold from 1 to 20.
  EXPECT_TRUE(drawn->Amount >= ranges.at(0).DisplayMinAmount &&
              drawn->Amount <= ranges.back().DisplayMaxAmount);
  EXPECT_EQ(test.Held().Sum() - before.Sum(), drawn->Amount);
  EXPECT_EQ(Test::PlaceBy(*terms, PaidTerms(drawn->PopupType)),
            test.Held().Frozen > before.Frozen ? Way::Freeze : Way::Withdraw);
  // The same packet is opened a second time and must be refused.
  EXPECT_FALSE(Await(open())->IsSuccess());
}

// Maps an activity's id to the way to earn it. A function starts with a player whose earlier
// rewards have been claimed, and may run a second time on the next day if the offer is still
// listed. It must therefore read the terms anew and not count on a first round.
const std::pair<const char*, void (*)(Test&)> kOffers[] = {
    {"cashback",
     [](Test& test) {
       const auto page = Test::Page("cashback");
       const auto tier = page->FirstRechargeCashback->BonusConfig.at(0);
       // Deposits only if the first tier can't be claimed already.
       if (!tier.CanReceive) test.Pay(tier.Recharge);
       test.ExpectClaimed(page->ActivityName, tier.Bonus);
     }},
    {"day-first-deposit",
     [](Test& test) {
       const auto page = Test::Page("day-first-deposit");
       const auto tier = page->DayFirstRechargeDetailData->ConfigDatas.at(0);
       // Pays exactly the least amount of the first tier. The bonus is a percentage of it: a
       // deposit of 200 with a Bonus of 10 must bring 20.
       test.Pay(tier.Recharge);
       test.ExpectClaimed(page->ActivityName, tier.Recharge * tier.Bonus / 100);
     }},
    {"three-deposits",
     [](Test& test) {
       const auto page = Test::Page("three-deposits");
       const auto& terms = *page->ThreeRechargeBonusDetailData;
       // The last entry of ApplyTimeDatas tells which stage is meant, and its Type leads to the
       // terms of that stage.
       const auto stage = std::ranges::find(terms.ConfigDatas, terms.ApplyTimeDatas.back().Type,
                                            &ThreeRechargeBonusConfigData::Type);
       test.Pay(stage->MinRecharge);
       // The page is read again, because the bets that are needed are known only once the deposit
       // is made. Wager deposits once more, but the promise is reckoned from the first deposit,
       // MinRecharge.
       const auto bets = Test::Page("three-deposits")->ThreeRechargeBonusDetailData->ProgressData.back();
       test.Wager(bets.EffectiveNeed);
       test.ExpectClaimed(page->ActivityName, stage->MinRecharge * stage->Bonus / 100);
     }},
    {"seven-days",
     [](Test& test) {
       const auto page = Test::Page("seven-days");
       test.Pay(100);
       // Goes one day past UnlockDays before applying. The bonus belongs to the deposit of 1000
       // after the application, not to the 100 before it, so a Bonus of 5 gives 50.
       test.Advance(static_cast<int>(page->SevenDayBonusDetailData->UnlockDays) + 1);
       EXPECT_TRUE(Await(ActivityService::SevenDayRechargeApplyAsync("seven-days"))->IsSuccess());
       const Decimal bonus = 1000 * page->SevenDayBonusDetailData->ConfigDatas->Bonus / 100;
       test.ExpectPaidBy(bonus, [&] {
         test.Pay(1000);
         return Told{bonus, Test::PlaceBy(*page)};
       });
       // Bets only after the payment has been checked. With a bonus of 50 and an Audit of 3 it
       // stakes 2 * 50 * 3 = 300.
       test.Wager(2 * bonus * page->Audit);
     }},
    {"rookie",
     [](Test& test) {
       const auto page = Test::Page("rookie");
       const QString phone = "9700000001";
       // The code must be sent before the sandbox can tell it. Both the verified phone and the
       // saved withdrawal account come before the claim, while the promised amount is taken from
       // the page as it was before either.
       Await(AccountService::SendActivityVerifyCode(phone, "+91"));
       const QString code = test.Sandbox.Control("GET", "code?to=" + phone)["code"].ToText();
       EXPECT_TRUE(Await(AccountService::VerifyPlayerPhone(phone, code))->IsSuccess());
       const QString uid = PlayerInformation::Instance().PlayerData()->Uid;
       EXPECT_TRUE(Await(WithdrawService::UpdatePlayerAccountAsync(uid, "3", kWallet))->IsSuccess());
       test.ExpectClaimed(page->ActivityName, page->RookieDetailVo->RookieConfig->BonusWallet);
     }},
    {"app-download",
     [](Test& test) {
       test.Pay(200);
       const auto page = Test::Page("app-download");
       const auto& stages = page->AppDownloadData->Details;
       const auto open = std::ranges::find(stages, AppDownloadStatus::CAN_APPLY, &AppDownloadDetails::Status);
       ASSERT_NE(open, stages.end());
       Await(ActivityService::AppdownloadApplyAsync(open->ApplyId));
       // Applying changes the stage, so the page is read anew for the bets that it needs. The
       // stage is found again by its Type, because an iterator into the old page would still show
       // the old progress.
       const auto joined = Test::Page("app-download");
       const auto bets =
           std::ranges::find(joined->AppDownloadData->Details, open->Type, &AppDownloadDetails::Type);
       test.Wager(bets->ProgressData->EffectiveNeed);
       test.ExpectClaimed(page->ActivityName, open->BonusAmount);
     }},
    {"daily-loss",
     [](Test& test) {
       test.Lose(20'000);
       const auto page = Test::Page("daily-loss");
       // The promise is read on the day of the loss. NowDayAmount on a page of the next day would
       // speak of that day, on which nothing was lost.
       test.Advance(1);
       test.ExpectClaimed(page->ActivityName, page->ProfitLossDetailData->NowDayAmount);
     }},
    {"weekly-loss",
     [](Test& test) {
       test.Lose(20'000);
       // The promise for next week is read before the week passes, and the id of the bonus from a
       // new page afterwards, where it stands under LastWeekBonus.
       const Decimal promised = Test::Page("weekly-loss")->ProfitLossWeek->ReceiveMoneyNextWeek;
       test.Advance(7);
       const auto page = Test::Page("weekly-loss");
       test.ExpectPaidBy(promised, [&] {
         return Test::ToldBy(
             Await(ActivityService::EffectiveReceiveAwardAsync(page->ProfitLossWeek->LastWeekBonus->BonusId)),
             promised, *page);
       });
     }},
    {"comeback",
     [](Test& test) {
       test.Lose(20'000);
       const auto page = Test::Page("comeback");
       test.Advance(1);
       test.ExpectClaimed(page->ActivityName, page->ProfitLossDetailData->NowDayAmount);
     }},
    {"slots-rebate", [](Test& test) { RebateOf(test, "slots-rebate", "slots"); }},
    {"live-rebate", [](Test& test) { RebateOf(test, "live-rebate", "live"); }},
    {"sports-rebate", [](Test& test) { RebateOf(test, "sports-rebate", "sports"); }},
    {"packet-rain",
     [](Test& test) {
       test.Pay(100);
       OpenPacket(test, "packet-rain", ActivityService::GetPacketGrabTriggerAsync(),
                  Await(ActivityService::GetGrabPacketAsync("packet-rain"))->Data->PacketConfigs);
     }},
    {"deposit-packets",
     [](Test& test) {
       const auto ranges =
           Await(ActivityService::GetGivenPacketAsync("deposit-packets"))->Data->PacketConfigs;
       // The deposit is just enough for the first range, and must come before the waiting packets
       // are asked for in the call below.
       test.Pay(ranges.at(0).AchievedAmount);
       OpenPacket(test, "deposit-packets", ActivityService::GetPacketGivenTriggerAsync("deposit-packets"),
                  ranges);
     }},
    {"share-your-win",
     [](Test& test) {
       const auto page = Test::Page("share-your-win");
       const auto form = Await(ActivityService::GetCustomActivityInfoAsync("share-your-win"))->Data;
       std::vector<QuestionAndAnswerInfo> answers;
       for (const QString& question : form->QuestionList) answers.push_back({question, "A fine round"});
       EXPECT_TRUE(Await(ActivityService::SubmitCustomActivityAsync("share-your-win", answers))->IsSuccess());
       test.Do("application");
       // The promised amount stands only in the subtitle, so it is taken from the text after the
       // rupee sign: "Up to ₹ 50" gives 50. The amount must be the last thing in the line.
       const QString line = page->ExtJson().SubTitle;
       test.ExpectClaimed(page->ActivityName, *Decimal::Parse(line.section("₹ ", 1)));
     }},
    {"recommend",
     [](Test& test) {
       const auto page = Test::Page("recommend");
       const auto terms = Await(ActivityService::GetActivityAndUnReceiveBonus())->Data;
       const Decimal bonus =
           terms->ActivityParticipationResult->RecommendParticipationResult->RegisterBonus->Bonus;
       // The friend registers before the first count is taken. The bonus must therefore arrive
       // during the step, which does nothing but request the page, and a second request must not
       // pay again.
       test.Do("friend");
       test.ExpectPaidBy(bonus, [&] {
         Test::Page("recommend");
         return Told{bonus, Test::PlaceBy(*page)};
       });
     }},
    {"recommend-wheel",
     [](Test& test) {
       const auto won = Await(ActivityService::GetRecommendRouletteSpinAsync())->Data;
       const auto page = Test::Page("recommend-wheel");
       // BonusRate is a factor and not a percentage, so a rate of 0.1 makes 50 of a deposit of
       // 500. The step deposits twice, and the second deposit must bring nothing.
       test.ExpectPaidBy(won->BonusRate * 500, [&] {
         test.Pay(500);
         return Told{won->BonusRate * 500, Test::PlaceBy(*page)};
       });
     }},
    {"commission",
     [](Test& test) {
       const JsonValue invited = test.Do("friend")["username"];
       // The username directs the deposit and the bet to the invited friend; without it they would
       // go to the player himself. His share is read a day later and then claimed in full.
       test.Do("deposit", {{"username", invited}, {"amount", 5000}});
       test.Do("bet", {{"username", invited}, {"stake", 5000}, {"win", 5000}});
       test.Advance(1);
       const auto page = Test::Page("commission");
       const Decimal due = Await(ActivityService::CommissionBonusListAsync(1, 20, CommissionDateType::ALL))
                               ->Data->AvailableTotalBonus;
       test.ExpectPaidBy(due, [&] {
         return Test::ToldBy(Await(ActivityService::CommissionReceiveRewardAsync(due)), due, *page);
       });
     }},
    {"vip",
     [](Test& test) {
       // Asks for the standing at each call. The bets that are needed are thus read after the
       // deposit, and the chests after both.
       const auto standing = [] { return Await(ActivityService::GetMyVIPInfoDataAsync("vip"))->Data; };
       test.Pay(standing()->NeedRecharge);
       test.Wager(standing()->NeedEffective);
       const auto reached = standing();
       std::vector<VIPTreasureChestData> chests;
       for (const VIPBoxData& medal : reached->VIPBoxDatas)
         std::ranges::copy_if(medal.TreasureChestDatas, std::back_inserter(chests), [](const auto& chest) {
           return chest.ReceiveStatus == ReceiveStatus::UnReceived &&
                  chest.BonusType == VIPRewardType::WALLET;
         });
       ASSERT_FALSE(chests.empty()) << "it can't be had";
       const auto page = Test::Page("vip");
       const VIPTreasureChestData& chest = chests.at(0);
       test.ExpectPaidBy(chest.Amount, [&] {
         return Test::ToldBy(Await(ActivityService::ApplyVIPRewardAsync("vip", chest.RecordIds)),
                             chest.Amount, *page);
       });
     }},
    {"vip-wheel",
     [](Test& test) {
       test.Wager(1000);
       const auto page = Test::Page("vip-wheel");
       const auto& wheel = *page->RouletteDetailData->PrizeData;
       // Fixes the next prize, so the draw doesn't depend on chance. The amount is still taken
       // from the reply and compared with the ledger.
       test.Sandbox.Control("PUT", "vip-wheel", JsonValue::Object({{"next", "fixedBrl"}}));
       const Gains before = test.Held();
       const auto won = Await(
           ActivityService::LuckyDrawAsync("vip-wheel", wheel.CurrentVipGrade, wheel.CurrentMedalGrade));
       ASSERT_TRUE(won->IsSuccess()) << won->Message.toStdString();
       EXPECT_EQ(test.Held().Sum() - before.Sum(), won->Data->PrizeAmount);
       EXPECT_EQ(Test::PlaceBy(*page, PaidTerms(*won->Data)),
                 test.Held().Frozen > before.Frozen ? Way::Freeze : Way::Withdraw);
     }},
    {"deposit-rebate",
     [](Test& test) {
       const auto page = Test::Page("deposit-rebate")->PerRechargeRebateDetail;
       const auto way = std::ranges::find(page->DetailLists, true, &RebateDetailList::RecommendTag);
       DepositService::SubmitPayRequest order;
       order.PayAccountId = "usdt-chain";
       order.AccountType = "TRC20";
       // Orders the first amount that the recommended channel lists, since ExpectRebate reckons
       // with the Bonus of that same entry.
       order.Amount = way->PerBonusItems.at(0).Amount;
       ASSERT_TRUE(Await(DepositService::SubmitPayAsync(order))->IsSuccess());
       test.ExpectRebate(order.Amount, *way);
     }},
    {"withdrawal-rebate",
     [](Test& test) {
       const auto page = Test::Page("withdrawal-rebate")->PerWithdrawRebateDetail;
       const auto way = std::ranges::find(page->DetailLists, true, &RebateDetailList::RecommendTag);
       const Decimal amount = way->PerBonusItems.at(0).Amount;
       // For an amount of 500 this deposits and bets 1000, and the next line bets 500 more. The
       // player has then staked 1500 and still has the deposit to withdraw from.
       test.Wager(2 * amount);
       test.Do("bet", {{"stake", amount}, {"win", amount}});
       // A guest must first become a member, as the withdrawal page asks of him.
       if (PlayerInformation::Instance().PlayerData()->IsGuestPlayer)
         Await(AccountService::GuestToFormal("9700000002", "fresh1234", {}, {}, {}, {}, {}, {}));
       const auto sent = Await(WithdrawService::SubmitWithdrawAsync(way->Channel, "TRC20", amount, kWallet));
       ASSERT_TRUE(sent->IsSuccess() && !sent->Data->HasFailed()) << sent->Data->ErrorMsg.toStdString();
       test.ExpectRebate(amount, *way);
     }},
    {"sign-in",
     [](Test& test) {
       const auto days = Await(ActivityService::SignProcessAsync())->Data;
       const auto today = std::ranges::find(days->SignDayList, SignStatus::CAN_SIGN, &SignDayData::Status);
       ASSERT_NE(today, days->SignDayList.end()) << "it can't be had";
       // The VIP bonus is a percentage on top: a reward of 10 with a VIPBonus of 20 makes 10 * 120
       // / 100 = 12.
       const Decimal promised = today->RewardAmount * (100 + days->VIPBonus) / 100;
       test.ExpectPaidBy(promised.Trimmed(), [&] {
         return Test::ToldBy(
             Await(ActivityService::GetSignRewardAsync(days->SignVersion, SignType::DAILY_SIGN, today->Day)),
             promised.Trimmed(), *days);
       });
     }},
    {"profile-tasks",
     [](Test& test) {
       const auto offer = Await(ActivityService::GetPlayerBonusConditionAsync())->Data;
       ASSERT_TRUE(offer->NicknameRewardState) << "it can't be had";
       const QString uid = PlayerInformation::Instance().PlayerData()->Uid;
       ASSERT_TRUE(Await(AccountService::SaveNickname("Lucky", uid))->IsSuccess());
       test.ExpectPaidBy(offer->NicknameRewardAmount, [&] {
         const auto paid = Await(ActivityService::PlayerBonusRewardAsync(TaskRewardType::NICKNAME));
         // A claim that comes too late may succeed with an amount of zero, which counts as not
         // paid. The step can then be repeated like the others.
         return paid->Data->Amount > 0 ? Test::ToldBy(paid, paid->Data->Amount, *Test::Page("profile-tasks"))
                                       : std::nullopt;
       });
     }},
    {"relief",
     [](Test& test) {
       test.Pay(100);
       // Bets until nothing is left, since the bets also unlock bonuses.
       while (test.Balance() > 0) test.Do("bet", {{"stake", test.Balance()}});
       // Asked only once the balance is empty. The offer's MessageId then ties the draw and the
       // order together, and the drawn reward goes into the order as Favorable.
       const auto offer = Await(ActivityService::GetReliefRechargeInfoAsync())->Data;
       const auto won = Await(ActivityService::GetReliefRechargeRewardAsync(offer->MessageId));
       ASSERT_TRUE(won->IsSuccess()) << "it can't be had";
       const auto order = Await(DepositService::SubmitReliefPayAsync({.PayAccountId = "swiftpay-qr",
                                                                      .Amount = 300,
                                                                      .MessageId = offer->MessageId,
                                                                      .Favorable = won->Data}));
       ASSERT_TRUE(order->IsSuccess());
       const Decimal before = test.Held().Balance;
       test.Do("pay-order");
       // The deposit must bring three times the drawn reward: 60 if 20 was drawn. The count before
       // it is taken after the order but before its payment.
       EXPECT_EQ(test.Held().Balance - before, 3 * won->Data);
     }},
    {"jackpot-ranking",
     [](Test& test) {
       test.Wager(50'000);
       // The rank is that of the day before, so the bets need a change of day before they show in
       // it.
       test.Advance(1);
       const auto own = Await(JackpotService::GetYesterdayRank())->Data->SelfRank;
       const auto page = Test::Page("jackpot-ranking");
       test.ExpectPaidBy(own->PrizeRankAmount, [&] {
         return Test::ToldBy(Await(JackpotService::ReceiveJackpotReward(own->InfoDetailId)),
                             own->PrizeRankAmount, *page);
       });
     }},
    {"referral-coins",
     [](Test& test) {
       const auto rate = Test::Page("referral-coins")->RecommendCoinDetailVo->RewardRateDatas.at(0);
       const auto coins = [] {
         return Await(ActivityService::GetAuditBonusWalletAsync())->Data->RecommendCoin;
       };
       // Coins aren't part of what Held counts, so they are compared by themselves. A friend's
       // deposit of 1000 at a RewardRate of 5 must add 50 coins.
       const Decimal before = coins();
       test.Do("deposit", {{"username", test.Do("friend")["username"]}, {"amount", rate.RechargeAmount}});
       EXPECT_EQ(coins() - before, rate.RechargeAmount * rate.RewardRate / 100);
     }},
};
// Activities that pay nothing themselves, but lead to others that do.
const QStringList kGuides = {"agent-centre"};
// Offers that aren't in the list of activities, because they have their own places in the client.
const QStringList kUnlisted = {"sign-in", "profile-tasks", "relief", "jackpot-ranking"};

// The parameter names the kind of player for Become, and the offers are tried with each of them in
// a test of its own.
struct OffersOf : EveryOfferTest, testing::WithParamInterface<const char*> {};

}  // namespace

TEST_P(OffersOf, KeepTheirWord) {
  Become(GetParam());
  // The list is taken once, before the loop resets the sandbox for each offer. It can differ
  // between players, so an offer that one of them doesn't find isn't tried for him.
  const QStringList found = Listed() + kUnlisted;
  for (const QString& id : found) {
    SCOPED_TRACE(id.toStdString());
    const auto offer = std::ranges::find(kOffers, id, [](const auto& each) { return QString(each.first); });
    if (kGuides.contains(id)) continue;
    // A listed activity without an entry in kOffers fails here and ends the test for this player.
    // A new activity therefore needs an entry, or a place in kGuides if it pays nothing itself.
    ASSERT_NE(offer, std::end(kOffers)) << "nobody has tried it";
    Become(GetParam());
    Advance(1);
    // Claims what is waiting already, one reward at a time, before the offer is tried. Otherwise
    // such a reward would be added to the offer's own payment and the amounts would not match.
    for (const UnclaimedReward& reward : Waiting(Page(id)->ActivityName))
      ExpectClaimed({reward}, reward.Message.amount);
    // If the offer is still listed afterwards, the player must be able to get it once more.
    const bool isListed = !kUnlisted.contains(id);
    // A listed offer gets up to two rounds, and the list is asked for again before each. An offer
    // that is gone after the first round is not tried again, and an unlisted one has a single
    // round.
    for (int round = 0; isListed ? round < 2 && Listed().contains(id) : round < 1; ++round) {
      SCOPED_TRACE(round);
      offer->second(*this);
      // Moves to the next day, so that an offer which can be had once a day is open again for the
      // second round.
      Advance(1);
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Players, OffersOf, testing::Values("guest", "member", "demo"));
