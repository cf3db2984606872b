#pragma once

// WebP bytes as pictures, decoded on a worker.

#include "engine/Task.h"
#include "engine/scene/PictureDecoding.h"
#include "engine/scene/PictureItem.h"

namespace WebpReader {

// Fails when the bytes don't decode.
Task<QImage> WebpBytes2Texture2D(const QByteArray& bytes);
// Without frames when they don't. It repeats for ever, whatever the file says.
Task<Animation> WebpBytes2Texture2DList(const QByteArray& bytes);
// Shows the frames over and over, until the item is destroyed or given another picture.
Task<> PlayAnimateTask(Animation lst, PictureItem* image);

}  // namespace WebpReader
