#include "ui/BaseCanvasWnd.h"

#include "engine/Console.h"

void BaseCanvasWnd::SetLayer(int sortingOrder) {
  if (CanvasList.empty()) {
    for (CanvasItem* canvas : CanvasItem::AllIn(Object())) {
      if (canvas->isVisible()) CanvasList.emplace_back(canvas);
    }
  }
  if (CanvasList.empty()) return Console::Error(QStringLiteral("[Fail] BaseWnd Can't found Canvas."));
  const bool single = CanvasList.size() == 1;
  for (const auto& canvas : CanvasList) {
    if (canvas) canvas->SetSortingOrder(single ? sortingOrder : canvas->SortingOrder() + sortingOrder);
  }
}
