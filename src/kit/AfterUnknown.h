#pragma once

#include "engine/Attempt.h"
#include "ui/loading/LoadingScope.h"

// After a write without an answer the figures beside its button are of before, and the next tap might pay
// again. Reads them anew, under the overlay and without a word. Where that gives none, `takeAway` ends the
// form, or shows them as unknown with a button that sends nothing:
//
//   const auto offer = co_await FiguresAfterUnknown([] { return GetOffer(); }, [this] { Close(); });
template <class Read, class TakeAway>
std::invoke_result_t<Read> FiguresAfterUnknown(Read read, TakeAway takeAway) {
  const LoadingScope loading;
  auto figures = co_await Quietly(read);
  if (!figures) takeAway();
  co_return figures;
}
