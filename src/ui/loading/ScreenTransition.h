#pragma once

// The wipe of the loading overlay. Its variants play in a shuffled order, each once before any plays again.

#include "ui/loading/ScreenTransition_Wipe.h"

class ScreenTransition : public SceneComponent {
 public:
  Part<QQuickItem> ProgressDialAnimator{this, "ProgressDialAnimator"};
  PartList<ScreenTransition_Wipe> WipeAnimators{this, "WipeAnimators"};

  // previousEnd runs when the screen is covered, finalEnd when it is free again.
  void SetData(std::function<void()> previousEnd, std::function<void()> finalEnd);
  // The covering half, and the closing half.
  void PlayerAnimator();
  void StopAnimator();

  // The variant that plays or played last.
  int PreviousIndex = -1;

 protected:
  void OnDestroy() override { dialDelay_.Cancel(); }

 private:
  int GetNextIndex();
  ScreenTransition_Wipe& Playing() const { return *WipeAnimators.All().at(PreviousIndex); }
  void FinalEnd();

  std::function<void()> previousEndAction_;
  std::function<void()> finalEndAction_;
  std::vector<int> indexPool_;
  ClockTimer dialDelay_;
};
