/*
 * Encodes a text with libqrencode and paints the modules into an image, one pixel each, before
 * enlarging it.
 */
#include "wallet/payment/QrCode.h"

#include <qrencode.h>

#include <memory>

QImage QrCode::Draw(const QString& text) {
  constexpr int kMargin = 1;
  constexpr int kModulePixels = 12;
  const std::unique_ptr<QRcode, decltype(&QRcode_free)> code(
      QRcode_encodeString(text.toUtf8().constData(), 0, QR_ECLEVEL_M, QR_MODE_8, 1), QRcode_free);
  if (!code) return {};

  // The smallest code has 21 modules a side: with both margins that makes 23, and 276 pixels after
  // scaling by 12.
  const int side = code->width + 2 * kMargin;
  QImage modules(side, side, QImage::Format_RGB32);
  modules.fill(Qt::white);
  for (int index = 0; index < code->width * code->width; ++index) {
    // Only the lowest bit of a module's byte tells its colour. The other bits describe its role in
    // the code.
    const bool isDark = code->data[index] & 1;
    if (isDark)
      modules.setPixelColor(kMargin + index % code->width, kMargin + index / code->width, Qt::black);
  }
  // By default Qt scales without smoothing, which keeps the modules' edges sharp.
  return modules.scaled(modules.size() * kModulePixels);
}
