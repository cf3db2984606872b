#pragma once

// A property of a component's template, by which C++ says what holds and the template how that looks:
//
//   Property<bool> IsSelected{this, "selected"};          // of the component's own object
//   Property<int> Medal{this, "LevelMedal", "level"};     // of the part with that object name
//
// Like a missing part, a property that is missing or can't take a T is an error when the template is made.

#include "engine/scene/SceneComponent.h"

class PropertyBase : public PartBase {
 protected:
  PropertyBase(SceneComponent* owner, const char* partName, const char* name, QMetaType type)
      : PartBase(owner, partName, Need::Required), property_(name), type_(type) {}

  void Write(const QVariant& value) const;
  QVariant Read() const;

 private:
  bool Take(QQuickItem* item) override;
  bool IsBound() const override { return item_; }
  QQuickItem& Item() const;

  const char* property_;
  QMetaType type_;
  QPointer<QQuickItem> item_;
};

template <class T>
class Property final : public PropertyBase {
 public:
  Property(SceneComponent* owner, const char* name) : Property(owner, nullptr, name) {}
  Property(SceneComponent* owner, const char* partName, const char* name)
      : PropertyBase(owner, partName, name, QMetaType::fromType<T>()) {}

  void Set(const T& value) const { Write(QVariant::fromValue(value)); }
  T Get() const { return Read().template value<T>(); }
};
