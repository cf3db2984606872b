/*
 * Steps through an animation with one timer at a time: Show puts a frame in the item, Wait sets
 * the timer for its delay, and Advance picks the next frame and starts over.
 */
#include "ui/pictures/FramePlayer.h"

#include "engine/scene/PictureItem.h"

void FramePlayer::Rewind(PictureItem* image, Animation animation) {
  SetRunning(false);
  image_ = image;
  animation_ = std::move(animation);
  index_ = 0;
  loops_ = 0;
  if (!animation_.Frames.empty()) Show();
}

void FramePlayer::SetRunning(bool isRunning) {
  if (isRunning_ == isRunning) return;
  isRunning_ = isRunning;
  next_.Cancel();
  if (isRunning) Wait();
}

void FramePlayer::Wait() {
  const auto& frames = animation_.Frames;
  // A single frame with a loop count still waits, so that Ended runs.
  const bool isStill = frames.size() == 1 && animation_.LoopCount == 0;
  if (frames.empty() || isStill) return;
  next_ = Clock::Instance().After(std::max(kShortestMilliseconds, frames[index_].DelayMilliseconds),
                                  [this] { Advance(); });
}

void FramePlayer::Advance() {
  if (!turn_->IsLatest()) return Clear();
  const bool isLast = index_ + 1 == animation_.Frames.size();
  // With 3 frames and a LoopCount of 2, the indexes run 0, 1, 2, 0, 1, 2 and then end. A count of
  // 0 repeats for ever.
  if (isLast && animation_.LoopCount > 0 && ++loops_ >= animation_.LoopCount) {
    SetRunning(false);
    if (Ended) Ended();
    return;
  }
  index_ = isLast ? 0 : index_ + 1;
  Show();
  Wait();
}

void FramePlayer::Show() {
  image_->SetImage(animation_.Frames[index_].Picture);
  // Taken after SetImage, so that the player's own change doesn't pass for somebody else's.
  turn_ = image_->BeginLoad();
}
