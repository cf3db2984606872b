#pragma once

// A SceneComponent is the C++ half of a template's object: it is made from the registry when the template is
// created. Its public fields of type Part are bound to the template's objects by object name.
//
// Hooks run in this order: OnCreate, OnEnable, (the opener's set-up), OnStart before the first frame,
// OnDisable, OnDestroy. For steps on each frame subscribe to Clock::EachFrame while something moves.

#include <QPointer>
#include <QString>
#include <functional>
#include <memory>
#include <stdexcept>
#include <vector>

#include "engine/Event.h"
#include "engine/scene/SceneObject.h"

class PartBase {
 public:
  PartBase(const PartBase&) = delete;
  PartBase& operator=(const PartBase&) = delete;
  virtual ~PartBase() = default;

 protected:
  enum class Need { Required, Optional };
  // A Part without a name stands for the component's own object.
  PartBase(SceneComponent* owner, const char* name, Need need);

  // False when the item is of another kind.
  virtual bool Take(QQuickItem* item) = 0;
  virtual bool IsBound() const = 0;
  virtual bool TakesMany() const { return false; }
  [[noreturn]] void ThrowGone() const;
  bool IsOwnerAlive() const;

 private:
  friend class SceneComponent;
  SceneComponent* owner_;
  const char* name_;
  Need need_;
};

class SceneComponent : public std::enable_shared_from_this<SceneComponent> {
 public:
  SceneComponent() = default;
  SceneComponent(const SceneComponent&) = delete;
  SceneComponent& operator=(const SceneComponent&) = delete;
  virtual ~SceneComponent() = default;

  // The object that carries this component; throws ObjectGone once it is destroyed.
  SceneObject* Object() const;
  bool IsAlive() const { return object_ && !object_->IsDestroyed(); }
  bool IsEnabled() const { return enabled_; }
  // Destroys the object with everything in it.
  void Destroy();

 protected:
  virtual void OnCreate() {}
  virtual void OnEnable() {}
  virtual void OnStart() {}
  virtual void OnDisable() {}
  virtual void OnDestroy() {}

  // Ends the subscription when the object is destroyed, which may be long before the component goes.
  void Keep(Subscription subscription) { kept_.push_back(std::move(subscription)); }

 private:
  friend class SceneObject;
  friend class PartBase;
  void BindParts();

  QPointer<SceneObject> object_;
  std::vector<PartBase*> parts_;
  std::vector<Subscription> kept_;
  bool enabled_ = false;
  bool started_ = false;
};

namespace scene_detail {

// Gives an object as the wanted type, be that an item or the component that the item carries.
template <class T>
struct Link {
  static constexpr bool kIsComponent = std::is_base_of_v<SceneComponent, T>;

  std::conditional_t<kIsComponent, std::weak_ptr<T>, QPointer<T>> Target;

  static Link To(QQuickItem* item) {
    if constexpr (kIsComponent) {
      auto* object = qobject_cast<SceneObject*>(item);
      return {object ? object->template FindComponent<T>() : std::shared_ptr<T>()};
    } else {
      return {qobject_cast<T*>(item)};
    }
  }
  T* Get() const {
    if constexpr (kIsComponent) {
      const auto component = Target.lock();
      return component && component->IsAlive() ? component.get() : nullptr;
    } else {
      if constexpr (std::is_base_of_v<SceneObject, T>) {
        if (Target && Target->IsDestroyed()) return nullptr;
      }
      return Target.data();
    }
  }
};

}  // namespace scene_detail

inline constexpr struct OptionalPart {
} Optional;

// A part of a component's template: Part<TextItem> TitleText{this, "TitleText"}; It reads as absent from the
// moment that the part or the component's own object is destroyed; using an absent one raises ObjectGone.
template <class T>
class Part final : public PartBase {
 public:
  Part(SceneComponent* owner, const char* name) : PartBase(owner, name, Need::Required) {}
  Part(SceneComponent* owner, const char* name, OptionalPart) : PartBase(owner, name, Need::Optional) {}

  T* Get() const { return IsOwnerAlive() ? link_.Get() : nullptr; }
  explicit operator bool() const { return Get() != nullptr; }
  T* operator->() const {
    T* const target = Get();
    if (!target) ThrowGone();
    return target;
  }
  T& operator*() const { return *operator->(); }

 private:
  bool Take(QQuickItem* item) override {
    link_ = scene_detail::Link<T>::To(item);
    return link_.Get() != nullptr;
  }
  bool IsBound() const override { return link_.Get() != nullptr; }

  scene_detail::Link<T> link_;
};

// All parts of one object name, in the order of the template.
template <class T>
class PartList final : public PartBase {
 public:
  PartList(SceneComponent* owner, const char* name) : PartBase(owner, name, Need::Required) {}
  PartList(SceneComponent* owner, const char* name, OptionalPart) : PartBase(owner, name, Need::Optional) {}

  std::vector<T*> All() const {
    std::vector<T*> found;
    if (!IsOwnerAlive()) return found;
    for (const auto& link : links_) {
      if (T* const target = link.Get()) found.push_back(target);
    }
    return found;
  }

 private:
  bool Take(QQuickItem* item) override {
    auto link = scene_detail::Link<T>::To(item);
    if (!link.Get()) return false;
    links_.push_back(std::move(link));
    return true;
  }
  bool IsBound() const override { return !links_.empty(); }
  bool TakesMany() const override { return true; }

  std::vector<scene_detail::Link<T>> links_;
};

// The registry in which templates find their components by name. Register a component beside its class with
// REGISTER_COMPONENT(Name);
namespace ComponentRegistry {

using Maker = std::shared_ptr<SceneComponent> (*)();

bool Add(const char* name, Maker maker);
std::shared_ptr<SceneComponent> Make(const QString& name);  // null for an unknown name

}  // namespace ComponentRegistry

#define REGISTER_COMPONENT(Type)                                                \
  [[maybe_unused]] static const bool registered##Type = ComponentRegistry::Add( \
      #Type, []() -> std::shared_ptr<SceneComponent> { return std::make_shared<Type>(); })
