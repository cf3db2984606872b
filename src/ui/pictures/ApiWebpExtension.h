#pragma once

// Sends an operation that was created for a picture and decodes the reply, past the disk cache. Only a path
// that ends in "webp" can be an animation. Nothing in the client calls it.

#include "core/api/ApiOperation.h"
#include "engine/scene/PictureDecoding.h"
#include "engine/scene/PictureItem.h"

namespace ApiWebpExtension {

// A WebP that doesn't decode fails the task; any other picture is null then.
Task<QImage> GetTexture2D(ApiOperation::Pointer apiOperation);
Task<Animation> GetTexture2DList(ApiOperation::Pointer apiOperation);
// Plays the frames in the item. False when there were none, or the item was given something else meanwhile.
Task<bool> SetRawImage(ApiOperation::Pointer apiOperation, PictureItem* rawImage);

}  // namespace ApiWebpExtension
