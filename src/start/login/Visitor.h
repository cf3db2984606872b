#pragma once

// Stands for the visitor whom the client would log in without a question. He may take over at any time, with
// a login of his own or the first letter that he types into the login popup. So every wait of the automatic
// login goes through this class, which ends the routine if he has taken over.

#include "engine/Task.h"
#include "services/PlayerSession.h"

class Visitor {
 public:
  struct HasTakenOver {};

  template <class T>
  Task<T> After(Task<T> wait) const {
    return AfterWait(*this, std::move(wait));
  }

  void MustBeOne() const {
    if (!session_.IsCurrent() || PlayerSession::IsPlayerLoggingIn()) throw HasTakenOver();
  }

 private:
  template <class T>
  static Task<T> AfterWait(Visitor visitor, Task<T> wait) {
    T result = co_await wait;
    visitor.MustBeOne();
    co_return result;
  }

  PlayerSession::Ticket session_;
};
