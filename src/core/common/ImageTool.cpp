/*
 * Moves pictures between QImage and Base64 text through a PNG in memory, and converts or scales
 * them with QImage's own functions.
 */
#include "core/common/ImageTool.h"

#include <QBuffer>

#include "engine/scene/PictureDecoding.h"

QString ImageTool::Texture2DToBase64(const QImage& texture) {
  QBuffer png;
  texture.save(&png, "PNG");
  return QString::fromLatin1(png.data().toBase64());
}

QImage ImageTool::Base64ToSprite(const QString& base64Str) {
  // Takes what follows the last comma, or the whole text if there is none:
  // "data:image/png;base64,iVBO" leaves "iVBO".
  return DecodePicture(QByteArray::fromBase64(base64Str.section(u',', -1).toLatin1()));
}

QImage ImageTool::TextureToTexture2D(const QImage& texture) {
  return texture.convertToFormat(QImage::Format_RGBA8888);
}

void ImageTool::Resize(QImage& texture, int targetX, int targetY, Qt::TransformationMode filter) {
  // Smooth scaling may change the pixel format, so the result is converted back to the one that
  // texture still has here.
  texture = texture.scaled(targetX, targetY, Qt::IgnoreAspectRatio, filter).convertToFormat(texture.format());
}
