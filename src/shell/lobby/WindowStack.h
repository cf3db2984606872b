#pragma once

// The lobby's windows, one above the other: at most one instance for each key, only the top one shown.
// Nothing else creates or destroys a window.

#include <QHash>
#include <QSet>
#include <map>

#include "engine/Event.h"
#include "engine/LatestCall.h"
#include "engine/Task.h"
#include "engine/scene/SceneComponent.h"
#include "services/PlayerSession.h"
#include "shell/lobby/AssetsConfigData.h"

class LoadingScope;

class WindowStack : public SceneComponent {
 public:
  // Hands a window its inputs. A window that draws itself later gives its task: the overlay then stays until
  // that has ended, and the window is taken away when it fails or ends with the window still hidden.
  using Callback = std::function<std::optional<Task<>>(SceneObject& instance)>;
  // Gets the key of the window that was on top or has closed, and of the one that is on top then. Empty for
  // none.
  using OnChangeStackWnd = std::function<void(QString fromWndName, QString toWndName)>;
  using OnStackWndBackTo = std::function<void()>;

  Part<QQuickItem> LobbyContent{this, "LobbyContent"};
  Part<QQuickItem> LobbyContentFull{this, "LobbyContentFull"};

  // Loads the window, puts it on top and runs the callback. Without a parent it stands on its own. A key that
  // is open or loading is dropped. Never fails.
  Task<> LoadLobbyComponentInstance(AssetsConfigData assetsConfigData, QQuickItem* parent, Callback callback);
  Task<> LoadLobbyComponentInstance(AssetsConfigData assetsConfigData, Callback callback) {
    return LoadLobbyComponentInstance(assetsConfigData, nullptr, std::move(callback));
  }
  // Presents an open window anew, where it stands.
  Task<> OverLayLobbyComponentInstance(QString name, QQuickItem* parent, Callback callback);
  Task<> OverLayLobbyComponentInstance(QString name, Callback callback) {
    return OverLayLobbyComponentInstance(std::move(name), nullptr, std::move(callback));
  }
  void LobbyComponentInstanceRemove(QString name, bool isCallWndBackToEvent);
  // Close all windows without their close actions and back-to handlers. ClearCanvasWnd spares a window
  // without a parent that is no BaseCanvasWnd.
  void ClearWnd();
  void ClearCanvasWnd();

  bool CheckLobbyComponentInstanceDict(const QString& name) const {
    return LobbyComponentInstanceDict.contains(name);
  }
  bool IsLoadingWnd() const { return !LobbyComponentLoadAsyncSet.isEmpty(); }
  bool IsCurrentWnd(const QString& name) const { return !StackWnd.isEmpty() && StackWnd.last() == name; }
  QString GetCurrentWndName() const { return StackWnd.isEmpty() ? QString() : StackWnd.last(); }
  int CanvasWndCount() const;

  // Null when the window isn't open.
  SceneObject* GetLobbyObject(const QString& name) const;
  template <class T>
  T* GetLobbyComponent(const QString& name) const {
    const SceneObject* const instance = GetLobbyObject(name);
    return instance ? instance->GetComponent<T>() : nullptr;
  }
  const QHash<QString, QPointer<SceneObject>>& LobbyComponentDict() const {
    return LobbyComponentInstanceDict;
  }

  // The handler runs on every opening, closing and presenting anew.
  Subscription AddChangeStacWndEvent(OnChangeStackWnd handler);
  // Ends all these subscriptions. Nothing in the client calls it.
  void ClearChangeStacWndEvent() { ChangeStackWnd = {}; }
  // The handler runs when a closing leads back to that key and no window is loaded under it. Nothing in the
  // client calls it.
  Subscription AddStackWndBackToEvent(const QString& name, OnStackWndBackTo handler);

 protected:
  // Closes the windows of another player. Those of which it isn't clear yet whose they are go out of sight:
  // they come back when they are his who plays, unless he has gone elsewhere meanwhile.
  void LeaveToPlayer(const QString& everybodys);
  // Call it after a logout. The windows that stand open then belong to whoever plays next, and those out of
  // sight go.
  void ReleaseWindows();

  // Raised when a window without a parent starts loading.
  Event<QString> OnShowBlackMode;

  void ClearStackWndBackToEvents() { StackWndBackToDict.clear(); }

  void OnDestroy() override;
  // Called when no window is open or loading. failedName is the window whose failure has led to that, if one
  // did.
  virtual void OnStackEmpty(const QString& failedName) = 0;
  // Called when a window that was out of sight is on top again.
  virtual void OnBroughtBack(const AssetsConfigData& config) = 0;

 private:
  struct Opening {
    AssetsConfigData Config;
    PlayerSession::Owner Owner;
  };

  SceneObject* Create(const AssetsConfigData& config, const QUrl& templateUrl, QQuickItem* parent);
  void Push(const Opening& opening, SceneObject& instance);
  QPointer<SceneObject> TakeOff(const QString& name);
  void ShowTop(const QString& removedName, bool isCallWndBackToEvent);
  void BringBack(const QString& everybodys);
  Task<> SetUp(QString name, QPointer<SceneObject> instance, Callback callback,
               std::weak_ptr<LoadingScope> cover);
  void CheckEmptySoon(const QString& failedName);

  QHash<QString, QPointer<SceneObject>> LobbyComponentInstanceDict;
  std::map<QString, Opening> openings_;                                // one for each open window
  std::vector<std::pair<Opening, QPointer<SceneObject>>> outOfSight_;  // top last
  QSet<QString> LobbyComponentLoadAsyncSet;
  QStringList StackWnd;        // top last
  QStringList StackCanvasWnd;  // the windows that count for the drawing order
  std::map<QString, Event<>> StackWndBackToDict;
  Event<QString, QString> ChangeStackWnd;
  LatestCall emptyChecks_;
};
