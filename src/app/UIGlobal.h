#pragma once

// The application's root: made on first use, it stands above every scene and outlives them all until the
// application ends or reloads itself. It carries the popup manager, the loading overlay, the back gesture and
// the updater, and keeps in touch with the server while a player is logged in.

#include <QUrl>
#include <functional>

#include "core/common/VersionInfo.h"
#include "engine/Clock.h"
#include "engine/Task.h"
#include "engine/scene/Scene.h"

class APKUpdater;
class DialogManager;
class Heartbeat;
class PushDispatcher;
class SwipeBackGesture;
class UILoading;

class UIGlobal : public SceneComponent {
 public:
  // The protocol's version, not the application's.
  static constexpr QLatin1String Version{"3071"};

  static UIGlobal& Instance();
  // The root, or null while there is none. For steps that also run while the root is being torn down.
  static UIGlobal* Existing();

  static ::SwipeBackGesture& SwipeBackGesture();
  // The skin's loading overlay once that is loaded, else the built-in one.
  static ::UILoading& UILoading();
  // Defined in DialogManager.cpp and APKUpdater.cpp.
  static ::DialogManager& DialogManager();
  static ::APKUpdater& APKUpdater();

  // The root's one T. The first call makes it from the built-in template of that name.
  template <class T>
  T& Unit(const char* templateName) {
    if (T* const known = FindUnit<T>()) return *known;
    return *Scene::Make<T>(BuiltInTemplate(templateName), Object());
  }
  template <class T>
  T* FindUnit() const {
    for (QQuickItem* item : Object()->childItems()) {
      const SceneObject* const object = SceneObject::Of(item);
      if (T* const unit = object ? object->GetComponent<T>() : nullptr) return unit;
    }
    return nullptr;
  }
  static QUrl BuiltInTemplate(const char* name);

  // Runs the action on the main thread within a second, unless the application reloads first. Any thread may
  // call it.
  static void AddMainThreadExecutionQueue(std::function<void()> action);

  // Sets what every request says about this client, as query, form and language cookie.
  static void AddDefaultParams();
  static void SetApiDefaultQuery(const QString& key, const QString& value);
  static void SetApiDefaultForm(const QString& key, const QString& value);
  static void SetDefaultLanguageCookie();
  // The address under which the cookies of the chosen line are kept.
  static QUrl CreateUriWithHostName();
  static void CleanPlayerLoginCookie();

  // Opens the push channel with the player's token, or closes it when nobody is logged in.
  static void OnLoginStateChanged();
  void OnMessageReceive(const QString& data);

  // Loads the skin's loading overlay and the toast window. Defined in DialogManager.cpp.
  Task<> LoadUIGlobalSkinAssetsAsync();
  // Loads the skin's loading overlay. If it can't be had, the built-in one stays in use.
  Task<> LoadSkinLoadingAssetsAsync();

  // Makes the downloaded template of that key under the parent; none when it can't be had.
  static Task<SceneObject*> LoadObject(QString assetName, QPointer<QQuickItem> parent, bool isAutoRelease);
  template <class T>
  static Task<std::shared_ptr<T>> LoadComponent(QString assetName, QPointer<QQuickItem> parent,
                                                bool isAutoRelease) {
    const SceneObject* const object = co_await LoadObject(assetName, parent, isAutoRelease);
    co_return object ? object->FindComponent<T>() : nullptr;
  }

  static void ChangeUseLanguage(VersionInfo::Languages language);
  // Ends the scene, the login and the root, and plays the start scene again.
  static void ReloadApp();
  // Raised first in a reload: windows and popups close before they could answer to the logout.
  static inline Event<> Reloading;

 protected:
  void OnCreate() override;
  void OnDestroy() override;

 private:
  void ScheduleQueue();
  static void RunQueue();

  QPointer<SceneObject> skinLoading_;
  int64_t createdAt_ = 0;
  ClockTimer queueTimer_;
  std::shared_ptr<Heartbeat> heartbeat_;
  std::shared_ptr<PushDispatcher> pushes_;
  std::vector<Subscription> subscriptions_;
};
