/*
 * Checks the coroutine type Task together with the clock, the workers and the record of what the
 * player asked for. Most tests run on a manual clock: a coroutine runs up to its first Delay, and
 * Advance() then resumes it at an exact millisecond. The worker tests use real threads and real
 * time instead, and wait with Await().
 */
#include "engine/Task.h"

#include <gtest/gtest.h>

#include <QSemaphore>
#include <QThread>

#include "engine/Clock.h"
#include "engine/Workers.h"
#include "support/Wait.h"

namespace {

// Time stands still until a test calls Advance(). The clock is shared by the whole process, so the
// destructor gives real time back to the tests that follow.
struct ManualClock : testing::Test {
  ManualClock() { Clock::Instance().SetManual(UtcTime{}); }
  ~ManualClock() override { Clock::Instance().SetReal(); }
};

Task<int> AddLater(int a, int b) {
  co_await Delay(100);
  co_return a + b;
}

Task<int> FailLater() {
  co_await Delay(50);
  throw std::runtime_error("no luck");
}

// ReadLater() reads a member after its pause, so the object has to outlast its last owner outside.
// The destructor reports through Gone, which must therefore outlive the object.
struct Window : std::enable_shared_from_this<Window> {
  int Value = 7;
  bool* Gone;
  explicit Window(bool* gone) : Gone(gone) {}
  ~Window() { *Gone = true; }
  Task<int> ReadLater() {
    co_await Delay(10);
    co_return Value;
  }
};

using Causes = std::vector<Asked>;

Task<> Write() {
  co_await Delay(10);
  co_await AnswerGiven{};
}

// Notes the cause at its start, after the answered write and after one more pause. OrderOnAPage()
// adds a fourth note, which shows what the caller sees once this task has ended.
Task<> Order(Causes* seen) {
  seen->push_back(Unasked::Now());
  co_await Write();
  seen->push_back(Unasked::Now());
  co_await Delay(10);
  seen->push_back(Unasked::Now());
}

Task<> OrderOnAPage(Causes* seen) {
  co_await Order(seen);
  seen->push_back(Unasked::Now());
}

}  // namespace

using TaskTest = ManualClock;

TEST_F(TaskTest, ThePlayerWaitsForWhatHisTapStartsUntilItsWriteIsAnswered) {
  using enum Asked;
  Causes ofATap, ofATimer, ofItsRoutine;
  const Task<> ordering = OrderOnAPage(&ofATap);
  EXPECT_EQ(Unasked::Now(), Open);
  const ClockTimer soon = Clock::Instance().After(0, [&] { ofATimer.push_back(Unasked::Now()); });
  // The callback due at 0 ms still sees Open, but this one at 5 ms sees Never. The routine it
  // starts inherits Never and keeps it even after its own write is answered.
  const ClockTimer later = Clock::Instance().After(5, [&] {
    ofATimer.push_back(Unasked::Now());
    Forget("a timer's routine", OrderOnAPage(&ofItsRoutine));
  });
  Clock::Instance().Advance(100);
  ASSERT_TRUE(ordering.IsDone());
  EXPECT_EQ(ofATap, (Causes{Open, Answered, Answered, Answered}));
  EXPECT_EQ(ofATimer, (Causes{Open, Never}));
  EXPECT_EQ(ofItsRoutine, (Causes{Never, Never, Never, Never}));
}

TEST_F(TaskTest, ResumesWhenItsTimeHasComeAndMayBeAwaitedTwice) {
  const auto sum = AddLater(2, 3);
  // The lambda object is gone after this statement, so the task comes in as a parameter, which the
  // coroutine's frame keeps; a capture would dangle. Both awaits read the same result, 5 + 5 = 10.
  const auto twice = [](Task<int> task) -> Task<int> { co_return co_await task + co_await task; }(sum);
  Clock::Instance().Advance(99);
  EXPECT_FALSE(twice.IsDone());
  Clock::Instance().Advance(1);
  EXPECT_EQ(twice.Result(), 10);
  EXPECT_EQ(sum.Result(), 5);
}

TEST_F(TaskTest, CarriesAnErrorToItsWaiterAndLogsOneThatNobodyAwaits) {
  const auto caught = [](Task<int> task) -> Task<QString> {
    try {
      co_await task;
      co_return "none";
    } catch (const std::exception& error) {
      co_return error.what();
    }
  }(FailLater());
  QString logged;
  Console::SetListener([&](ConsoleLevel, const QString& text) { logged += text; });
  Forget("the test", FailLater());
  {
    // The only handle goes away before the failure at 50 ms, and the error must still reach the
    // log.
    const auto dropped = FailLater();
  }
  Clock::Instance().Advance(50);
  // The listener refers to the local string, so it has to be removed before the test ends.
  Console::SetListener(nullptr);
  EXPECT_EQ(caught.Result(), "no luck");
  EXPECT_TRUE(logged.contains("the test: no luck"));
  EXPECT_TRUE(logged.contains("nobody awaited: no luck"));
}

TEST_F(TaskTest, KeepsItsObjectAliveUntilItEnds) {
  bool gone = false;
  auto window = std::make_shared<Window>(&gone);
  const auto value = window->ReadLater();
  window.reset();
  EXPECT_FALSE(gone);
  Clock::Instance().Advance(10);
  EXPECT_EQ(value.Result(), 7);
  EXPECT_TRUE(gone);
}

TEST_F(TaskTest, WhenAllWaitsForAllAndThenReportsTheFirstError) {
  int ended = 0;
  const auto count = [](int* counter, int delay, bool fails) -> Task<> {
    co_await Delay(delay);
    ++*counter;
    if (fails) throw std::runtime_error("failed");
  };
  // The first task fails at 10 ms, but the whole isn't done until the second ends at 30 ms. Only
  // then does Result() throw.
  const auto all = WhenAll({count(&ended, 10, true), count(&ended, 30, false)});
  Clock::Instance().Advance(10);
  EXPECT_FALSE(all.IsDone());
  Clock::Instance().Advance(20);
  EXPECT_EQ(ended, 2);
  EXPECT_THROW(all.Result(), std::runtime_error);
}

TEST(WorkerTest, RunsOnTheirOwnThreadAndResumesOnTheMainOne) {
  const auto mainThread = QThread::currentThread();
  const auto task = [](QThread* main) -> Task<bool> {
    const auto worker = co_await OnWorker([] { return QThread::currentThread(); });
    co_return (worker != main && QThread::currentThread() == main);
  }(mainThread);
  EXPECT_TRUE(Await(task));
}

TEST(WorkerTest, PicturesThatTakeLongHoldUpNothingElse) {
  const auto go = std::make_shared<QSemaphore>();
  std::vector<Task<>> pictures;
  // Ten jobs block until the semaphore is released. If they shared their threads with OnWorker(),
  // they could keep the job below from starting.
  for (int i = 0; i < 10; ++i) pictures.push_back(OnPictureWorker([go] { go->acquire(); }));
  EXPECT_TRUE(Await(OnWorker([] { return true; })));
  EXPECT_FALSE(WaitForWorkers(0));
  go->release(10);
  Await(WhenAll(pictures));
  EXPECT_TRUE(WaitForWorkers());
}

TEST_F(TaskTest, TimersRunInOrderAndACancelledOneNever) {
  QString order;
  auto& clock = Clock::Instance();
  // A timer is cancelled when its handle is destroyed, as the one with "y" shows. Without Detach()
  // this one would end with the statement.
  clock.After(20, [&] { order += "b"; }).Detach();
  clock.After(10, [&] { order += "a"; }).Detach();
  auto cancelled = clock.After(15, [&] { order += "x"; });
  cancelled.Cancel();
  {
    const auto outOfScope = clock.After(15, [&] { order += "y"; });
  }
  clock.Advance(30);
  EXPECT_EQ(order, "ab");
}
