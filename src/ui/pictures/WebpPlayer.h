#pragma once

// Plays a list of frames in a picture item while it can be seen. It belongs to the item and goes with it.

#include <QObject>

#include "ui/pictures/FramePlayer.h"

class WebpPlayer : public QObject {
  Q_OBJECT

 public:
  // Takes the place of the list that the item played before. Any other picture given to the item ends it.
  static void SetData(PictureItem& rawImage, Animation list);

 private:
  WebpPlayer(PictureItem& rawImage, Animation list);

  FramePlayer player_;
};
