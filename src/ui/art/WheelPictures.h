#pragma once

// The layers of a prize wheel, all of one size but hub and pointer.

#include "ui/art/Easel.h"

namespace Art {

// The level is the number of slices. The first, a light one, begins at the top; they go on clockwise.
void WheelDisc(const Easel& e);
// Darkens all but the slice at the top.
void WheelSpot(const Easel& e);

// The level is the metal: 0 gold, 1 silver, 2 diamond.
void WheelRim(const Easel& e);
void WheelHub(const Easel& e);

// Lights every second lamp of the rim; turned by 15 degrees, the others.
void WheelLamps(const Easel& e);
// Points down.
void WheelPointer(const Easel& e);

}  // namespace Art
