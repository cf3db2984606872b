/*
 * Works out a target place, scale and stacking order for each of three panels and then moves them
 * together in one tween. Places are measured from the parent's middle.
 */
#include "kit/wheel/Rotate.h"

REGISTER_COMPONENT(Rotate);

namespace {

constexpr double kSideDistance = 300;
constexpr double kSideScale = 0.5;

// How far a panel stands from the middle of its parent.
double Distance(const QQuickItem& panel) {
  // Negative on the left: a panel 100 wide at x 0 in a parent 400 wide gives -150.
  return panel.x() - (panel.parentItem()->width() - panel.width()) / 2;
}

}  // namespace

void Rotate::MoveRotate(int index, int lastIndex) {
  struct Way {
    QPointer<QQuickItem> Panel;
    double From;
    double To;
    double FromScale;
    double ToScale;
  };
  const std::vector<QQuickItem*> panels = RouletteRects.All();
  std::vector<Way> ways;
  const auto send = [&](int panel, double to, double scale, int order) {
    QQuickItem* const item = panels.at(panel);
    item->setZ(order);
    ways.push_back({item, Distance(*item), to, item->scale(), scale});
  };
  // The neighbour that is passed on the way lies above the other.
  const bool isNextAbove = (index < lastIndex) == (std::abs(index - lastIndex) == 1);
  send(index, 0, 1, 2);
  // Going from 0 to 1, panel 2 goes left at the bottom and panel 0, the former front, goes right
  // above it.
  send((index + 1) % 3, -kSideDistance, kSideScale, isNextAbove ? 1 : 0);
  send((index + 2) % 3, kSideDistance, kSideScale, isNextAbove ? 0 : 1);

  const auto step = [ways](double way) {
    for (const auto& [panel, from, to, fromScale, toScale] : ways) {
      // A panel can be destroyed while the tween runs; its pointer is then null.
      if (!panel) continue;
      panel->setX((panel->parentItem()->width() - panel->width()) / 2 + std::lerp(from, to, way));
      panel->setScale(std::lerp(fromScale, toScale, way));
    }
  };
  move_.Start(Duration, step, Ease::Linear);
}
