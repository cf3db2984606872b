/*
 * Opens real popups from one sample template and checks what the dialog manager shows, counts and
 * leaves behind. Popups from a template load asynchronously, so a test waits with Await, Opens or
 * WaitUntil before it looks at the result. Callbacks write words into Notes, and comparing that
 * list tells which of them ran, how often and in which order. The last test needs no popup: it
 * calls the audit check directly with different site data.
 */
#include "data/UserNotices.h"
#include "engine/scene/SceneManager.h"
#include "services/rewards/ActivityBonus.h"
#include "support/fixtures/DialogFixture.h"
#include "support/samples/PlainWnd.h"
#include "support/watch/ConsoleLines.h"
#include "ui/loading/UILoading.h"

namespace {

const QString kSample = "Sample";
const QString kOther = "Other";
const QString kTemplate = "tests/support/samples/PlainPopup.qml";
const QString kButton = DialogManager::FloatingActionButtonUnitAssetsName;

struct DialogManagerTest : DialogFixture {
  DialogManagerTest() {
    // Both keys lead to the same template, so a second popup can open under its own key without
    // another QML file.
    for (const QString& key : {kSample, kOther}) Assets.AddTemplate(key, kTemplate);
  }
  // The key goes in twice: as the asset to open and as the text that the first test reads back
  // from TitleText.
  static void Show(DialogManager::Action closeAction) {
    Dialogs().Show<PlainWnd>(kSample, closeAction, kSample);
  }
  // Opens a popup and returns the action that closes it.
  DialogManager::Action Open(const QString& key, DialogManager::Action closeAction = {}) {
    // Stays empty if the set-up callback isn't reached, so after a failed load the returned action
    // tests as false. The callback writes to this local by reference, which is why the wait has to
    // come before the return.
    DialogManager::Action close;
    Await(Dialogs().Open<PlainWnd>(key, closeAction, [&](PlainWnd&, auto given) { close = given; }));
    return close;
  }
};

}  // namespace

TEST_F(DialogManagerTest, OneKeyOpensOnePopupWhoseCloseActionRunsWhileItIsStillThere) {
  const auto loaded = Dialogs().OnLoadDialogFinish.Subscribe(Note("loaded"));
  // The action looks up its own popup while it runs: "late" would mean that the key was given up
  // before the action was called.
  Show([this] { Notes << (Dialogs().CheckOpenDialogWnd(kSample) ? "first" : "late"); });
  // The key is already loading here and already open at the third call. Both repeats are dropped
  // together with their actions, so neither of their words reaches Notes.
  Show(Note("while loading"));
  ASSERT_TRUE(Opens(kSample));
  Show(Note("while open"));
  EXPECT_EQ(TextOf("TitleText"), kSample);
  EXPECT_TRUE(Dialogs().PopupIsExisted(Dialogs().GetOpenDialogWnd(kSample)));

  Tap("BackButton");
  EXPECT_EQ(Notes, (QStringList{"loaded", "first"}));
  EXPECT_FALSE(Dialogs().CheckOpenDialogWnd(kSample));
  EXPECT_TRUE(Dialogs().PopupRect->childItems().isEmpty());
}

TEST_F(DialogManagerTest, AFailedLoadOrSetUpLeavesNothingAndTheKeyOpensAgain) {
  const ConsoleLines log;
  const auto loaded = Dialogs().OnLoadDialogFinish.Subscribe(Note("loaded"));
  // The set-up throws after the template has loaded. The load still has to end, with one console
  // line that names the key and the exception's text, and the half-made popup must go.
  Await(Dialogs().LoadDialogInstance(kSample, [](SceneObject&) { throw std::runtime_error("no data"); }));
  EXPECT_EQ(log.CountWith("LoadDialogInstance - Sample Msg: no data"), 1);
  // Without a template the load fails before any set-up, so Open returns an empty action. Neither
  // kind of failure raises OnLoadDialogFinish, hence the empty Notes.
  Assets.Remove(kSample);
  EXPECT_FALSE(Open(kSample));
  EXPECT_TRUE(Dialogs().PopupRect->childItems().isEmpty());
  EXPECT_TRUE(Notes.isEmpty());

  // A key that still counted as loading or open would have this request dropped as a repeat, so
  // success shows that both failures released it.
  Assets.AddTemplate(kSample, kTemplate);
  EXPECT_TRUE(Open(kSample));
}

TEST_F(DialogManagerTest, ACloseActionClosesItsOwnPopupOnce) {
  const auto closeOld = Open(kSample, Note("old"));
  // The popup moves out of PopupRect, so the clearing passes it by and it stays as the 1 child of
  // its new parent. The key can be opened anew all the same.
  SceneObject* const elsewhere = Make("SceneObject { anchors.fill: parent }");
  EXPECT_TRUE(Dialogs().DialogWndChangeParent(kSample, elsewhere));
  Dialogs().ClearAllPopupDialog();
  EXPECT_EQ(elsewhere->childItems().size(), 1);

  Open(kSample, Note("new"));
  // Two popups now stem from the same key, so closing by key would hit the new one. The first call
  // removes the old popup and notes "old"; the second finds nothing left to close.
  closeOld();
  closeOld();
  EXPECT_EQ(Notes, QStringList{"old"});
  EXPECT_TRUE(elsewhere->childItems().isEmpty());
  EXPECT_TRUE(Dialogs().CheckOpenDialogWnd(kSample));
}

TEST_F(DialogManagerTest, CountsAndClearsPopupsAndPromptsButNotTheServiceButton) {
  Dialogs().ShowAllFAB(true);
  ASSERT_TRUE(Opens(kButton));
  // The floating button is opened by key like a popup but lives in a rect of its own, so it
  // doesn't count.
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  Open(kSample, Note("popup"));
  Dialogs().ShowPopPrompt({.Content = "a", .CloseAction = Note("prompt")});
  Dialogs().ShowPopPrompt({.Content = "b"});
  // One popup and two prompts make 3. The prompts differ in content because an equal one would be
  // dropped.
  ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 3; }));

  Dialogs().ClearAllPopupDialog();
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  EXPECT_TRUE(Dialogs().PopupRect->childItems().isEmpty());
  EXPECT_TRUE(Dialogs().PromptRect->childItems().isEmpty());
  // Clearing isn't closing: the close actions of the popup and the prompt are discarded without
  // being run.
  EXPECT_TRUE(Notes.isEmpty());

  Dialogs().ShowAllFAB(false);
  EXPECT_FALSE(Find("FBACustomService"));
  Dialogs().ShowAllFAB(true);
  Open(kOther)();  // by then a second floating button would have loaded, if there were one
  EXPECT_EQ(Dialogs().FloatingActionButtonRect->childItems().size(), 1);
  Tap("FBACustomService");
  EXPECT_EQ(TextOf("TitleText"), "Customer service");
}

TEST_F(DialogManagerTest, WhatIsLoadingWhenTheRootGoesNeverShows) {
  const auto load = Dialogs().LoadDialogInstance(kSample, [this](SceneObject&) { Notes << "set up"; });
  Dialogs().ShowPopPrompt({.Content = "late"});
  // Both the popup and the prompt are still loading when the root goes. The popup's load must
  // nevertheless finish, because it is awaited below, but without running its set-up.
  UIGlobal::Instance().Destroy();
  EXPECT_FALSE(UserNotices::ShowToast);
  Await(load);
  // Loads another popup to its end, which gives anything late the time to appear before the
  // checks.
  Open(kOther);
  EXPECT_TRUE(Notes.isEmpty());
  EXPECT_FALSE(Find("ContentText"));
}

TEST_F(DialogManagerTest, TheLoadingOverlayCoversPopupsButNotTheBuiltInPrompt) {
  Show(Note("popup"));
  ASSERT_TRUE(Opens(kSample));
  UILoading::CreateUniversal(UIGlobal::Instance().Object())->Show();
  // The overlay catches this tap, so the popup beneath stays open and "popup" isn't noted. The
  // built-in prompt lies above the overlay, and its button can be reached.
  Tap("BackButton");
  Dialogs().ShowLocalPopPrompt({.Content = "retry", .ComfirmAction = Note("prompt")});
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, QStringList{"prompt"});
}

TEST_F(DialogManagerTest, TheQuestionForANewPasswordEndsWhenItsWindowCloses) {
  OpenLobby();
  UserNotices::AskForNewPassword(Note("closed"));
  ASSERT_TRUE(Says("TitleText", "Reminder"));
  Tap("ComfirmBtn");
  ASSERT_TRUE(Reaches("SecurityCenterResetPasswordWnd"));
  // Confirming only leads on to the window for the new password. The callback has to wait until
  // that window is closed, not just the question.
  EXPECT_TRUE(Notes.isEmpty());
  Tap("BackButton");
  EXPECT_EQ(Notes, QStringList{"closed"});
}

TEST_F(DialogManagerTest, OnlyAFrozenOrUndecidedBonusOfAFreezingSiteIsUnderAudit) {
  using enum ActivityBonusSendWayEnum;
  auto& site = LobbyGameListData::Instance().SiteData;
  // Without site data the answer is no. The same arguments give no again below, under an audit
  // model that doesn't freeze.
  EXPECT_FALSE(DialogManager::CheckHasAudit(None, 5, PopupType::UNAUDITED));
  site = PublicConfig{.AuditModel = WithdrawAuditModel::WITHDRAWAL_AUDIT};
  EXPECT_FALSE(DialogManager::CheckHasAudit(None, 5, PopupType::UNAUDITED));

  site->AuditModel = WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT;
  // With None the number doesn't have to be positive: 0 is enough. With Freeze it decides, 5
  // giving yes and 0 no.
  EXPECT_TRUE(DialogManager::CheckHasAudit(None, 0, PopupType::UNAUDITED));
  EXPECT_TRUE(DialogManager::CheckHasAudit(Freeze, 5, PopupType::UNAUDITED));
  EXPECT_FALSE(DialogManager::CheckHasAudit(Freeze, 0, PopupType::UNAUDITED));
  EXPECT_FALSE(DialogManager::CheckHasAudit(Withdraw, 5, PopupType::UNAUDITED));
  // Differs from the Freeze case that gave yes in the popup type alone, so the type can rule an
  // audit out.
  EXPECT_FALSE(DialogManager::CheckHasAudit(Freeze, 5, PopupType::LIVE_COINS));
}
