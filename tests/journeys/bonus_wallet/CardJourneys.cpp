/*
 * Follows frozen bonuses and withdrawal audits that a player works off with coins and points. The
 * shared journey type gives coins, spends them through the page's input and waits for the reward
 * popup, while the sandbox's ledger tells what was really booked. The first journey switches
 * automatic spending off and pays by hand, the second lets coins unlock a bonus by themselves, and
 * the third lowers the turnover that stands before a withdrawal. News popups are awaited and
 * closed between the steps, since they would cover the next tap.
 */
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "journeys/Journey.h"
#include "services/account/FundRecords.h"
#include "shell/entry/PopupProcess.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/servers/SandboxLogin.h"
#include "ui/lists/PagedList.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

struct InTheBonusWallet : Journey {
  void EarnCoins(int coins) {
    // A push that is sent before the channel is open is lost.
    Await("the channel", [&] { return Sandbox.Control("GET", "push")["open"].ToInt64() > 0; });
    Sandbox.Control("POST", "referral-coins", JsonValue::Object({{"coins", coins}}));
  }
  // Picks what to pay with, enters the amount and confirms. The field is deactivated first, so
  // that the entry is finished when the button is tapped.
  void Spend(const QString& button, const QString& amount) {
    Choose(button);
    Choose("AmountInputField");
    auto* const field = qobject_cast<TextFieldItem*>(Find("AmountInputField"));
    field->SetText(amount);
    field->Deactivate();
    Choose("ConfirmBtn");
  }
  // Waits for the popup before its words, as the same amount may already stand on the page below.
  void AwaitReward(const QString& words) {
    Await("the reward", [] {
      return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopupActivityBonusAssetsName);
    });
    AwaitText(words);
  }
  Decimal InLedger(const char* figure) const { return Sandbox.Control("GET", "ledger")[figure].ToDecimal(); }
};

}  // namespace

JOURNEY_OF(InTheBonusWallet, BonusWallet, ACardPaysForPointsAndCoins) {
  Launch();
  ExpectLobby();
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Tap("MenuAccount");
  Choose("FreezeBonusBtn");
  // Coins and points of a new guest are spent automatically, which is switched off here.
  AwaitText("AUTO");
  // The order matters: the switches are changed first and saved last. The vanished badge then
  // shows that the setting has taken effect.
  for (const char* button : {"AutoAllocationBtn", "UnlockCoinSwitch", "AduitSwitch", "SaveBtn"}) Tap(button);
  Await("the new setting", [&] { return !Find("AutoBadge"); });

  const Decimal before = InLedger("balance");
  // The first check-in pays 5 and asks for a turnover of 10. Two coins and six of these points work that off.
  Sandbox.Control("POST", "coins", JsonValue::Object({{"points", 106}}));
  EarnCoins(2);
  // A popup tells of the player's first coins. It is awaited and closed here, since it would cover what he
  // taps next.
  Await("the news of the first coins", [] {
    // Triggered anew on each check, because the news of the coins may arrive after the first one.
    PopupProcess::TriggerWebSocketEvents();
    return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopFirseGetFreezeBonusAwardAssetsName);
  });
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Choose("BackButton");
  Choose("SignInBtn");
  Tap("SignTodayBtn");
  AwaitItem("ViewBtn");
  Save("sign-in-reward");
  Tap("ViewBtn");
  Await("the popups to go", [] { return UIGlobal::DialogManager().DialogBoxCount() == 0; });
  // The check-in's 5 is still frozen, so the balance hasn't moved.
  EXPECT_EQ(InLedger("balance"), before);
  Choose("FreezeTag");
  AwaitText("₹ 5");

  Spend("RecommendCoinBtn", "2");
  AwaitReward("₹ 2");
  EXPECT_EQ(InLedger("balance"), before + 2);
  // Two coins have released 2 of the 5, which leaves 3 frozen.
  EXPECT_EQ(InLedger("frozen"), 3);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  AwaitText("₹ 3");
  Save("bonus-card");

  // Offers all 106 points although 6 are enough for the remaining 3. The checks below expect the
  // other 100 to be left, both on the page and in the ledger.
  Spend("EffectiveBetBtn", "106");
  AwaitReward("₹ 3");
  Save("bonus-card-paid");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  AwaitText("No bonuses here right now.");
  EXPECT_EQ(qobject_cast<TextItem*>(Find("BetVolume")->findChild<QQuickItem*>("FundAmount"))->Text(), "100");
  EXPECT_EQ(InLedger("points"), 100);
  EXPECT_EQ(InLedger("balance"), before + 5);

  Choose("BackButton");
  AwaitText(Money::Text(before + 5));
  LobbyScene::Instance()->OpenAccountDetailWnd();
  AwaitText("Bonus · Daily Check-in");
  const auto& records = *LobbyScene::Instance()->GetLobbyObject("AccountDetailWnd")->findChild<PagedList*>();
  // The latest payment comes first: the 3 paid for points, then the 2 paid for coins.
  EXPECT_EQ(records.RecordAt<PlayerAccountDetailData>(0).Amount, 3);
  EXPECT_EQ(records.RecordAt<PlayerAccountDetailData>(1).Amount, 2);
  AwaitText(Money::Text(before + 5));
  Save("bonus-card-records");
}

JOURNEY_OF(InTheBonusWallet, BonusWallet, WhatAFriendsCoinsUnlockByThemselvesIsTold) {
  Launch();
  ExpectLobby();
  UIGlobal::DialogManager().ClearAllPopupDialog();
  const Decimal before = InLedger("balance");
  // A frozen bonus of 5 with a multiple of 2 asks for a turnover of 10, which the five coins below
  // work off without any call of Spend.
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 5}, {"multiple", 2}, {"frozen", true}}));
  EarnCoins(5);
  AwaitReward("₹ 5");
  AwaitText("It is in your balance.");
  EXPECT_EQ(InLedger("balance"), before + 5);
}

JOURNEY_OF(InTheBonusWallet, BonusWallet, AWithdrawalAuditIsWorkedOff) {
  const auto control = [&](const char* method, const char* what, std::vector<JsonValue::Member> order) {
    Sandbox.Control(method, what, JsonValue::Object(std::move(order)));
  };
  // The audit's news comes in another popup than the one that AwaitReward looks for.
  const auto dismissNews = [&](const QString& words) {
    Await("the news", [] {
      return UIGlobal::DialogManager().CheckOpenDialogWnd(DialogManager::PopActivityAwardAssetsName);
    });
    AwaitText(words);
    UIGlobal::DialogManager().ClearAllPopupDialog();
  };
  // Set before the player exists, so that the rule holds for all that he does.
  control("PUT", "withdraw-rules", {{"completeAllAuditBeforeWithdraw", true}});
  // The player gets these before his login, so that no popup tells of them and covers what he taps.
  const QString player = "9000000077";
  control("POST", "account", {{"username", player}, {"password", "audit1234"}});
  control("POST", "deposit", {{"username", player}, {"amount", 1000}});
  control("POST", "referral-coins", {{"username", player}, {"coins", 50}});
  Launch();
  ExpectLobby();
  LogInAt(Sandbox, player);
  const Decimal before = InLedger("balance");

  LobbyScene::Instance()->OpenWithdrawWnd();
  Tap("AuditRemindBtn");
  AwaitText("To avoid the administrative fee: 1,000 more turnover");
  Save("withdraw-audit");
  // Five coins take the open turnover from 1,000 to 750, which is 50 for each coin.
  Spend("RecommendCoinBtn", "5");
  dismissNews("₹ 5");
  AwaitText("To avoid the administrative fee: 750 more turnover");
  Tap("BackButton");
  // The withdrawal page lay beneath, so its reminder has to take over the new figure after the
  // return.
  Await("the reminder's new figure", [&] {
    const auto* const text = qobject_cast<TextItem*>(Find("DiscountText"));
    return text && text->Text().contains("750");
  });

  // The stake of 250 counts as turnover and brings 750 down to 500. The equal win keeps the
  // balance as it was, which the check at the end relies on.
  control("POST", "bet", {{"stake", 250}, {"win", 250}});
  Tap("AuditRemindBtn");
  AwaitText("To avoid the administrative fee: 500 more turnover");
  // More than is needed: at 50 for each coin, ten coins cover the remaining 500.
  Spend("RecommendCoinBtn", "50");
  dismissNews("You can now withdraw");
  AwaitText("No turnover is open here.");
  // Coins spent on an audit lower its turnover but pay no money.
  EXPECT_EQ(InLedger("balance"), before);

  Tap("BackButton");
  Await("a withdrawal that nothing blocks", [&] { return Find("AmountEntry") && !Find("AuditRemindBtn"); });
  Save("withdraw-audit-done");
}
