/*
 * Hands images on as PNG bytes and works out a scale from the implementation's screen size.
 */
#include "ui/floating/native/NativeFloatingButtonInterface.h"

#include <QBuffer>
#include <cmath>

void NativeFloatingButtonInterface::AddImageResource(const QString& key, const QImage& image) {
  QBuffer png;
  image.convertToFormat(QImage::Format_RGBA8888).save(&png, "PNG");
  AddImageResource(key, png.data());
}

double NativeFloatingButtonInterface::GetNativeScaleFactorSize(QSizeF screen,
                                                               double matchWidthOrHeight) const {
  const QSizeF native = GetNativeScreenSize();
  if (native.isNull() || screen.isEmpty()) return 1;
  // A native 1080 by 1920 over a screen of 540 by 1280 gives 2 at match 0, 1.5 at 1 and 1.75 at
  // 0.5.
  return std::lerp(native.width() / screen.width(), native.height() / screen.height(),
                   std::clamp(matchWidthOrHeight, 0.0, 1.0));
}
