// Journeys through offers that reward a deposit or add to it.

#include "core/push/WebsocketManager.h"
#include "engine/OutsideAddress.h"
#include "journeys/Journey.h"
#include "services/ServiceCaches.h"
#include "services/activity/ActivityList.h"
#include "services/activity/offers/ReliefRecharge.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "support/EntryPopups.h"
#include "support/Wait.h"
#include "support/player/Pointer.h"
#include "ui/lists/ScrollerEX.h"
#include "ui/text/Money.h"

namespace {

struct OfferJourney : Journey {
  void Arrive() {
    PayBonusesAtOnce();
    OutsideAddress::SetLauncher([](const QUrl&) { return true; });
    Launch();
    ExpectLobby();
    Await("the push channel", [] { return WebsocketManager::IsOpen(); });
  }

  // Orders the amount that the open deposit window shows, and pays it.
  void PayTheDeposit() {
    Await("the deposit page", [&] { return Find("SubmitBtn") && Find("SubmitBtn")->isEnabled(); });
    Tap("SubmitBtn");
    Await("the order", [&] { return !Sandbox.Control("GET", "orders").Items().empty(); });
    Sandbox.Control("POST", "pay-order");
  }
};

JOURNEY_OF(OfferJourney, Offers, ADepositMakesTheCashbackDueAndItIsClaimed) {
  const auto cards = [&] { return qobject_cast<ScrollerEX*>(Find("Cards")); };
  // The card of the cashback offer, to which the list is scrolled.
  const auto cashback = [&]() -> QQuickItem* {
    for (int index = 0; cards() && index < cards()->GetNumberOfCells(); ++index) {
      if (cards()->RecordAt<ActivityListData>(index).ActivityId != "cashback") continue;
      cards()->JumpTo(index, {});
      const auto* const cell = cards()->GetSelectCellViewEX<ScrollerCellViewEX>(index);
      return cell ? cell->Object() : nullptr;
    }
    return nullptr;
  };
  const auto awaitDot = [&](bool isShown) {
    Await(isShown ? "the red dot" : "the red dot to go",
          [&] { return cashback() && cashback()->property("dotted") == isShown; });
  };

  Arrive();
  Tap("MenuActivity");
  awaitDot(false);
  LobbyScene::Instance()->OpenDepositWnd({}, true, 500);
  PayTheDeposit();
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Tap("BackButton");
  awaitDot(true);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  Save("offers-red-dot");

  const Decimal before = Balance();
  Pointer(cashback()->window()).Tap(cashback());
  Tap("ClaimButton");
  AwaitText("Congratulations!");
  Tap("CloseButton");
  EXPECT_EQ(Balance(), before + 108);
  Await("the offer to go", [&] { return !cashback(); });
  AwaitText(Money::Figure(before + 108));
}

JOURNEY_OF(OfferJourney, Offers, TheReliefDrawComesAfterAGameAndTheNextDepositRedeemsIt) {
  Arrive();
  Sandbox.Control("POST", "deposit", JsonValue::Object({{"amount", 100}}));
  AwaitText(Money::Figure(Balance()));
  Sandbox.Control("POST", "bet", JsonValue::Object({{"stake", Balance() - 20}, {"win", 0}}));
  Tap("MenuActivity");
  Await("the activities", [&] { return Find("Cards"); });

  const EntryPopupsOn popups;
  LobbyScene::Instance()->OpenPlayGameWnd("A game", "11", "1001", false);
  Await("the game", [] { return LobbyScene::Instance()->IsCurrentWnd("PlayGameWnd"); });
  EXPECT_FALSE(Find("DrawBtn1"));
  Tap("BackButton");
  Tap("DrawBtn1");
  AwaitText("is worth 120%");
  Confirm();
  PayTheDeposit();
  EXPECT_EQ(Balance(), 20 + 100 + 20);
  ServiceCaches::Clear();
  EXPECT_FALSE(::Await(ActivityService::GetReliefRechargeInfoAsync())->Data->MeetConditions);
}

}  // namespace
