/*
 * Checks what a prompt shows, which of its actions run and how several prompts get along. There
 * are two kinds. ShowPopPrompt loads a template, so a test waits with Asks; a newer prompt covers
 * the older, and DialogBoxCount includes both. ShowLocalPopPrompt puts up the built-in prompt at
 * once, one at a time, with the others waiting their turn outside that count. As in the popup
 * tests, actions leave words in Notes, whose order is compared.
 */
#include "engine/scene/ScrollViewItem.h"
#include "localization/MessageLibrary.h"
#include "support/fixtures/DialogFixture.h"
#include "support/player/WebPage.h"
#include "ui/floating/FloatingLayer.h"

struct PromptTest : DialogFixture {
  // Each action notes a word of its own, so Notes tells exactly which ones ran. Title and captions
  // are left out and come from the defaults.
  PromptRequest Everything() {
    return {.Content = "everything",
            .ComfirmAction = Note("confirm"),
            .CancelAction = Note("cancel"),
            .CloseAction = Note("close"),
            .UnableComfirmAction = Note("unable"),
            .DoubleComfirmAction = Note("double"),
            .ShowCancelBtn = true,
            .ShowCloseBtn = true,
            .ShowUnableComfirmBtn = true,
            .ShowDoubleComfirmBtn = true,
            .EnableToggle = true,
            .ToggleAction = [this](bool isOn) { Notes << (isOn ? "on" : "off"); }};
  }
};

TEST_F(PromptTest, EveryButtonRunsItsActionThenTheToggleThenTheCloseAction) {
  // Each case pairs the taps with the words they must leave. The toggle reports its final state
  // even if nobody touched it: no tap gives "off", one gives "on", two give "off" again.
  // CloseButton has no action of its own, so only the toggle and the close action follow, and taps
  // on the text or the title do nothing.
  const std::pair<QStringList, QStringList> cases[] = {
      {{"ComfirmBtn"}, {"confirm", "off", "close"}},
      {{"NotShowToggle", "CancelBtn"}, {"cancel", "on", "close"}},
      {{"UnableComfirmBtn"}, {"unable", "off", "close"}},
      {{"NotShowToggle", "NotShowToggle", "DoubleComfirmBtn"}, {"double", "off", "close"}},
      {{"ContentText", "TitleText", "NotShowToggle", "CloseButton"}, {"on", "close"}},
  };
  for (const auto& [taps, expected] : cases) {
    Notes.clear();
    Dialogs().ShowPopPrompt(Everything());
    ASSERT_TRUE(Asks("everything"));
    for (const QString& name : taps) Tap(name);
    EXPECT_EQ(Notes, expected);
    // Checked without waiting: the prompt has left the count by the time the tap returns.
    EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  }
}

TEST_F(PromptTest, HasDefaultsAndShowsMarkupAsText) {
  // The request's own language picks the default title, here "Aviso". The tags must appear
  // literally, since the message is plain text unless asked for otherwise.
  Dialogs().ShowPopPrompt({.Content = "<b>1</b>", .UseLanguage = VersionInfo::Languages::Lang_pt_BR});
  ASSERT_TRUE(Asks("<b>1</b>"));
  EXPECT_EQ(Find<TextItem>("ContentText")->textFormat(), QQuickText::PlainText);
  EXPECT_EQ(TextOf("TitleText"), "Aviso");
  EXPECT_EQ(Find("ComfirmBtn")->property("text"), "OK");
  // A part that wasn't asked for can't be found at all, which is stricter than being disabled.
  for (const char* hidden : {"CancelBtn", "CloseButton", "UnableComfirmBtn", "RemindText", "NotShowToggle"})
    EXPECT_FALSE(Find(hidden)) << hidden;
}

// The player can change the language on the error page, but the site's texts follow only with the next start.
// Until then a prompt must not mix two languages.
TEST_F(PromptTest, ABoxIsInOneLanguageAlsoBeforeTheSitesTextsAre) {
  auto& texts = MessageLibrary::Localizer();
  texts.SetLocale(VersionInfo::Languages::Lang_en_US);
  // "Fine" is not the built-in caption, so seeing it proves that the button took its text from the
  // site's library.
  texts.SetString("Confirm", "Fine");
  // Reads the three default captions of one prompt and then closes it, so that the next call
  // doesn't have to wait behind it.
  const auto captions = [&](const QString& content) {
    Dialogs().ShowLocalPopPrompt({.Content = content, .ShowCancelBtn = true});
    EXPECT_TRUE(Asks(content));
    const QStringList shown{TextOf("TitleText"), Find("ComfirmBtn")->property("text").toString(),
                            Find("CancelBtn")->property("text").toString()};
    Tap("ComfirmBtn");
    return shown;
  };
  EXPECT_EQ(captions("1"), (QStringList{"Notice", "Fine", "Cancel"})) << "the site's own";
  // Only the chosen language changes; the loaded texts stay English. All three captions must now
  // come from the built-in Thai ones, so even "Fine" gives way.
  VersionSetup::Version.UseLanguage = VersionInfo::Languages::Lang_th_TH;
  EXPECT_EQ(captions("2"), (QStringList{"แจ้งเตือน", "ตกลง", "ยกเลิก"}));
  // The localizer is shared, so the locale set above is taken back for the tests that follow.
  texts.SetLocale(VersionInfo::Languages::None);
}

TEST_F(PromptTest, TheBackgroundClosesOnlyBesideACloseButton) {
  for (const bool closeButton : {false, true}) {
    for (const bool background : {false, true}) {
      Dialogs().ShowPopPrompt(
          {.Content = "a", .ShowCloseBtn = closeButton, .OpenBackgroundClose = background});
      ASSERT_TRUE(Asks("a"));
      TapBackground();
      // The condition reads as (closeButton && background) ? 0 : 1. Of the four combinations only
      // the one with both set closes the prompt.
      EXPECT_EQ(Dialogs().DialogBoxCount(), closeButton && background ? 0 : 1);
      Dialogs().ClearAllDialog();
    }
  }
}

TEST_F(PromptTest, ANewOneCoversTheOpenOneAndARepeatIsDropped) {
  Dialogs().ShowPopPrompt({.Content = "first"});
  // This repeat comes while the first is still loading, the next one when it is already open. Both
  // are dropped, so four requests end as two prompts.
  Dialogs().ShowPopPrompt({.Content = "first"});
  ASSERT_TRUE(Asks("first"));
  Dialogs().ShowPopPrompt({.Content = "first"});
  Dialogs().ShowPopPrompt({.Content = "second"});
  ASSERT_TRUE(Asks("second"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 2);
  // Answers only the upper prompt; the covered one shows again and is the 1 left in the count.
  Tap("ComfirmBtn");
  EXPECT_EQ(TextOf("ContentText"), "first");
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(PromptTest, ComesAgainAfterAClearingAndWhenItsOwnAnswerAsksForIt) {
  const auto askAgain = [] { Dialogs().ShowPopPrompt({.Content = "retry"}); };
  askAgain();
  ASSERT_TRUE(Asks("retry"));
  // The clearing must also forget the content. Otherwise the equal request that follows would be
  // dropped as a repeat.
  Dialogs().ClearAllPopupDialog();
  Dialogs().ShowPopPrompt({.Content = "retry", .ComfirmAction = askAgain});
  ASSERT_TRUE(Asks("retry"));
  // The action asks for the same content while its own prompt is being answered, and that mustn't
  // count as a repeat either. The old prompt goes and the new one stays, hence a count of 1.
  Tap("ComfirmBtn");
  ASSERT_TRUE(Asks("retry"));
  EXPECT_EQ(Dialogs().DialogBoxCount(), 1);
}

TEST_F(PromptTest, ClosesWhenItsActionFails) {
  // The exception is caught and reported with its own text, so the test announces that report
  // beforehand.
  Mistakes.Expect("answering a prompt: expected");
  const auto fail = [] { throw std::runtime_error("expected"); };
  Dialogs().ShowPopPrompt({.Content = "a", .ComfirmAction = fail, .CloseAction = Note("close")});
  ASSERT_TRUE(Asks("a"));
  Tap("ComfirmBtn");
  // The failure doesn't cut the closing short: the close action still runs and the prompt
  // disappears.
  EXPECT_EQ(Notes, QStringList{"close"});
  EXPECT_FALSE(Find("ContentText"));
}

TEST_F(PromptTest, WithoutItsTemplateTheBuiltInOneAsks) {
  Assets.Remove("PopPrompt");
  Dialogs().ShowPopPrompt({.Content = "offline", .ComfirmAction = Note("first")});
  ASSERT_TRUE(Asks("offline"));
  // The repeat is dropped together with its action although the built-in prompt is the one
  // showing. Equal requests made through ShowLocalPopPrompt are treated differently: there each
  // action runs.
  Dialogs().ShowPopPrompt({.Content = "offline", .ComfirmAction = Note("repeat")});
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, QStringList{"first"});
}

TEST_F(PromptTest, ALongMessageScrollsAndLeavesTheButtonsOnScreen) {
  Window.resize(360, 640);
  PromptRequest request = Everything();
  request.Content = QString("A long rule. ").repeated(200);
  Dialogs().ShowPopPrompt(request);
  ASSERT_TRUE(Asks(request.Content));
  // Grabbing the window renders a frame, which settles the layout before the sizes are measured.
  Window.grabWindow();
  EXPECT_GT(Find<ScrollViewItem>("ContentScrollRect")->Range().y(), 0);
  // Maps the lower edge of the button into the window, where it must lie above the bottom at 640.
  // The 2600 characters therefore have to scroll inside the prompt instead of stretching it.
  EXPECT_LT(Find("CancelBtn")->mapToScene({0, Find("CancelBtn")->height()}).y(), 640);
}

TEST_F(PromptTest, AnHtmlMessageIsAPageOfItsOwnHeightThatHidesTheFloatingButtons) {
  Dialogs().ShowPopPrompt(
      {.Title = "VIP rules",
       .Content = "<div style='height:260px'><h3>How it works</h3><ol><li>Every <b>bet</b> counts."
                  "</li><li>Rewards are paid on Mondays.</li></ol></div>",
       .IsCustomDesc = true});
  // IsCustomDesc puts a web view in the place of ContentText. The page lays itself out later, so
  // the height is waited for separately; 260 is what the div's own style demands.
  ASSERT_TRUE(WaitUntil([&] { return Find("WebViewHost"); }));
  ASSERT_TRUE(WaitForWeb([&] { return Find("ContentScrollRect")->height() >= 260; }));
  EXPECT_EQ(AskPage(*Find<WebViewItem>("WebViewHost"), "document.querySelector('b').textContent"), "bet");
  EXPECT_FALSE(Find("ContentText"));
  EXPECT_FALSE(FloatingLayer::IsShown());
  Save("popups/prompt-html-en");
  Tap("ComfirmBtn");
  // The floating layer comes back some time after the prompt has closed, so this waits instead of
  // checking at once.
  EXPECT_TRUE(WaitUntil(FloatingLayer::IsShown));
}

TEST_F(PromptTest, BuiltInOnesWaitForTheirTurnAndOneAnswerServesEqualOnes) {
  // The third request equals the one on screen and joins it, past the "b" that was waiting. The
  // first tap therefore runs a1 and a2, and the second runs b.
  Dialogs().ShowLocalPopPrompt({.Content = "a", .ComfirmAction = Note("a1")});
  Dialogs().ShowLocalPopPrompt({.Content = "b", .ComfirmAction = Note("b")});
  Dialogs().ShowLocalPopPrompt({.Content = "a", .ComfirmAction = Note("a2")});
  EXPECT_EQ(TextOf("ContentText"), "a");
  EXPECT_EQ(Dialogs().DialogBoxCount(), 0);
  Tap("ComfirmBtn");
  EXPECT_EQ(TextOf("ContentText"), "b");
  Tap("ComfirmBtn");
  EXPECT_EQ(Notes, (QStringList{"a1", "a2", "b"}));
  EXPECT_FALSE(Dialogs().LocalPopPromptInstance());
}

TEST_F(PromptTest, ARetryThatFailsAtOnceAsksAgain) {
  int attempts = 0;
  // The lambda names itself, which needs a variable of a spelled-out type. The second and third
  // attempts run inside the answer to a prompt with equal content, so a new request must open
  // again rather than join the one that is ending. The attempts go 1, tap, 2, tap, 3, and the
  // third asks nothing more.
  std::function<void()> attempt = [&] {
    if (++attempts < 3) Dialogs().ShowLocalPopPrompt({.Content = "no network", .ComfirmAction = attempt});
  };
  attempt();
  Tap("ComfirmBtn");
  EXPECT_EQ(attempts, 2);
  Tap("ComfirmBtn");
  EXPECT_EQ(attempts, 3);
  EXPECT_FALSE(Dialogs().LocalPopPromptInstance());
}

TEST_F(PromptTest, OneThatGoesWithItsParentMakesRoomForTheNext) {
  SceneObject* const page = Make("SceneObject { anchors.fill: parent }");
  Dialogs().ShowLocalPopPrompt({.Content = "inside"}, page);
  Dialogs().ShowLocalPopPrompt({.Content = "next"});
  // The prompt inside the page goes unanswered with its parent. The queue has to notice this, or
  // "next" would wait for ever.
  page->Destroy();
  EXPECT_TRUE(Asks("next"));
}

TEST_F(PromptTest, ABuiltInOneHoldsItsQuestionOnlyUntilItEnds) {
  // The captured copy raises the use count, which falls back to 1 only when the prompt and its
  // queue have let go of the action.
  const auto held = std::make_shared<int>();
  SceneObject* const page = Make("SceneObject { anchors.fill: parent }");
  // The two ways a prompt can end: by an answer and by the loss of its parent. The destruction
  // comes last because both rounds need the page.
  for (const auto& end :
       {std::function([&] { Tap("ComfirmBtn"); }), std::function([&] { page->Destroy(); })}) {
    Dialogs().ShowLocalPopPrompt({.Content = "a", .ComfirmAction = [held] {}}, page);
    end();
    EXPECT_TRUE(WaitUntil([&] { return held.use_count() == 1; }));
  }
}

struct PromptOrderTest : DialogFixture {};

TEST_F(PromptOrderTest, OfTwoInOneFrameTheLaterIsOnTop) {
  // Two loads that start together may finish in either order. Thirty rounds give a mix-up many
  // chances to show.
  for (int round = 0; round < 30; ++round) {
    Dialogs().ShowPopPrompt({.Content = "earlier"});
    Dialogs().ShowPopPrompt({.Content = "later"});
    ASSERT_TRUE(WaitUntil([] { return Dialogs().DialogBoxCount() == 2; }));
    ASSERT_EQ(TextOf("ContentText"), "later");
    Dialogs().ClearAllDialog();
  }
}
