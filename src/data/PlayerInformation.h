#pragma once

// The current session: session id, push token, the player's profile and balances, and the events through
// which every screen learns of a login, a logout or a refresh.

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
  // Raised when the handlers below have ended, never without one, and once more when the profile of a login
  // comes late: that is no login to greet.
  Event<> LoginStateChange;
  bool IsOnlyProfileLate() const { return isOnlyProfileLate_; }
  Event<> EnterPlayGameWndCallBack;  // a game has opened
  Subscription SubscribeLoginStateChangeAsync(OnDataChangeAsync handler);

  bool IsLogin() const { return !SID.isEmpty(); }
  // Both also before his profile is there.
  bool IsGuest() const;
  bool IsMember() const { return IsLogin() && !IsGuest(); }

  const Ref<PlayerInfoData>& PlayerData() const { return playerData_; }
  // A profile in place of none is a login, none after a login a logout.
  void SetPlayerData(Ref<PlayerInfoData> value);
  bool IsLoginStateChange(const Ref<PlayerInfoData>& value) const {
    return value ? !playerData_ : announcedLogin_.has_value();
  }

  // These never fail, and the player waits for neither: what goes wrong is only logged.
  // A login is announced without its profile when that is missing or takes long. It is asked for until it
  // comes.
  Task<> RefreshPlayerInfoData();
  Task<> RefreshAmountInfo();
  // What the server has just taken: a profile that is read right after may be from before it.
  void HoldInProfile(std::function<void(PlayerInfoData&)> change);
  // Balances that came with another reply; the next question for them is answered from these.
  void UpdateAmountInfo(Ref<::AmountInfo> amountInfo);

  // Asks for a new password when the old one was reset, then goes on.
  void ShowResetPasswordPop(std::function<void()> callBack);
  // Puts the remembered login at the head of the saved accounts, then goes on.
  void RememberMultipleAccounts(std::function<void()> callBack);

  void Clear();
  // Sends this id with every request from now on; nothing of the player before stays. The name is that of the
  // login's reply.
  static void BeginSession(const QString& sid, const QString& name = {});
  // Ends the login whole: cookies, session header, kept replies, and this store.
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
