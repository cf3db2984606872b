#include "core/routines/VirtualProgress.h"

void VirtualProgress::UpdateProgress() {
  if (!value_) value_ = VirtualProgressStart;
  if (!VirtualProgressMaximumAllowed) VirtualProgressMaximumAllowed = VirtualProgressEnd;
  if (*value_ > *VirtualProgressMaximumAllowed) return Stop();
  value_ = std::min(*value_ + VirtualProgressIncrement, *VirtualProgressMaximumAllowed);
  // The next step is planned before the event is raised, because a handler may stop the run.
  next_ = Clock::Instance().After(std::max(1, qRound(VirtualProgressInterval * 1000)),
                                  [this] { UpdateProgress(); });
  OnProgressChange.Raise(static_cast<float>(*value_));
}
