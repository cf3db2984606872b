/*
 * Binds a component's property to an item of its template and checks the type then, so that later
 * reads and writes can go by name alone.
 */
#include "engine/scene/Property.h"

#include <QMetaProperty>

bool PropertyBase::Take(QQuickItem* item) {
  const QMetaObject& meta = *item->metaObject();
  const QMetaProperty found = meta.property(meta.indexOfProperty(property_));
  const bool takesAnything = found.metaType() == QMetaType::fromType<QVariant>();
  // A QVariant property (QML's var) passes unchecked, because it holds a value of whatever type T
  // is.
  if (!found.isValid() || !(takesAnything || QMetaType::canConvert(type_, found.metaType()))) {
    throw std::runtime_error(std::string(meta.className()) + " has no property " + property_ + " for " +
                             type_.name());
  }
  item_ = item;
  return true;
}

QQuickItem& PropertyBase::Item() const {
  if (!item_ || !IsOwnerAlive()) ThrowGone();
  return *item_;
}

void PropertyBase::Write(const QVariant& value) const {
  Item().setProperty(property_, value);
}

QVariant PropertyBase::Read() const {
  return Item().property(property_);
}
