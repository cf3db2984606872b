/*
 * Adds speed times frame time to the texture offset of the parent picture, and does nothing under
 * a parent that isn't a PictureItem.
 */
#include "ui/motion/OffsetRawImageXY.h"

#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PictureItem.h"

REGISTER_ITEM(OffsetRawImageXY, "DriftingTexture");

void OffsetRawImageXY::Step(double seconds) {
  if (auto* const picture = qobject_cast<PictureItem*>(parentItem()))
    picture->SetTextureOffset(picture->TextureOffset() +
                              QPointF(SpeedX, SpeedY) * seconds * Speedbas * Spbas);
}
