// Journeys of new players, whom one popup after another greets.

#include "core/api/ApiPaths.h"
#include "data/PreferenceData.h"
#include "engine/storage/AtomicFile.h"
#include "journeys/Journey.h"
#include "services/activity/ActivityInfo.h"
#include "shell/popups/DialogManager.h"
#include "support/EntryPopups.h"
#include "support/player/Pointer.h"
#include "ui/text/Money.h"

JOURNEY(Entry, PopupsComeInTheirOrder) {
  // Made before the launch and kept until the journey ends, so that it covers the whole greeting.
  const EntryPopupsOn popups;
  const auto isOpen = [](const char* key) { return UIGlobal::DialogManager().CheckOpenDialogWnd(key); };
  // Expects one popup at its step of the greeting, alone on the screen, and then taps it away. The
  // popups must be passed in the order in which they come, since each call waits for its own key.
  const auto pass = [&](PlayEventType step, const char* key) {
    Await(key, [&] { return isOpen(key); });
    EXPECT_EQ(PopupProcess::EventType(), step) << key;
    EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 1) << key;
    Save(QString("entry-") + key);
    // The popup may need several taps, but while it fades out it has no button.
    Await("its end", [&] {
      // Looked up again on each check, as a tap may bring another button or remove this one. A
      // close button is preferred to a back button.
      QQuickItem* const close = Find("CloseButton");
      QQuickItem* const wayOut = close ? close : Find("BackButton");
      if (isOpen(key) && wayOut) Pointer(&Window()).Tap(wayOut);
      return !isOpen(key);
    });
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

JOURNEY(Entry, AVisitorSpinsRegistersAndGetsThePrize) {
  const EntryPopupsOn popups;
  // Answers the client's question with a no to guest login, so it starts with a visitor who has no
  // account.
  Break(ApiPaths::IsShowGuestLogin, "body", R"({"code":"200","data":{"showGuestLogin":false}})");
  Launch();
  Tap("DrawBtn");
  AwaitItem("AwardAmount");
  // Read while the prize is still waiting in the preferences. After the registration that entry is
  // gone, which the last check confirms.
  const Decimal prize = PreferenceData::RegisterWheelDetail()->WalletAmount;
  ASSERT_GT(prize, 0);
  Tap("RegisterButton");
  AwaitItem("PopRegister");
  Save("entry-register-for-the-prize");
  EXPECT_EQ(UIGlobal::DialogManager().DialogBoxCount(), 1) << "a later popup covers the form";

  // Without this a bonus for registering could be frozen too, and the frozen amount would no
  // longer equal the prize alone. It must be off before the form is submitted.
  Sandbox.Control("PUT", "activity", JsonValue::Object({{"id", "register-bonus"}, {"on", false}}));
  Fill("MailPhoneField", "9111111111");
  Fill("PasswordField", "abc123");
  Fill("CheckPasswordField", "abc123");
  for (const char* name : {"RealPhoneNumberToggle", "AgreeToggle", "SubmitButton"}) ScrollAndTap(Find(name));
  Await("the other language", [] { return PopupProcess::EventType() == PlayEventType::SwitchLanguage; });
  Tap("CancelBtn");
  AwaitText("Your prize has arrived");
  EXPECT_EQ(Sandbox.Control("GET", "ledger")["frozen"].ToDecimal(), prize);
  // Neither a note of a received prize nor a waiting one may be left for this player.
  EXPECT_FALSE(PreferenceData::RegisterWheelReceived("9111111111") ||
               PreferenceData::RegisterWheelDetail("9111111111"));
}

JOURNEY(Entry, TheHomePageIsRecordedBeforeAnythingLiesOverIt) {
  const EntryPopupsOn popups;
  Launch({"--screens", Player.Path("screens")});
  // A dialog in front marks the moment by which the picture of the bare home page must have been
  // taken.
  Await("the other language", [] { return UIGlobal::DialogManager().InFront() != nullptr; });
  // Called before the folder is examined, so that a picture still being written is counted.
  AtomicFile::Finish();
  EXPECT_FALSE(QDir(Player.Path("screens")).isEmpty());
}
