/*
 * Tests how lobby windows are stacked, covered, closed and cleaned up when loading or drawing goes
 * wrong. Most tests open a window and compare the moves recorded in `changes`, each written as
 * "from>to" with an empty side for an empty stack. ReplyWnd draws only after a task has given it
 * true, so a test can hold a window between opening and drawing for as long as it needs.
 * TakeChanges empties the record, so a later check sees new moves alone.
 */
#include "shell/lobby/LobbyScene.h"
#include "shell/lobby/LobbyWindows.h"
#include "support/fixtures/LobbyFixture.h"
#include "support/samples/PlainWnd.h"
#include "ui/UIFrameBase.h"
#include "ui/loading/UILoading.h"

using namespace LobbyWindows;

namespace {

constexpr AssetsConfigData kPlain{"CouponWnd"};

// A window that draws itself only if its reply is true.
class ReplyWnd : public UIFrameBase<Task<bool>> {
 public:
  Task<> SetData(Task<bool> reply) override {
    // A failed task throws here and ends the set-up with an error. False ends it normally, but
    // ShowUI isn't called and the window remains undrawn.
    const bool draws = co_await reply;
    if (draws) co_await AsyncDrawUI();
  }

 protected:
  Task<> AsyncDrawUI() override { return ShowUI(); }
};
REGISTER_COMPONENT(ReplyWnd);

struct WindowStackTest : LobbyFixture {
  WindowStackTest() { Screen.Assets.AddTemplate(kPlain.AssetsName, PlainWnd::kWindowTemplate); }

  // Writes the QML into the test's data folder, with the imports put in front, and registers the
  // file under the key. It returns void because ASSERT_TRUE can't be used in a function that
  // returns a value.
  void AddTemplate(const QString& key, const QByteArray& qml) {
    QDir().mkpath(Screen.Data.Path(key));
    QFile file(Screen.Data.Path(key + "/Made.qml"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("import QtQuick; import Scene; import Ui\n" + qml);
    Screen.Assets.AddTemplate(key, file.fileName());
  }
  Task<> OpenReplyWnd(Task<bool> reply) {
    AddTemplate("ReplyWnd", R"(WindowFrame { component: "ReplyWnd" })");
    // The task is captured by value, because the set-up may run after this function has returned.
    return Lobby().OpenWnd<ReplyWnd>({"ReplyWnd"}, nullptr,
                                     [reply](ReplyWnd& window, auto) { return window.SetData(reply); });
  }
  static int OrderOf(const char* name) {
    return qobject_cast<CanvasItem*>(Lobby().GetLobbyObject(name))->SortingOrder();
  }
  static bool IsShown(const char* name) { return Lobby().GetLobbyObject(name)->IsActive(); }
  QString TakeChanges() { return std::exchange(changes, {}).join(' '); }

  // Declared before the subscription that writes to it: members are destroyed in reverse order, so
  // the list outlives the listener.
  QStringList changes;
  Subscription listening =
      Lobby().AddChangeStacWndEvent([this](QString from, QString to) { changes << from + '>' + to; });
};

}  // namespace

TEST_F(WindowStackTest, WindowsCoverEachOtherAndUncoverInTurn) {
  OpenPlainWnd(CouponWndAssets);
  EXPECT_TRUE(UILoading::Current()->IsShow());
  ASSERT_TRUE(Reaches("CouponWnd"));
  // Records whether the window is still shown when its close action runs. The expected order below
  // has "closing" ahead of the move back to CouponWnd.
  OpenPlainWnd(QNAWndAssets, [&] { changes << (IsShown("QNAWnd") ? "closing" : "too late"); });
  ASSERT_TRUE(Reaches("QNAWnd"));
  EXPECT_EQ(OrderOf("CouponWnd"), 600);
  EXPECT_EQ(OrderOf("QNAWnd"), 800);
  EXPECT_FALSE(IsShown("CouponWnd") || IsShown("LobbyHomeWnd"));
  // Covered windows count too: the home page, CouponWnd and QNAWnd make 3.
  EXPECT_EQ(Lobby().CanvasWndCount(), 3);
  EXPECT_EQ(Screen.Find<TextItem>("TitleText")->Text(), "QNAWnd");

  // CouponWnd was merely hidden, so going back shows it again and this event must not fire.
  const auto backTo = Lobby().AddStackWndBackToEvent("CouponWnd", [] { ADD_FAILURE() << "it is loaded"; });
  Screen.Tap("BackButton");
  EXPECT_TRUE(IsShown("CouponWnd"));
  EXPECT_FALSE(IsShown("LobbyHomeWnd"));
  EXPECT_EQ(TakeChanges(), "LobbyHomeWnd>CouponWnd CouponWnd>QNAWnd closing QNAWnd>CouponWnd");
}

TEST_F(WindowStackTest, AKeyThatLoadsOrIsOpenIsDroppedAndAnOldBackActionClosesNothing) {
  std::vector<LobbyScene::Action> backs;
  const auto open = [&] {
    return Lobby().OpenWnd<PlainWnd>(kPlain, nullptr, [&](auto&, auto back) { backs.push_back(back); });
  };
  const Task<> first = open();
  // The first opening is still under way, so this one is dropped; the one after the wait is
  // dropped because the window is open. Hence one back action, not three.
  Await(open());
  Await(first);
  Await(open());
  ASSERT_EQ(backs.size(), 1U);

  backs[0]();
  Await(open());
  // This action belongs to the window that was closed two lines above. It must not close the new
  // one under the same key, which would add a fourth move.
  backs[0]();
  EXPECT_EQ(TakeChanges(), "LobbyHomeWnd>CouponWnd CouponWnd>LobbyHomeWnd LobbyHomeWnd>CouponWnd");
}

TEST_F(WindowStackTest, ATemplateThatIsMissingOrFaultyLeavesNothingBehind) {
  AddTemplate("Faulty", R"(WindowFrame { component: "Unknown" })");
  QStringList toasts;
  UserNotices::ShowToast = [&](const QString& text, double) { toasts << text; };
  // One key has no template at all; the other has one that names an unknown component. Each gives
  // a toast and no move, since neither window gets onto the stack.
  for (const char* key : {"Missing", "Faulty"}) {
    Await(Lobby().OpenWnd<PlainWnd>({key}, nullptr, [](auto&, auto) { ADD_FAILURE(); }));
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
    EXPECT_TRUE(IsShown("LobbyHomeWnd"));
    EXPECT_EQ(Lobby().CanvasWndCount(), 1);
  }
  EXPECT_EQ(TakeChanges(), "");
  EXPECT_EQ(toasts.size(), 2) << toasts.join('\n').toStdString();
  EXPECT_EQ(Log.filter("Addressable Name : Faulty, Message : unknown component").size(), 1);
}

TEST_F(WindowStackTest, ASetUpThatFailsOrReturnsEarlyShowsTheWindowBelowAgain) {
  Await(Lobby().OpenWnd<PlainWnd>(kPlain, nullptr, [](auto&, auto) { throw std::runtime_error("no data"); }));
  // Unlike a missing template, a failed set-up comes after the window was put on the stack, so
  // there is a move there and a move back.
  EXPECT_EQ(TakeChanges(), "LobbyHomeWnd>CouponWnd CouponWnd>LobbyHomeWnd");

  const Completion<bool> failed, refused;
  failed.Fail(std::make_exception_ptr(std::runtime_error("no reply")));
  refused.Set(false);
  for (const auto& reply : {failed, refused}) {
    Await(OpenReplyWnd(reply.GetTask()));
    EXPECT_EQ(TakeChanges(), "LobbyHomeWnd>ReplyWnd ReplyWnd>LobbyHomeWnd");
    EXPECT_TRUE(Reaches("LobbyHomeWnd"));
    EXPECT_TRUE(IsShown("LobbyHomeWnd"));
  }
}

TEST_F(WindowStackTest, AWindowStaysHiddenBehindTheOverlayUntilItHasDrawn) {
  const Completion<bool> reply;
  const Task<> opening = OpenReplyWnd(reply.GetTask());
  // At this point the window is current but its set-up is waiting for the reply, so its opacity
  // must be 0.
  ASSERT_TRUE(
      WaitUntil([&] { return Screen.Find("ProgressDialAnimator") && Lobby().IsCurrentWnd("ReplyWnd"); }));
  EXPECT_EQ(Lobby().GetLobbyObject("ReplyWnd")->opacity(), 0);
  reply.Set(true);
  ASSERT_TRUE(Reaches("ReplyWnd"));
  EXPECT_EQ(Lobby().GetLobbyObject("ReplyWnd")->opacity(), 1);
}

TEST_F(WindowStackTest, AWindowThatIsClosedWhileItDrawsTakesTheOverlayAlong) {
  const Completion<bool> reply;
  const Task<> opening = OpenReplyWnd(reply.GetTask());
  ASSERT_TRUE(WaitUntil([] { return Lobby().IsCurrentWnd("ReplyWnd"); }));
  Lobby().ClearWnd();
  EXPECT_TRUE(Reaches("LobbyHomeWnd"));
  // The reply comes after the window is gone. The opening still has to finish, or the wait below
  // would not end.
  reply.Set(false);
  Await(opening);
}

TEST_F(WindowStackTest, ALateFailureOfAClosedWindowSparesItsSuccessor) {
  const Completion<bool> late, prompt;
  const Task<> first = OpenReplyWnd(late.GetTask());
  ASSERT_TRUE(WaitUntil([] { return Lobby().IsCurrentWnd("ReplyWnd"); }));
  Lobby().LobbyComponentInstanceRemove("ReplyWnd", true);
  prompt.Set(true);
  Await(OpenReplyWnd(prompt.GetTask()));
  // Resumes the set-up of the first window, which has already been removed. The second one under
  // the same key has to stay open.
  late.Set(true);
  Await(first);
  EXPECT_TRUE(Reaches("ReplyWnd"));
}

TEST_F(WindowStackTest, AnEmptyStackOpensTheHomePageUnlessAnotherTabIsOnItsWay) {
  int backToNothing = 0;
  const auto backTo = Lobby().AddStackWndBackToEvent("", [&] { ++backToNothing; });
  Lobby().LobbyComponentInstanceRemove("LobbyHomeWnd", true);
  // Opened at once after the last window was removed, so this tab takes the empty place before the
  // home page is opened for it.
  OpenPlainWnd(JackpotWndAssets);
  EXPECT_FALSE(UILoading::Current()->IsShow());
  ASSERT_TRUE(Reaches("JackpotWnd"));
  EXPECT_EQ(Lobby().Menu(), MenuType::Jackpot);
  EXPECT_EQ(backToNothing, 1);

  Lobby().ClearWnd();
  ASSERT_TRUE(Reaches("LobbyHomeWnd"));
  EXPECT_EQ(Lobby().Menu(), MenuType::Home);
  // Clearing also empties the stack and is recorded as a move, but it doesn't fire the back-to
  // event, so the count stays at 1.
  EXPECT_EQ(backToNothing, 1);
  EXPECT_EQ(TakeChanges(), "LobbyHomeWnd> >JackpotWnd JackpotWnd> >LobbyHomeWnd");
}

TEST_F(WindowStackTest, AWindowWithoutTheBaseIsNotCountedAndSurvivesTheClearing) {
  // The template has no WindowFrame, so the lobby finds no base canvas. It logs a warning and the
  // count remains the home page's 1.
  AddTemplate("Plain", "SceneObject {}");
  Await(Lobby().LoadLobbyComponentInstance({.AssetsName = "Plain", .UseVersionLayout = true}, nullptr));
  EXPECT_EQ(Log.filter("[Warn] Can't found Base Canvas Wnd, Plain").size(), 1);
  EXPECT_EQ(Lobby().CanvasWndCount(), 1);
  Lobby().ClearCanvasWnd();
  Await(Lobby().OverLayLobbyComponentInstance("Plain", nullptr));
  EXPECT_TRUE(Reaches("Plain"));
  EXPECT_EQ(TakeChanges(), "LobbyHomeWnd>Plain LobbyHomeWnd>Plain Plain>Plain");
}

TEST_F(WindowStackTest, ALoadThatOutlivesItsLobbyOpensNothing) {
  const Task<> opening = Lobby().OpenWnd<PlainWnd>(kPlain, nullptr, [](auto&, auto) { ADD_FAILURE(); });
  // Replaces the lobby while the window is still loading. The set-up must not run, and the new
  // lobby holds its home page alone.
  LoadLobby();
  Await(opening);
  EXPECT_EQ(Lobby().CanvasWndCount(), 1);
}
