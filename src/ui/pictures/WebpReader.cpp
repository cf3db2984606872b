#include "ui/pictures/WebpReader.h"

namespace WebpReader {

Task<QImage> WebpBytes2Texture2D(const QByteArray& bytes) {
  return OnWorker([bytes] {
    QImage picture = DecodePicture(bytes);
    if (picture.isNull()) throw std::runtime_error("Webp Load Error : InvalidData");
    return picture;
  });
}

Task<Animation> WebpBytes2Texture2DList(const QByteArray& bytes) {
  return OnWorker([bytes] { return Animation{DecodeAnimation(bytes).Frames}; });
}

}  // namespace WebpReader
