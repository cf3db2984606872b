#pragma once

// One of the operator's pictures of the wheel, still or a GIF.

#include "ui/UIComponent.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/PictureSlot.h"

class RecommendRoulettePicture : public UIComponent {
 public:
  // The action runs once, whether the picture came or not.
  void Load(const QString& address, Action settle);

 private:
  Task<> LoadGif(QString address);
  void Settle(bool isShown);

  Action settle_;
  Part<PictureSlot> still_{this, "Still"};
  Part<GifImage> gif_{this, "Gif"};
  Property<bool> isShown_{this, "shown"};
};
