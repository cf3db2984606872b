/*
 * Checks the popups and reward units around the agent centre: the description's pictures, the
 * reward ratios and the treasure chests. Popups are opened through Dialogs, mostly with faked
 * answers or JSON, while the chests are loaded straight from their templates onto a board in the
 * scene. The filter for pictures is tested as a plain function.
 */
#include "agent/centre/AgentCentreFixture.h"
#include "agent/centre/description/PopNotLogInAgentActivity.h"
#include "agent/centre/rewards/InviteFriendBonusUnit.h"
#include "agent/centre/rewards/ProxyTreasureChestUnit.h"
#include "services/activity/offers/RecommendCoin.h"
#include "support/player/WebPage.h"

using AgentPopups = AgentCentreFixture;

TEST(AgentDescription, KeepsOfPicturesOnlyTheirWebSource) {
  // Each kept picture becomes a fresh tag with nothing but its source, so styles, handlers and
  // words fall away. Web addresses, paths and image data stay; a file or script address, other
  // data and an empty source are dropped. A double quote inside a single-quoted source becomes
  // &quot; and so cannot end the new attribute, while an existing &amp; is not escaped again. A
  // data-src must not be mistaken for src.
  const std::pair<const char*, const char*> cases[] = {
      {"<p>Text only</p>", ""},
      {R"(<img alt="" src="data:image/png;base64,AA==">)", "<img src=\"data:image/png;base64,AA==\">\n"},
      {R"(<p>Hi</p><img src="/a.png" style="width:1px"><IMG alt="b" SRC='https://x.test/b.png'>)",
       "<img src=\"/a.png\">\n<img src=\"https://x.test/b.png\">\n"},
      {R"(<img src="a.png" onerror="steal">)", "<img src=\"a.png\">\n"},
      {R"(<img src='a" onerror="steal'>)", "<img src=\"a&quot; onerror=&quot;steal\">\n"},
      {R"(<img data-src="lazy.png" src="a.png?x=1&amp;y=2">)", "<img src=\"a.png?x=1&amp;y=2\">\n"},
      {R"(<img src=" file:///etc/passwd"><img src="javascript:x"><img src="data:,x"><img src="">)", ""}};
  for (const auto& [description, tags] : cases)
    EXPECT_EQ(PopNotLogInAgentActivity::PictureTags(description).toStdString(), tags) << description;
}

TEST_F(AgentPopups, TheHelpButtonShowsTheDescriptionsPicturesAndNeedsSome) {
  LogIn();
  OpenCentre();
  Tap("HelpBtn");
  ASSERT_TRUE(Opens("PopNotLogInAgentActivity"));
  auto& page = *Dialogs()
                    .GetOpenDialogWnd("PopNotLogInAgentActivity")
                    ->GetComponent<PopNotLogInAgentActivity>()
                    ->HostWebView;
  ASSERT_TRUE(Becomes(page, CanvasWebViewHost::Ready));
  // A picture that failed to load has a natural width of 0, so this counts three that really
  // arrived.
  EXPECT_TRUE(
      PageComesTo(page, "[...document.images].filter(picture => picture.naturalWidth > 0).length === 3"));
  // One comparison covers two facts: the page is a local file, and it contains no words.
  EXPECT_EQ(AskPage(page, "location.protocol + document.body.innerText.trim()"), "file:");
  EXPECT_TRUE(WaitForWeb([&] { return page.height() > 300; }));
  Save("agent/description");
  Tap("CloseButton");
  Tap("BackButton");

  const QString path = "/activity-api/custom/info/agent-centre";
  // A description of words alone has no picture to show, so the help button must be missing.
  Answer(path, R"({"description":"<p>Words</p>"})");
  OpenCentre();
  ASSERT_TRUE(Shows("Today's income"));
  EXPECT_FALSE(Screen.Find("HelpBtn"));
}

TEST_F(AgentPopups, WithoutADescriptionThePopupClosesByItself) {
  int closed = 0;
  Answer("/activity-api/custom/info/agent-centre", R"({"description":""})");
  // An empty id, an empty description and an unknown activity all have to end alike: the popup
  // goes away and its callback runs.
  for (const char* id : {"", "agent-centre", "no-such-activity"}) {
    closed = 0;
    Dialogs().ShowPopNotLogInAgentActivity(id, [&] { ++closed; });
    EXPECT_TRUE(WaitUntil([&] { return closed == 1 && Dialogs().DialogBoxCount() == 0; })) << id;
  }
}

TEST_F(AgentPopups, TheRatiosListEveryTierAndTakeTheFirstAsTheirExample) {
  const auto open = [this](const QByteArray& json) {
    // A popup left from the previous call would satisfy Opens at once, so it is cleared first.
    Dialogs().ClearAllPopupDialog();
    Dialogs().ShowPopupProxyRewardRatio(Json::Read<Ref<RecommendCoinDetailVoData>>(json));
    return Opens("PopupProxyRewardRatio");
  };
  ASSERT_TRUE(open(R"({"rechargeType":"total","details":[{"rechargeAmount":1000,"rewardRate":2.5},
      {"rechargeAmount":5000,"rewardRate":4},{"rechargeAmount":20000,"rewardRate":6}]})"));
  EXPECT_EQ(TextsNamed("OverRechargeText"), (QStringList{"≧ 1,000", "≧ 5,000", "≧ 20,000"}));
  EXPECT_TRUE(Shows("Total deposits"));
  // The example uses the first tier, 1,000 at 2.5%. Without tiers, as in the second popup, there
  // is no example.
  EXPECT_TRUE(Shows("deposits 1,000, and you get 2.5%"));
  Save("agent/ratios");
  ASSERT_TRUE(open(R"({"rechargeType":"single"})"));
  EXPECT_TRUE(Shows("Each deposit of a friend"));
  EXPECT_FALSE(Screen.Find("ExampleDownlineDeposits"));
}

TEST_F(AgentPopups, OnlyAChestThatIsDueTakesATapAndOnlyOneAtATime) {
  SceneObject* const board = Screen.Make(
      "SceneObject { anchors.fill: parent; z: 1000; shield: true; Card { anchors.fill: parent } }");
  const auto place = [&](const QString& name, QPointF at) {
    SceneObject* const unit = Screen.Load("assets/templates/agent/centre/rewards/" + name + ".qml");
    unit->setParentItem(board);
    unit->setPosition(at);
    return unit;
  };
  const std::pair<RecommendExtraData, const char*> chests[] = {{{1, 50, true, "r1"}, "chest_open"},
                                                               {{3, 1235, false, "r2"}, "chest_due"},
                                                               {{500, 50'000, false, ""}, "chest"}};
  QStringList claimed;
  // Stays unanswered during the taps, so the second tap on a chest comes while its first claim is
  // still waiting.
  const Completion<bool> answer;
  // Turns the bool result into a task without one. The task is a parameter, so the coroutine keeps
  // it alive while it waits.
  const auto awaitAnswer = [](Task<bool> task) -> Task<> { co_await task; };
  for (double x = 20; const auto& [reward, art] : chests) {
    // The exchange hands out the old x and then moves on by 90, so the chests stand at 20, 110 and
    // 200.
    SceneObject* const unit = place("ProxyTreasureChestUnit", {std::exchange(x, x + 90), 20});
    auto& chest = *unit->GetComponent<ProxyTreasureChestUnit>();
    chest.SetData(reward, [&](const QString& id) {
      claimed << id;
      return awaitAnswer(answer.GetTask());
    });
    EXPECT_EQ(unit->findChild<QQuickItem*>("TreasureChest")->property("name"), art);
    // Despite its name, this text is expected just where Receive is true.
    EXPECT_EQ(chest.UnclaimedText->isVisible(), reward.Receive);
    chest.ClickBox->Clicked.Raise();
    chest.ClickBox->Clicked.Raise();
  }
  answer.Set(true);
  // Six taps make one claim: the received chest and the one not yet due ignore theirs, and the due
  // one takes only its first.
  EXPECT_EQ(claimed, QStringList{"r2"});
  // 1,235 is shortened to thousands, and 1.235 is rounded to 1.24.
  EXPECT_TRUE(Shows("₹ 1.24K"));

  SceneObject* const step = place("InviteFriendBonusUnit", {20, 150});
  step->setWidth(350);
  step->GetComponent<InviteFriendBonusUnit>()->SetData("wallet", "A friend deposits ₹ 500", "+₹ 50", true);
  Save("agent/chests");
}
