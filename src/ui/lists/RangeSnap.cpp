/*
 * Remembers the pointer's place and the entry at the view's start when a drag begins, and jumps to
 * a neighbouring entry when it ends.
 */
#include "ui/lists/RangeSnap.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/ScrollerEX.h"

REGISTER_ITEM(RangeSnap, "RangeSnap");

void RangeSnap::OnBeginDragSnap(const PointerEvent& event) {
  dragStart_ = event.Position;
  entry_ = EntryAt(List->ScrollPosition());
}

void RangeSnap::OnEndDragDragSnap(const PointerEvent& event) {
  const double way = List->Along(event.Position - dragStart_);
  // With a TriggerOffset of 50, a drag of +60 goes from entry 4 to 3, one of -60 to 5, and one of
  // 40 stays.
  const int entry = entry_ + (way > TriggerOffset ? -1 : way < -TriggerOffset ? 1 : 0);
  SelectCellIndex = List->Loop && entry < 0 ? static_cast<int>(List->PostIndex.size()) - 1 : entry;
  JumpToDataIndex(List->Loop ? (entry + MaxDataElements) % MaxDataElements : entry, {});
}

void RangeSnap::JumpToDataIndex(int dataIndex, std::function<void()>) {
  if (MaxDataElements == 0) return;
  dataIndex = std::clamp(dataIndex, 0, MaxDataElements - 1);
  Select(dataIndex);
  List->JumpTo(dataIndex, {.Seconds = IsAnimated ? SnapTweenTime : 0});
}
