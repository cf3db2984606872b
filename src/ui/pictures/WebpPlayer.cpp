/*
 * Gives a picture item a player as its child, which runs the animation only while the item is
 * visible.
 */
#include "ui/pictures/WebpPlayer.h"

#include "engine/scene/PictureItem.h"

void WebpPlayer::SetData(PictureItem& rawImage, Animation list) {
  // The former player goes first, so two never drive one item.
  delete rawImage.findChild<WebpPlayer*>(QString(), Qt::FindDirectChildrenOnly);
  if (!list.Frames.empty()) new WebpPlayer(rawImage, std::move(list));
}

WebpPlayer::WebpPlayer(PictureItem& rawImage, Animation list) : QObject(&rawImage) {
  player_.Rewind(&rawImage, std::move(list));
  const auto follow = [this, &rawImage] { player_.SetRunning(rawImage.isVisible()); };
  connect(&rawImage, &QQuickItem::visibleChanged, this, follow);
  // The signal reports only changes, so the present state is applied once by hand.
  follow();
}
