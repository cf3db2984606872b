#pragma once

// Moves a value over time: step gets the way done, from 0 to 1 and eased, once a frame and at the end
// exactly 1.

#include <functional>
#include <memory>

#include "engine/Task.h"

enum class Ease { Linear, Out, OutQuad, OutQuint, InOut, OutBack };

double Eased(Ease ease, double way);

// Ends when the way is done. An error of a step ends it with that error, so a movement on an object that is
// gone stops by itself.
Task<> Animate(double seconds, std::function<void(double)> step, Ease ease = Ease::Out);
