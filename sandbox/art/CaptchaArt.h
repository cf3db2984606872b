#pragma once

// The pictures of captchas, new for every one.

#include <QImage>

struct SliderPuzzle {
  QImage Background;
  // As high as the background, so that the piece slides at the height of its gap.
  QImage Piece;
  int GapX = 0;
};

SliderPuzzle PaintSliderPuzzle();
QImage PaintLetters(const QString& letters);
