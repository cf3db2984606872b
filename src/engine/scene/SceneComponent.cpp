/*
 * Connects components with the items of their templates. Each part enters itself in its owner's
 * list when it is constructed; BindParts later walks the item tree and offers each part the items
 * of its name. A required part that finds none is a runtime_error at that point, while use after
 * the object has gone raises ObjectGone. The registry at the end makes components from their
 * names.
 */
#include "engine/scene/SceneComponent.h"

#include <QHash>

#include "engine/Mistake.h"

PartBase::PartBase(SceneComponent* owner, const char* name, Need need)
    : owner_(owner), name_(name), need_(need) {
  owner->parts_.push_back(this);
}

bool PartBase::IsOwnerAlive() const {
  return owner_->IsAlive();
}

void PartBase::ThrowGone() const {
  // An absent part is reported as a mistake only while the owner lives. Code that outlasts its
  // object just gets the exception.
  if (IsOwnerAlive()) Mistake::Report(QStringLiteral("%1 is used but absent").arg(QString::fromUtf8(name_)));
  throw ObjectGone(QStringLiteral("%1 is gone or absent").arg(QString::fromUtf8(name_)));
}

SceneObject* SceneComponent::Object() const {
  if (!IsAlive()) throw ObjectGone(QStringLiteral("the object of a component is gone"));
  return object_;
}

void SceneComponent::Destroy() {
  if (IsAlive()) object_->Destroy();
}

void SceneComponent::BindParts() {
  // The units inside have components and parts of their own: their roots can be bound, their insides can't.
  std::vector<QQuickItem*> open = {object_};
  std::vector<QQuickItem*> reachable;
  while (!open.empty()) {
    QQuickItem* const item = open.back();
    open.pop_back();
    if (item != object_) reachable.push_back(item);
    const auto* unit = SceneObject::Of(item);
    // The root of such a unit is already in the list; only its children are left out.
    if (item != object_ && unit && !unit->components_.empty()) continue;
    const auto children = item->childItems();
    // The stack is emptied from its back, so children go on in reverse to come off in template
    // order. This decides which of several namesakes a single part gets, and the order within a
    // PartList.
    for (auto child = children.rbegin(); child != children.rend(); ++child) open.push_back(*child);
  }
  for (PartBase* part : parts_) {
    if (!part->name_) {
      part->Take(object_);
      continue;
    }
    const QString name = QString::fromUtf8(part->name_);
    for (QQuickItem* item : reachable) {
      // An item with the right name but of the wrong kind is passed over, and the search goes on.
      if (item->objectName() == name && part->Take(item) && !part->TakesMany()) break;
    }
    if (!part->IsBound() && part->need_ == PartBase::Need::Required) {
      throw std::runtime_error("the template of " + object_->componentName_.toStdString() +
                               " lacks its part " + part->name_);
    }
  }
}

namespace ComponentRegistry {

namespace {

QHash<QString, Maker>& Makers() {
  // REGISTER_COMPONENT calls Add while statics are initialised, in no fixed order between files. A
  // static inside the function exists from the first call on.
  static QHash<QString, Maker> makers;
  return makers;
}

}  // namespace

bool Add(const char* name, Maker maker) {
  Makers().insert(QString::fromUtf8(name), maker);
  return true;
}

std::shared_ptr<SceneComponent> Make(const QString& name) {
  const Maker maker = Makers().value(name);
  return maker ? maker() : nullptr;
}

}  // namespace ComponentRegistry
