#pragma once

// A server's picture at the width of its slot, as the pages of activities show it. It goes with the slot, or
// with PictureSlot::Clear. Nothing in the client calls it.

#include <functional>

#include "ui/pictures/PictureSlot.h"

namespace ActivityPictures {

// All optional. None runs for a load that a later one has replaced, or whose slot is gone.
struct Steps {
  std::function<void()> LocalImage;  // puts the built-in picture in place of one that can't be had
  std::function<void(bool)> ShowLoading;
  std::function<void()> CallBack;  // the attempt is over, either way
};

void GetActivityTexture2D(PictureSlot* targetImage, const QString& imgeUrl, Steps steps = {});

}  // namespace ActivityPictures
