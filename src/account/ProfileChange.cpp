/*
 * Loads the player's profile on demand and settles whether a change to it went through.
 */
#include "account/ProfileChange.h"

#include "data/DataOrToast.h"
#include "data/PlayerInformation.h"
#include "engine/Attempt.h"
#include "services/PlayerSession.h"
#include "ui/UIComponent.h"
#include "ui/loading/LoadingScope.h"

Task<Ref<PlayerInfoData>> ProfileChange::NeedProfile() {
  PlayerInformation& information = PlayerInformation::Instance();
  if (!information.PlayerData()) {
    const LoadingScope loading;
    co_await information.RefreshPlayerInfoData();
    if (!information.PlayerData()) UserNotices::ToastRefusal({});
  }
  co_return information.PlayerData();
}

Task<bool> ProfileChange::Make(const char* place, Task<ApiReply<bool>> change,
                               std::function<bool(const PlayerInfoData&)> isMade, QString ifNot) {
  // Taken before the first wait, so that an answer arriving after a change of player yields false
  // and no toast.
  const PlayerSession::Ticket session;
  const auto answer = co_await AnswerOf(place, change);
  // An unknown answer may hide a change that was made, so the refreshed profile is asked. If that
  // can't confirm it, the outcome is reported as unknown.
  if (answer.IsUnknown()) {
    PlayerInformation& information = PlayerInformation::Instance();
    co_await Attempt("the profile after a change", [&] { return information.RefreshPlayerInfoData(); });
    const auto& player = information.PlayerData();
    if (session.IsCurrent() && player && isMade(*player)) co_return true;
  }
  co_return session.IsCurrent() && DoneOrToast(answer, TextOf("OutcomeUnknown"), ifNot);
}
