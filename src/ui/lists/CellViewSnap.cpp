/*
 * Passes a list's drags to virtual hooks and then to the screen's actions, and keeps the selected
 * row. A subclass can pick the row in the hooks; Select records it and tells the screen.
 */
#include "ui/lists/CellViewSnap.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/ScrollerEX.h"

REGISTER_ITEM(CellViewSnap, "CellViewSnap");

namespace {

constexpr double kTolerance = 30;

}  // namespace

void CellViewSnap::OnBeginDrag(const PointerEvent& event) {
  if (IsDisableDragging) return;
  isDragging_ = true;
  SelectDataIndex = -1;
  OnBeginDragSnap(event);
  Tell(ActOnBeginDragSnap, event);
}

void CellViewSnap::OnDrag(const PointerEvent& event) {
  if (IsDisableDragging) return;
  OnDragSnap(event);
  Tell(ActOnDragSnap, event);
}

void CellViewSnap::OnEndDrag(const PointerEvent& event) {
  if (IsDisableDragging) return;
  // The exchange lets an end count once, and not without a begin.
  if (std::exchange(isDragging_, false) && MaxDataElements > 0) OnEndDragDragSnap(event);
  Tell(ActOnEndDragSnap, event);
}

void CellViewSnap::Tell(const DragAction& action, const PointerEvent& event) const {
  if (const DragAction kept = action) kept(event, SelectDataIndex, SelectCellIndex);
}

void CellViewSnap::JumpToDataIndex(int dataIndex, std::function<void()> completion) {
  Select(dataIndex, completion);
}

void CellViewSnap::Select(int dataIndex, const std::function<void()>& completion) {
  SelectDataIndex = dataIndex;
  if (const auto tell = ActOnJumpsSnap) Guarded("a snap", [&] { tell(dataIndex, LastSelectDataIndex); });
  if (completion) completion();
  // Updated last, so both callbacks still see the former row. It reads the field, not the
  // argument, so a selection made inside a callback counts.
  LastSelectDataIndex = SelectDataIndex;
}

int CellViewSnap::EntryAt(double position) const {
  const std::vector<double>& starts = List->PostIndex;
  // PostIndex has to ascend. With starts 0, 100 and 200, position 80 looks up 110 and yields entry
  // 1, while 60 looks up 90 and yields 0.
  const auto next = std::upper_bound(starts.begin(), starts.end(), position + kTolerance);
  return std::max(0, static_cast<int>(next - starts.begin()) - 1);
}
