#pragma once

// Pictures as Base64 and back, and small changes of them.

#include <QImage>
#include <QString>

namespace ImageTool {

// The picture as a PNG in Base64.
QString Texture2DToBase64(const QImage& texture);
// Reads a picture from bare Base64 or from a data address. Null for a text that holds none.
QImage Base64ToSprite(const QString& base64Str);
// A copy with 32-bit RGBA pixels.
QImage TextureToTexture2D(const QImage& texture);
// Keeps the format of the pixels.
void Resize(QImage& texture, int targetX, int targetY,
            Qt::TransformationMode filter = Qt::SmoothTransformation);

// Sets the opacity of an item that has a "color".
template <class Graphic>
Graphic* ChangeAlpha(Graphic* graphic, float newAlpha) {
  auto color = graphic->property("color").template value<QColor>();
  color.setAlphaF(newAlpha);
  graphic->setProperty("color", color);
  return graphic;
}

}  // namespace ImageTool
