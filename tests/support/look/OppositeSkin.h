#pragma once

// While this lives, a window that wears a dark skin wears a light one, and the other way round. Bindings
// follow by themselves; a colour that code took from the table is exchanged for that of the same key. Web
// pages stay.

#include <QHash>
#include <QMetaProperty>
#include <QPointer>
#include <QQuickWindow>
#include <vector>

class OppositeSkin {
 public:
  explicit OppositeSkin(QQuickWindow& window);
  ~OppositeSkin();

 private:
  // A colour, or markup with colours.
  struct Painted {
    QPointer<QObject> Object;
    QMetaProperty Property;
    QVariant Own;
    QVariant Exchanged;
  };
  void Collect(QObject* object);
  QVariant Exchanged(const QVariant& value) const;

  QHash<QString, QString> ownTable_;
  QHash<QRgb, QColor> opposites_;
  std::vector<Painted> painted_;
};
