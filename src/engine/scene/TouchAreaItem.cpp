/*
 * Makes the touch area known to the item registry as "TouchArea".
 */
#include "engine/scene/TouchAreaItem.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(TouchAreaItem, "TouchArea");
