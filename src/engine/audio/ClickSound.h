#pragma once

#include <functional>

// What every button plays at a tap; silent until the lobby sets it.
inline std::function<void()> PlayClickSound;
