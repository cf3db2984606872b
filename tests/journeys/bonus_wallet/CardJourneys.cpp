#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "journeys/Journey.h"
#include "services/account/FundRecords.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/lists/PagedList.h"
#include "ui/loading/UILoading.h"
#include "ui/text/Money.h"

namespace {

struct InTheBonusWallet : Journey {
  void Spend(const QString& button, const QString& amount) {
    Choose(button);
    Choose("AmountInputField");
    auto* const field = qobject_cast<TextFieldItem*>(Find("AmountInputField"));
    field->SetText(amount);
    field->Deactivate();
    Choose("ConfirmBtn");
  }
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
  Sandbox.Control("PUT", "site", JsonValue::Object({{"withdrawAuditModel", "FREEZE_AND_BONUS_AUDIT"}}));
  Launch();
  ExpectLobby();
  PreferenceData::SetIsPopFirstUserFreezeBonus(true);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Tap("MenuAccount");
  Choose("FreezeBonusBtn");
  // A guest begins with both funds spent automatically.
  AwaitText("AUTO");
  for (const char* button : {"AutoAllocationBtn", "UnlockCoinSwitch", "AduitSwitch", "SaveBtn"}) Tap(button);
  Await("the new setting", [&] { return !Find("AutoBadge"); });

  const Decimal before = InLedger("balance");
  Sandbox.Control("POST", "bonus", JsonValue::Object({{"amount", 80}, {"multiple", 10}, {"frozen", true}}));
  Sandbox.Control("POST", "coins", JsonValue::Object({{"points", 600}}));
  Sandbox.Control("POST", "referral-coins", JsonValue::Object({{"coins", 30}}));
  Choose("FreezeTag");
  AwaitText("₹80");

  Spend("RecommendCoinBtn", "30");
  AwaitReward("₹ 30");
  EXPECT_EQ(InLedger("balance"), before + 30);
  EXPECT_EQ(InLedger("frozen"), 50);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  AwaitText("₹50");
  Save("bonus-card");

  Spend("EffectiveBetBtn", "600");
  AwaitReward("₹ 50");
  Save("bonus-card-paid");
  UIGlobal::DialogManager().ClearAllPopupDialog();
  AwaitText("No bonus is waiting to be unlocked.");
  EXPECT_EQ(qobject_cast<TextItem*>(Find("BetVolume")->findChild<QQuickItem*>("FundAmount"))->Text(), "100");
  EXPECT_EQ(InLedger("points"), 100);
  EXPECT_EQ(InLedger("balance"), before + 80);

  Choose("BackButton");
  AwaitText(Money::Text(before + 80));
  LobbyScene::Instance()->OpenAccountDetailWnd();
  AwaitText("Bonus · Gift");
  const auto& records = *LobbyScene::Instance()->GetLobbyObject("AccountDetailWnd")->findChild<PagedList*>();
  EXPECT_EQ(records.RecordAt<PlayerAccountDetailData>(0).Amount, 50);
  EXPECT_EQ(records.RecordAt<PlayerAccountDetailData>(1).Amount, 30);
  AwaitText(Money::Text(before + 80));
  Save("bonus-card-records");
}
