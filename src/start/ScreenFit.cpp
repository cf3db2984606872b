#include "start/ScreenFit.h"

#include <qpa/qplatformscreen.h>
#include <qpa/qplatformwindow.h>
#include <qpa/qwindowsysteminterface.h>

#include <QGuiApplication>
#include <QResizeEvent>
#include <QScreen>

namespace {

// How many of the window's native pixels one unit of its size takes. Under Wayland it is always one.
qreal ScaleOf(const QScreen& screen) {
  return screen.devicePixelRatio() / screen.handle()->devicePixelRatio();
}

}  // namespace

ScreenFit::ScreenFit(QWindow* window) : QObject(window), window_(window), first_(window->size()) {
  // The offscreen platform's screen is smaller than a phone, and nobody sees it, so nothing is fitted to it.
  if (QGuiApplication::platformName() == u"offscreen") return;
  window->installEventFilter(this);
  connect(window, &QWindow::screenChanged, this, &ScreenFit::FollowScreen);
  FollowScreen();
}

bool ScreenFit::eventFilter(QObject* watched, QEvent* event) {
  const QEvent::Type type = event->type();
  if (type == QEvent::Resize) reported_ = static_cast<QResizeEvent*>(event)->size();
  // A window is fitted when it appears on the screen, as it has no frame before. One that disappears would be
  // brought back, and one that leaves the full screen may not have its own size yet.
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
  // The connection is queued, because the screen tells its size in the new units only after the signal.
  geometry_ = connect(screen, &QScreen::geometryChanged, this, &ScreenFit::TakeScale, Qt::QueuedConnection);
  Fit();
}

// Follows a change of the desktop's scale. The window keeps its pixels, into which another number of units
// then fits, and Qt doesn't tell the window.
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
