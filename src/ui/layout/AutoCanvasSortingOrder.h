#pragma once

// Lifts the canvases of a unit above the canvas that it is put into, by its template's startOffset or by 1.
// Nothing in the client places it.

#include "engine/scene/CanvasItem.h"
#include "engine/scene/SceneComponent.h"

class AutoCanvasSortingOrder : public SceneComponent {
 public:
  // Adds the order of the root canvas, or of the nearest one around, to this canvas. Each call adds it again.
  void RecalculateCanvasSortingOrder(const CanvasItem* rootCanvas = nullptr);
  // Shifts all orders so that none is negative.
  void ResetSortOrder();

 protected:
  void OnCreate() override { RecalculateCanvasSortingOrder(); }
};
