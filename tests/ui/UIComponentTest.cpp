/*
 * Checks how a popup built from a template binds its parts, runs coroutines on taps, guards kept
 * callbacks and closes, and how the copying, percentage and fill helpers treat odd input. The
 * fixture makes a fresh stage and popup for each test and records toasts and closings. A tap on
 * PayButton starts a routine that stays suspended until the test completes or fails Answer, so a
 * test decides what happens in the meantime.
 */
#include <gtest/gtest.h>

#include <QClipboard>
#include <QGuiApplication>

#include "data/LobbyGameListData.h"
#include "support/stage/Stage.h"
#include "ui/BasePopup.h"
#include "ui/text/Money.h"
#include "ui/widgets/FillItem.h"

namespace {

class OrderPopup : public BasePopup {
 public:
  using BasePopup::WhileHere;
  Part<ButtonItem> PayBtn{this, "PayButton"};
  Part<FillItem> Fill{this, "Fill"};
  Property<bool> IsPaid{this, "paid"};
  Completion<> Answer;
  int Orders = 0;

  void SetData(Action closeAction) {
    BindClose(std::move(closeAction));
    OnTap(PayBtn, &OrderPopup::Pay);
  }

 private:
  Task<> Pay() {
    ++Orders;
    co_await Answer.GetTask();
    IsPaid.Set(true);
  }
};
REGISTER_COMPONENT(OrderPopup);

struct UIComponentTest : testing::Test {
  UIComponentTest() {
    // This hook outlives the fixture but captures it, so the destructor has to clear it.
    UserNotices::ShowToast = [this](const QString& text, double) { toasts << text; };
    popup->SetData([this] { ++closings; });
  }
  ~UIComponentTest() override { UserNotices::ShowToast = {}; }

  Stage stage;
  std::shared_ptr<OrderPopup> popup = stage
                                          .Make(R"(PopupFrame {
    component: "OrderPopup"
    property bool paid: false
    Button { objectName: "PayButton"; width: 200 }
    ProgressBar { objectName: "Fill" }
  })")
                                          ->FindComponent<OrderPopup>();
  QStringList toasts;
  int closings = 0;
};

}  // namespace

TEST_F(UIComponentTest, ARoutineHoldsItsButtonUntilItEnds) {
  stage.Tap("PayButton");
  stage.Tap("PayButton");
  EXPECT_EQ(popup->Orders, 1);
  EXPECT_TRUE(popup->PayBtn->IsBusy());
  // Set resumes the routine before it returns, so the next line sees the result without waiting.
  popup->Answer.Set();
  EXPECT_TRUE(popup->IsPaid.Get());
  stage.Tap("PayButton");
  EXPECT_EQ(popup->Orders, 2);
}

TEST_F(UIComponentTest, AFailedRoutineIsToldAndFreesItsButton) {
  stage.Tap("PayButton");
  // The failure must be announced before it is caused. The player is told a general text, not the
  // exception's.
  stage.Mistakes.Expect("broken body");
  popup->Answer.Fail(std::make_exception_ptr(std::runtime_error("broken body")));
  EXPECT_EQ(toasts, QStringList{TextOf("ServiceConnenctFail")});
  EXPECT_FALSE(popup->PayBtn->IsBusy());
}

TEST_F(UIComponentTest, ARoutineThatOutlivesItsPopupEndsQuietly) {
  stage.Tap("PayButton");
  // The fixture's shared_ptr keeps the object after Destroy, so Answer and Close can still be
  // called on it.
  popup->Destroy();
  popup->Answer.Set();
  EXPECT_TRUE(toasts.isEmpty());
  popup->Close();
  EXPECT_EQ(closings, 0);
}

TEST_F(UIComponentTest, AKeptHandlerDoesNothingOnceItsPopupIsGone) {
  QStringList chosen;
  const std::function<void(const QString&, int)> choose = popup->WhileHere(
      [&chosen](const QString& name, int index) { chosen << name + QString::number(index); });
  choose("while the popup is open ", 1);
  popup->Destroy();
  choose("after it has closed ", 2);
  EXPECT_EQ(chosen, QStringList{"while the popup is open 1"});
}

TEST_F(UIComponentTest, AKeptHandlerHoldsItsPopupOnlyWhileItRuns) {
  const std::weak_ptr memory = popup;
  int runs = 0;
  const std::function<void()> leave = popup->WhileHere([&] {
    ++runs;
    std::exchange(popup, nullptr)->Destroy();
    // The deferred deletion is carried out at once. The fixture's pointer is already empty, so
    // only the running handler's hold keeps the popup alive here.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    EXPECT_FALSE(memory.expired());
  });
  leave();
  EXPECT_TRUE(memory.expired());
  leave();
  EXPECT_EQ(runs, 1);
}

TEST_F(UIComponentTest, ClosesOnce) {
  stage.Tap("CloseButton");
  stage.Finger.Tap({5, 5});
  EXPECT_EQ(closings, 1);
}

TEST_F(UIComponentTest, APropertyThatTheTemplateLacksIsAnError) {
  EXPECT_THROW(stage.Make(R"(PopupFrame {
    component: "OrderPopup"
    Button { objectName: "PayButton" }
    ProgressBar { objectName: "Fill" }
  })"),
               std::runtime_error);
}

TEST_F(UIComponentTest, CopiesOnlyWhatIsThere) {
  CopyWithToast("D100001");
  CopyWithToast({});
  EXPECT_EQ(QGuiApplication::clipboard()->text(), "D100001");
  EXPECT_EQ(toasts, QStringList{"Copied"});
}

TEST_F(UIComponentTest, SharesAreDecimalAndNothingOfNothingIsEmpty) {
  // In binary floating point 0.29 * 100 comes to just under 29 and would be cut to 28. The 99.99%
  // of the next line is cut, not rounded up to 100.
  EXPECT_EQ(Money::Percent(29, 100), "29%");
  EXPECT_EQ(Money::Percent(9999, 10000), "99%");
  EXPECT_EQ(Money::Percent(1, 3, 2), "33.33%");
  EXPECT_EQ(Money::Percent(5, 0), "0%");
  // The fill stays between 0 and 1: 9 of 4 would be 2.25 and gives 1, -1 of 4 gives 0, and a whole
  // of 0 gives 0.
  for (const auto& [part, whole, fill] : {std::tuple(1, 4, 0.25), {5, 0, 0.0}, {9, 4, 1.0}, {-1, 4, 0.0}}) {
    popup->Fill->SetFill(part, whole);
    EXPECT_EQ(popup->Fill->Value(), fill);
  }
}
