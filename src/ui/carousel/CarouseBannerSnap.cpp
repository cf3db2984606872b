/*
 * Measures a drag against the page where it began and glides to a whole page, so that one drag
 * moves by one page at most. Pages are counted along the strip and become data indices only for
 * the callback.
 */
#include "ui/carousel/CarouseBannerSnap.h"

#include "ui/lists/ScrollerEX.h"

void CarouseBannerSnap::OnBeginDragSnap(const PointerEvent&) {
  startPage_ = NearestPage();
}

void CarouseBannerSnap::OnEndDragDragSnap(const PointerEvent& event) {
  const double way = List->Along(event.Moved());
  // From page 2 with a trigger of 50, a way of -80 leads to page 3, 80 to page 1, and 30 back to
  // 2.
  const int page = startPage_ + (way < -TriggerOffset) - (way > TriggerOffset);
  // A strip that doesn't loop stops the glide at its ends.
  const double position = page * PageStep();
  List->ScrollTo(List->IsHorizontal() ? QPointF(position, 0) : QPointF(0, position), List->SnapTweenTime);
  if (ActOnEndDrag) ActOnEndDrag(DataIndexOf(page));
}

double CarouseBannerSnap::PageStep() const {
  return MaxDataElements > 0 ? List->GetCellViewSize(0) + List->Spacing : 0;
}

int CarouseBannerSnap::NearestPage() const {
  const double step = PageStep();
  return step > 0 ? qRound(List->Along(List->Offset()) / step) : 0;
}

int CarouseBannerSnap::DataIndexOf(int page) const {
  const int count = std::max(1, MaxDataElements);
  // With five banners in a loop, page -1 is index 4 and page 6 is index 1; without a loop they
  // become 0 and 4.
  return List->Loop ? (page % count + count) % count : std::clamp(page, 0, count - 1);
}
