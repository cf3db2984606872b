#pragma once

// Puts a remote picture into a plain picture item and sizes the item by it. The item keeps what it shows
// until the new picture is there. When it is destroyed meanwhile, nobody is called back; when it is given
// another picture, only showLoading is.

#include <QPointer>
#include <functional>

#include "engine/scene/PictureItem.h"

namespace RemoteTexture {

enum class ZoomMode {
  ByRectWidth,   // the width stays, the height follows the picture
  ByRectHeight,  // the height stays
  Fill,          // the size stays
  Original,      // the picture's own size
};

using Report = std::function<void(bool)>;
// Has to put the picture into the item, and may size it.
using CustomSize = std::function<void(QSizeF sizeBefore, PictureItem& image, const QImage& picture)>;

// The address is absolute. These never fail; the item becomes visible when its picture has come.
Task<> Load(PictureItem* targetImage, QString imgeUrl, ZoomMode zoomMode, Report showLoading = {},
            Report callBack = {});
Task<> Load(QPointer<PictureItem> targetImage, QString imgeUrl, Report showLoading, CustomSize customSize,
            Report callBack);

// Shows a picture that is at hand.
void Place(PictureItem& image, const QImage& picture, ZoomMode zoomMode);

// Lets go of the remote picture, also of one that is still on its way. A picture of the template stays.
void RelaseTexture(PictureItem* image);

}  // namespace RemoteTexture
