#pragma once

// A component of which there is one. The first that is made stays across scenes, later ones destroy
// themselves. A class that overrides OnCreate or OnDestroy calls these too. Main thread only.
// Nothing in the client calls it.

#include <QCoreApplication>

#include "core/json/EnumTexts.h"
#include "engine/Console.h"
#include "engine/scene/SceneManager.h"

template <class T>
class SingletonBehaviour : public SceneComponent {
 public:
  // Made when there is none yet. Null from the moment that it is destroyed or the program quits.
  static T* Instance() {
    const QString name = enum_detail::ToQString(enum_detail::TypeName<T>());
    if (isShuttingDown_) {
      Console::Warning(
          QStringLiteral("[Singleton] Instance '%1' already destroyed. Returning null.").arg(name));
      return nullptr;
    }
    if (!instance_) {
      auto* const object = new SceneObject;
      object->setObjectName(name);
      object->AddComponent<T>();
    }
    return static_cast<T*>(instance_);
  }

 protected:
  void OnCreate() override {
    if (instance_) return Destroy();
    instance_ = this;
    Object()->setParent(SceneManager::RootLayer());
    Object()->setParentItem(SceneManager::RootLayer());
    QObject::connect(qApp, &QCoreApplication::aboutToQuit, Object(), [this] { OnApplicationQuit(); });
  }
  virtual void OnApplicationQuit() { isShuttingDown_ = true; }
  void OnDestroy() override {
    if (instance_ != this) return;
    instance_ = nullptr;
    isShuttingDown_ = true;
  }

 private:
  static inline SingletonBehaviour* instance_ = nullptr;
  static inline bool isShuttingDown_ = false;
};
