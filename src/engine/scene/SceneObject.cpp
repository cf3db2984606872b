/*
 * Takes the components of an item tree through their hooks, from creation to destruction. Wake
 * makes, binds and creates them for a new tree; after that, visibility switches them on and off
 * through UpdateEnabled, and EndComponents takes them down, called by Destroy or the destructor.
 * UpdateEnabled does nothing before awake_ or after destroyed_ is set. Hooks run over a copy of
 * components_, because a hook may add components or destroy the object.
 */
#include "engine/scene/SceneObject.h"

#include "engine/Clock.h"
#include "engine/Guard.h"
#include "engine/scene/ButtonItem.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/Wishes.h"

namespace {

template <class Visit>
void VisitTree(QQuickItem* item, const Visit& visit) {
  visit(item);
  const auto children = item->childItems();
  for (QQuickItem* child : children) VisitTree(child, visit);
}

// Parents come before what is inside them; Wake walks the list backwards to reach the parts first.
std::vector<SceneObject*> ObjectsIn(QQuickItem* root) {
  std::vector<SceneObject*> objects;
  VisitTree(root, [&](QQuickItem* item) {
    if (auto* object = SceneObject::Of(item)) objects.push_back(object);
  });
  return objects;
}

}  // namespace

SceneObject::SceneObject(QQuickItem* parent) : QQuickItem(parent) {}

SceneObject::~SceneObject() {
  EndComponents();
}

void SceneObject::Wake(QQuickItem* root) {
  auto objects = ObjectsIn(root);
  // Waking a tree again must not give a living object its component twice.
  std::erase_if(objects, [](const SceneObject* object) { return object->awake_; });
  for (SceneObject* object : objects) {
    if (object->componentName_.isEmpty()) continue;
    auto component = ComponentRegistry::Make(object->componentName_);
    if (!component) throw std::runtime_error("unknown component " + object->componentName_.toStdString());
    component->object_ = object;
    object->components_.push_back(std::move(component));
  }
  // Binding starts only when the components of the whole tree exist, whatever the order of the
  // objects.
  for (SceneObject* object : objects) {
    for (const auto& component : object->components_) component->BindParts();
  }
  // Parts first, so that a component finds what it is made of ready.
  for (auto object = objects.rbegin(); object != objects.rend(); ++object) {
    const auto components = (*object)->components_;
    (*object)->awake_ = true;
    for (const auto& component : components) component->OnCreate();
  }
  for (auto object = objects.rbegin(); object != objects.rend(); ++object) (*object)->UpdateEnabled();
}

void SceneObject::Add(std::shared_ptr<SceneComponent> component) {
  component->object_ = this;
  components_.push_back(component);
  component->BindParts();
  component->OnCreate();
  awake_ = true;
  UpdateEnabled();
}

void SceneObject::UpdateEnabled() {
  if (!awake_ || destroyed_) return;
  const Wishes::NotByTap notByTap;
  const auto components = components_;
  const bool enabled = isVisible();
  for (const auto& component : components) {
    // A hook may destroy the object or change its visibility, which leads here again. So
    // destroyed_ is read anew on each turn, and enabled_ is set before the hook runs.
    if (component->enabled_ == enabled || destroyed_) continue;
    component->enabled_ = enabled;
    if (!enabled) {
      Guarded("disabling a component", [&] { component->OnDisable(); });
      continue;
    }
    Guarded("enabling a component", [&] { component->OnEnable(); });
    if (component->started_) continue;
    component->started_ = true;
    // OnStart waits for the clock and is asked for once in a component's life. The weak pointer
    // doesn't keep the component alive for it.
    Clock::Instance()
        .After(0,
               [weak = std::weak_ptr(component)] {
                 if (const auto starting = weak.lock(); starting && starting->IsAlive()) starting->OnStart();
               })
        .Detach();
  }
}

void SceneObject::SetSubject(const QString& subject) {
  if (std::exchange(subject_, subject) == subject) return;
  VisitTree(this, [](QQuickItem* item) {
    if (auto* const button = qobject_cast<ButtonItem*>(item)) button->ForgetName();
  });
}

void SceneObject::Destroy() {
  if (destroyed_) return;
  const auto objects = ObjectsIn(this);
  for (SceneObject* object : objects) object->EndComponents();
  // destroyed_ is set by now, so the change of visibility can't run the hooks again.
  setVisible(false);
  setParentItem(nullptr);
  deleteLater();
}

bool SceneObject::IsGone(const QQuickItem* item) {
  if (!item) return true;
  for (; item; item = item->parentItem()) {
    if (const auto* object = qobject_cast<const SceneObject*>(item); object && object->destroyed_)
      return true;
  }
  return false;
}

void SceneObject::EndComponents() {
  if (destroyed_) return;
  // Emptied first, so that a hook that leads here again finds nothing left to end.
  const auto components = std::exchange(components_, {});
  for (const auto& component : components) {
    if (std::exchange(component->enabled_, false)) {
      Guarded("disabling a component", [&] { component->OnDisable(); });
    }
    // Wake may have thrown before OnCreate ran; such an object gets no OnDestroy.
    if (awake_) Guarded("destroying a component", [&] { component->OnDestroy(); });
    component->kept_.clear();
  }
  destroyed_ = true;
  // The components live as long as the object, because one of them may have called this and still be running.
  connect(this, &QObject::destroyed, [components] {});
}

void SceneObject::itemChange(ItemChange change, const ItemChangeData& value) {
  QQuickItem::itemChange(change, value);
  // Qt reports this also when a parent is hidden or shown, which is how it reaches nested objects.
  if (change == ItemVisibleHasChanged) UpdateEnabled();
}
