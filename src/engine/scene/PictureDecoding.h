#pragma once

// Turns bytes into pictures, in formats that draw without conversion. A huge one comes smaller, so that none
// eats the memory. Slow: for worker threads.

#include <QByteArray>
#include <QImage>
#include <vector>

struct PictureFrame {
  QImage Picture;  // the frame drawn on the whole canvas
  int DelayMilliseconds = 0;
};

struct Animation {
  std::vector<PictureFrame> Frames;
  int LoopCount = 0;  // 0 repeats for ever
};

// Null when the bytes hold no picture, or only the beginning of one. Of an animation its first frame.
QImage DecodePicture(const QByteArray& bytes);

// For the end of the program: while a DecodingHalt lives, nothing new is decoded, and what is being decoded
// ends soon.
class DecodingHalt {
 public:
  DecodingHalt();
  ~DecodingHalt();
  DecodingHalt(const DecodingHalt&) = delete;
  DecodingHalt& operator=(const DecodingHalt&) = delete;
};

// Decodes all frames; a still picture has one. Gives no frames for bytes that are no picture.
Animation DecodeAnimation(const QByteArray& bytes);
