#pragma once

// Puts the sharp picture in the place of its blurred one (StopImage in QML) when what has rolled comes to a
// stop. Nothing in the client places it.

#include "engine/scene/PictureItem.h"

class changStopImage : public QQuickItem {
  Q_OBJECT
  Q_PROPERTY(QList<QUrl> sprites MEMBER Sprites)
  Q_PROPERTY(QList<QUrl> blurredSprites MEMBER bulurSprites)
  Q_PROPERTY(PictureItem* listenImage MEMBER ListenImage)

 public:
  using QQuickItem::QQuickItem;

  QList<QUrl> Sprites;
  QList<QUrl> bulurSprites;  // the blurred pictures, in the order of the sharp ones
  PictureItem* ListenImage = nullptr;

  // A picture that isn't known as blurred gives way to any sharp one.
  Q_INVOKABLE void StopChangeImage() const;
};
