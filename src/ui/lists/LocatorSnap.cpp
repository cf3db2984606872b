#include "ui/lists/LocatorSnap.h"

#include "engine/scene/ItemRegistry.h"
#include "ui/lists/ScrollerEX.h"

REGISTER_ITEM(LocatorSnap, "LocatorSnap");

namespace {

constexpr double kGlideSeconds = 0.3;

// The places in the view at which the snap looks for a row, as fractions of its length: at rest, and for each
// direction.
constexpr double kLookedFor[] = {0.5, 0.1, 0.9};
constexpr double kGoesTo[] = {0.5, 0, 1};

}  // namespace

void LocatorSnap::OnEndDragDragSnap(const PointerEvent&) {
  const double part = kLookedFor[List->Loop ? Direction : Center];
  SettleOn(EntryAt(List->ScrollPosition() + part * List->Along(List->InnerSize())));
}

void LocatorSnap::JumpToDataIndex(int dataIndex, std::function<void()>) {
  if (MaxDataElements == 0) return;
  SettleOn(std::clamp(dataIndex, 0, MaxDataElements - 1) + (List->Loop ? MaxDataElements : 0));
}

void LocatorSnap::SettleOn(int entry) {
  const int dataIndex = entry % MaxDataElements;
  const double part = kGoesTo[List->Loop ? Direction : Forward];
  SelectCellIndex = entry;
  Select(dataIndex);
  List->JumpTo(dataIndex, {.ScrollerOffset = part, .CellOffset = part, .Seconds = kGlideSeconds});
}
