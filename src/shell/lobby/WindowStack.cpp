/*
 * Loads windows from their templates and keeps them in a stack in which a new window hides the one
 * below. An opening goes through LoadLobbyComponentInstance, Create, Push and SetUp; a removal
 * goes through TakeOff and ShowTop, which shows the next window and has the stack checked for
 * emptiness. A name is in the loading set until its template has arrived, and in the dictionary
 * and StackWnd from Push to TakeOff. When the player's session changes, LeaveToPlayer removes
 * windows or puts them out of sight, and BringBack later restores or destroys those.
 */
#include "shell/lobby/WindowStack.h"

#include "core/assets/AssetsLoad.h"
#include "core/common/VersionInfo.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Wishes.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kFirstOrder = 400;
constexpr int kOrderStep = 200;

// A template with version layouts is asked for by two keys, its name and the name of the current
// layout.
QStringList TemplateKeys(const AssetsConfigData& config) {
  if (!config.UseVersionLayout) return {config.AssetsName};
  return {config.AssetsName, EnumExtensions::GetEnumName(VersionSetup::Version.UseLayout)};
}

void LogFailure(const QString& name) {
  Console::Error(QStringLiteral("Addressable Name : %1, Message : %2")
                     .arg(name, DescribeError(std::current_exception())));
}

}  // namespace

Task<> WindowStack::LoadLobbyComponentInstance(AssetsConfigData assetsConfigData, QQuickItem* parent,
                                               Callback callback) {
  const QString name = assetsConfigData.AssetsName;
  // One window per name: a second request is dropped while the first is loading or open.
  if (!IsAlive() || LobbyComponentLoadAsyncSet.contains(name) || LobbyComponentInstanceDict.contains(name))
    co_return Console::Debug(name + " is open already");
  LobbyComponentLoadAsyncSet.insert(name);
  Opening opening{assetsConfigData};
  // Guarded, because the parent may be destroyed while the template loads.
  const QPointer<QQuickItem> place = parent ? parent : Object();
  std::shared_ptr<LoadingScope> cover;
  if (!parent) {
    cover = std::make_shared<LoadingScope>(LoadingScope::BlackMode());
    OnShowBlackMode.Raise(name);
  }

  const auto request = AssetsLoad::LoadAssetsAsync<TemplateAsset>(TemplateKeys(assetsConfigData));
  const auto loaded = co_await request;
  // Comes before all the exits below. A name left in the set would bar its window from opening
  // again and keep the empty check from passing.
  LobbyComponentLoadAsyncSet.remove(name);
  // The session may have changed hands during the load. The window was asked for by the earlier
  // player, so it is dropped without a notice.
  if (MayBeAnother(opening.Owner.Renew())) {
    loaded.AsyncHandle.Release();
    co_return CheckEmptySoon({});
  }
  QPointer<SceneObject> instance;
  try {
    if (loaded.IsSuccess && IsAlive() && place) instance = Create(assetsConfigData, loaded.Assets.Url, place);
  } catch (...) {
    LogFailure(name);
  }
  if (!instance) {
    loaded.AsyncHandle.Release();
    if (IsAlive()) UserNotices::Toast(TextOf("ServiceConnenctFail"));
    co_return CheckEmptySoon(name);
  }
  // From here the assets are released with the instance; the exits above had to release them by
  // hand.
  SceneObjectExtension::AutoRelease(instance.data(), loaded.AsyncHandle);
  // Before SetUp, so that the window counts as open, and can be closed, while it still draws
  // itself.
  Push(opening, *instance);
  co_await SetUp(name, instance, std::move(callback), cover);
}

SceneObject* WindowStack::Create(const AssetsConfigData& config, const QUrl& templateUrl,
                                 QQuickItem* parent) {
  SceneObject* const instance = Scene::Instantiate(templateUrl, parent);
  if (parent == Object()) {
    auto* const window = instance->GetComponent<BaseCanvasWnd>();
    if (!window) {
      Console::Warning(QStringLiteral("[Warn] Can't found Base Canvas Wnd, %1").arg(config.AssetsName));
      return instance;
    }
    // The name is appended only afterwards, so the first window gets 400. With two names in
    // StackCanvasWnd the next gets 400 + 200 * 2 = 800.
    window->SetLayer(kFirstOrder + kOrderStep * static_cast<int>(StackCanvasWnd.size()));
  }
  StackCanvasWnd.append(config.AssetsName);
  return instance;
}

void WindowStack::Push(const Opening& opening, SceneObject& instance) {
  const QString name = opening.Config.AssetsName;
  // Read before the new name is appended, or the window would find itself as the previous one and
  // be hidden.
  const QString previous = GetCurrentWndName();
  SceneObject* const below = GetLobbyObject(previous);
  openings_.insert_or_assign(name, opening);
  StackWnd.append(name);
  LobbyComponentInstanceDict.insert(name, &instance);
  if (below) below->SetActive(false);
  // Raised last, so that the handlers find the stack already changed.
  ChangeStackWnd.Raise(previous, name);
}

Task<> WindowStack::SetUp(QString name, QPointer<SceneObject> instance, Callback callback,
                          std::weak_ptr<LoadingScope> cover) {
  // Compares the object as well as the name, because the window may have been closed and its name
  // opened anew during a wait.
  const auto isOpen = [&] { return instance && GetLobbyObject(name) == instance; };
  if (!callback || !isOpen()) co_return;
  // The cover goes with a window that is closed, because what that was waiting for may never come.
  QObject::connect(instance, &QObject::destroyed, [cover] {
    if (const auto held = cover.lock()) held->End();
  });
  try {
    // The inner function ends notByTap as soon as the callback has returned, so it doesn't span
    // the wait for the drawing.
    const std::optional<Task<>> drawing = [&] {
      const Wishes::NotByTap notByTap;
      return callback(*instance);
    }();
    // Without a drawing task the window was set up within the call, and nothing is left to wait
    // for.
    if (!drawing) co_return;
    co_await *drawing;
    if (!isOpen() || instance->isEnabled()) co_return;
    // The window has told the player why it stayed hidden.
    Console::Error(
        QStringLiteral("Addressable Name : %1, Message : the window did not show itself").arg(name));
  } catch (...) {
    // A window that was closed while it drew itself ends this way, and its key may belong to another window
    // by now.
    if (!isOpen()) co_return;
    LogFailure(name);
    UserNotices::Toast(TextOf("ServiceConnenctFail"));
  }
  // Reached when the drawing failed or left the window disabled. Either way it must not stay in
  // the stack, where it would cover the one below.
  LobbyComponentInstanceRemove(name, false);
  CheckEmptySoon(name);
}

// Sets up an open window anew with other inputs. It keeps its place in the stack, and the event
// carries its name on both sides.
Task<> WindowStack::OverLayLobbyComponentInstance(QString name, QQuickItem* parent, Callback callback) {
  const QPointer<SceneObject> instance = GetLobbyObject(name);
  if (!instance) co_return;
  std::shared_ptr<LoadingScope> cover;
  if (!parent) cover = std::make_shared<LoadingScope>(LoadingScope::BlackMode());
  ChangeStackWnd.Raise(name, name);
  co_await SetUp(name, instance, std::move(callback), cover);
}

void WindowStack::LobbyComponentInstanceRemove(QString name, bool isCallWndBackToEvent) {
  // The handlers called below may let go of the last other reference to this object.
  const auto keptAlive = shared_from_this();
  // Off the stack first and destroyed second, so that a lookup by name no longer finds it.
  if (const QPointer<SceneObject> instance = TakeOff(name)) instance->Destroy();
  ShowTop(name, isCallWndBackToEvent);
}

// Forgets the window without destroying it, which LeaveToPlayer needs to keep it for later. An
// unknown name gives null, so a repeated removal does no harm.
QPointer<SceneObject> WindowStack::TakeOff(const QString& name) {
  StackCanvasWnd.removeOne(name);
  StackWnd.removeOne(name);
  openings_.erase(name);
  return LobbyComponentInstanceDict.take(name);
}

void WindowStack::ShowTop(const QString& removedName, bool isCallWndBackToEvent) {
  const QString top = GetCurrentWndName();
  if (SceneObject* const shown = GetLobbyObject(top)) {
    shown->SetActive(true);
  } else if (isCallWndBackToEvent && StackWndBackToDict.contains(top)) {
    StackWndBackToDict[top].Raise();
  }
  ChangeStackWnd.Raise(removedName, top);
  CheckEmptySoon({});
}

// Looks a moment later whether no window is open, because who closes one tab to open another needs the time
// to do so.
void WindowStack::CheckEmptySoon(const QString& failedName) {
  PostToMain([this, failedName, ticket = emptyChecks_.Begin()] {
    // Only the latest check counts. Clearing three windows posts three, and the first two find
    // their tickets outdated. A window that is loading by then also prevents the call.
    if (ticket.IsLatest() && IsAlive() && StackWnd.isEmpty() && LobbyComponentLoadAsyncSet.isEmpty())
      OnStackEmpty(failedName);
  });
}

void WindowStack::ClearWnd() {
  const auto keptAlive = shared_from_this();
  // Walks a copy, because each removal changes StackWnd.
  for (const QString& name : QStringList(StackWnd)) LobbyComponentInstanceRemove(name, false);
}

void WindowStack::ClearCanvasWnd() {
  const auto keptAlive = shared_from_this();
  for (const QString& name : QStringList(StackCanvasWnd)) LobbyComponentInstanceRemove(name, false);
}

// Goes from the bottom up, so that none of the windows shows on the way.
void WindowStack::LeaveToPlayer(const QString& everybodys) {
  using enum PlayerSession::Presence;
  const auto keptAlive = shared_from_this();
  for (const QString& name : QStringList(StackWnd)) {
    // The entry may be missing, because handlers of an earlier removal can have closed windows
    // that the copied list still names.
    const auto found = openings_.find(name);
    if (name == everybodys || found == openings_.end()) continue;
    const PlayerSession::Presence presence = found->second.Owner.Renew();
    if (presence == Replaced) LobbyComponentInstanceRemove(name, false);
    if (presence != Unclear) continue;
    // A copy, because TakeOff erases the entry that found points to.
    const Opening opening = found->second;
    const QPointer<SceneObject> window = TakeOff(name);
    if (window) window->SetActive(false);
    outOfSight_.emplace_back(opening, window);
    ShowTop(name, false);
  }
  BringBack(everybodys);
}

void WindowStack::BringBack(const QString& everybodys) {
  using enum PlayerSession::Presence;
  // True if nothing but that window is open. It is settled before the loop, whose pushes change
  // the stack: with home alone the count is 1 of 1, with a coupon window above it 1 of 2, and then
  // the windows of a returned player are destroyed.
  const bool isWhereHeWasLeft = std::ranges::count(StackWnd, everybodys) == StackWnd.size();
  QPointer<SceneObject> top;
  // Empties the list before the walk, since windows whose player is still unclear or away are put
  // back into it.
  for (auto& [opening, window] : std::exchange(outOfSight_, {})) {
    const PlayerSession::Presence presence = opening.Owner.Now();
    if (!window) continue;
    if (presence == Unclear || presence == Away) {
      outOfSight_.emplace_back(opening, window);
    } else if (presence == Here && isWhereHeWasLeft) {
      StackCanvasWnd.append(opening.Config.AssetsName);
      // The windows come in the order in which they were put away, from the bottom up, and each
      // push hides the one below. Only the last is shown, after the loop.
      Push({opening.Config}, *window);
      OnBroughtBack(opening.Config);
      top = window;
    } else {
      window->Destroy();
    }
  }
  if (top) top->SetActive(true);
}

void WindowStack::ReleaseWindows() {
  // Open windows stay and get a fresh owner, while those out of sight are destroyed.
  for (auto& [name, opening] : openings_) opening.Owner = {};
  for (const auto& [opening, window] : std::exchange(outOfSight_, {})) {
    if (window) window->Destroy();
  }
}

int WindowStack::CanvasWndCount() const {
  return static_cast<int>(StackCanvasWnd.size() +
                          (LobbyContentFull ? LobbyContentFull->childItems().size() : 0));
}

SceneObject* WindowStack::GetLobbyObject(const QString& name) const {
  SceneObject* const instance = LobbyComponentInstanceDict.value(name);
  // An object that is being destroyed counts as closed, even while its name is still in the
  // dictionary.
  return instance && !instance->IsDestroyed() ? instance : nullptr;
}

Subscription WindowStack::AddChangeStacWndEvent(OnChangeStackWnd handler) {
  return ChangeStackWnd.Subscribe(std::move(handler));
}

Subscription WindowStack::AddStackWndBackToEvent(const QString& name, OnStackWndBackTo handler) {
  // Creates the entry if need be, so one can subscribe before the window has ever been opened.
  return StackWndBackToDict[name].Subscribe(std::move(handler));
}

void WindowStack::OnDestroy() {
  // Only forgets the windows: no removal runs, so no event is raised and no empty check is posted.
  LobbyComponentInstanceDict.clear();
  LobbyComponentLoadAsyncSet.clear();
  StackWnd.clear();
  StackCanvasWnd.clear();
  openings_.clear();
  outOfSight_.clear();
  StackWndBackToDict.clear();
}
