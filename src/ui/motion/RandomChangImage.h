#pragma once

// Gives one of "imageList" another of the "sprites" (RandomImages in QML), when an animation asks for it.
// Nothing in the client places it.

#include <QQmlListProperty>

#include "engine/scene/PictureItem.h"

class RandomChangImage : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QList<QUrl> sprites MEMBER Sprites)
  Q_PROPERTY(QQmlListProperty<PictureItem> imageList READ Images)

 public:
  using QQuickItem::QQuickItem;

  QList<QUrl> Sprites;
  QList<PictureItem*> ImageList;

  // Counts from 1 and goes round.
  Q_INVOKABLE void ChangeImage(int inputIndex) const;

 private:
  QQmlListProperty<PictureItem> Images() { return {this, &ImageList}; }
};
