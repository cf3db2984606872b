#include "engine/Task.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QThreadPool>

#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/Workers.h"

namespace task_detail {

StateBase::~StateBase() {
  if (Error && !Observed) ReportUnhandled("a task that nobody awaited", Error);
}

void StateBase::Finish() {
  Done = true;
  const auto waiters = std::exchange(Waiters, {});
  for (const Waiter& waiter : waiters) waiter.Resume(IsAnswer);
}

}  // namespace task_detail

namespace {

// More threads would mostly wake and wait for each other, since a picture takes only two milliseconds.
constexpr int kMostWorkers = 2;

// The program's own threads. Qt's pool won't do: without a graphics card frames are drawn there, and they
// would wait for pictures to be decoded.
struct Pools {
  QThreadPool Common;
  QThreadPool Pictures;

  static Pools& Instance() {
    static auto* const pools = [] {
      qAddPostRoutine([] { WaitForWorkers(); });
      auto* const made = new Pools;
      made->Common.setMaxThreadCount(kMostWorkers);
      made->Pictures.setMaxThreadCount(kMostWorkers);
      return made;
    }();
    return *pools;
  }
};

constinit thread_local int picturesBegun = 0;

Task<> LogFailure(const char* place, Task<> task) {
  try {
    co_await task;
  } catch (...) {
    ReportUnhandled(place, std::current_exception());
  }
}

}  // namespace

PictureWorkers::PictureWorkers() {
  ++picturesBegun;
}

PictureWorkers::~PictureWorkers() {
  --picturesBegun;
}

bool WaitForWorkers(int atMostMilliseconds) {
  auto& [common, pictures] = Pools::Instance();
  const QDeadlineTimer patience(atMostMilliseconds);
  return common.waitForDone(atMostMilliseconds) &&
         pictures.waitForDone(static_cast<int>(patience.remainingTime()));
}

void Forget(const char* place, Task<> task) {
  (void)LogFailure(place, std::move(task));
}

Task<> WhenAll(std::vector<Task<>> tasks) {
  std::exception_ptr firstError;
  for (const auto& task : tasks) {
    try {
      co_await task;
    } catch (...) {
      if (!firstError) firstError = std::current_exception();
    }
  }
  if (firstError) std::rethrow_exception(firstError);
}

Task<> Delay(int milliseconds) {
  Completion<> completion;
  Clock::Instance().After(milliseconds, [completion] { completion.Set(); }).Detach();
  return completion.GetTask();
}

void PostToMain(std::function<void()> action) {
  // The thread that posts may be the last to let go of the event, but what the action holds belongs to this
  // one.
  auto run = [action = std::move(action), cause = Cause::Now()]() mutable {
    const CauseScope kept(cause);
    Guarded("posted action", std::exchange(action, nullptr));
  };
  QMetaObject::invokeMethod(QCoreApplication::instance(), std::move(run), Qt::QueuedConnection);
}

void RunOnPool(std::function<void()> work, std::function<void()> thenOnMain) {
  QThreadPool& pool = picturesBegun > 0 ? Pools::Instance().Pictures : Pools::Instance().Common;
  pool.start([work = std::move(work), thenOnMain = std::move(thenOnMain)]() mutable {
    work();
    work = nullptr;
    PostToMain(std::move(thenOnMain));
  });
}
