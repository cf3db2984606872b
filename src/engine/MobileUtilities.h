#pragma once

// How much of the screen the soft keyboard takes: nothing while it is hidden, or where there is none. Text is
// typed into the field itself, so no input bar of the system adds to it. Nothing in the client calls it.

namespace MobileUtilities {

// The height of the screen keyboard in logical pixels.
int GetKeyboardHeight();
// The share of the screen that the keyboard covers, from 0 to 1.
double GetKeyboardHeightRatio();

}  // namespace MobileUtilities
