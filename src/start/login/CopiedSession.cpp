#include "start/login/CopiedSession.h"

#include "app/UIGlobal.h"
#include "app/tracking/ConversionsApi.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "localization/MessageLibrary.h"
#include "services/PlayerSession.h"
#include "services/account/AccountService.h"
#include "services/account/ForeignSession.h"
#include "shell/popups/DialogManager.h"

namespace {

// The digests of the sessions that were last taken and last declined: the text stays on the clipboard, and
// every reload reads it again.
constexpr QLatin1String kTakenKey("CopiedSessionTaken");
constexpr QLatin1String kDeclinedKey("CopiedSessionDeclined");

Task<bool> HasOwnAccount() {
  if (!PreferenceData::IsNeverLogin() || !PreferenceData::GetLoginUserName().isEmpty()) co_return true;
  const auto offer = co_await AccountService::IsShowGuestLoginAsync();
  co_return !offer || !offer->IsSuccess() || !offer->Data || offer->Data->guest;
}

Task<bool> AskToChangeOver(const QString& name) {
  const Completion<bool> answer;
  UIGlobal::DialogManager().ShowLocalPopPrompt({
      .Title = MessageLibrary::GetTextString("CopiedSessionTitle"),
      .Content = MessageLibrary::GetTextString("CopiedSessionQuestion", {{"Name", name}}),
      .ComfirmAction = [answer] { answer.Set(true); },
      .CancelAction = [answer] { answer.Set(false); },
      .ShowCancelBtn = true,
      .ComfirmBtnName = MessageLibrary::GetTextString("CopiedSessionSwitch"),
      .OpenBackgroundClose = false,
  });
  return answer.GetTask();
}

Task<bool> IsWanted(QString name) {
  const bool isOwn = name == PreferenceData::GetLoginUserName() || name == AccountService::GuestName();
  if (isOwn && !name.isEmpty()) co_return true;
  const bool hasOwnAccount = co_await HasOwnAccount();
  if (!hasOwnAccount) co_return true;
  co_return co_await AskToChangeOver(name);
}

}  // namespace

Task<bool> CopiedSession::Take(QString sid) {
  const QString digest = HashCalculator::CalculateSHA256Hash(sid);
  if (digest == Preferences::GetString(kDeclinedKey)) co_return false;
  const auto owner = co_await AccountService::LookUpSession(sid);
  if (!owner) co_return false;
  if (digest != Preferences::GetString(kTakenKey)) {
    const QString name = owner->SystemData ? owner->SystemData->Username : QString();
    const bool isWanted = co_await IsWanted(name);
    Preferences::SetString(isWanted ? kTakenKey : kDeclinedKey, digest);
    if (!isWanted) co_return false;
  }

  UIGlobal::CleanPlayerLoginCookie();
  PlayerSession::LogIn(sid, owner->SystemData ? owner->SystemData->Username : QString());
  PlayerSession::SetPushToken(owner->WSToken);
  try {
    // Once more as the player, for the session's cookies: the heartbeat has nothing else.
    co_await AccountService::GetSystemAccountIndexAsync();
  } catch (...) {
    LogError("the copied session", std::current_exception());
  }
  co_return PlayerInformation::Instance().IsLogin();
}
