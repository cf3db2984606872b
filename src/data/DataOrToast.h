#pragma once

#include "core/api/ApiResult.h"
#include "data/AnswerOf.h"
#include "data/UserNotices.h"
#include "engine/Guard.h"
#include "engine/Task.h"
#include "localization/MessageLibrary.h"
#include "services/Paging.h"
#include "services/PlayerSession.h"

// The data of a successful reply. After a refusal or a failure there are none, and a toast tells the player
// if he waits for them. There are none either when another player has logged in meanwhile.
template <class T>
Task<std::optional<Held<T>>> ValueOrToast(const char* place, Task<ApiReply<T>> call) {
  const PlayerSession::Ticket session;
  const Asked asked = Unasked::Now();
  ApiReply<T> reply;
  try {
    reply = co_await call;
  } catch (...) {
    LogError(place, std::current_exception());
  }
  if (!session.IsCurrent()) co_return std::nullopt;
  if (reply && reply->IsSuccess()) co_return reply->Data;
  const Unasked asBefore(asked);
  UserNotices::ToastFailure(reply ? reply->Message : QString());
  co_return std::nullopt;
}

// Like ValueOrToast, but a record that there isn't is null. For a list in pages a successful reply may say
// null, which gives an empty one.
template <class T>
Task<Held<T>> DataOrToast(const char* place, Task<ApiReply<T>> call) {
  const std::optional<Held<T>> data = co_await ValueOrToast(place, std::move(call));
  if constexpr (IsList<T>) {
    if (data && !*data) co_return T();
  }
  co_return data.value_or(Held<T>());
}

// Whether a write was done. If not, a toast tells the player: `ifUnknown` when the answer was lost, `ifNot`
// when the server has refused without a reason.
inline bool DoneOrToast(const Answer<bool>& answer, const QString& ifUnknown, const QString& ifNot = {}) {
  if (answer && answer->IsSuccess() && answer->Data) return true;
  if (!answer) {
    UserNotices::ToastNoAnswer(answer.WasNeverSent, ifUnknown);
  } else {
    const QString reason = ServerWords::ForPlayer(answer->Message);
    const QString ours = ifNot.isEmpty() ? MessageLibrary::GetTextString("CommonErrorMessage") : ifNot;
    UserNotices::ToastRefusal(reason.isEmpty() ? ours : reason);
  }
  return false;
}
