/*
 * Derives the panel's position, height and visibility from one number, openness_, together with
 * the side and the sidebar's own size. OpenView runs a tween over that number, and changes of
 * side, panel, width or size go straight to Place, so a resize in the middle of a slide is taken
 * in at once.
 */
#include "ui/menus/UISidebar.h"

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(UISidebar, "UISidebar");

namespace {

void ReportNoPanel() {
  Console::Error(QStringLiteral("[Fail] SidebarMainContainer is null."));
}

}  // namespace

void UISidebar::OpenView(bool isOpen, Completed completedAction) {
  if (!panel_) return ReportNoPanel();
  // isOpen_ holds the state that was asked for, not the one reached, so asking twice during a
  // slide neither restarts it nor runs the second action.
  if (std::exchange(isOpen_, isOpen) == isOpen) return;
  // Starts from the present openness, so turning back doesn't jump: closing from 0.4 stands at 0.2
  // half way.
  const auto step = [this, from = openness_, isOpen, completedAction](double way) {
    openness_ = std::lerp(from, isOpen ? 1.0 : 0.0, way);
    Place();
    if (way == 1 && completedAction) completedAction(isOpen);
  };
  // The default rate of 10 gives 0.1 seconds; a rate of 0 or less gives a duration of 0 instead of
  // a division by zero.
  slide_.Start(AnimRate > 0 ? 1 / AnimRate : 0, step, Ease::Linear);
}

void UISidebar::SetPostion(bool isLeft) {
  // While the template is still loading, the side may be set before the panel, so that is no error
  // yet.
  if (!panel_ && isComponentComplete()) return ReportNoPanel();
  isLeft_ = isLeft;
  Place();
}

void UISidebar::SetSidebarMainContainer(QQuickItem* panel) {
  // Otherwise a change of the old panel's width would still call Place.
  if (panel_) panel_->disconnect(this);
  panel_ = panel;
  if (panel) connect(panel, &QQuickItem::widthChanged, this, &UISidebar::Place);
  Place();
}

void UISidebar::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  Place();
}

void UISidebar::Place() {
  if (!panel_) return;
  const double inside = openness_ * panel_->width();
  // With a sidebar 1000 wide, a panel of 200 and openness 0.25, inside is 50: x is -150 on the
  // left and 950 on the right.
  panel_->setPosition({isLeft_ ? inside - panel_->width() : width() - inside, 0});
  panel_->setHeight(height());
  panel_->setVisible(openness_ > 0);
  Q_EMIT Moved();
}
