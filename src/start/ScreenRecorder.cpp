#include "start/ScreenRecorder.h"

#include <QBuffer>

#include "engine/storage/AtomicFile.h"

namespace {

constexpr int kRestMilliseconds = 400;
// How much of the screen has to change for a new picture. A blinking cursor or a ticking clock changes less.
constexpr double kLeastChangedShare = 0.004;

bool Differs(const QImage& one, const QImage& other) {
  if (one.size() != other.size()) return true;
  qint64 changed = 0;
  for (int y = 0; y < one.height(); ++y) {
    const auto* const left = reinterpret_cast<const QRgb*>(one.constScanLine(y));
    const auto* const right = reinterpret_cast<const QRgb*>(other.constScanLine(y));
    for (int x = 0; x < one.width(); ++x) changed += left[x] != right[x];
  }
  return static_cast<double>(changed) > kLeastChangedShare * one.width() * one.height();
}

}  // namespace

ScreenRecorder::ScreenRecorder(QQuickWindow* window, const QString& folder)
    : QObject(window), window_(window), folder_(folder) {
  connect(window, &QQuickWindow::afterAnimating, this,
          [this] { rest_ = Clock::Instance().After(kRestMilliseconds, [this] { Record(); }); });
}

void ScreenRecorder::Record() {
  const QImage screen = window_->grabWindow().convertToFormat(QImage::Format_RGB32);
  rest_.Cancel();  // taking the picture may have drawn a frame
  if (PopupProcess::EventType() != PlayEventType::None) greetingsHeld_.reset();
  if (screen.isNull() || !Differs(screen, last_)) return;
  last_ = screen;
  QBuffer file;
  screen.save(&file, "PNG");
  AtomicFile::WriteLater(
      folder_.filePath(QStringLiteral("run-%1.png").arg(++count_, 3, 10, QLatin1Char('0'))), file.data());
}
