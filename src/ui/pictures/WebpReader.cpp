/*
 * Decoding jobs run on a picture worker with their own copy of the bytes, so the caller's may go;
 * playing is a coroutine that shows a frame, waits, and checks its turn before the next.
 */
#include "ui/pictures/WebpReader.h"

#include "engine/Workers.h"
#include "ui/pictures/FramePlayer.h"

namespace WebpReader {

Task<> PlayAnimateTask(Animation lst, PictureItem* image) {
  if (!image || lst.Frames.empty()) co_return;
  for (size_t index = 0;; index = (index + 1) % lst.Frames.size()) {
    image->SetImage(lst.Frames[index].Picture);
    // Taken anew for each frame and asked after the wait, before the item is touched again.
    const auto turn = image->BeginLoad();
    co_await Delay(std::max(FramePlayer::kShortestMilliseconds, lst.Frames[index].DelayMilliseconds));
    if (!turn.IsLatest()) co_return;
  }
}

Task<QImage> WebpBytes2Texture2D(const QByteArray& bytes) {
  return OnPictureWorker([bytes] {
    QImage picture = DecodePicture(bytes);
    if (picture.isNull()) throw std::runtime_error("Webp Load Error : InvalidData");
    return picture;
  });
}

Task<Animation> WebpBytes2Texture2DList(const QByteArray& bytes) {
  return OnPictureWorker([bytes] { return Animation{DecodeAnimation(bytes).Frames}; });
}

}  // namespace WebpReader
