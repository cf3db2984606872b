#pragma once

// The controller of the lobby scene. It opens the windows, answers to logins and logouts, and ends the login
// when the server says that it has gone to somebody else.

#include "core/api/ApiResponse.h"
#include "engine/Clock.h"
#include "shell/OpenerTypes.h"
#include "shell/lobby/WindowStack.h"

enum class SeType { great, jackpot };

class LobbyScene : public WindowStack {
 public:
  using Action = std::function<void()>;
  using OnUnReciveBonus = std::function<void()>;

  // Null while no lobby is loaded.
  static LobbyScene* Instance();

  Part<QQuickItem> LobbyFloatingRect{this, "LobbyFloatingRect"};

  MenuType Menu() const { return menuType_; }
  // Raised when a window has selected its tab.
  Event<MenuType> MenuSelected;
  // Whether an open window hides the bottom bar.
  bool IsBottomBarHidden() const;

  // The common opener. setUp(window, back) hands the window its inputs and may give the window's drawing
  // task; back runs closeAction and closes the window. Nothing happens while the window is loading; one that
  // is open closes, and opens anew in front. So what a window's button does must not need the page that has
  // opened it: that page may only hear of it.
  template <class Window, class SetUp>
  Task<> OpenWnd(const AssetsConfigData& config, Action closeAction, SetUp setUp) {
    return Open(config, std::move(closeAction),
                [setUp](SceneObject& instance, Action back) -> std::optional<Task<>> {
                  const std::shared_ptr<Window> window = instance.FindComponent<Window>();
                  if (!window) throw std::runtime_error("the template carries another window");
                  if constexpr (std::is_void_v<decltype(setUp(*window, back))>) {
                    setUp(*window, std::move(back));
                    return std::nullopt;
                  } else {
                    return setUp(*window, std::move(back));
                  }
                });
  }

  // Opens a window that takes SetData(inputs..., back). Without inputs, a window in front is the one that is
  // asked for, and stays as the player has it.
  template <class Window, class... Inputs>
  void ShowWnd(const AssetsConfigData& config, Action closeAction, Inputs... inputs) {
    if (sizeof...(Inputs) == 0 && IsCurrentWnd(config.AssetsName)) return;
    Forget("opening a window",
           OpenWnd<Window>(config, std::move(closeAction), [inputs...](Window& window, Action back) {
             return window.SetData(inputs..., std::move(back));
           }));
  }
  // Closes the window by its own back action, if it is open.
  void CloseWnd(const AssetsConfigData& config);
  // Closes the game that is played, if any, without the entry popups that would follow it.
  void LeaveGame();
  // Closes the windows of all tabs but that one.
  void CloseLobbyWnd(MenuType type);

  // Opens the window of that activity, after a login where its kind needs one, or says that there is no such
  // activity. If its window is in front, that stays as the player has it.
  void OpenActivityPage(ActivityType type, const QString& activityId, Action closeAction = {});
  bool IsOfferInFront(const QString& activityId) const;
  static bool IsRequiredLoginActivityType(ActivityType type);
  // False for a visitor, who is asked to log in; the retry runs when he has.
  static bool PassesLoginGate(Action retry);
  // The same for the next step of a page. That step isn't taken if the page has gone or is out of sight after
  // the login, because another player than the one who filled it in may have logged in. What it orders counts
  // for the button that the visitor has tapped.
  static bool PassesLoginGate(SceneComponent& page, Action next);

  // The openers of single windows. One that has a gate is defined in WindowOpeners.cpp and ends in its Load
  // step below; all others, and those steps, are defined beside their window.

  // Shows the page of the address or, without one, the content as HTML. The task ends when the window is
  // there, not when its page is. OpenWebViewWndByUrl opens the address of another app in that app, without a
  // window.
  Task<> OpenWebViewWnd(const QString& url, const QString& content, Action closeAction = nullptr,
                        const QString& title = {});
  void OpenWebViewWndByUrl(const QString& url, Action closeAction = nullptr, const QString& title = {});
  // Nothing in the client calls it.
  void OpenWebViewWndByHtml(const QString& content, Action closeAction = nullptr, const QString& title = {});

  // Lobby
  void OpenLobbyHomeWnd(bool goRanking = false, Action closeAction = {});
  void BackToLobbyHomeWnd(bool goRanking = false);
  void CloseLobbyHomeWnd();
  // A window that is open takes the new category and close action.
  void OpenLobbyGameWnd(const QString& apiTypeId, const QString& apiId, Action closeAction = {},
                        CategoryNavigationType categoryNavigationType = {});
  // finsihAction runs when the window has its game, closeAction when the player leaves it.
  void OpenPlayGameWnd(const QString& name, const QString& apiId, const QString& gameId, bool isTrial,
                       Action finsihAction = {}, Action closeAction = {});
  // Whether a game is in front, or on its way there. It takes away every popup that opens now.
  bool IsInGame() const;
  // Shows the bet reward when nothing covers it, and after the game or the custom activity that is in front.
  void ShowPopBetReward();
  void PlaySoundEffect(SeType type);
  // Offers the player the site's other language. The callback runs unless he takes it.
  void OpenSwitchLanguage(Action callBack = {});

  // Account
  void OpenPersonalWnd(Action closeAction = {});
  void ClosePersonalWnd();
  void OpenAccountDetailWnd(Action closeAction = {});
  // Closes the window without its close action.
  void CloseAccountDetailWnd();
  void OpenCouponWnd(Action closeAction = {});
  void OpenHistoryBetWnd(Action closeAction = {});
  void OpenRedeemCodeWnd(Action closeAction = {});
  void OpenQNAWnd(Action closeAction = {});
  void OpenBonusDetailWnd(Action closeAction = {});
  void OpenSecurityCenterWnd(Action closeAction = {});
  void OpenSecurityCenterBindWnd(const MonetaryInfoData& data, const std::vector<BankListData>& banks,
                                 std::function<void(const Ref<FundAccountInfoData>&)> editAction,
                                 Action closeAction = {});
  void OpenSecurityCenterPhoneEmailWnd(bool isPhone, Action closeAction = {});
  void OpenSecurityCenterResetPasswordWnd(Action closeAction = {});
  void OpenSettingsWnd(Action closeAction = {});

  // Wallet. An amount of -1 presets none.
  void OpenDepositWnd(Action closeAction = {}, bool checkLogin = true, const Decimal& amount = -1,
                      const Ref<ReliefRechargeResult>& relief = nullptr);
  void OpenDepositWndByHome(Action closeAction = {}, const Decimal& amount = -1);
  void CloseDepositPage();
  void OpenTransferPaymentWnd(const PayAccount& data, const TransferPaySubmitAmountData& amountData,
                              const std::vector<BankListData>& bankDatas,
                              std::function<void(TransferPaymentWnd&)> clickAction, Action closeAction = {});
  void OpenOnlinePaymentWnd(const RechargeChannelsData& payData, const Ref<DepositPayLink>& data,
                            Action closeAction = {});
  void OpenWithdrawWnd(Action closeAction = {});
  void OpenCostDetailsWnd(Action closeAction = {});
  void OpenCashVoucherWnd(const Ref<CashVoucherConfigData>& data,
                          std::function<void(const Decimal&)> setAmountAction, Action closeAction = {});

  // Activities
  void OpenActivityWnd(Action closeAction = {}, ActivityType type = ActivityType::None,
                       const QString& activityId = {});
  void CloseActivityWnd();
  void OpenDayFirstRechargeWnd(const QString& promotionsId, Action closeAction = {});
  void OpenAppDownloadActivityWnd(const QString& activityId, Action closeAction = {});
  void OpenCostomActivityWnd(const QString& activityId, Action closeAction = {});
  void OpenCustomActivityHistoryWnd(const Ref<CustomActivityInfoData>& data, Action closeAction = {});
  void OpenPacketGivenWnd(const QString& activityId, Action closeAction = {});
  void OpenPacketGrabWnd(const QString& activityId, Action closeAction = {});
  void OpenFirstRechargeCashbackWnd(const QString& activityId, Action closeAction = {});
  void OpenDailyLossCompensationWnd(const Ref<ActivityDetailData>& detail, Action closeAction = {});
  void OpenPerRebateWnd(const QString& activityId, Action closeAction = {});
  void OpenSevenDayBonusWnd(const QString& promotionsId, Action closeAction = {});
  void OpenThreeRechargeBonusWnd(const QString& promotionsId, Action closeAction = {});
  void OpenRebackWaterWnd(const QString& promotionsId, Action closeAction = {});
  // Opens the tab if the site has a sports rebate.
  void OpenRebackWaterPage();
  void CloseRebackWaterPage();
  void OpenTreasureHuntActivityWnd(Action closeAction = {});
  void OpenProfitLossWnd(const Ref<ActivityDetailData>& detail, Action closeAction = {});
  void OpenRookieWnd(const QString& activityId, Action closeAction = {});

  // Bonus wallet
  void OpenFreezeBonusWnd(Action closeAction = {}, AuditBonusSendWay selectSendWay = {});
  void OpenFreezeBonusHistoryWnd(Action closeAction = {});
  void OpenFreezeBonusDetailWnd(AuditBonusType type, Action closeAction = {});
  void OpenFreezeWithdrawWnd(Action closeAction = {});
  void OpenGiveawayWnd(Action closeAction = {});

  // VIP club and jackpot
  void OpenVIPClubWnd(const QString& promotionsId, Action closeAction = {});
  void OpenVIPClubWndByHome(const QString& activityId, Action closeAction = {});
  void CloseVIPClubPage();
  void OpenRouletteWnd(const QString& promotionsId, Action closeAction = {});
  void OpenWeekLossCompensationWnd(const QString& activityId, Action closeAction = {});
  // The window's lottery begins with that draw, if there is one.
  void OpenJackpotWnd(Action closeAction = {}, bool jumpToExchange = false,
                      std::optional<JackpotLotteryPoolTimeType> draw = {});
  void CloseJackpotWnd();
  void OpenJackpotHistoryWnd(JackpotLotteryPoolTimeType type, Action closeAction = {});
  void OpenJackpotLotteryHelpWnd(const QString& id, const QString& currencyName, Action closeAction = {});
  void OpenJackpotExchangeHelpWnd(const QString& id, const QString& currencyName, Action closeAction = {});
  void OpenJackpotRankHelpWnd(Action closeAction = {});

  // Agent centre. Nothing in the client calls the first three.
  void OpenRecommendWndByHome(const QString& promotionsId, Action closeAction = {});
  void OpenRecommendWndByActivity(const QString& promotionsId, Action closeAction = {});
  void OpenRecommendRouletteWnd(Action closeAction = {});
  void OpenCommissionWnd(const QString& activityId, Action closeAction = {});
  // For a visitor these two open the popup that describes the activity.
  void OpenAgentWnd(const QString& activityId, Action closeAction, AgentTagType type);
  void OpenAgentActivityPage(const QString& activityId, Action closeAction, AgentTagType type);
  void CloseAgentActivityPage();

  // Messages
  void OpenNewsCenterWnd(Action closeAction = {});
  // Nothing in the client calls it.
  void CloseNewsCenterWnd();
  void OpenPrivacyPolicyWnd(Action closeAction = {});
  void OpenTermsOfUseWnd(Action closeAction = {});

  // Raised when the player leaves a custom activity. Subscribing anew into the same Subscription registers an
  // action only once.
  Event<> CustomActivityWndExitAction;

  // Handles a push. The app root hands on every one that it doesn't handle itself.
  void PlayWebSocketEvent(const QString& bizType, const QString& content);

  // The handler runs when the server says that a bonus waits to be received.
  Subscription AddUnReciveBonusEvent(OnUnReciveBonus handler);

  // The activity that was opened during the last second, else empty.
  QString LastOpenActivityId;
  void ITempCurrOpenActivityId(const QString& id);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;
  void OnStackEmpty(const QString& failedName) override;
  void OnBroughtBack(const AssetsConfigData& config) override;

 private:
  using SetUpWithBack = std::function<std::optional<Task<>>(SceneObject& instance, Action back)>;

  void LoadDepositWnd(Action closeAction, const Decimal& amount, const Ref<ReliefRechargeResult>& relief);
  void LoadDepositPage(Action closeAction, const Decimal& amount);
  void LoadWithdrawWnd(Action closeAction);
  void LoadRebackWaterPage(const QString& activityId);
  void LoadTreasureHuntActivityWnd(Action closeAction);
  void LoadGiveawayWnd(Action closeAction);
  void LoadCommissionWnd(const QString& activityId, Action closeAction);
  void LoadAgentWnd(const QString& activityId, Action closeAction, AgentTagType type);
  void LoadAgentActivityPage(const QString& activityId, Action closeAction, AgentTagType type);
  Task<> FindSportsRebate();
  Task<> RouteActivity(ActivityType type, QString activityId, Action closeAction);

  Task<> Open(const AssetsConfigData& config, Action closeAction, SetUpWithBack setUp);
  QQuickItem* ParentFor(WndPlace place) const;
  Action BackAction(const QString& name, SceneObject& instance, Action closeAction);

  // Defined in shell/entry/LobbyEntry.cpp, but for EndFloatingButtons (shell/floating/FloatingOpeners.cpp)
  // and WatchDeposits (wallet/payment/LastOrder.cpp).
  static Task<> UpdateWhenLogin();
  static Task<> FetchWhatWasLeftOut();
  static void MakeGreetingsDue();
  static void StartAfterLoginPopups();
  static void StartWhatNeedsTheProfile();
  static void StopEntryPopups();
  static void EndEntryPopups();
  static void EndFloatingButtons();
  static void WatchDeposits();

  static Task<> FetchActivities();
  Task<> ActiveEvent();
  void FollowPlayer();
  void SelectTab(const AssetsConfigData& config, const QHash<QString, QPointer<SceneObject>>& covered);
  void GlobalChangeStacWndEvent(const QString& toWndName);
  void HandleShowBlackMode(const QString& wndName);
  void OnResponse(const ApiResponse& response);
  Task<> KickOut();
  void CleanUpAfterKickOut();

  Event<> UnReciveBonus;
  MenuType menuType_ = MenuType::Home;
  // Set while a kick-out runs, so that a burst of rejected replies leads to one.
  bool kickGuard_ = false;
  ClockTimer lastOpenActivityIdRoutine_;
  std::vector<Subscription> subscriptions_;
};
