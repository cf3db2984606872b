/*
 * Checks a group of floating buttons that folds behind a handle, rests as a tab at the edge and
 * can be dragged about. Fill gives the group one button for each letter, and Shown reads the
 * visible ones back from top to bottom, so most layouts can be compared as short texts. The group
 * reuses its buttons, and therefore several tests replace data while a press, a countdown or a
 * download is still going on. Pass moves the clock for waits and glides, while Comes waits for
 * files and replies without adding time to it.
 */
#include "app/PrefabSheetLibrary.h"
#include "core/api/ApiSettings.h"
#include "support/Wait.h"
#include "support/fixtures/WidgetFixture.h"
#include "support/samples/PictureSamples.h"
#include "support/watch/ConsoleLines.h"
#include "ui/SwipeBackGesture.h"
#include "ui/floating/UICollapseButtonDraggable.h"
#include "ui/floating/UICollapseButtonDraggableChild.h"

namespace {

struct FloatingGroupTest : WidgetFixture {
  ~FloatingGroupTest() override {
    // Both are shared by the whole program. Keys and addresses set by one test would otherwise
    // reach the next.
    PrefabSheetLibrary::PrefabSheetData.clear();
    Globals::ApiSettings() = ApiSettings();
  }

  // Fills the group with a button for each letter. Those of capital letters never collapse.
  void Fill(const QString& keys) {
    std::vector<UIButtonDraggableData> datas;
    for (const QChar key : keys)
      datas.push_back(
          {.Key = key, .NameText = key, .IsNoCollapse = key.isUpper(), .OnClickAction = Note(key)});
    Group->SetData(datas);
  }
  // The letters of the buttons that show, from top to bottom, with "^" for the handle.
  QString Shown() const {
    // The map sorts the rows by their height on the screen. The handle takes part like a button,
    // so the place of "^" tells which way the group has grown.
    std::map<double, QString> rows;
    if (Group->Handle->isVisible()) rows[Group->Handle->y()] = "^";
    for (const auto& unit : Group->UnitList) {
      // Buttons that were used before and are not needed now stay in UnitList, so those that are
      // disabled are skipped.
      if (unit->IsEnabled()) rows[unit->Object()->y()] = unit->Key();
    }
    QString shown;
    for (const auto& row : rows) shown += row.second;
    return shown;
  }
  // The index follows the order of the data, which is not the order on the screen when the group
  // has grown upwards.
  UICollapseButtonDraggableChild& Unit(size_t index) const { return *Group->UnitList.at(index); }
  QRectF OnScreen() const { return Group->ChildRoot->mapRectToScene(Group->ChildRoot->boundingRect()); }

  // The made scene names its object after the key, so that a test can look for "Playing" and the
  // key to see whether it was loaded.
  void AddAnimation(const QString& key) {
    QDir().mkpath(Data.Path(key));
    QFile file(Data.Path(key + "/Made.qml"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("import Scene; SceneObject { objectName: 'Playing" + key.toUtf8() + "' }");
    Assets.AddTemplate(key, file.fileName());
    PrefabSheetLibrary::PrefabSheetData[key] = key;
  }
  [[nodiscard]] static bool Comes(const std::function<bool()>& condition) {
    // The clock is advanced by zero before each look, so a slow file or reply does not bring the
    // group any closer to its rest.
    return WaitUntil([&] { return Clock::Instance().Advance(0), condition(); });
  }

  SwipeBackGesture* Gesture = Place<SwipeBackGesture>(R"(SceneObject { component: "SwipeBackGesture" })");
  UICollapseButtonDraggable* Group =
      Place<UICollapseButtonDraggable>("FloatingGroup { y: 200; resting: false }");
};

TEST_F(FloatingGroupTest, CollapsesBehindItsHandleAndReusesItsButtons) {
  Fill("aBc");
  Group->SetReddot(true);
  EXPECT_EQ(Shown(), "^aBc");
  EXPECT_FALSE(Find("HandleReddot"));
  Finger.Tap(Unit(2).Object());
  EXPECT_EQ(Notes, QStringList{"c"});
  Tap("Handle");
  EXPECT_EQ(Shown(), "^B");
  EXPECT_TRUE(Find("HandleReddot"));

  // New data does not open a folded group. The two letters need just two of the three buttons, and
  // the third is kept for later.
  Fill("de");
  EXPECT_EQ(Shown(), "^");
  Tap("Handle");
  EXPECT_EQ(Shown(), "^de");
  EXPECT_EQ(Group->UnitList.size(), 3);

  // The only button that is left must unfold by itself, as nothing else could bring it back.
  Group->Collapse(true);
  Fill("f");
  EXPECT_EQ(Shown(), "f");
  Fill("");
  EXPECT_EQ(Shown(), "");
  EXPECT_FALSE(WantsFrames());
}

TEST_F(FloatingGroupTest, ADragOnAButtonCollapsesTheGroupAndCarriesItOn) {
  Fill("abc");
  // Grabbing alone must not fold anything. The list closes when the drag is really under way.
  Grab(MiddleOf(Unit(2).Object()), {1, 0});
  EXPECT_EQ(Shown(), "^abc");
  Pull({230, 0});
  EXPECT_EQ(Shown(), "^");
  EXPECT_TRUE(Gesture->IsOpenUIBtnDrag);
  // The group is 50 wide and starts at the left edge, so its middle was at 25. It has followed the
  // finger for 240, of which Pull gave 230.
  EXPECT_EQ(OnScreen().center().x(), 25 + 240);
  LetGo();
  Settle();
  EXPECT_EQ(OnScreen().right(), 390);
  EXPECT_FALSE(Gesture->IsOpenUIBtnDrag);
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(FloatingGroupTest, GrowsAwayFromTheEdgeThatItMeetsAndNeverLeavesTheScreen) {
  Fill("abc");
  Drag(MiddleOf(Group->Handle.Get()), {0, 480});
  Settle();
  const QPointF handle = MiddleOf(Group->Handle.Get());
  Tap("Handle");
  // Close to the bottom the list has to grow upwards. Its order is turned round as well, so the
  // first button stays next to the handle, and the handle itself does not move.
  EXPECT_EQ(Shown(), "cba^");
  EXPECT_EQ(MiddleOf(Group->Handle.Get()), handle);

  // Time passes here before the other edge is met. At the end of this test none passes between the
  // edges, and there the list stays turned.
  Pass(0.2);
  Drag(handle, {0, -800});
  Settle();
  Tap("Handle");
  EXPECT_EQ(Shown(), "^abc");

  // The handle is dragged to the bottom and then to the top. The second edge is reached too soon to count.
  Finger.Press(MiddleOf(Group->Handle.Get()));
  Finger.Move({40, 840});
  Finger.Move({40, 10});
  Finger.Release({40, 10});
  Tap("Handle");
  EXPECT_EQ(Shown(), "cba^");
  EXPECT_EQ(OnScreen().top(), 0);
}

TEST_F(FloatingGroupTest, AListThatIsTooLongForEitherSideLeavesTheHandleUnderTheFinger) {
  Fill("abcdefgh");
  Tap("Handle");
  Drag(MiddleOf(Group->Handle.Get()), {0, 200});
  Settle();
  const QPointF handle = MiddleOf(Group->Handle.Get());
  // The drag folded the group, so the first tap opens it. The same point is tapped each time, and
  // this works only while the handle stays exactly there.
  for (const bool isOpen : {true, false, true, false}) {
    Pass(0.3);
    Finger.Tap(handle);
    EXPECT_EQ(Group->IsCollapse(), !isOpen);
    EXPECT_EQ(MiddleOf(Group->Handle.Get()), handle);
    EXPECT_TRUE(OnScreen().top() >= 0 && OnScreen().bottom() <= 844);
  }
  // If a button had come to lie under the finger, its letter would have been noted.
  EXPECT_EQ(Notes, QStringList());
}

TEST_F(FloatingGroupTest, RestsAsATabInTheMarginWhichBringsItOutForAWhile) {
  const auto fill = [this](const QString& reward) {
    Group->SetData({{.Key = "reward", .ContentText = reward}, {.Key = "packet"}});
    // The property counts how often the group has called for attention. The tests compare it
    // before and after new data.
    return Group->Object()->property("beckons").toInt();
  };
  const int before = fill({});
  Group->Wake();
  Pass(6.5);
  ASSERT_TRUE(Find("Tab"));
  EXPECT_TRUE(Comes([&] { return OnScreen().right() < 0; }));
  EXPECT_FALSE(WantsFrames());
  EXPECT_EQ(fill({}), before) << "nothing is new";
  // Just the changed text counts as news. The same data sent again, one line above, does not.
  EXPECT_EQ(fill("₹ 40"), before + 1);

  Tap("Tab");
  EXPECT_FALSE(Find("Tab"));
  EXPECT_TRUE(Comes([&] { return OnScreen().left() == 0; }));

  Fill("aBc");
  Pass(6.5);
  // A button that never folds has to stay within reach, so the group folds to its handle and that
  // button but does not withdraw into a tab.
  EXPECT_EQ(Shown(), "^B");
  EXPECT_TRUE(!Find("Tab") && OnScreen().left() == 0);
  // Nothing holds the group out any longer, and since it was already folded, the tab appears
  // without a new wait.
  Fill("ac");
  EXPECT_TRUE(Find("Tab"));
}

TEST_F(FloatingGroupTest, WhereItStandsOutItStaysOpenUntilThePlayerFoldsIt) {
  // Both stays last 6.5 seconds, which is long enough for an unattended group to fold.
  const auto leaveAndComeBack = [&] {
    Group->StandOut(false);
    Pass(6.5);
    Group->StandOut(true);
    Pass(6.5);
  };
  Group->StandOut(true);
  for (const QString keys : {"aBc", "abc"}) {
    Fill(keys);
    leaveAndComeBack();
    EXPECT_EQ(Shown(), '^' + keys);
    EXPECT_FALSE(Find("Tab"));
  }
  // From here on the fold is the player's own choice, and it has to outlast leaving and coming
  // back.
  Tap("Handle");
  leaveAndComeBack();
  EXPECT_TRUE(Find("Tab"));
  Group->StandOut(false);
  // Opening it where it does not stand out is no such choice, so on return it is folded again.
  Tap("Tab");
  EXPECT_EQ(Shown(), "^abc");
  leaveAndComeBack();
  EXPECT_TRUE(Find("Tab")) << "he only had a look elsewhere";
  Fill("aBc");
  EXPECT_EQ(Shown(), "^B");
  Fill("a");
  EXPECT_FALSE(Find("Tab")) << "a single button never folds";
  Drag(MiddleOf(Unit(0).Object()), {200, -400});
  Group->StandOut(false);
  // The drag took the group to the top edge, and the tab must not reach above the screen.
  EXPECT_EQ(Group->Tab->mapToScene({}).y(), 0);
  Group->StandOut(true);
  EXPECT_FALSE(Find("Tab"));

  Fill("abc");
  // This time it is opened where it stands out, and so it is still open after the next return.
  Tap("Tab");
  leaveAndComeBack();
  EXPECT_EQ(Shown(), "^abc");
  // The drag folds the group, yet the tab may come only after the usual wait, even if new data
  // arrives in between.
  Drag(MiddleOf(Unit(0).Object()), {0, 100});
  Fill("abc");
  EXPECT_FALSE(Find("Tab")) << "new data hid it while he was moving it";
  Pass(6.5);
  EXPECT_TRUE(Find("Tab"));
}

TEST_F(FloatingGroupTest, ItsHandleShowsAlsoWhereHalfOfTheGroupStandsOutside) {
  Fill("abc");
  Drag(MiddleOf(Group->Handle.Get()), {-60, 0});
  Settle();
  // Half of the group's width of 50 is outside. The plate of the handle is therefore shifted
  // inwards, so that it can still be seen and touched.
  ASSERT_EQ(OnScreen().left(), -25);
  EXPECT_GE(Group->Handle->childItems().first()->mapToScene({}).x(), -4);
}

TEST_F(FloatingGroupTest, ALongAmountFitsOnItsButton) {
  Group->SetData({{.Key = "reward", .ContentText = "Rp 12,500,000"}});
  EXPECT_LE(Unit(0).ContentText->contentWidth(), Unit(0).ContentText->width());
}

TEST_F(FloatingGroupTest, MoreThanItsPlaceHasRoomForBeginFolded) {
  Group->Object()->setProperty("mostOpen", 3);
  Group->StandOut(true);
  Fill("abc");
  EXPECT_FALSE(Find("Tab"));
  Fill("abcd");
  EXPECT_TRUE(Find("Tab"));
  // The limit of three decides only how the group begins. Once the player has opened it, it stays
  // open.
  Tap("Tab");
  Pass(6.5);
  EXPECT_EQ(Shown(), "^abcd");
  EXPECT_FALSE(Find("Tab"));
}

TEST_F(FloatingGroupTest, BesideItsHandleThePageTakesTheTaps) {
  auto* const card = Place<ButtonItem>("ButtonItem { anchors.fill: parent }");
  const Subscription taps = card->Clicked.Subscribe(Note("card"));
  // The group is placed again after the card, because later items lie above earlier ones. The
  // group from the fixture is now below the card.
  Group = Place<UICollapseButtonDraggable>("FloatingGroup { y: 200; resting: false }");
  Fill("ab");
  // At the left, at the right, and half outside.
  for (const double x : {0, 340, 365}) {
    Group->Object()->setX(x);
    const QRectF plate = Group->Handle->childItems().first()->mapRectToScene({0, 0, 28, 36});
    // The tap goes to the side of the plate that faces the page: to its right when the group is at
    // the left edge, otherwise to its left.
    const double beside = x == 0 ? plate.right() + 4 : plate.left() - 4;
    Finger.Tap(QPointF(beside, plate.center().y()));
    // Taking the notes out also empties them for the next round.
    EXPECT_EQ(std::exchange(Notes, {}), QStringList{"card"}) << x;
    // Three pixels above the plate the tap still belongs to the handle, unlike the four pixels
    // beside it.
    Finger.Tap(QPointF(plate.center().x(), plate.top() - 3));
    EXPECT_TRUE(Group->IsCollapse()) << x;
    Group->Collapse(false);
  }
}

TEST_F(FloatingGroupTest, ASingleButtonStaysUnderTheFingerAtEitherEdge) {
  Fill("a");
  for (const QPointF to : {QPointF(200, 800), QPointF(200, 40), QPointF(200, 800)}) {
    Finger.Press(MiddleOf(Unit(0).Object()));
    Finger.Move(to);
    EXPECT_TRUE(OnScreen().contains(to)) << to.y();
    Finger.Release(to);
    Settle();
  }
  // The last drag ended near the bottom, so the buttons that join now are stacked upwards.
  Fill("abc");
  EXPECT_EQ(Shown(), "cba^");
}

TEST_F(FloatingGroupTest, OpenedFromItsTabNearTheTopItHangsDownAndLeavesTheBalanceFree) {
  Group = Place<UICollapseButtonDraggable>("FloatingGroup { x: 306; y: 90; rises: true }");
  Fill("abc");
  Tap("Tab");
  // The group is told to rise, but with just 90 pixels above it the list has to hang down, and its
  // corner must stay where it was placed.
  EXPECT_EQ(Shown(), "^abc");
  EXPECT_TRUE(Comes([&] { return OnScreen().topLeft() == QPointF(306, 90); }));
}

TEST_F(FloatingGroupTest, APressedButtonThatGoesOrChangesDoesNotClick) {
  Fill("abc");
  const QPointF last = MiddleOf(Unit(2).Object());
  Finger.Press(last);
  // The third button is reused for "d" under the finger. The press began on "c", so the release
  // may click neither of them.
  Fill("abd");
  Finger.Release(last);

  Finger.Press(last);
  EXPECT_TRUE(Gesture->IsOpenUIBtnDrag);
  Fill("ab");
  // Here the pressed button disappears altogether, and it has to give the back gesture free by
  // itself, since its release will not come.
  EXPECT_FALSE(Gesture->IsOpenUIBtnDrag);
  Finger.Release(last);
  EXPECT_TRUE(Notes.isEmpty());
}

TEST_F(FloatingGroupTest, CountsDownInWholeHoursAndEndsOnce) {
  // Countdowns are given in milliseconds. Thirty hours are shown as such and not as a day and six
  // hours.
  constexpr int64_t kThirtyHours = 30 * 3'600'000;
  Group->SetData({{.Countdown = kThirtyHours, .CountdownEndAction = Note("end")},
                  {.Countdown = 0, .CountdownEndAction = Note("none")},
                  {.Countdown = 5000, .CountdownEndAction = Note("cleared")}});
  EXPECT_EQ(Unit(0).CountdownText->Text(), "30:00:00");
  EXPECT_FALSE(Unit(1).CountdownText->isVisible());
  // The third countdown still had time left when its button went away, so "cleared" may never be
  // noted. A countdown of zero shows no text and notes no end.
  Group->SetData({{.Countdown = 2000, .CountdownEndAction = Note("end")}, {}});
  Pass(10);
  EXPECT_EQ(Unit(0).CountdownText->Text(), "00:00:00");
  EXPECT_EQ(Notes, QStringList{"end"});

  // The same field also takes a point in time instead of a length. This one is two seconds from
  // now, and its button is folded away when it ends, but its action still has to run.
  const int64_t soon = Clock::Instance().Now().time_since_epoch().count() + 2000;
  Group->SetData({{.IsNoCollapse = true}, {.Countdown = soon, .CountdownEndAction = Note("folded")}});
  Group->Collapse(true);
  Pass(3);
  EXPECT_EQ(Notes, (QStringList{"end", "folded"}));
}

TEST_F(FloatingGroupTest, ALatePictureNeverEntersAReusedButton) {
  TestServer server;
  server.BecomeLine();
  server.Reply("/fserver/files/old.png", PictureAnswer(PictureBytes(Qt::red)));
  server.Reply("/fserver/files/new.png", PictureAnswer(PictureBytes(Qt::blue)));
  const ConsoleLines log;
  Group->SetData(
      {{.ImgUrl = "/old.png"}, {.ImgUrl = "/old.png"}, {.ImgUrl = "/old.png"}, {.ImgUrl = "/none.png"}});
  // The data is replaced before the first pictures can arrive. The first button changes its
  // picture, the second changes to a glyph, and the other two keep what they had.
  Group->SetData(
      {{.ImgUrl = "/new.png"}, {.IconName = "redeem"}, {.ImgUrl = "/old.png"}, {.ImgUrl = "/none.png"}});
  ASSERT_TRUE(Comes([&] {
    return Unit(0).Icon->HasPicture() && Unit(2).Icon->HasPicture() &&
           log.CountWith("載入浮層按鈕圖片錯誤") > 0;
  }));
  EXPECT_EQ(ColourOf(Unit(0).Icon->Image()), Qt::blue);
  // The third button has received the same old picture by now, so it would have reached this one
  // as well if it were still wanted here.
  EXPECT_FALSE(Unit(1).Icon->HasPicture());
  EXPECT_TRUE(Unit(1).IconGlyph->isVisible());
}

TEST_F(FloatingGroupTest, AnAnimationTakesTheIconsPlaceUnlessItIsLateOrMissing) {
  AddAnimation("Old");
  AddAnimation("New");
  Group->SetData({{.AnimAddresableName = "Old"}, {.IconName = "redeem", .AnimAddresableName = "Missing"}});
  // The first animation is replaced while it is still loading, and it must not appear when it is
  // ready after all.
  Unit(0).SetData({.IconName = "redeem", .AnimAddresableName = "New"});
  EXPECT_TRUE(Unit(0).IconGlyph->isVisible()) << "while the animation is on its way";
  ASSERT_TRUE(Comes([&] { return Find("PlayingNew"); }));
  EXPECT_FALSE(Find("PlayingOld"));
  EXPECT_FALSE(Unit(0).IconGlyph->isVisible());
  EXPECT_TRUE(Unit(1).IconGlyph->isVisible());

  const QQuickItem* const playing = Find("PlayingNew");
  Unit(0).SetData({.AnimAddresableName = "New"});
  // The same key again keeps the running animation. Loading it anew would start it from the
  // beginning.
  EXPECT_EQ(Find("PlayingNew"), playing);
  Unit(0).SetData({.IconName = "redeem"});
  EXPECT_FALSE(Find("PlayingNew"));
  EXPECT_TRUE(Unit(0).IconGlyph->isVisible());
}

TEST_F(FloatingGroupTest, OnlyAPictureThatCameShowsBesideAnAnimation) {
  TestServer server;
  server.BecomeLine();
  server.Reply("/fserver/files/new.png", PictureAnswer(PictureBytes(Qt::blue)));
  AddAnimation("New");
  Group->SetData({{.ImgUrl = "/new.png", .AnimAddresableName = "New"},
                  {.ImgUrl = "/none.png", .AnimAddresableName = "New"}});
  // Both buttons use the same animation, so finding one does not tell whose it is. The hidden
  // glyph shows that the second button has its own.
  ASSERT_TRUE(Comes([&] {
    return Unit(0).Icon->HasPicture() && Unit(1).Icon->GetStatus() == PictureSlot::Failed &&
           !Unit(1).IconGlyph->isVisible() && Find("PlayingNew");
  }));
  EXPECT_TRUE(Unit(0).Icon->isVisible());
  // A failed picture leaves no empty frame or glyph next to the animation.
  EXPECT_FALSE(Unit(1).Icon->isVisible());
}

TEST_F(FloatingGroupTest, ASheetsPlaceholderLoadsAfterItsFramesAndSeconds) {
  AddAnimation("Glow");
  const ConsoleLines log;
  Place("UIPrefabSheet { prefabSheetKey: 'Missing'; delayFrames: 2; delaySeconds: 1 }");
  // The key is found although it has spaces around it.
  Place("UIPrefabSheet { prefabSheetKey: ' Glow ' }");
  // Two frames of 0.016 seconds use up delayFrames. The remaining second is waited for without
  // asking for frames.
  Pass(0.032);
  EXPECT_FALSE(WantsFrames());
  // Advance counts in milliseconds, so nothing may load after 999, and the one that follows
  // completes the second. The unknown key leaves its line in the log exactly then.
  Clock::Instance().Advance(999);
  EXPECT_EQ(log.CountWith("Missing"), 0);
  Clock::Instance().Advance(1);
  EXPECT_EQ(log.CountWith("Missing"), 1);
  EXPECT_TRUE(Comes([&] { return Find("PlayingGlow"); }));
}

}  // namespace
