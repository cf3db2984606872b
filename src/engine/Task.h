#pragma once

// Task<T> is the result of an operation that waits. The operation starts at once, resumes on the main thread
// and goes on whether or not somebody awaits it. An error that nobody awaited is logged.
//
// A coroutine whose first parameter (for a member: its object) is held by a shared_ptr keeps it alive until
// the coroutine ends. Coroutines take values, not references, and lambdas with captures are no coroutines.

#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <stdexcept>
#include <utility>
#include <vector>

#include "engine/Unasked.h"

template <class T = void>
class Task;

namespace task_detail {

// A coroutine that waits, and goes on with the cause that it had.
struct Waiter {
  std::coroutine_handle<> Frame;
  Cause From = Cause::Now();

  // Goes on with the routine. `isAnswer` says that a write has been answered, so that the player no longer
  // waits for what comes next.
  void Resume(bool isAnswer = false) const {
    Cause from = From;
    if (isAnswer) from.Asked = std::max(from.Asked, Asked::Answered);
    const CauseScope restored(from);
    Frame.resume();
  }
};

struct StateBase {
  std::vector<Waiter> Waiters;
  std::exception_ptr Error;
  bool Done = false;
  bool Observed = false;
  bool IsAnswer = false;

  StateBase() = default;
  StateBase(const StateBase&) = delete;
  StateBase& operator=(const StateBase&) = delete;
  ~StateBase();

  void Finish();
  void Rethrow() {
    Observed = true;
    if (Error) std::rethrow_exception(Error);
  }
};

template <class T>
struct State : StateBase {
  std::optional<T> Value;
};
template <>
struct State<void> : StateBase {};

template <class T>
struct Awaiter {
  std::shared_ptr<State<T>> Shared;

  bool await_ready() const { return Shared->Done; }
  void await_suspend(std::coroutine_handle<> waiter) const {
    Shared->Observed = true;
    Shared->Waiters.push_back({waiter});
  }
  T await_resume() const {
    Shared->Rethrow();
    if constexpr (std::is_void_v<T>) {
      return;
    } else if constexpr (std::is_copy_constructible_v<T>) {
      // The last holder may empty the result.
      if (Shared.use_count() > 1) return *Shared->Value;
      return std::move(*Shared->Value);
    } else {
      return std::move(*Shared->Value);
    }
  }
};

// Destroys the coroutine's frame before those who wait go on, so that its locals are gone by then.
struct FinalStep {
  bool await_ready() noexcept { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> frame) noexcept {
    const std::shared_ptr<StateBase> state = frame.promise().Shared;
    if (frame.promise().From == Asked::Open && Unasked::Now() == Asked::Answered) state->IsAnswer = true;
    frame.destroy();
    state->Finish();
  }
  void await_resume() noexcept {}
};

template <class T>
struct PromiseBase {
  std::shared_ptr<const void> KeptObject;
  std::shared_ptr<State<T>> Shared = std::make_shared<State<T>>();
  Asked From = Unasked::Now();

  PromiseBase() = default;
  template <class First, class... Rest>
  explicit PromiseBase(First& first, Rest&...) {
    if constexpr (requires { first.weak_from_this(); }) KeptObject = first.weak_from_this().lock();
  }

  Task<T> get_return_object() { return Task<T>(Shared); }
  std::suspend_never initial_suspend() noexcept { return {}; }
  FinalStep final_suspend() noexcept { return {}; }
  void unhandled_exception() { Shared->Error = std::current_exception(); }
};

template <class T>
struct Promise : PromiseBase<T> {
  using PromiseBase<T>::PromiseBase;
  template <class Value>
  void return_value(Value&& value) {
    this->Shared->Value.emplace(std::forward<Value>(value));
  }
};
template <>
struct Promise<void> : PromiseBase<void> {
  using PromiseBase<void>::PromiseBase;
  void return_void() {}
};

}  // namespace task_detail

template <class T>
class [[nodiscard]] Task {
 public:
  using promise_type = task_detail::Promise<T>;

  explicit Task(std::shared_ptr<task_detail::State<T>> state) : state_(std::move(state)) {}

  bool IsDone() const { return state_->Done; }
  bool IsFailed() const { return state_->Done && state_->Error; }

  // The result of a task that is done; throws the task's error.
  T Result() const {
    if (!state_->Done) throw std::logic_error("the task has not ended yet");
    state_->Rethrow();
    if constexpr (!std::is_void_v<T>) return *state_->Value;
  }

  auto operator co_await() const& { return task_detail::Awaiter<T>{state_}; }
  auto operator co_await() && { return task_detail::Awaiter<T>{std::move(state_)}; }

 private:
  std::shared_ptr<task_detail::State<T>> state_;
};

// Awaited by a coroutine whose end is the player's answer: those who wait for it go on as Asked::Answered.
struct AnswerGiven {
  bool await_ready() const noexcept { return false; }
  template <class Promise>
  bool await_suspend(std::coroutine_handle<Promise> frame) const noexcept {
    frame.promise().Shared->IsAnswer = frame.promise().From == Asked::Open;
    return false;
  }
  void await_resume() const noexcept {}
};

// The other end of a task: whoever holds it ends the task. The first ending counts, later ones are ignored.
template <class T = void>
class Completion {
 public:
  Task<T> GetTask() const { return Task<T>(state_); }
  bool IsDone() const { return state_->Done; }

  template <class... Arguments>
  void Set(Arguments&&... arguments) const {
    if (state_->Done) return;
    if constexpr (!std::is_void_v<T>) state_->Value.emplace(std::forward<Arguments>(arguments)...);
    const auto state = state_;
    state->Finish();
  }
  void Fail(std::exception_ptr error) const {
    if (state_->Done) return;
    state_->Error = std::move(error);
    const auto state = state_;
    state->Finish();
  }

 private:
  std::shared_ptr<task_detail::State<T>> state_ = std::make_shared<task_detail::State<T>>();
};

// Starts what nobody awaits; its error is logged with the place.
void Forget(const char* place, Task<> task);
template <class T>
void Forget(const char* place, Task<T> task) {
  Forget(place, [](Task<T> inner) -> Task<> { co_await inner; }(std::move(task)));
}

// Ends when all have ended; then throws the first error, if any.
Task<> WhenAll(std::vector<Task<>> tasks);

Task<> Delay(int milliseconds);

// Runs work on a thread of the pool and resumes on the main thread with its result.
void RunOnPool(std::function<void()> work, std::function<void()> thenOnMain);
void PostToMain(std::function<void()> action);

template <class Work>
auto OnWorker(Work work) -> Task<std::invoke_result_t<Work>> {
  using Result = std::invoke_result_t<Work>;
  struct Outcome {
    std::exception_ptr Error;
    std::conditional_t<std::is_void_v<Result>, char, std::optional<Result>> Value{};
  };
  Completion<Result> completion;
  auto outcome = std::make_shared<Outcome>();
  RunOnPool(
      [work = std::move(work), outcome]() mutable {
        try {
          if constexpr (std::is_void_v<Result>) {
            work();
          } else {
            outcome->Value.emplace(work());
          }
        } catch (...) {
          outcome->Error = std::current_exception();
        }
      },
      [completion, outcome] {
        if (outcome->Error) return completion.Fail(outcome->Error);
        if constexpr (std::is_void_v<Result>) {
          completion.Set();
        } else {
          completion.Set(std::move(*outcome->Value));
        }
      });
  return completion.GetTask();
}
