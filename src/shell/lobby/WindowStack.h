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
#include "shell/lobby/AssetsConfigData.h"

class WindowStack : public SceneComponent {
 public:
  // Hands a window its inputs. A window that draws itself later gives its task: the overlay then stays until
  // that has ended, and the window is taken away when it fails or ends with the window still hidden.
  using Callback = std::function<std::optional<Task<>>(SceneObject& instance)>;

  Part<QQuickItem> LobbyContent{this, "LobbyContent"};
  Part<QQuickItem> LobbyContentFull{this, "LobbyContentFull"};

  // The window that was on top or has closed, and the one on top now; empty for none.
  Event<QString, QString> ChangeStackWnd;
  // A window without a parent starts loading.
  Event<QString> OnShowBlackMode;

  // Loads the window, puts it on top and runs the callback. Without a parent it stands on its own. A key that
  // is open or loading is dropped. Never fails.
  Task<> LoadLobbyComponentInstance(AssetsConfigData assetsConfigData, QQuickItem* parent, Callback callback);
  // Presents an open window anew, where it stands.
  Task<> OverLayLobbyComponentInstance(QString name, QQuickItem* parent, Callback callback);
  void LobbyComponentInstanceRemove(QString name, bool isCallWndBackToEvent);
  // Both run neither close actions nor back-to handlers. The second spares what is no BaseCanvasWnd and has
  // no parent.
  void ClearWnd();
  void ClearCanvasWnd();

  bool CheckLobbyComponentInstanceDict(const QString& name) const { return instances_.contains(name); }
  bool IsCurrentWnd(const QString& name) const { return !stackWnd_.isEmpty() && stackWnd_.last() == name; }
  QString GetCurrentWndName() const { return stackWnd_.isEmpty() ? QString() : stackWnd_.last(); }
  int CanvasWndCount() const;

  // Null when the window isn't open.
  SceneObject* GetLobbyObject(const QString& name) const;
  template <class T>
  T* GetLobbyComponent(const QString& name) const {
    const SceneObject* const instance = GetLobbyObject(name);
    return instance ? instance->GetComponent<T>() : nullptr;
  }

  // The handler runs when a closing leads back to that key and no window is loaded under it.
  Subscription AddStackWndBackToEvent(const QString& name, std::function<void()> handler);

 protected:
  void OnDestroy() override;
  // Nothing is open and nothing loads. failedName is the window whose failure left it so, if one did.
  virtual void OnStackEmpty(const QString& failedName) = 0;

 private:
  SceneObject* Create(const AssetsConfigData& config, const QUrl& templateUrl, QQuickItem* parent);
  void Push(const QString& name, SceneObject& instance);
  Task<> SetUp(QString name, QPointer<SceneObject> instance, Callback callback);
  void CheckEmptySoon(const QString& failedName);

  QHash<QString, QPointer<SceneObject>> instances_;
  QSet<QString> loading_;
  QStringList stackWnd_;        // top last
  QStringList stackCanvasWnd_;  // those that count for the drawing order
  std::map<QString, Event<>> backTo_;
  LatestCall emptyChecks_;
};
