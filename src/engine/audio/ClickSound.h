#pragma once

#include <functional>

// Plays the sound of a tapped button. Silent until the lobby sets it.
inline std::function<void()> PlayClickSound;
