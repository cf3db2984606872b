#include "shell/lobby/WindowStack.h"

#include "core/assets/AssetsLoad.h"
#include "core/common/VersionInfo.h"
#include "engine/scene/Scene.h"
#include "ui/BaseCanvasWnd.h"
#include "ui/loading/LoadingScope.h"

namespace {

constexpr int kFirstOrder = 400;
constexpr int kOrderStep = 200;

QStringList TemplateKeys(const AssetsConfigData& config) {
  if (config.IsStandIn) return {QStringLiteral("StandInWnd")};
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
  if (!IsAlive() || loading_.contains(name) || instances_.contains(name)) co_return;
  loading_.insert(name);
  const QPointer<QQuickItem> place = parent ? parent : Object();
  std::optional<LoadingScope> cover;
  if (!parent) {
    cover = LoadingScope::BlackMode();
    OnShowBlackMode.Raise(name);
  }

  const auto request = AssetsLoad::LoadAssetsAsync<TemplateAsset>(TemplateKeys(assetsConfigData));
  const auto loaded = co_await request;
  loading_.remove(name);
  QPointer<SceneObject> instance;
  try {
    if (loaded.IsSuccess && IsAlive() && place) instance = Create(assetsConfigData, loaded.Assets.Url, place);
  } catch (...) {
    LogFailure(name);
  }
  if (!instance) {
    loaded.AsyncHandle.Release();
    co_return CheckEmptySoon(name);
  }
  SceneObjectExtension::AutoRelease(instance.data(), loaded.AsyncHandle);
  Push(name, *instance);
  auto setUp = SetUp(name, instance, std::move(callback));
  co_await std::move(setUp);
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
    window->SetLayer(kFirstOrder + kOrderStep * static_cast<int>(stackCanvasWnd_.size()));
  }
  stackCanvasWnd_.append(config.AssetsName);
  return instance;
}

void WindowStack::Push(const QString& name, SceneObject& instance) {
  const QString previous = GetCurrentWndName();
  SceneObject* const below = GetLobbyObject(previous);
  stackWnd_.append(name);
  instances_.insert(name, &instance);
  if (below) below->SetActive(false);
  ChangeStackWnd.Raise(previous, name);
}

Task<> WindowStack::SetUp(QString name, QPointer<SceneObject> instance, Callback callback) {
  const auto isOpen = [&] { return instance && GetLobbyObject(name) == instance; };
  if (!callback || !isOpen()) co_return;
  try {
    const std::optional<Task<>> drawing = callback(*instance);
    if (!drawing) co_return;
    co_await *drawing;
    if (isOpen() && !instance->isEnabled()) throw std::runtime_error("the window did not show itself");
  } catch (...) {
    // A window that was closed while it drew itself ends this way, and its key may be another one's by now.
    if (!isOpen()) co_return;
    LogFailure(name);
    LobbyComponentInstanceRemove(name, false);
    CheckEmptySoon(name);
  }
}

Task<> WindowStack::OverLayLobbyComponentInstance(QString name, QQuickItem* parent, Callback callback) {
  const QPointer<SceneObject> instance = GetLobbyObject(name);
  if (!instance) co_return;
  std::optional<LoadingScope> cover;
  if (!parent) cover = LoadingScope::BlackMode();
  ChangeStackWnd.Raise(name, name);
  auto setUp = SetUp(name, instance, std::move(callback));
  co_await std::move(setUp);
}

void WindowStack::LobbyComponentInstanceRemove(QString name, bool isCallWndBackToEvent) {
  stackCanvasWnd_.removeOne(name);
  stackWnd_.removeOne(name);
  if (const QPointer<SceneObject> instance = instances_.take(name)) instance->Destroy();

  const QString top = GetCurrentWndName();
  if (SceneObject* const shown = GetLobbyObject(top)) {
    shown->SetActive(true);
  } else if (isCallWndBackToEvent && backTo_.contains(top)) {
    backTo_[top].Raise();
  }
  ChangeStackWnd.Raise(name, top);
  CheckEmptySoon({});
}

// Not at once: whoever closes one tab to open another is given the time to do so.
void WindowStack::CheckEmptySoon(const QString& failedName) {
  PostToMain([this, failedName, ticket = emptyChecks_.Begin()] {
    if (ticket.IsLatest() && IsAlive() && stackWnd_.isEmpty() && loading_.isEmpty()) OnStackEmpty(failedName);
  });
}

void WindowStack::ClearWnd() {
  for (const QString& name : QStringList(stackWnd_)) LobbyComponentInstanceRemove(name, false);
}

void WindowStack::ClearCanvasWnd() {
  for (const QString& name : QStringList(stackCanvasWnd_)) LobbyComponentInstanceRemove(name, false);
}

int WindowStack::CanvasWndCount() const {
  return static_cast<int>(stackCanvasWnd_.size() +
                          (LobbyContentFull ? LobbyContentFull->childItems().size() : 0));
}

SceneObject* WindowStack::GetLobbyObject(const QString& name) const {
  SceneObject* const instance = instances_.value(name);
  return instance && !instance->IsDestroyed() ? instance : nullptr;
}

Subscription WindowStack::AddStackWndBackToEvent(const QString& name, std::function<void()> handler) {
  return backTo_[name].Subscribe(std::move(handler));
}

void WindowStack::OnDestroy() {
  instances_.clear();
  loading_.clear();
  stackWnd_.clear();
  stackCanvasWnd_.clear();
  backTo_.clear();
}
