/*
 * Loads popups by key, keeps track of them while they are open, and hands prompts and toasts to
 * the queues and the window that show them. LoadDialogInstance moves a key from
 * DialogLoadAsyncSet, where it stands during the load, to DialogInstanceDict. Popups on PopupRect
 * also get a record in opened_ with their owner, by which they are taken away when the player
 * changes. OnCreate builds the prompt queues, so it has to run before a prompt is shown or
 * counted.
 */
#include "shell/popups/DialogManager.h"

#include "core/common/ServerWords.h"
#include "data/UserNotices.h"
#include "engine/scene/BegunInput.h"
#include "engine/scene/PointerRouter.h"
#include "engine/scene/Wishes.h"
#include "localization/MessageLibrary.h"
#include "shell/prompts/LocalPromptQueue.h"
#include "shell/prompts/PopPrompt.h"
#include "shell/prompts/PromptStack.h"
#include "shell/toasts/ToastWnd.h"
#include "ui/SwipeBackGesture.h"
#include "ui/floating/FloatingLayer.h"
#include "ui/loading/LoadingScope.h"
#include "ui/web/IWebview.h"

REGISTER_COMPONENT(DialogManager);

namespace {

// The text that the player reads. A server's Chinese message comes behind the key of the general error text:
// who reads another language gets that text. The key alone stands for it, too.
QString ForPlayers(const QString& message) {
  // Text without this prefix passes unchanged. With the prefix but without the mark, words stays
  // empty and the general error text is shown.
  if (!message.startsWith(QLatin1String("CommonErrorMessage"))) return message;
  const bool isMarked = message.startsWith(ServerWords::kChineseMark);
  const QString words = isMarked ? ServerWords::ForPlayer(message) : QString();
  return words.isEmpty() ? MessageLibrary::GetTextString("CommonErrorMessage") : words;
}

}  // namespace

DialogManager& UIGlobal::DialogManager() {
  return Instance().Unit<::DialogManager>("DialogManager");
}

Task<> UIGlobal::LoadUIGlobalSkinAssetsAsync() {
  return WhenAll({LoadSkinLoadingAssetsAsync(), DialogManager().LoadToastWndAsync()});
}

// The bet reward check counts as 0 or 1. With the bet reward alone, 1 <= 1 holds and nothing is
// covered; with one more popup, 2 <= 1 fails and the walk up the parents decides. Meeting an open
// popup on the way means that the object lies inside it, not below.
bool IsBelowAPopup(const QQuickItem* object) {
  const DialogManager& manager = UIGlobal::DialogManager();
  // The bet reward covers no page, because it only passes by above it.
  if (manager.DialogBoxCount() <= manager.CheckOpenDialogWnd(DialogManager::PopBetRewardAssetsName))
    return false;
  while (object && !manager.PopupIsExisted(object)) object = object->parentItem();
  return !object;
}

void DialogManager::OnCreate() {
  // As a sibling of the manager's own item, not its child, this layer can be stacked above things
  // that cover the manager.
  TopLayers->setParentItem(Object()->parentItem());
  // The local queue has to exist before prompts_, which is built with it.
  localPrompts_ = std::make_shared<LocalPromptQueue>(LocalPromptRect.Get());
  errorPagePrompts_ = std::make_shared<LocalPromptQueue>(Canvas.Get());
  prompts_ = std::make_shared<PromptStack>(PromptRect.Get(), PopPromptAssetsName, localPrompts_);

  const auto showFloating = [this](bool shown) {
    FloatingRect->setVisible(shown);
    FloatingButtonsRoot->setVisible(shown);
    FloatingActionButtonRect->setVisible(shown);
  };
  // Applies the present state once; the subscription takes care of later changes.
  showFloating(FloatingLayer::IsShown());
  floatingLayer_ = FloatingLayer::Changed().Subscribe(showFloating);
  reloading_ = UIGlobal::Reloading.Subscribe([this] { ClearAllDialog(); });
  playerChanged_ = PlayerSession::Changed().Subscribe([this] { ClearVisitorsDialogs(); });
  UIGlobal::SwipeBackGesture().OpenPopups = [this] { return DialogBoxCount(); };

  // Both hooks capture a bare this, so OnDestroy has to empty them again.
  UserNotices::ShowToast = [this](const QString& text, double seconds) { ShowToast(text, seconds); };
  UserNotices::AskForNewPassword = [this](Action closed) { AskForNewPassword(std::move(closed)); };
}

void DialogManager::OnDestroy() {
  responseHook_.End();
  playerChanged_.End();
  floatingLayer_.End();
  reloading_.End();
  localPrompts_->End();
  errorPagePrompts_->End();
  UserNotices::ShowToast = nullptr;
  UserNotices::AskForNewPassword = nullptr;
}

// The arguments are taken by value, because the coroutine still needs them after the load, when
// the caller's own may be gone.
Task<> DialogManager::LoadDialogInstance(QString name, std::function<void(SceneObject&)> callback,
                                         QPointer<QQuickItem> parent, QString templateKey) {
  // A popup that still waits unseen to come by itself gives way when the player asks for it.
  if (SceneObject* const open = GetOpenDialogWnd(name); open && open->opacity() == 0 && !Unasked::IsNow())
    Discard(name, open);
  if (CheckOpenDialogWnd(name) || IsDialogLoading(name)) co_return Console::Debug(name + " is open already");
  // The key is claimed before the load is awaited, so a second request that comes meanwhile is
  // dropped above and doesn't load a twin.
  DialogLoadAsyncSet.insert(name);
  // Created before the load on purpose: its default members record the owner, the greeted page and
  // whether the popup comes unasked as of now, and the checks after the load compare with that.
  Opened opened;
  if (!parent) parent = PopupRect.Get();
  const QPointer<SceneObject> popup =
      co_await UIGlobal::LoadObject(templateKey.isEmpty() ? name : templateKey, parent, true);
  DialogLoadAsyncSet.remove(name);
  // Only a failure on the popup layer is told to the player; a popup meant for another parent
  // fails without a toast.
  const auto tellFailure = [&] {
    if (IsAlive() && parent == PopupRect.Get()) UserNotices::ToastRefusal({});
  };
  if (!popup) co_return tellFailure();
  if (parent == PopupRect.Get()) {
    // The popup isn't registered yet at this point, so Destroy alone is enough to take it away
    // again.
    if (opened.IsLate()) OnPopupGaveWay.Raise();
    if (opened.IsLate() || opened.EndsWithLogin() || MayBeAnother(opened.Owner.Renew()))
      co_return popup->Destroy();
    opened.Popup = popup;
    // Discard leaves the record in opened_, so records whose popup has gone are swept out at the
    // next opening.
    std::erase_if(opened_, [](const Opened& each) { return !each.Popup; });
    opened_.push_back(opened);
  }
  // Registered before the callback runs, so that code called from there already finds the key
  // open.
  DialogInstanceDict.insert(name, popup);
  try {
    const Wishes::NotByTap notByTap;
    if (callback) callback(*popup);
    // The record holds a popup only on the popup layer, so one with another parent is never
    // treated as a greeting.
    if (opened.Popup && opened.IsGreeting() &&
        (LoadingScope::IsLoadingUnasked() || PointerRouter::IsPressed()))
      Forget("a greeting that loads", ShowWhenLoaded(name, opened));
    OnLoadDialogFinish.Raise();
  } catch (...) {
    Console::Error(
        QStringLiteral("LoadDialogInstance - %1 Msg: %2").arg(name, DescribeError(std::current_exception())));
    Discard(name, popup);
    tellFailure();
  }
}

// Copies of the returned action share one request, so closing happens once. The first call empties
// the request; a second one, even from within closeAction, finds no popup and returns. Manager and
// popup are held weakly, so an action that outlives them does nothing to them.
DialogManager::Action DialogManager::MakeCloseAction(const QString& key, SceneObject& popup,
                                                     Action closeAction) {
  struct Request {
    std::weak_ptr<DialogManager> Manager;
    QString Key;
    QPointer<SceneObject> Popup;
    Action CloseAction;
  };
  const auto shared = std::make_shared<Request>(Request{
      std::static_pointer_cast<DialogManager>(shared_from_this()), key, &popup, std::move(closeAction)});
  return [shared] {
    // The request is moved out first: the popup owns this action, and destroys it with itself.
    const Request request = std::exchange(*shared, {});
    if (!request.Popup || request.Popup->IsDestroyed()) return;
    if (request.CloseAction) Guarded("closing a popup", request.CloseAction);
    if (const auto manager = request.Manager.lock()) manager->Discard(request.Key, request.Popup);
  };
}

// The key is freed only while it still stands for this popup. If another popup has taken the key
// meanwhile, a late close destroys its own popup and leaves the other's entry alone.
void DialogManager::Discard(const QString& key, SceneObject* popup) {
  if (!popup) return;
  if (DialogInstanceDict.value(key) == popup) RemoveDialogInstanceDict(key);
  popup->Destroy();
}

// Only forgets the popup, without destroying it: it is no longer found by key or counted.
void DialogManager::RemoveDialogInstanceDict(const QString& key) {
  DialogInstanceDict.remove(key);
}

// A popup can be marked as destroyed while its object still exists, so a pointer that isn't null
// doesn't prove that it is open.
SceneObject* DialogManager::GetOpenDialogWnd(const QString& assetsName) const {
  SceneObject* const popup = DialogInstanceDict.value(assetsName);
  return popup && !popup->IsDestroyed() ? popup : nullptr;
}

bool DialogManager::PopupIsExisted(const QQuickItem* popupObj) const {
  return popupObj && std::ranges::any_of(DialogInstanceDict.keys(), [&](const QString& key) {
           return GetOpenDialogWnd(key) == popupObj;
         });
}

// Moves the popup without a jump on screen; parent must not be null. The place is read before the
// parent changes: unscaled, a popup at (100, 50) in the scene gets the position (80, 40) in a
// parent that starts at (20, 10). The QObject parent changes too, so the new parent then owns the
// popup.
bool DialogManager::DialogWndChangeParent(const QString& assetsName, QQuickItem* parent) {
  SceneObject* const popup = GetOpenDialogWnd(assetsName);
  if (!popup) return false;
  const QPointF onScreen = popup->mapToScene({});
  popup->setParent(parent);
  popup->setParentItem(parent);
  popup->setPosition(parent->mapFromScene(onScreen));
  return true;
}

// Local prompts and toasts aren't counted, nor are the floating buttons. Two popups, the floating
// buttons and one stacked prompt give 2 + 1 = 3.
int DialogManager::DialogBoxCount() const {
  const auto popups = std::ranges::count_if(DialogInstanceDict.keys(), [this](const QString& key) {
    return key != FloatingActionButtonUnitAssetsName && CheckOpenDialogWnd(key);
  });
  return static_cast<int>(popups) + prompts_->Count();
}

bool DialogManager::IsLoadingDialog() const {
  return prompts_->IsLoading() || std::ranges::any_of(DialogLoadAsyncSet, [](const QString& key) {
           return key != FloatingActionButtonUnitAssetsName;
         });
}

void DialogManager::ClearAllPopupDialog() {
  // The dictionary is emptied before the first Destroy, so code that runs during it can't disturb
  // the loop. Popups with another parent stay on screen but lose their key as well.
  for (const auto& popup : std::exchange(DialogInstanceDict, {})) {
    if (popup && popup->parentItem() == PopupRect.Get()) popup->Destroy();
  }
  prompts_->Clear();
}

void DialogManager::ClearAllDialog() {
  for (const auto& popup : std::exchange(DialogInstanceDict, {})) {
    if (popup) popup->Destroy();
  }
  prompts_->Clear();
}

void DialogManager::ClearDialogsOf(const std::function<bool(PlayerSession::Owner&)>& fits) {
  // The login popup stays, because another player may be logging in there.
  const SceneObject* const login = GetOpenDialogWnd(PopLoginAndRegisterAssetsName);
  // Collected first and discarded afterwards, so the walk over opened_ is over before any popup
  // goes. The pointers are weak: one that goes along with an earlier popup becomes null, and
  // Discard skips it.
  std::vector<QPointer<SceneObject>> popups;
  for (Opened& each : opened_) {
    if (each.Popup && each.Popup != login && fits(each.Owner)) popups.push_back(each.Popup);
  }
  for (const auto& popup : popups) Discard(DialogInstanceDict.key(popup), popup);
  prompts_->Clear([&fits](PopPrompt& prompt) { return fits(prompt.Owner); });
}

void DialogManager::ClearVisitorsDialogs() {
  const SceneObject* const login = GetOpenDialogWnd(PopLoginAndRegisterAssetsName);
  // Walks a copy, so a change to opened_ during a discard can't invalidate the loop.
  for (const Opened& each : std::vector(opened_)) {
    if (!each.Popup || !each.EndsWithLogin() || HasBegunInput(*each.Popup)) continue;
    // The login popup stays while the player is logging in by it.
    if (each.Popup == login && PlayerSession::IsPlayerLoggingIn()) continue;
    Discard(DialogInstanceDict.key(each.Popup), each.Popup);
  }
}

void DialogManager::ShowPopPrompt(PromptRequest request) {
  // Put into the player's words before it is stored, so that IsSaying in ShowToast compares texts
  // of the same form.
  request.Content = ForPlayers(request.Content);
  prompts_->Show(std::move(request));
}

void DialogManager::ShowLocalPopPrompt(PromptRequest request, QQuickItem* parent) {
  request.Content = ForPlayers(request.Content);
  // A prompt can stand aside only while the error page offers a place. Without one the flag is
  // cleared and the prompt takes its turn in the common local queue.
  QQuickItem* const aside = request.StandsAside ? ErrorPagePromptRect() : nullptr;
  if (aside) return errorPagePrompts_->Show(std::move(request), aside);
  request.StandsAside = false;
  localPrompts_->Show(std::move(request), parent);
}

// When both queues have a prompt open, the one in the common local queue is returned.
PopPrompt* DialogManager::LocalPopPromptInstance() const {
  PopPrompt* const prompt = localPrompts_->Current();
  return prompt ? prompt : errorPagePrompts_->Current();
}

Task<> DialogManager::LoadToastWndAsync() {
  if (toasts_) co_return;
  const QString key = ToastWndAssetsName;
  SceneObject* const window = co_await UIGlobal::LoadObject(key, ToastRect.Get(), true);
  if (!window) co_return;
  // Asked again after the load, because two calls can both pass the first check; the one that
  // finishes later removes its own window.
  if (toasts_) co_return window->Destroy();
  toasts_ = window->FindComponent<ToastWnd>();
}

void DialogManager::ShowToast(const QString& message, double waitTime, bool repeatable,
                              bool exclamationMark) {
  // The error page has said it, and a toast would lie over its buttons.
  if (message.isEmpty() || HttpErrorStatusWndInstance()) return;
  const QString text = ForPlayers(message);
  // A prompt that waits for its answer has said it, too.
  if (prompts_->IsSaying(text)) return;
  if (ToastWnd* const window = ToastWndInstance())
    window->RecordToastMessage({text, waitTime, repeatable, exclamationMark});
}

// The shared pointer keeps the component in memory even after its window has gone, so IsAlive
// decides whether callers get it or null.
ToastWnd* DialogManager::ToastWndInstance() const {
  return toasts_ && toasts_->IsAlive() ? toasts_.get() : nullptr;
}
