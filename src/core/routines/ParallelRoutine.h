#pragma once

// Runs several routines side by side, and waits for all of them or for the first with a result that is good
// enough. A routine that fails is logged and has no result. It serves one race; hold it until its task ends.
// Nothing in the client calls it.

#include <stop_token>

#include "engine/Guard.h"
#include "engine/Task.h"

template <class T>
class ParallelRoutine {
 public:
  // A task can't be stopped from outside: the token tells a routine that the race is over.
  using Routine = std::function<Task<T>(std::stop_token)>;
  using Routines = std::vector<Routine>;

  ParallelRoutine& AddTask(Routine routine) {
    routines_.push_back(std::move(routine));
    return *this;
  }
  ParallelRoutine& Filter(std::function<bool(const T&)> mayWin) {
    filter_ = std::move(mayWin);
    return *this;
  }
  void Clear() { routines_.clear(); }
  std::stop_token Token() const { return cancelSource_.get_token(); }

  // All and Race start all routines that were ever added, in their order. Without any they change nothing.
  Task<> All(Routines more = {}) {
    const auto started = Start(std::move(more));
    if (started.empty()) co_return;
    std::vector<std::optional<T>> results;
    for (const auto& task : started) results.push_back(co_await task);
    Values = std::move(results);
  }
  Task<> Race(Routines more = {}) {
    const auto started = Start(std::move(more));
    if (started.empty()) co_return;
    const auto race = std::make_shared<Contest>(Contest{filter_, cancelSource_, started.size()});
    for (const auto& task : started) Forget("a race", Compete(race, task));
    Value = co_await race->Winner.GetTask();
  }

  std::vector<std::optional<T>> Values;  // the results of the last All
  std::optional<T> Value;                // the result of the last Race

 private:
  using Outcome = Task<std::optional<T>>;
  // The losers outlive the race, and perhaps this object.
  struct Contest {
    std::function<bool(const T&)> MayWin;
    std::stop_source Over;
    size_t Running;
    Completion<std::optional<T>> Winner;
  };

  std::vector<Outcome> Start(Routines more) {
    routines_.insert(routines_.end(), more.begin(), more.end());
    std::vector<Outcome> started;
    for (const Routine& routine : routines_) started.push_back(Run(routine, Token()));
    return started;
  }
  static Outcome Run(Routine routine, std::stop_token token) {
    try {
      co_return co_await routine(token);
    } catch (...) {
      LogError("a parallel routine", std::current_exception());
    }
    co_return std::nullopt;
  }
  static Task<> Compete(std::shared_ptr<Contest> race, Outcome task) {
    const std::optional<T> result = co_await task;
    bool wins = false;
    if (result && !race->Over.stop_requested())
      Guarded("the filter of a race", [&] { wins = !race->MayWin || race->MayWin(*result); });
    if (wins) {
      race->Over.request_stop();
      race->Winner.Set(result);
    }
    if (--race->Running == 0) race->Winner.Set(std::nullopt);
  }

  Routines routines_;
  std::function<bool(const T&)> filter_;
  std::stop_source cancelSource_;
};
