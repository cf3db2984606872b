#pragma once

// A picture of the wheel that the operator has chosen, still or a GIF.

#include "ui/UIComponent.h"
#include "ui/pictures/GifImage.h"
#include "ui/pictures/PictureSlot.h"

class RecommendRoulettePicture : public UIComponent {
 public:
  // Loads the picture. The action runs once, whether that came or not.
  void Load(const QString& address, Action settle);

 private:
  Task<> LoadGif(QString address);
  void Settle(bool isShown);

  Action settle_;
  Part<PictureSlot> still_{this, "Still"};
  Part<GifImage> gif_{this, "Gif"};
  Property<bool> isShown_{this, "shown"};
};
