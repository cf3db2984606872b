#include "ui/BaseCanvasWnd.h"

#include "engine/Console.h"

namespace {

void Gather(QQuickItem* item, std::vector<QPointer<CanvasItem>>& canvases) {
  if (!item->isVisible()) return;
  if (auto* canvas = qobject_cast<CanvasItem*>(item)) canvases.emplace_back(canvas);
  const auto children = item->childItems();
  for (QQuickItem* child : children) Gather(child, canvases);
}

}  // namespace

void BaseCanvasWnd::SetLayer(int sortingOrder) {
  if (CanvasList.empty()) Gather(Object(), CanvasList);
  if (CanvasList.empty()) return Console::Error(QStringLiteral("[Fail] BaseWnd Can't found Canvas."));
  const bool single = CanvasList.size() == 1;
  for (const auto& canvas : CanvasList) {
    if (canvas) canvas->SetSortingOrder(single ? sortingOrder : canvas->SortingOrder() + sortingOrder);
  }
}
