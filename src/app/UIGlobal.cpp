/*
 * Keeps the one root object behind the pointer `instance` and ties the application's life to it.
 * OnCreate claims that pointer, makes the built-in overlay and starts the heartbeat, the push
 * dispatcher and the subscriptions; OnDestroy gives them up again. Actions from other threads wait
 * in a locked queue until a timer on the main thread runs them. Language and skin flow from the
 * version setup into the default parameters and the language cookie. A reload ends the login
 * first, then the scene and the root, and empties the queue before the start scene loads.
 */
#include "app/UIGlobal.h"

#include <deque>
#include <mutex>

#include "app/push/Heartbeat.h"
#include "app/push/PushDispatcher.h"
#include "core/api/ApiOperation.h"
#include "core/assets/AssetsLoad.h"
#include "core/cache/CacheFactory.h"
#include "core/push/WebsocketManager.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/activity/ActivityData.h"
#include "engine/scene/SceneManager.h"
#include "ui/SwipeBackGesture.h"
#include "ui/inputs/BilingualBtn.h"
#include "ui/loading/UILoading.h"

REGISTER_COMPONENT(UIGlobal);

namespace {

constexpr int kQueueIntervalMilliseconds = 1000;

UIGlobal* instance = nullptr;

// Guards executionQueue, which is filled from any thread. The queue lives outside the root, so
// actions can be added while there is none.
std::mutex queueLock;
std::deque<std::function<void()>> executionQueue;

// Moves the action out under the lock and lets the caller run it after the lock is released. An
// action may therefore queue another one without a deadlock. An empty queue gives a null function,
// which ends the loops that call this.
std::function<void()> TakeQueuedAction() {
  const std::lock_guard held(queueLock);
  if (executionQueue.empty()) return nullptr;
  auto action = std::move(executionQueue.front());
  executionQueue.pop_front();
  return action;
}

QString LanguageCode() {
  return EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
}

// Puts an object below those that were asked for after it, since templates arrive in any order.
void TakePlace(SceneObject& object, int turn) {
  // Children are listed from the lowest to the highest, so the first one with a greater turn marks
  // the place. With turns 1 and 3 present, a late 2 goes right below 3. When no greater turn is
  // found, the object stays where it was put.
  object.Turn = turn;
  for (QQuickItem* sibling : object.parentItem()->childItems()) {
    if (const SceneObject* const other = SceneObject::Of(sibling); other && other->Turn > turn)
      return object.stackBefore(sibling);
  }
}

}  // namespace

UIGlobal& UIGlobal::Instance() {
  // Making the component has to run OnCreate before it returns, because that is what sets
  // `instance` for the line below.
  if (!instance) Scene::Make<UIGlobal>(BuiltInTemplate("UIGlobal"), SceneManager::RootLayer());
  return *instance;
}

UIGlobal* UIGlobal::Existing() {
  return instance;
}

QUrl UIGlobal::BuiltInTemplate(const char* name) {
  return QUrl(QStringLiteral("qrc:/BuiltIn/%1.qml").arg(QLatin1String(name)));
}

void UIGlobal::OnCreate() {
  // A second root gives way to the first. OnDestroy compares `instance` with `this`, so the
  // surplus root doesn't tear down what the first one owns.
  if (instance) return Destroy();
  instance = this;
  createdAt_ = Clock::Instance().Milliseconds();
  // Actions may have been queued before this root existed. What they posted found no root to
  // schedule them, so it is done here.
  ScheduleQueue();
  ::UILoading::CreateUniversal(Object());
  heartbeat_ = std::make_shared<Heartbeat>(CreateUriWithHostName);
  pushes_ = std::make_shared<PushDispatcher>();
  subscriptions_ = {
      // What was pushed to one player is not announced to the next.
      PlayerSession::Changed().Subscribe([] {
        auto& pushed = LobbyGameListData::Instance().WebSocketInfo;
        // The right side is built before the assignment, so the jackpot pool survives while the
        // other fields return to their defaults.
        pushed = {.JackpotPool = pushed.JackpotPool};
        // A logout has taken all cookies away.
        SetDefaultLanguageCookie();
      }),
      WebsocketManager::OnMessage.Subscribe([this](const QString& data) { OnMessageReceive(data); }),
  };
}

void UIGlobal::OnDestroy() {
  if (instance != this) return;
  instance = nullptr;
  queueTimer_.Cancel();
  subscriptions_.clear();
  heartbeat_.reset();
  pushes_.reset();
}

void UIGlobal::OnLoginStateChanged() {
  Instance().pushes_->FollowLogin();
}

void UIGlobal::OnMessageReceive(const QString& data) {
  // The copy keeps the dispatcher alive through the call, even if a message leads to a reload and
  // OnDestroy resets the member meanwhile.
  if (const auto pushes = pushes_) pushes->Receive(data);
}

SwipeBackGesture& UIGlobal::SwipeBackGesture() {
  return *Instance().FindUnit<::SwipeBackGesture>();
}

UILoading& UIGlobal::UILoading() {
  // Called for its effect: creating the root also creates the built-in overlay that Current() can
  // then return.
  Instance();
  return *::UILoading::Current();
}

void UIGlobal::AddMainThreadExecutionQueue(std::function<void()> action) {
  if (!action) return;
  const std::lock_guard held(queueLock);
  executionQueue.push_back(std::move(action));
  // The timer and `instance` are touched on the main thread only. If the root is gone by the time
  // this runs, the action stays queued for the next root's OnCreate, unless a reload drops it.
  PostToMain([] {
    if (instance) instance->ScheduleQueue();
  });
}

// The queue runs at whole seconds since the root was made. No timer runs while it is empty.
void UIGlobal::ScheduleQueue() {
  const int64_t age = Clock::Instance().Milliseconds() - createdAt_;
  // At an age of 2300 ms the wait is 1000 - 300 = 700 ms; at exactly 2000 ms it is the full 1000.
  // Actions added within the same second thus aim at the same moment.
  queueTimer_ = Clock::Instance().After(kQueueIntervalMilliseconds - age % kQueueIntervalMilliseconds,
                                        &UIGlobal::RunQueue);
}

// Runs until the queue is empty, including what the actions themselves add. Each action is guarded
// separately.
void UIGlobal::RunQueue() {
  while (const auto action = TakeQueuedAction()) Guarded("a queued action", action);
}

void UIGlobal::AddDefaultParams() {
  const NameValues::Pair parameters[] = {
      {"terminal", "app_qv_android"},
      {"is_native", "true"},
      {"version", QStringLiteral("V") + Version},
      {"locale", LanguageCode()},
      {"resolution", "xxhdpi"},
      {"theme", EnumExtensions::GetEnumName(VersionSetup::Version.UseSkin)},
  };
  for (const auto& [key, value] : parameters) {
    SetApiDefaultQuery(key, value);
    SetApiDefaultForm(key, value);
  }
  SetDefaultLanguageCookie();
}

void UIGlobal::SetApiDefaultQuery(const QString& key, const QString& value) {
  Globals::ApiSettings().DefaultQuery.Set(key, value);
}

void UIGlobal::SetApiDefaultForm(const QString& key, const QString& value) {
  Globals::ApiSettings().DefaultForm.Set(key, value);
}

void UIGlobal::SetDefaultLanguageCookie() {
  // Before a line is chosen there is no host to keep a cookie for.
  if (Globals::ApiSettings().BaseURL().isEmpty()) return;
  const QUrl address = CreateUriWithHostName();
  QNetworkCookie cookie("_LANGUAGE");
  cookie.setPath(QStringLiteral("/"));
  cookie.setDomain(address.host());
  for (const QNetworkCookie& known : Globals::CookieContainer().cookiesForUrl(address)) {
    // Starting from the cookie that is already known keeps its domain and path. The insertion then
    // replaces that cookie instead of adding a second one with the same name.
    if (known.name() == cookie.name()) cookie = known;
  }
  cookie.setValue(LanguageCode().toUtf8());
  Globals::CookieContainer().insertCookie(cookie);
}

QUrl UIGlobal::CreateUriWithHostName() {
  const auto operation = ApiOperation::Create(QStringLiteral("/"));
  // Has to come before the read below, since it is the step that prepares the request's address.
  operation->Request().EnsuresUri();
  return operation->Request().UriWithHostname;
}

void UIGlobal::CleanPlayerLoginCookie() {
  PlayerInformation::EndSession();
  ActivityData::Instance().CloseActivityData();
  // Set here as well, because the subscription that does the same on a session change exists only
  // while there is a root.
  SetDefaultLanguageCookie();
}

Task<> UIGlobal::LoadSkinLoadingAssetsAsync() {
  SceneObject* const overlay = co_await LoadObject(QStringLiteral("UILoading"), Object(), true);
  if (!overlay) co_return;
  // The old overlay goes only once its successor exists, so a failed load changes nothing. The
  // guarded pointer turns null by itself if the overlay was destroyed elsewhere.
  if (skinLoading_) skinLoading_->Destroy();
  skinLoading_ = overlay;
}

Task<SceneObject*> UIGlobal::LoadObject(QString assetName, QPointer<QQuickItem> parent, bool isAutoRelease) {
  static int asked = 0;
  // The turn is taken before the wait, so it records the order of the requests and not that of the
  // arrivals.
  const int turn = ++asked;
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<TemplateAsset>(assetName);
  SceneObject* object = nullptr;
  // A destroyed parent leaves the window at once, and the memory later.
  if (loaded.IsSuccess && parent && parent->window()) {
    // If this fails, `object` stays null, and the asset handle is still released below.
    Guarded("making a loaded template", [&] { object = Scene::Instantiate(loaded.Assets.Url, parent); });
  }
  if (object) TakePlace(*object, turn);
  // The handle goes one of two ways: over to the object that was made, or released here. The
  // second also covers a failed load and a parent that has gone.
  if (object && isAutoRelease) {
    SceneObjectExtension::AutoRelease(object, loaded.AsyncHandle);
  } else {
    loaded.AsyncHandle.Release();
  }
  co_return object;
}

void UIGlobal::ChangeUseLanguage(VersionInfo::Languages language) {
  PreferenceData::SetUseLanguage(language);
  // Has to precede the next line, because LanguageCode() reads this field. The cookie written
  // during the reload reads it too.
  VersionSetup::Version.UseLanguage = language;
  PreferenceData::SetPlayerSelectsLanguage(LanguageCode());
  ReloadApp();
}

void BilingualBtn::ChangeUseLanguage(VersionInfo::Languages language) {
  UIGlobal::ChangeUseLanguage(language);
}

void UIGlobal::ReloadApp() {
  Reloading.Raise();
  CleanPlayerLoginCookie();
  CacheFactory::GetInstance(CacheProvider::Memory).ClearAll();
  SceneManager::UnloadScene();
  if (instance) instance->Destroy();
  while (TakeQueuedAction()) continue;
  SceneManager::LoadScene(BuiltInTemplate("Start"));
}
