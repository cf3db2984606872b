#include "start/ScreenFit.h"

#include <QEvent>
#include <QGuiApplication>
#include <QScreen>

ScreenFit::ScreenFit(QWindow* window) : QObject(window), window_(window) {
  // There the screen is smaller than a phone, and nobody sees it.
  if (QGuiApplication::platformName() == u"offscreen") return;
  window->installEventFilter(this);
  connect(window, &QWindow::screenChanged, this, &ScreenFit::Fit);
  Fit();
}

bool ScreenFit::eventFilter(QObject* watched, QEvent* event) {
  // Only when it comes to the screen the window has its frame.
  if (event->type() == QEvent::Expose) Fit();
  return QObject::eventFilter(watched, event);
}

void ScreenFit::Fit() {
  if (!window_->screen()) return;
  const QMargins frame = window_->frameMargins();
  const QSize room = window_->screen()->availableSize().shrunkBy(frame);
  window_->setMinimumSize(window_->minimumSize().boundedTo(room));
  if (window_->windowState() == Qt::WindowNoState) window_->resize(window_->size().boundedTo(room));
}
