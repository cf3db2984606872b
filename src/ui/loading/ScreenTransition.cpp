/*
 * Plays one wipe per loading: PlayerAnimator picks a variant and covers the screen, and
 * StopAnimator opens the same one again, found through PreviousIndex. SetData has to come first,
 * because the callbacks it stores run at the end of each half.
 */
#include "ui/loading/ScreenTransition.h"

#include <QRandomGenerator>
#include <numeric>

namespace {

constexpr int kDialDelayMilliseconds = 500;

}  // namespace

REGISTER_COMPONENT(ScreenTransition);

void ScreenTransition::SetData(std::function<void()> previousEnd, std::function<void()> finalEnd) {
  previousEndAction_ = std::move(previousEnd);
  finalEndAction_ = std::move(finalEnd);
  ProgressDialAnimator->setVisible(false);
  for (ScreenTransition_Wipe* wipe : WipeAnimators.All()) wipe->Object()->SetActive(false);
}

void ScreenTransition::PlayerAnimator() {
  PreviousIndex = GetNextIndex();
  Playing().Object()->SetActive(true);
  Playing().Cover(previousEndAction_);
  dialDelay_ =
      Clock::Instance().After(kDialDelayMilliseconds, [this] { ProgressDialAnimator->setVisible(true); });
}

int ScreenTransition::GetNextIndex() {
  // With three variants the pool holds 0, 1 and 2 in random order and is used up from the back. A
  // new round may begin with the variant that ended the last.
  if (indexPool_.empty()) {
    indexPool_.resize(WipeAnimators.All().size());
    std::iota(indexPool_.begin(), indexPool_.end(), 0);
    std::shuffle(indexPool_.begin(), indexPool_.end(), *QRandomGenerator::global());
  }
  const int index = indexPool_.back();
  indexPool_.pop_back();
  return index;
}

void ScreenTransition::StopAnimator() {
  dialDelay_.Cancel();
  ProgressDialAnimator->setVisible(false);
  Playing().Uncover([this] { FinalEnd(); });
}

void ScreenTransition::FinalEnd() {
  Playing().Object()->SetActive(false);
  finalEndAction_();
}
