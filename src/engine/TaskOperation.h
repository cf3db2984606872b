#pragma once

// A handle on a running task for code that can't await: handlers that run when the task has ended, and Abort,
// after which none runs. It aborts when it goes, so an owner keeps it as a member. The work itself goes on.
// Nothing in the client calls it.

#include "engine/Guard.h"
#include "engine/Task.h"

template <class T = void>
class [[nodiscard]] TaskOperation {
 public:
  using Handler = std::function<void(const Task<T>& ended)>;

  TaskOperation() = default;
  explicit TaskOperation(Task<T> task) : state_(std::make_shared<State>(State{std::move(task), {}})) {
    (void)Deliver(state_);
  }
  TaskOperation(TaskOperation&&) = default;
  TaskOperation& operator=(TaskOperation&& other) noexcept {
    Abort();
    state_ = std::move(other.state_);
    return *this;
  }
  ~TaskOperation() { Abort(); }

  bool KeepWaiting() const { return state_ && !state_->Wrapped.IsDone(); }
  // Throws the task's error, or when it has not ended.
  T Result() const {
    if (!state_ || KeepWaiting()) throw std::logic_error("Task not finish yet");
    return state_->Wrapped.Result();
  }
  void CheckException() const { (void)Result(); }

  // The handler reads Result() of the task that it is given. It runs at once when the task has already ended.
  void Completed(Handler handler) {
    if (!state_) return;
    if (KeepWaiting()) {
      state_->Handlers.push_back(std::move(handler));
    } else {
      Run(state_->Wrapped, handler);
    }
  }

  void Abort() {
    if (const auto state = std::exchange(state_, nullptr)) state->Handlers.clear();
  }

 private:
  struct State {
    Task<T> Wrapped;
    std::vector<Handler> Handlers;
  };

  // Takes a copy of the task, because the handler may abort the operation.
  static void Run(Task<T> ended, const Handler& handler) {
    Guarded("completion of a task", [&] { handler(ended); });
  }

  static Task<> Deliver(std::shared_ptr<State> state) {
    try {
      co_await state->Wrapped;
    } catch (...) {
      // Each handler meets the error in Result().
    }
    // Handlers leave the list one by one, because each may abort those after it.
    while (!state->Handlers.empty()) {
      const Handler handler = std::move(state->Handlers.front());
      state->Handlers.erase(state->Handlers.begin());
      Run(state->Wrapped, handler);
    }
  }

  std::shared_ptr<State> state_;
};

namespace TaskExtensions {

template <class T>
TaskOperation<T> AsyncTaskOperation(Task<T> task) {
  return TaskOperation<T>(std::move(task));
}

}  // namespace TaskExtensions
