// A new player starts the program and is greeted by one popup after another.

#include "journeys/Journey.h"
#include "shell/popups/DialogManager.h"
#include "support/EntryPopupsOn.h"
#include "ui/text/Money.h"

JOURNEY(Entry, PopupsComeInTheirOrder) {
  const EntryPopupsOn popups;
  const auto isOpen = [](const char* key) { return UIGlobal::DialogManager().CheckOpenDialogWnd(key); };
  const auto pass = [&](PlayEventType step, const char* key) {
    Await(key, [&] { return isOpen(key); });
    EXPECT_EQ(PopupProcess::EventType(), step) << key;
    EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 1) << key;
    Save(QString("entry-") + key);
    while (isOpen(key)) Tap(Find("CloseButton") ? "CloseButton" : "BackButton");
  };

  Launch();
  Await("the other language", [] { return PopupProcess::EventType() == PlayEventType::SwitchLanguage; });
  Tap("CancelBtn");
  pass(PlayEventType::GuestRegisterAndLoginBonus, "PopActivityMultipleAward");
  pass(PlayEventType::EventAndRewardTip, "PopupEventAndRewardTips");
  pass(PlayEventType::FirstRechargeCashback, "PopupFirstRechargeCashback");
  pass(PlayEventType::RecommendRoulette, "PopRecommendRoulettePage");
  pass(PlayEventType::PopupSign, "PopupSignIn");
  Await("the end of the popups", [] { return PopupProcess::EventType() == PlayEventType::End; });
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 0);
  AwaitText(Money::Figure(Balance()));
}
