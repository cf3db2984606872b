#pragma once

// Paints the pictures of captchas, each time new ones.

#include <QImage>

struct SliderPuzzle {
  QImage Background;
  // The piece, in a picture as high as the background, so that it slides at the height of its gap.
  QImage Piece;
  int GapX = 0;
};

SliderPuzzle PaintSliderPuzzle();
QImage PaintLetters(const QString& letters);
