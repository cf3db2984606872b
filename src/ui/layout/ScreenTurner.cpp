/*
 * Makes a desktop window landscape by exchanging its width and height, and remembers it so that it
 * can be turned back.
 */
#include "ui/layout/ScreenTurner.h"

namespace {

void SwapSides(QWindow& window) {
  const QSize size = window.size().transposed();
  // Comes before the resize, since an old minimum height of 960 could stop a 540 x 960 window from
  // becoming 960 x 540.
  window.setMinimumSize(window.minimumSize().transposed());
  window.resize(size);
}

}  // namespace

void ScreenTurner::Turn(QWindow* window, ScreenOrientation mode) {
  if (mode == ScreenOrientation::Portrait) return TurnBack();
  if (!window || turned_ || window->width() > window->height() || window->windowState() != Qt::WindowNoState)
    return;
  turned_ = window;
  SwapSides(*window);
}

void ScreenTurner::TurnBack() {
  if (QWindow* const window = std::exchange(turned_, nullptr)) SwapSides(*window);
}
