#pragma once

// A Pulse for something that has several movements (RandomClips in QML): after each rest "randomClip" is
// drawn anew, from 1 to "clips" or from those that "randomID" lists ("2,4").

#include "ui/motion/PulseItem.h"

class RandomAniClipConditions : public PulseItem {
  Q_OBJECT
  Q_PROPERTY(int clips MEMBER randomTotal_)
  Q_PROPERTY(QString randomID MEMBER randomID)
  Q_PROPERTY(int randomClip READ Clip NOTIFY ClipChanged)

 public:
  using PulseItem::PulseItem;

  QString randomID;

  int Clip() const { return randInd_; }
  // Drops the running clip or rest, and begins a new clip.
  void RestartAnimation() { Rewind(); }
  // One of the numbers in the list, chosen at random. Absent when it holds none.
  std::optional<int> GetRandomValue() const;

 Q_SIGNALS:
  void ClipChanged();

 protected:
  void OnBeat() override;

 private:
  int randomTotal_ = 1;
  int randInd_ = 1;
};
