#pragma once

#include "engine/Attempt.h"
#include "ui/loading/LoadingScope.h"

// FiguresAfterUnknown reads the figures beside a write's button anew when the write had no answer: by the old
// ones the player might pay again. The loading overlay shows meanwhile, and a failure isn't told. When there
// are no figures, `takeAway` closes the form, or shows them as unknown with a button that sends nothing:
//
//   const auto offer = co_await FiguresAfterUnknown([] { return GetOffer(); }, [this] { Close(); });
template <class Read, class TakeAway>
std::invoke_result_t<Read> FiguresAfterUnknown(Read read, TakeAway takeAway) {
  const LoadingScope loading;
  auto figures = co_await Quietly(read);
  if (!figures) takeAway();
  co_return figures;
}
