#pragma once

// The base of every full-screen window: it knows the canvases that the window is drawn on and puts them on
// one drawing layer, so that windows opened later cover windows opened earlier.

#include "engine/scene/CanvasItem.h"
#include "engine/scene/SceneComponent.h"

class BaseCanvasWnd : public SceneComponent {
 public:
  // Gathered by the first SetLayer: the window's own canvas first, then the active ones inside.
  std::vector<QPointer<CanvasItem>> CanvasList;

  // One canvas takes the order; several keep theirs relative to each other by adding it.
  void SetLayer(int sortingOrder);
};
