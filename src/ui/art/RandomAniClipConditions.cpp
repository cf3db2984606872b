/*
 * On each beat it draws a clip number from 1 to randomTotal_ and announces it.
 */
#include "ui/art/RandomAniClipConditions.h"

#include <QRandomGenerator>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(RandomAniClipConditions, "RandomClips");

void RandomAniClipConditions::OnBeat() {
  randInd_ = 1 + QRandomGenerator::global()->bounded(std::max(1, randomTotal_));
  Q_EMIT ClipChanged();
}
