/*
 * Looks up the source of ListenImage in bulurSprites and sets the entry of Sprites with the same
 * index. A source that is empty or already among Sprites stays.
 */
#include "ui/motion/changStopImage.h"

#include <QRandomGenerator>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(changStopImage, "StopImage");

void changStopImage::StopChangeImage() const {
  if (!ListenImage || Sprites.isEmpty()) return;
  const QUrl shown = ListenImage->Source();
  if (shown.isEmpty() || Sprites.contains(shown)) return;
  qsizetype index = bulurSprites.indexOf(shown);
  // A source that isn't listed, or has no partner at its index, gets a random one of Sprites.
  if (index < 0 || index >= Sprites.size()) index = QRandomGenerator::global()->bounded(Sprites.size());
  ListenImage->SetSource(Sprites[index]);
}
