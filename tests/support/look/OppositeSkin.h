#pragma once

// Puts a light skin on a window with a dark one, or the other way round, for as long as this object lives.
// Bindings follow by themselves. A colour that code took from the colour table is replaced by the other
// skin's colour of the same key. Web pages stay as they are.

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
  // A property whose value is a colour, or markup with colours.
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
