#pragma once

// Turns bytes into pictures, in formats that draw without conversion. A huge one comes smaller, so that none
// eats the memory. Slow: for worker threads.

#include <QByteArray>
#include <QImage>
#include <vector>

struct PictureFrame {
  QImage Picture;  // of the whole canvas
  int DelayMilliseconds = 0;
};

struct Animation {
  std::vector<PictureFrame> Frames;
  int LoopCount = 0;  // 0 repeats for ever
};

// Null when the bytes hold no picture, or only the beginning of one. Of an animation its first frame.
QImage DecodePicture(const QByteArray& bytes);

// While one lives, nothing holds a picture, and what is being decoded ends soon: for the program's end.
class DecodingHalt {
 public:
  DecodingHalt();
  ~DecodingHalt();
  DecodingHalt(const DecodingHalt&) = delete;
  DecodingHalt& operator=(const DecodingHalt&) = delete;
};

// Without frames where DecodePicture gives null. A still picture is one frame.
Animation DecodeAnimation(const QByteArray& bytes);
