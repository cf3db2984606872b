#pragma once

// The one owner of every popup, prompt and toast. It belongs to the app root and goes with it.
//
//   UIGlobal::DialogManager().ShowToast(reply->Message);
//   UIGlobal::DialogManager().ShowPopPrompt({.Content = text, .ComfirmAction = retry});
//
// The opener of a popup is declared here and defined beside the popup, with Open:
//
//   Forget("ShowPopLogin", Open<PopLogin>(key, closeAction, [=](PopLogin& popup, Action close) {
//     popup.SetData(afterLoginAction, close);
//   }));

#include <QHash>
#include <QSet>

#include "app/UIGlobal.h"
#include "engine/Event.h"
#include "engine/Task.h"
#include "engine/scene/SceneComponent.h"
#include "shell/prompts/PromptRequest.h"
#include "ui/layout/OrderLayerManager.h"

class Decimal;
class HttpErrorStatusWnd;
class LocalPromptQueue;
class PopPrompt;
class PromptStack;
class ToastWnd;
template <class T>
class Ref;
struct ActivityBonusData;
struct AuditBonusCardsRecord;
struct ListSelectRequest;
struct VersionUpdateInformation;
enum class ActivityBonusSendWayEnum;
enum class PopupType;
enum class RectAlignment;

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

  // The layers, from the bottom up.
  Part<QQuickItem> FloatingRect{this, "FloatingRect"};
  // Where the group of floating buttons stands. The lobby takes it in while the home page is on top.
  Part<QQuickItem> FloatingButtonsRoot{this, "FloatingButtonsRoot"};
  Part<QQuickItem> FloatingActionButtonRect{this, "FloatingActionButtonRect"};
  Part<QQuickItem> PopupRect{this, "PopupRect"};
  Part<QQuickItem> TopLayers{this, "TopLayers"};  // holds the next three above the loading overlay
  Part<QQuickItem> Canvas{this, "Canvas"};        // the error page and the update popups
  Part<QQuickItem> LocalPromptRect{this, "LocalPromptRect"};
  Part<QQuickItem> ToastRect{this, "ToastRect"};

  // For what floats above the windows and below the popups.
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
  Task<> Open(const QString& key, Action closeAction, std::function<void(Popup&, Action close)> setUp) {
    auto onLoaded = [this, key, closeAction, setUp](SceneObject& object) {
      const auto popup = object.FindComponent<Popup>();
      if (!popup) throw std::runtime_error("the template carries another component");
      setUp(*popup, MakeCloseAction(key, object, closeAction));
    };
    return LoadDialogInstance(key, std::move(onLoaded));
  }
  // An error of the callback is logged and takes the new popup away again.
  Task<> LoadDialogInstance(QString name, std::function<void(SceneObject&)> callback,
                            QPointer<QQuickItem> parent = {});
  void RemoveDialogInstanceDict(const QString& key);

  bool CheckOpenDialogWnd(const QString& assetsName) const { return GetOpenDialogWnd(assetsName); }
  bool IsDialogLoading(const QString& assetsName) const { return DialogLoadAsyncSet.contains(assetsName); }
  SceneObject* GetOpenDialogWnd(const QString& assetsName) const;
  bool PopupIsExisted(const QQuickItem* popupObj) const;
  bool DialogWndChangeParent(const QString& assetsName, QQuickItem* parent);
  // Popups by key and stacked prompts.
  int DialogBoxCount() const;

  // Both take the stacked prompts along and run no close action. The first leaves on screen what doesn't
  // stand on the popup layer.
  void ClearAllPopupDialog();
  void ClearAllDialog();

  // Prompts and toasts

  // Covers the open prompt until it is answered. Dropped while the prompt asked for last, with the same title
  // and content, still waits for its answer.
  void ShowPopPrompt(PromptRequest request);
  // Needs nothing downloaded and lies above the error page. While one is open the next waits for its turn.
  void ShowLocalPopPrompt(PromptRequest request, QQuickItem* parent = nullptr);
  PopPrompt* LocalPopPromptInstance() const;

  // Toasts before the window is loaded are dropped.
  Task<> LoadToastWndAsync();
  void ShowToast(const QString& message, double waitTime = 2, bool repeatable = false,
                 bool exclamationMark = false);
  ToastWnd* ToastWndInstance() const;

  // Failed exchanges; the first four are defined in ResponsePolicy.cpp.

  void AddApiConnectRequest();
  void AddApiConnectResponse();
  // The paths whose screens deal with a refusal themselves.
  static bool IsExcludeAPI(const QString& apiUrl);
  // Ends the login and says why.
  void PlayerLoginErrorHandler(const QString& errorStatus);
  // A page that is open stays as it is.
  void ShowHttpErrorStatusWnd(int errorStatus);
  void CloseHttpErrorStatusWnd();
  HttpErrorStatusWnd* HttpErrorStatusWndInstance() const;

  // The application's update; defined beside its popups, which stand on Canvas.

  void ShowPopUpdateVersion(const VersionUpdateInformation& data, Action callBack, Action closeAction);
  void ShowVersionProgress(bool constraint, Action callBack, Action cancelLoad);
  void SetVersionProgress(float downloadProgress);
  void CloseVersionProgress();

  // Openers

  void ShowAllFAB(bool isShow);
  void ShowPopLogin(Action afterLoginAction = {}, Action closeAction = {});
  // Both are dropped while a list is open.
  void ShowListSelectPopPrompt(ListSelectRequest request,
                               std::function<void(const QString& text, int index)> onSelect,
                               Action closeAction = {});
  void ShowListSelectMultiplePopPrompt(ListSelectRequest request,
                                       std::function<void(const std::vector<int>&)> onMultipleSelected,
                                       Action closeAction = {});
  void ShowSwitchLanguageMenu(RectAlignment type, QPointF relativePos, Action closeAction = {});
  // The captcha; callBackAction gets the id of a passed one.
  void ShowVerificationUnit(std::function<void(const QString&)> callBackAction, Action closeAction = {});
  // The address wins over the text. The task ends when the popup is there, not when its page is.
  Task<> ShowPopWebviewPrompt(const QString& url, const QString& content = {}, Action closeAction = {});
  void ShowPopWebviewPromptByUrl(const QString& url, Action closeAction = {});
  void ShowPopWebviewPromptByHtml(const QString& content, Action closeAction = {});
  // Whether a received bonus is held under audit.
  static bool CheckHasAudit(ActivityBonusSendWayEnum way, const Decimal& audit, PopupType popupType);
  void ShowPopupBonus(bool hasAudit, const std::vector<ActivityBonusData>& bonusDatas, PopupType popupType,
                      const Decimal& audit, Action confirmAction, Action closeAction);
  void ShowPopupSignIn(Action closeAction = {});
  void ShowPopFreezeBonusTips(Action closeAction = {});
  void ShowPopupFreezeBonusExpireToday(const Ref<AuditBonusCardsRecord>& cards, Action closeAction = {});

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  Action MakeCloseAction(const QString& key, SceneObject& popup, Action closeAction);
  void Discard(const QString& key, SceneObject* popup);
  void AskForNewPassword(Action closed);

  QHash<QString, QPointer<SceneObject>> DialogInstanceDict;
  QSet<QString> DialogLoadAsyncSet;
  OrderLayerManager orderLayerMgr;

  std::shared_ptr<PromptStack> prompts_;
  std::shared_ptr<LocalPromptQueue> localPrompts_;
  // Those that stand aside hold up no other.
  std::shared_ptr<LocalPromptQueue> errorPagePrompts_;
  std::shared_ptr<ToastWnd> toasts_;
  std::shared_ptr<HttpErrorStatusWnd> errorPage_;
  std::shared_ptr<SceneComponent> PopUpdateVersionInstance;
  std::shared_ptr<SceneComponent> VersionProgress;

  Subscription responseHook_;
  Subscription floatingLayer_;
  Subscription reloading_;
};
