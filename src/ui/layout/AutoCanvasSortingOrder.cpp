/*
 * Shifts the sorting orders of the canvases in one object by a common amount, which keeps their
 * order among themselves. The lift above a root canvas also runs on creation; the shift out of
 * negative orders waits for a call.
 */
#include "ui/layout/AutoCanvasSortingOrder.h"

#include "engine/Console.h"

REGISTER_COMPONENT(AutoCanvasSortingOrder);

void AutoCanvasSortingOrder::RecalculateCanvasSortingOrder(const CanvasItem* rootCanvas) {
  if (!rootCanvas) rootCanvas = CanvasItem::Around(Object());
  if (!rootCanvas) rootCanvas = qobject_cast<CanvasItem*>(Object());
  if (!rootCanvas) return;
  const QVariant startOffset = Object()->property("startOffset");
  // Taken before the loop, which may change the root canvas too. Order 5 without a startOffset
  // gives 6, so a canvas at 2 goes to 8.
  const int shift = rootCanvas->SortingOrder() + (startOffset.isValid() ? startOffset.toInt() : 1);
  for (CanvasItem* canvas : CanvasItem::AllIn(Object()))
    canvas->SetSortingOrder(canvas->SortingOrder() + shift);
}

void AutoCanvasSortingOrder::ResetSortOrder() {
  const std::vector<CanvasItem*> canvases = CanvasItem::AllIn(Object());
  int lowest = 0;
  // Orders -3, 0 and 2 become 0, 3 and 5.
  for (const CanvasItem* canvas : canvases) lowest = std::min(lowest, canvas->SortingOrder());
  if (lowest == 0) return Console::Info(QStringLiteral("No automatic adjustment required"));
  Console::Info(QStringLiteral("Min Sort Order : %1").arg(lowest));
  for (CanvasItem* canvas : canvases) {
    canvas->SetSortingOrder(canvas->SortingOrder() - lowest);
    Console::Info(QStringLiteral("%1, %2").arg(canvas->objectName()).arg(canvas->SortingOrder()));
  }
}
