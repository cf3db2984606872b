#pragma once

// An object of a template that C++ knows: it names its component and can be destroyed from code.

#include <QQuickItem>
#include <memory>
#include <vector>

class SceneComponent;

class SceneObject : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QString component MEMBER componentName_)
  // Stops presses from reaching what lies below.
  Q_PROPERTY(bool shield MEMBER shield_)

 public:
  explicit SceneObject(QQuickItem* parent = nullptr);
  ~SceneObject() override;

  // Orders objects that were loaded by key as they were asked for: a later one has a higher number.
  int Turn = 0;

  // Activation is the item's visibility; it takes effect on the hooks of everything inside.
  void SetActive(bool active) { setVisible(active); }
  bool IsActive() const { return isVisible(); }
  bool IsShield() const { return shield_; }
  const QString& ComponentName() const { return componentName_; }
  // The subject of a row, such as the id of its reward. By it the row's buttons are told from those of other
  // rows, also when another object shows the same row later.
  const QString& Subject() const { return subject_; }
  void SetSubject(const QString& subject);

  // Destroys the object. From now on every reference to it and to its parts reads as absent.
  void Destroy();
  bool IsDestroyed() const { return destroyed_; }
  // Whether the object that this item belongs to was destroyed. The item itself lives on for a moment.
  static bool IsGone(const QQuickItem* item);

  template <class T>
  std::shared_ptr<T> FindComponent() const {
    for (const auto& component : components_) {
      if (auto found = std::dynamic_pointer_cast<T>(component)) return found;
    }
    return nullptr;
  }
  template <class T>
  T* GetComponent() const {
    return FindComponent<T>().get();
  }
  template <class T>
  T* AddComponent() {
    auto component = std::make_shared<T>();
    T* const added = component.get();
    Add(std::move(component));
    return added;
  }

  // Brings a new tree to life: makes its components, binds their parts and runs the first hooks. Throws when
  // a component is unknown or a required part is missing.
  static void Wake(QQuickItem* root);

  static SceneObject* Of(QQuickItem* item) { return qobject_cast<SceneObject*>(item); }

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  friend class SceneComponent;
  void Add(std::shared_ptr<SceneComponent> component);
  void UpdateEnabled();
  void EndComponents();

  QString componentName_;
  QString subject_;
  std::vector<std::shared_ptr<SceneComponent>> components_;
  bool shield_ = false;
  bool awake_ = false;
  bool destroyed_ = false;
};

// The item itself or the first of its parents that is a T; null when none is.
template <class T>
T* NearestItem(QQuickItem* item) {
  for (; item; item = item->parentItem()) {
    if (auto* const found = qobject_cast<T*>(item)) return found;
  }
  return nullptr;
}
