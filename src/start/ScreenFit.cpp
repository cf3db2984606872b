#include "start/ScreenFit.h"

#include <qpa/qplatformscreen.h>
#include <qpa/qplatformwindow.h>
#include <qpa/qwindowsysteminterface.h>

#include <QGuiApplication>
#include <QResizeEvent>
#include <QScreen>

namespace {

// How many of the window's own pixels a unit takes. Under Wayland it is always one.
qreal ScaleOf(const QScreen& screen) {
  return screen.devicePixelRatio() / screen.handle()->devicePixelRatio();
}

}  // namespace

ScreenFit::ScreenFit(QWindow* window) : QObject(window), window_(window), first_(window->size()) {
  // There the screen is smaller than a phone, and nobody sees it.
  if (QGuiApplication::platformName() == u"offscreen") return;
  window->installEventFilter(this);
  connect(window, &QWindow::screenChanged, this, &ScreenFit::FollowScreen);
  FollowScreen();
}

bool ScreenFit::eventFilter(QObject* watched, QEvent* event) {
  const QEvent::Type type = event->type();
  if (type == QEvent::Resize) reported_ = static_cast<QResizeEvent*>(event)->size();
  // Only when it comes to the screen the window has its frame. One that leaves it would be brought back, and
  // one that leaves the full screen may not have its own size yet.
  const bool isExposed = window_->isExposed();
  const bool comes = isExposed && !wasExposed_;
  wasExposed_ = isExposed;
  const bool mayTakeSize = due_ && (type == QEvent::Resize || type == QEvent::WindowStateChange);
  if (comes || (isExposed && mayTakeSize)) Fit();
  return QObject::eventFilter(watched, event);
}

void ScreenFit::FollowScreen() {
  disconnect(geometry_);
  const QScreen* const screen = window_->screen();
  if (!screen) return;
  scale_ = ScaleOf(*screen);
  // Queued: only after the signal the screen tells its size in the new units.
  geometry_ = connect(screen, &QScreen::geometryChanged, this, &ScreenFit::TakeScale, Qt::QueuedConnection);
  Fit();
}

// The window has kept its pixels, into which another number of units fits now. Qt doesn't tell it.
void ScreenFit::TakeScale() {
  const qreal scale = ScaleOf(*window_->screen());
  if (std::exchange(scale_, scale) == scale) return;
  const bool fillsScreen = window_->windowStates() & (Qt::WindowMaximized | Qt::WindowFullScreen);
  if (!due_) due_ = fillsScreen ? first_ : reported_ == reduced_ ? whole_ : reported_;
  if (const QPlatformWindow* const native = window_->handle())
    QWindowSystemInterface::handleGeometryChange(window_, native->geometry());
  if (window_->isExposed()) Fit();
}

void ScreenFit::Fit() {
  const QSize room = window_->screen()->availableSize().shrunkBy(window_->frameMargins());
  window_->setMinimumSize(window_->minimumSize().boundedTo(room));
  if (window_->windowState() != Qt::WindowNoState) return;
  const QSize wanted = std::exchange(due_, {}).value_or(window_->size());
  const QSize fitting = wanted.boundedTo(room);
  if (fitting != wanted) {
    whole_ = wanted;
    reduced_ = fitting;
  }
  if (fitting != window_->size()) window_->resize(fitting);
}
