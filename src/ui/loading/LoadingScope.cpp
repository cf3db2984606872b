#include "ui/loading/LoadingScope.h"

#include "engine/Unasked.h"
#include "ui/loading/UILoading.h"

LoadingScope::LoadingScope(double timeoutSeconds) {
  UILoading* const overlay = UILoading::Current();
  if (!overlay || Unasked::IsNow()) return;
  overlay->Show(timeoutSeconds);
  hold_ = overlay->Hold();
}

LoadingScope LoadingScope::BlackMode() {
  if (UILoading* const overlay = UILoading::Current()) overlay->ShowBlackMode();
  UILoading* const shown = UILoading::Current();
  return LoadingScope(shown ? shown->Hold() : nullptr);
}
