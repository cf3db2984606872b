#include "start/login/CopiedSession.h"

#include "app/UIGlobal.h"
#include "app/tracking/ConversionsApi.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/RememberedLogin.h"
#include "localization/MessageLibrary.h"
#include "services/account/AccountService.h"
#include "services/account/ForeignSession.h"
#include "shell/popups/DialogManager.h"

namespace {

// The digests of the sessions that were last taken and last declined: the text stays on the clipboard, and
// every reload reads it again.
constexpr QLatin1String kTakenKey("CopiedSessionTaken");
constexpr QLatin1String kDeclinedKey("CopiedSessionDeclined");

Task<bool> AskToChangeOver(const QString& name) {
  const Completion<bool> answer;
  UIGlobal::DialogManager().ShowLocalPopPrompt({
      .Title = MessageLibrary::GetTextString("CopiedSessionTitle"),
      .Content = MessageLibrary::GetTextString("CopiedSessionQuestion", {{"Name", name}}),
      .ComfirmAction = [answer] { answer.Set(true); },
      .CancelAction = [answer] { answer.Set(false); },
      .ShowCancelBtn = true,
      .ComfirmBtnName = MessageLibrary::GetTextString("HomeLogin"),
      .OpenBackgroundClose = false,
  });
  return answer.GetTask();
}

}  // namespace

Task<CopiedSession::Outcome> CopiedSession::Take(QString sid, Visitor visitor) {
  const QString digest = HashCalculator::CalculateSHA256Hash(sid);
  const bool wasTaken = digest == Preferences::GetString(kTakenKey);
  // A player who has logged out since must not be logged in again by the same session.
  if (digest == Preferences::GetString(kDeclinedKey) || (wasTaken && PreferenceData::IsNeverLogin()))
    co_return Outcome::Declined;
  const auto owner = co_await visitor.After(AccountService::LookUpSession(sid));
  if (!owner) co_return Outcome::Refused;
  const QString name = owner->SystemData ? owner->SystemData->Username : QString();
  if (!RememberedLogin::IsOf(name)) {
    // The session was taken before, and another player has logged in since.
    if (wasTaken) co_return Outcome::Declined;
    const bool isWanted = co_await AskToChangeOver(name);
    if (!isWanted) {
      Preferences::SetString(kDeclinedKey, digest);
      co_return Outcome::Declined;
    }
  }
  Preferences::SetString(kTakenKey, digest);

  UIGlobal::CleanPlayerLoginCookie();
  PlayerSession::LogIn(sid, owner->SystemData ? owner->SystemData->Username : QString());
  PlayerSession::SetPushToken(owner->WSToken);
  RememberedLogin::OfSession(name);
  try {
    // This call as the player fetches the session's cookies, which the heartbeat needs.
    co_await AccountService::GetSystemAccountIndexAsync();
  } catch (...) {
    LogError("the copied session", std::current_exception());
  }
  co_return PlayerInformation::Instance().IsLogin() ? Outcome::Taken : Outcome::Refused;
}
