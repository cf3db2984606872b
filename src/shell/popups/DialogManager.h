#pragma once

// The one owner of every popup, prompt and toast. It belongs to the app root and goes with it.
//
//   UserNotices::ToastRefusal(reply->Message);
//   UIGlobal::DialogManager().ShowPopPrompt({.Content = text, .ComfirmAction = retry});
//
// The opener of a popup is declared here and defined beside the popup:
//
//   void DialogManager::ShowPopupCashVoucher(const QString& content, Action closeAction) {
//     Show<PopupCashVoucher>(PopupCashVoucherAssetsName, closeAction, content);
//   }

#include <QHash>
#include <QSet>

#include "app/UIGlobal.h"
#include "engine/Event.h"
#include "engine/Task.h"
#include "engine/scene/SceneComponent.h"
#include "services/PlayerSession.h"
#include "shell/OpenerTypes.h"
#include "shell/prompts/PromptRequest.h"
#include "ui/layout/OrderLayerManager.h"

class FloatingActionButtonManager;
class HttpErrorStatusWnd;
class LocalPromptQueue;
class PopPrompt;
class PromptStack;
class ToastWnd;

class DialogManager : public SceneComponent {
 public:
  using Action = std::function<void()>;

  static constexpr QLatin1String PopPromptAssetsName{"PopPrompt"};
  static constexpr QLatin1String PopWebviewPromptAssetsName{"PopWebviewPrompt"};
  static constexpr QLatin1String ToastWndAssetsName{"ToastWnd"};
  static constexpr QLatin1String FloatingActionButtonUnitAssetsName{"FloatingActionButtonUnit"};
  static constexpr QLatin1String PopListSelectAssetsName{"PopListSelect"};
  static constexpr QLatin1String PopLoginAndRegisterAssetsName{"PopLoginAndRegister"};
  static constexpr QLatin1String PopupActivityBonusAssetsName{"PopupActivityBonus"};
  static constexpr QLatin1String PopActivityMultipleAwardAssetsName{"PopActivityMultipleAward"};
  static constexpr QLatin1String PopupSignInAssetsName{"PopupSignIn"};
  static constexpr QLatin1String PopFreezeBonusTipsAssetsName{"PopFreezeBonusTips"};
  static constexpr QLatin1String PopupFreezeBonusExpireTodayAssetsName{"PopupFreezeBonusExpireToday"};
  static constexpr QLatin1String PopupVerificationUnitAssetsName{"VerificationUnit"};
  static constexpr QLatin1String SwitchLanguageMenuAssetsName{"SwitchLanguageMenu"};
  static constexpr QLatin1String EditNameWndAssetsName{"EditNameWnd"};
  static constexpr QLatin1String PopFirseGetFreezeBonusAwardAssetsName{"PopFirseGetFreezeBonusAward"};
  static constexpr QLatin1String PopupRecentWinAssetsName{"PopupRecentWin"};
  static constexpr QLatin1String PopupCashVoucherDetailAssetsName{"PopupCashVoucherDetail"};
  static constexpr QLatin1String PopupCashVoucherAssetsName{"PopupCashVoucher"};
  static constexpr QLatin1String PopupCostDetailsHelpAssetsName{"PopupCostDetailsHelp"};
  static constexpr QLatin1String PopReceiveWndAssetsName{"PopReceiveWnd"};
  static constexpr QLatin1String PopupEventAndRewardTipsAssetsName{"PopupEventAndRewardTips"};
  static constexpr QLatin1String PopProfitLossRecordAssetsName{"PopProfitLossRecord"};
  static constexpr QLatin1String PopRebackWaterTermsAssetsName{"PopRebackWaterTerms"};
  static constexpr QLatin1String PopRebackWaterRecordAssetsName{"PopRebackWaterRecord"};
  static constexpr QLatin1String PopCustomActivitySubmitAssetsName{"PopCustomActivitySubmit"};
  static constexpr QLatin1String PopupFirstRechargeCashbackAssetsName{"PopupFirstRechargeCashback"};
  static constexpr QLatin1String PopPacketPageAssetsName{"PopPacketPage"};
  static constexpr QLatin1String PopupDailyLossCompensationAssetsName{"PopupDailyLossCompensation"};
  static constexpr QLatin1String PopupReliefRechargeAssetsName{"PopupReliefRecharge"};
  static constexpr QLatin1String PopPerRebateDetailAssetsName{"PopPerRebateDetail"};
  static constexpr QLatin1String PopupUseFreezeBonusPointAssetsName{"PopupUseFreezeBonusPoint"};
  static constexpr QLatin1String PopFreezeBonusHelpAssetsName{"PopFreezeBonusHelp"};
  static constexpr QLatin1String PopUseFreezePointHelpAssetsName{"PopUseFreezePointHelp"};
  static constexpr QLatin1String PopFirstUserFreezeBonusAssetsName{"PopFirstUserFreezeBonus"};
  static constexpr QLatin1String PopupAutoAllcationSettingAssetsName{"PopupAutoAllcationSetting"};
  static constexpr QLatin1String PopupVIPUpLevelAssetsName{"PopupVIPUpLevel"};
  static constexpr QLatin1String PopupJackpotExchangeAssetsName{"PopupJackpotExchange"};
  static constexpr QLatin1String PopupJackpotLotteryAssetsName{"PopupJackpotLottery"};
  static constexpr QLatin1String PopupJackpotHelpAssetsName{"PopupJackpotHelp"};
  static constexpr QLatin1String PopRouletteRecordAssetsName{"PopRouletteRecord"};
  static constexpr QLatin1String PopRouletteDrawResultAssetsName{"PopRouletteDrawResult"};
  static constexpr QLatin1String PopNotLogInAgentActivityAssetsName{"PopNotLogInAgentActivity"};
  static constexpr QLatin1String PopRecommendAssetsName{"PopRecommend"};
  static constexpr QLatin1String PopRecommendRoulettePageAssetsName{"PopRecommendRoulettePage"};
  static constexpr QLatin1String PopupProxyRewardRatioAssetsName{"PopupProxyRewardRatio"};
  static constexpr QLatin1String PopPushNotificationSingleAssetsName{"PopPushNotificationSingle"};
  static constexpr QLatin1String PopPushNotificationAssetsName{"PopPushNotification"};
  static constexpr QLatin1String PopupNewsCenterAssetsName{"PopupNewsCenter"};
  static constexpr QLatin1String PrivacyPolicyAssetsName{"PrivacyPolicyPopup"};
  static constexpr QLatin1String TermsOfUseAssetsName{"TermsOfUsePopup"};
  static constexpr QLatin1String PopActivityAwardAssetsName{"PopActivityAward"};
  static constexpr QLatin1String CalendarWndAssetsName{"CalendarWnd"};
  static constexpr QLatin1String PopADFullPageAssetsName{"PopADFullPage"};
  static constexpr QLatin1String PopPublicityADFullPageAssetsName{"PopPublicityADFullPage"};
  static constexpr QLatin1String PopBetRewardAssetsName{"PopBetReward"};
  static constexpr QLatin1String PopupPhoneVerificationAssetsName{"PopupPhoneVerification"};
  static constexpr QLatin1String PopupRegisterWheelAssetsName{"PopupRegisterWheel"};
  static constexpr QLatin1String RegisterWheelAwardAssetsName{"RegisterWheelAward"};

  // The layers, from the bottom up.
  Part<QQuickItem> FloatingRect{this, "FloatingRect"};
  // The place of the group of floating buttons. The lobby takes it in while the home page is on top.
  Part<QQuickItem> FloatingButtonsRoot{this, "FloatingButtonsRoot"};
  Part<QQuickItem> FloatingActionButtonRect{this, "FloatingActionButtonRect"};
  Part<QQuickItem> PopupRect{this, "PopupRect"};
  Part<QQuickItem> TopLayers{this, "TopLayers"};    // holds the next four above the loading overlay
  Part<QQuickItem> PromptRect{this, "PromptRect"};  // prompts, which can be answered while something loads
  Part<QQuickItem> Canvas{this, "Canvas"};          // the error page and the update popups
  Part<QQuickItem> LocalPromptRect{this, "LocalPromptRect"};
  Part<QQuickItem> ToastRect{this, "ToastRect"};

  // The layer above the windows and below the popups.
  QQuickItem* Floating() const { return FloatingRect.Get(); }
  // Lifts a popup above those that have not asked for an order of their own.
  void SetOrderLayerSorting(QQuickItem* obj) { orderLayerMgr.SetOrderLayerSorting(obj); }

  // Popups by key

  // Raised after the set-up of every popup that was loaded by key.
  Event<> OnLoadDialogFinish;

  // Loads the popup and hands its component to setUp, with the action that closes it: that one runs
  // closeAction, destroys this very popup and forgets it. A request for a key that is open or loading is
  // dropped with its closeAction. The task ends with the set-up and never fails.
  template <class Popup>
  Task<> Open(const QString& key, Action closeAction, std::function<void(Popup&, Action close)> setUp,
              const QString& templateKey = {}) {
    auto onLoaded = [this, key, closeAction, setUp](SceneObject& object) {
      const auto popup = object.FindComponent<Popup>();
      if (!popup) throw std::runtime_error("the template carries another component");
      setUp(*popup, MakeCloseAction(key, object, closeAction));
    };
    return LoadDialogInstance(key, std::move(onLoaded), {}, templateKey);
  }
  // The common opener: the popup gets SetData(inputs..., close).
  template <class Popup, class... Inputs>
  void Show(const QString& key, Action closeAction, Inputs... inputs) {
    Forget("opening a popup",
           Open<Popup>(key, std::move(closeAction), [inputs...](Popup& popup, Action close) {
             popup.SetData(inputs..., std::move(close));
           }));
  }
  // Opens a popup that tells of what was paid. While another one does so, it waits for its turn.
  void ShowReward(Action closeAction, std::function<void(Action closeAction)> open);
  // Loads a popup and hands it to the callback. An error of the callback is logged and takes the popup away
  // again.
  Task<> LoadDialogInstance(QString name, std::function<void(SceneObject&)> callback,
                            QPointer<QQuickItem> parent = {}, QString templateKey = {});
  void RemoveDialogInstanceDict(const QString& key);

  bool CheckOpenDialogWnd(const QString& assetsName) const { return GetOpenDialogWnd(assetsName); }
  bool IsDialogLoading(const QString& assetsName) const { return DialogLoadAsyncSet.contains(assetsName); }
  SceneObject* GetOpenDialogWnd(const QString& assetsName) const;
  bool PopupIsExisted(const QQuickItem* popupObj) const;
  bool DialogWndChangeParent(const QString& assetsName, QQuickItem* parent);
  // How many popups by key and stacked prompts are open.
  int DialogBoxCount() const;
  // Raised when a greeting goes unseen: while it loaded, the player began something else.
  Event<> OnPopupGaveWay;
  // Any popup, prompt or page of this manager that lies over the lobby; null when none does.
  const SceneObject* InFront() const;
  bool IsLoadingDialog() const;

  // Take away all popups and the stacked prompts, without their close actions. ClearAllPopupDialog leaves on
  // screen what doesn't stand on the popup layer.
  void ClearAllPopupDialog();
  void ClearAllDialog();
  // Takes away the popups and prompts whose owner fits, without their close actions.
  void ClearDialogsOf(const std::function<bool(PlayerSession::Owner&)>& fits);

  // Prompts and toasts

  // Shows a prompt, which covers the open one until it is answered. The request is dropped while the prompt
  // asked for last, with the same title and content, still waits for its answer.
  void ShowPopPrompt(PromptRequest request);
  // Shows a prompt that needs nothing downloaded and lies above the error page. While one is open the next
  // waits for its turn.
  void ShowLocalPopPrompt(PromptRequest request, QQuickItem* parent = nullptr);
  PopPrompt* LocalPopPromptInstance() const;

  // Loads the window that shows toasts. Toasts that come before it are dropped.
  Task<> LoadToastWndAsync();
  void ShowToast(const QString& message, double waitTime = 2, bool repeatable = false,
                 bool exclamationMark = false);
  ToastWnd* ToastWndInstance() const;

  // Failed exchanges. Defined in shell/errors/ResponsePolicy.cpp and shell/errors/HttpErrorStatusWnd.cpp.

  void AddApiConnectRequest();
  void AddApiConnectResponse();
  // Whether the screens that use this path deal with a refusal themselves.
  static bool IsExcludeAPI(const QString& apiUrl);
  // Ends the login and says why.
  void PlayerLoginErrorHandler(const QString& errorStatus);
  // Shows the error page. One that is open stays as it is.
  void ShowHttpErrorStatusWnd(int errorStatus);
  void CloseHttpErrorStatusWnd();
  // Closes the error page once the servers answer again, unless the player is doing something there.
  void LeaveHttpErrorStatusWnd();
  HttpErrorStatusWnd* HttpErrorStatusWndInstance() const;
  // Starts the application anew where that loses nothing, else leads back to what the player was at.
  void TryAgainAfterError();

  // The application's update, whose popups stand on Canvas. Defined in start/UpdatePopups.cpp.

  void ShowPopUpdateVersion(const VersionUpdateInformation& data, Action callBack, Action closeAction);
  void ShowVersionProgress(bool constraint, Action callBack, Action cancelLoad);
  void SetVersionProgress(float downloadProgress);
  void CloseVersionProgress();

  // Openers. One that has a gate is defined in shell/lobby/PopupOpeners.cpp and ends in its Load step below;
  // all others, and those steps, are defined beside their popup.

  void ShowAllFAB(bool isShow);
  // The group of floating buttons. Null until it has been shown. Nothing in the client calls it.
  FloatingActionButtonManager* FloatingActionButtonManagerInstance() const;
  // Show a list to choose from. A request is dropped while a list is open.
  void ShowListSelectPopPrompt(ListSelectRequest request,
                               std::function<void(const QString& text, int index)> onSelect,
                               Action closeAction = {});
  void ShowListSelectMultiplePopPrompt(ListSelectRequest request,
                                       std::function<void(const std::vector<int>&)> onMultipleSelected,
                                       Action closeAction = {});
  // Shows the captcha, below the reason if there is one. callBackAction gets the id of a passed captcha.
  void ShowVerificationUnit(std::function<void(const QString&)> callBackAction, Action closeAction = {},
                            const QString& reason = {});
  // Shows the page of the address or, without one, the content as HTML. The task ends when the popup is
  // there, not when its page is.
  Task<> ShowPopWebviewPrompt(const QString& url, const QString& content = {}, Action closeAction = {});
  // Nothing in the client calls these two.
  void ShowPopWebviewPromptByUrl(const QString& url, Action closeAction = {});
  void ShowPopWebviewPromptByHtml(const QString& content, Action closeAction = {});
  // Whether a received bonus is held under audit.
  static bool CheckHasAudit(ActivityBonusSendWayEnum way, const Decimal& audit, PopupType popupType);
  // The confirm action runs when the player goes on to where the reward lies.
  void ShowPopupBonus(const std::vector<ActivityBonusData>& bonusDatas, Action confirmAction = {},
                      Action closeAction = {});
  void ShowCalendarWnd(CalendarRequest request, Action closeAction = {});

  // Account
  void ShowPopLoginAndRegister(LoginOperation operation, Action afterLoginAction, Action closeAction = {});
  void ShowPopLogin(Action afterLoginAction = {}, Action closeAction = {});
  void ShowPopRegister(Action afterLoginAction = {}, Action closeAction = {});
  void ShowPopGuestToFormal(Action afterLoginAction = {}, Action closeAction = {});
  void ShowEditNameWnd(std::function<void(const QString&)> successAction, Action closeAction = {});
  void ShowPopFirseGetFreezeBonusAward(const ActivityBonusData& bonusData, Action closeAction = {});
  void ShowCustomerService();
  void ShowPopupPhoneVerification(SmsCaptchaType captchaType, Action backAction, Action closeAction = {});
  void ShowPopupRegisterWheel(Action closeAction = {});
  // Shows the prize as a promise or, with hasArrived, as one that the player has received.
  void ShowRegisterWheelAward(const Ref<RegisterWheelDetail>& data, Action closeAction = {},
                              bool hasArrived = false);

  // Lobby and wallet
  void ShowPopupRecentWin(const LobbyRecentWinUnitCellViewData& data, Action closeAction = {});
  // Nothing in the client calls it.
  void ShowPopupCashVoucherDetail(const Ref<CashVoucherConfigData>& data,
                                  std::function<void(const Decimal&)> setAmountAction,
                                  Action closeAction = {});
  void ShowPopupCashVoucher(const QString& content, Action closeAction = {});
  void ShowPopupCostDetailsHelp(Action closeAction = {});
  void ShowPopBetReward(Action closeAction = {});
  // Nothing in the client calls it.
  void ShowPopADFullPage(const std::vector<PopADUnitData>& popADUnitDatas, Action closeAction = {});
  void ShowPopPublicityADFullPage(const Ref<PlayerPopUpConfigData>& configData,
                                  const std::vector<PlayerPopUpUnitData>& popADUnitDatas,
                                  Action closeAction = {});

  // Rewards
  void ShowPopupBonusGetReward(const std::vector<ActivityBonusData>& bonusDatas, Action checkAction,
                               Action confirmAction, Action closeAction = {});
  // An audit of 1 is complete. Nothing in the client calls it.
  void ShowPopupBonusAudit(const std::vector<ActivityBonusData>& bonusDatas, const Decimal& audit,
                           const QString& subTitle, const QString& content, const QString& buttonName,
                           Action goAction, Action closeAction = {});
  void ShowPopActivityMultipleAward(const std::vector<ActivityBonusData>& bonusDatas,
                                    Action confirmAction = {}, Action closeAction = {});
  void ShowPopActivityAward(const QString& title, const QString& content, Action confirmAction,
                            Action closeAction = {});
  void ShowPopReceiveWnd(const std::vector<ReceiveData>& receiveDatas, Action closeAction = {});
  void ShowPopReceiveWnd(const QString& receiveText, Action closeAction = {});

  // Activities
  void ShowPopupSignIn(Action closeAction = {});
  // The close action doesn't run when the popup leaves for an activity.
  void ShowPopupEventAndRewardTips(EventAndRewardTab tabType = EventAndRewardTab::Activity,
                                   Action closeAction = {});
  void ShowPopProfitLossRecord(const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas,
                               Action closeAction = {});
  void ShowPopRebackWaterTerms(const Ref<ActivityDetailData>& activityDetailData, Action closeAction = {});
  void ShowPopRebackWaterRecord(const std::vector<RebackWaterAndProfitLossAwardRecordData>& datas,
                                Action closeAction = {});
  void ShowPopCustomActivitySubmit(
      const QString& id, const std::vector<QuestionAndAnswerInfo>& questionList, Action submitAction,
      std::function<void(const std::vector<QuestionAndAnswerInfo>&)> closeAction);
  void ShowPopupFirstRechargeCashback(const Ref<ActivityDetailData>& data, Action closeAction = {});
  // At each close the popup asks for the next packet and shows that one; it goes when there is none.
  void ShowPopPacketPage(std::shared_ptr<PacketUnitData> packetUnitData,
                         std::function<std::shared_ptr<PacketUnitData>()> nextPacket = {},
                         Action closeAction = {});
  void ShowPopupDailyLossCompensation(const Ref<ActivityDetailData>& data, Action nextStepEvent,
                                      Action closeAction = {});
  void ShowPopupReliefRecharge(const Ref<ReliefRechargeData>& data, Action nextStepEvent,
                               Action closeAction = {});
  void ShowPopPerRebateDetail(const Ref<PerRebateDetailData>& detailData, Action closeAction = {});

  // Bonus wallet
  void ShowPopupUseFreezeBonusPoint(AuditBonusType bonusType, const Ref<BonusCardData>& data,
                                    const Ref<UnauditedData>& unauditedData, const Decimal& canValue,
                                    std::function<void(PopupUseFreezeBonusPoint&)> confirmAction,
                                    Action closeAction = {});
  void ShowPopFreezeBonusHelp(bool isRecommendCoinRedeem, Action closeAction = {});
  void ShowPopUseFreezePointHelp(UseFreezePointHelpType bonusType, Action closeAction = {});
  void ShowPopFirstUserFreezeBonus(bool isRecommendCoinRedeem, Action closeAction = {});
  void ShowPopupAutoAllcationSetting(const Ref<GetAutoAllocationData>& data,
                                     std::function<void(bool, bool)> saveAction, Action closeAction = {});
  // After "use now" these two run no close action.
  void ShowPopFreezeBonusTips(Action closeAction = {});
  void ShowPopupFreezeBonusExpireToday(const Ref<AuditBonusCardsRecord>& data, Action closeAction = {});

  // VIP club and jackpot
  // Shows the last level-up that was pushed, if any, in its turn.
  void ShowVIPUpLevel(Action closeAction = {});
  void ShowPopupVIPUpLevel(const Ref<VIPPromotionInfoData>& infoData, Action closeAction = {});
  void ShowPopupJackpotExchange(const Decimal& availableCurrency, const QString& currencyName,
                                const Ref<JackpotExchangeData>& data,
                                std::function<Task<>(bool)> successAction, Action closeAction = {});
  void ShowPopupJackpotLottery(const Decimal& availableCurrency, const QString& currencyName,
                               const JackpotLotteryPool& pool, Action successAction, Action closeAction = {});
  void ShowPopupJackpotHelp(Action closeAction = {});
  void ShowPopRouletteRecord(Action closeAction = {});
  // Nothing in the client calls it.
  void ShowPopRouletteDrawResult(const Ref<RouletteBonusItemData>& itemData,
                                 const Ref<RouletteDrawResultData>& resultData, Action closeAction = {});

  // Agent centre
  void ShowPopNotLogInAgentActivity(const QString& activityId, Action closeAction = {});
  void ShowPopRecommend(Action closeAction = {});
  void ShowPopRecommendRoulettePage(Action closeAction = {});
  void ShowPopupProxyRewardRatio(const Ref<RecommendCoinDetailVoData>& coninVoData, Action closeAction = {});

  // Messages
  void PopPushNotificationSingle(const PushNotificationData& data, Action closeAction = {});
  // Nothing in the client calls it.
  void ShowPopPushNotification(const std::vector<PushNotificationData>& datas, int index,
                               Action closeAction = {});
  // A popup that is open takes the new list.
  void ShowPopupNewsCenter(const std::vector<NewsCenterDetailData>& datas, int index = 0,
                           Action closeAction = {});
  // Shows the messages that wait in the news store, in their turn.
  void ShowPushedNews();
  void ShowSwitchLanguageMenu(RectAlignment type, QPointF relativePos, Action closeAction = {});
  void ShowPrivacyPolicy(Action closeAction = {});
  void ShowTermsOfUse(Action closeAction = {});

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  Action MakeCloseAction(const QString& key, SceneObject& popup, Action closeAction);
  void Discard(const QString& key, SceneObject* popup);
  void AskForNewPassword(Action closed);
  // The place on the error page for prompts that stand aside. Null while that page is closed.
  QQuickItem* ErrorPagePromptRect() const;

  // What the manager knows of a popup on the popup layer.
  struct Opened {
    PlayerSession::Owner Owner;
    bool IsUnasked = Unasked::IsNow();
    QPointer<SceneObject> Popup;
    // The page on which a greeting welcomes the player.
    QString GreetedPage = PageToGreet();

    static QString PageToGreet();
    bool IsGreeting() const { return !GreetedPage.isEmpty(); }
    // Whether the player has gone on while the greeting was loading.
    bool IsLate() const;
    // Whether the popup came up by itself for a visitor, who has logged in since: it isn't meant for a
    // player.
    bool EndsWithLogin() const { return IsUnasked && Owner.IsVisitor() && PlayerSession::IsLogin(); }
  };

  void ClearVisitorsDialogs();
  Task<> ShowWhenLoaded(QString key, Opened greeting);

  QHash<QString, QPointer<SceneObject>> DialogInstanceDict;
  std::vector<Opened> opened_;
  QSet<QString> DialogLoadAsyncSet;
  OrderLayerManager orderLayerMgr;

  std::shared_ptr<PromptStack> prompts_;
  std::shared_ptr<LocalPromptQueue> localPrompts_;
  // The prompts that stand aside on the error page. They hold up no others.
  std::shared_ptr<LocalPromptQueue> errorPagePrompts_;
  std::shared_ptr<ToastWnd> toasts_;
  std::shared_ptr<HttpErrorStatusWnd> errorPage_;
  std::shared_ptr<SceneComponent> PopUpdateVersionInstance;
  std::shared_ptr<SceneComponent> VersionProgress;

  Subscription responseHook_;
  Subscription playerChanged_;
  Subscription floatingLayer_;
  Subscription reloading_;
};
