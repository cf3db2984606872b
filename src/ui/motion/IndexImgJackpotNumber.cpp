/*
 * Registers the figure; QML fills its two lists through the header's properties.
 */
#include "ui/motion/IndexImgJackpotNumber.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(IndexImgJackpotNumber, "JackpotFigure");
