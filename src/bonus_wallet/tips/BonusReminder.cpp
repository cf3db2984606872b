/*
 * Opens a reminder popup with its buttons wired, and fills the part that the reminders share. Open
 * binds the closing first, then the buttons, and last calls the derived SetData, which uses
 * ShowLapsing to decide whether there is anything to tell.
 */
#include "bonus_wallet/tips/BonusReminder.h"

#include "bonus_wallet/cards/FundUnit.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

void BonusReminder::Open(const QString& key, Ref<AuditBonusCardsRecord> record, Action closeAction) {
  // Shared because the button handler and goOn both outlive this call and must see the same flag.
  const auto isUsedNow = std::make_shared<bool>(false);
  const auto goOn = [isUsedNow, closeAction] {
    if (!*isUsedNow && closeAction) closeAction();
  };
  const auto setUp = [isUsedNow, record](BonusReminder& popup, Action close) {
    popup.BindClose(std::move(close), Background::Stays);
    // The close must be bound before this, as a missing record closes the popup at once.
    if (!record) return popup.Close();
    popup.OnTap(popup.UseLaterBtn, [&popup] { popup.Close(); });
    popup.OnTap(popup.UseNowBtn, [&popup, isUsedNow] {
      *isUsedNow = true;
      // The flag is already set here, so the closing that follows finds it and skips closeAction.
      LobbyScene::Instance()->OpenFreezeBonusWnd({}, AuditBonusSendWay::All);
      popup.Close();
    });
    popup.SetData(*record);
  };
  Forget("opening a popup", UIGlobal::DialogManager().Open<BonusReminder>(key, goOn, setUp));
}

bool BonusReminder::ShowLapsing(const AuditBonusCardsRecord& record) {
  const Decimal& points = record.BetEffectiveExpireToday;
  const Decimal coins = record.CoinsExpiringToday();
  BetEffectiveText->SetText(points > 0 ? Money::Figure(points) : QString());
  RecommendCoinText->SetText(coins > 0 ? Money::Figure(coins) : QString());
  ExpireTodayText->Format = [](std::chrono::seconds left) {
    return TextOf("PopFreezeBonusTipsTime", {{"Time", CountDown::Format(left)}});
  };
  ExpireTodayText->Start(FundUnit::LapseTime());
  return points > 0 || coins > 0;
}
