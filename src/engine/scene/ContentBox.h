#pragma once

// An item that knows how far its shown children reach, for whatever takes its size from its content.

#include <QQmlListProperty>
#include <QQuickItem>

class ContentBox : public QQuickItem {
  Q_OBJECT

 public:
  explicit ContentBox(QQuickItem* owner);

  // Serves as the owner's default property, so that what a template puts into the owner lands in this box.
  QQmlListProperty<QObject> Data();
  QSizeF Extent() const;

 Q_SIGNALS:
  void ExtentChanged();

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;
};

// Columns, rows, grids and flows place their children only before a frame. This does it now, for code that
// has filled something and needs its size.
void LayOutNow(QQuickItem* root);
