#pragma once

// PlayerInformation holds the current session: session id, push token, the player's profile and balances, and
// the events through which every screen learns of a login, a logout or a refresh.

#include <functional>

#include "core/common/Singleton.h"
#include "data/JustSaved.h"
#include "engine/AnswerOrder.h"
#include "engine/Event.h"
#include "engine/Task.h"
#include "services/PlayerSession.h"
#include "services/account/PlayerModels.h"

class PlayerInformation : public Singleton<PlayerInformation> {
 public:
  using OnDataChangeAsync = std::function<Task<>()>;

  Ref<::AmountInfo> AmountInfo;
  QString SID;  // empty while logged out
  QString WsToken;
  bool IsShowGuestMode = true;

  Event<> PlayerInfoDataCallBack;  // a profile has arrived
  // Raised after a login or logout, once the handlers of SubscribeLoginStateChangeAsync have ended, and never
  // without one. It is raised again when the profile of a login comes late. Then IsOnlyProfileLate is true,
  // and no player is to be greeted.
  Event<> LoginStateChange;
  bool IsOnlyProfileLate() const { return isOnlyProfileLate_; }
  Event<> EnterPlayGameWndCallBack;  // a game has opened
  Subscription SubscribeLoginStateChangeAsync(OnDataChangeAsync handler);

  bool IsLogin() const { return !SID.isEmpty(); }
  // IsGuest and IsMember are right before the profile is there, too.
  bool IsGuest() const;
  bool IsMember() const { return IsLogin() && !IsGuest(); }

  const Ref<PlayerInfoData>& PlayerData() const { return playerData_; }
  // The first profile counts as a login, and null after a login as a logout.
  void SetPlayerData(Ref<PlayerInfoData> value);
  bool IsLoginStateChange(const Ref<PlayerInfoData>& value) const {
    return value ? !playerData_ : announcedLogin_.has_value();
  }

  // These two never fail, and the player waits for neither: errors are only logged. If the profile takes long
  // or can't be had, the login is announced without it, and it is asked for until it comes.
  Task<> RefreshPlayerInfoData();
  Task<> RefreshAmountInfo();
  // Call it after the server has accepted a change of the profile. It applies the change to the profiles that
  // arrive in the next seconds, since they may be from before it.
  void HoldInProfile(std::function<void(PlayerInfoData&)> change);
  // Takes balances that came with another reply. The next request for balances is answered from them.
  void UpdateAmountInfo(Ref<::AmountInfo> amountInfo);

  // Asks the player for a new password when the old one was reset, then calls back.
  void ShowResetPasswordPop(std::function<void()> callBack);
  // Puts the remembered login at the head of the saved accounts, then calls back.
  void RememberMultipleAccounts(std::function<void()> callBack);

  void Clear();
  // Begins a player's session: every request carries its id from now on, and the data of the former player
  // go. `name` is what the login's reply calls the player.
  static void BeginSession(const QString& sid, const QString& name = {});
  // Ends the session: cookies, the session header, cached replies and the data of this store all go.
  static void EndSession();

 private:
  Task<> AnnounceLoginState(bool isLogin);
  Task<> FetchProfile();
  Task<> FetchProfileUntilItComes();

  Ref<PlayerInfoData> playerData_;
  JustSaved<std::function<void(PlayerInfoData&)>> heldChange_;
  std::optional<PlayerSession::Ticket> announcedLogin_;
  bool isAnnouncing_ = false;
  bool isOnlyProfileLate_ = false;
  AnswerOrder profiles_, balances_;
  Event<std::vector<Task<>>*> loginStateChangeAsync_;
};
