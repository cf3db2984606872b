#pragma once

// WebP bytes as pictures, decoded on a worker.

#include "engine/Task.h"
#include "engine/scene/PictureDecoding.h"
#include "engine/scene/PictureItem.h"

namespace WebpReader {

// Fails when the bytes don't decode.
Task<QImage> WebpBytes2Texture2D(const QByteArray& bytes);
// Decodes an animated WebP, which then repeats for ever, whatever the file says. Gives no frames for bytes
// that hold none.
Task<Animation> WebpBytes2Texture2DList(const QByteArray& bytes);
// Shows the frames over and over, until the item is destroyed or given another picture.
Task<> PlayAnimateTask(Animation lst, PictureItem* image);

}  // namespace WebpReader
