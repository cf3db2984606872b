#pragma once

// Shows the frames of an animation in a picture item, each for its own time. It sleeps between frames,
// and ends when the item is destroyed or given another picture.

#include <functional>
#include <optional>

#include "engine/Clock.h"
#include "engine/LatestCall.h"
#include "engine/scene/PictureDecoding.h"

class PictureItem;

class FramePlayer {
 public:
  // No frame is shorter than one of the display's.
  static constexpr int kShortestMilliseconds = 16;

  FramePlayer() = default;
  FramePlayer(const FramePlayer&) = delete;
  FramePlayer& operator=(const FramePlayer&) = delete;

  // Shows the first frame and stands still.
  void Rewind(PictureItem* image, Animation animation);
  // Lets the frames go on or holds them.
  void SetRunning(bool isRunning);
  // Lets go of the frames; the item keeps the one it shows.
  void Clear() { Rewind(nullptr, {}); }

  size_t Index() const { return index_; }

  // Runs when an animation that doesn't repeat for ever has ended; its last frame stays.
  std::function<void()> Ended;

 private:
  void Wait();
  void Advance();
  void Show();

  PictureItem* image_ = nullptr;
  std::optional<LatestCall::Ticket> turn_;
  Animation animation_;
  size_t index_ = 0;
  int loops_ = 0;
  bool isRunning_ = false;
  ClockTimer next_;
};
