#pragma once

// Rotate slides three panels as a carousel: one stands in front, the others smaller at its sides. Its
// template gives the panels one object name:
//
//   SceneObject { component: "Rotate"
//     Roulette { objectName: "RouletteRects" } Roulette { objectName: "RouletteRects" } … }
//
// Nothing in the client places it.

#include "engine/Tween.h"
#include "engine/scene/SceneComponent.h"

class Rotate : public SceneComponent {
 public:
  PartList<QQuickItem> RouletteRects{this, "RouletteRects"};
  double Duration = 0.2;  // seconds

  // Brings a panel to the front. Both numbers are from 0 to 2; `lastIndex` is the panel that stood in front.
  void MoveRotate(int index, int lastIndex);

 private:
  Tween move_;
};
