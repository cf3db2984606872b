/*
 * Waits for a picture from PngOrWebplToTexture and puts it into an item. The Load with a zoom mode
 * wraps that mode in a size function and hands over to the other Load. That one takes a ticket,
 * waits, and shows the picture only if the item still exists and no later load has begun on it.
 */
#include "ui/pictures/RemoteTexture.h"

#include "engine/Guard.h"
#include "engine/scene/SceneObject.h"
#include "ui/pictures/PictureSlot.h"
#include "ui/pictures/PngOrWebplToTexture.h"

namespace RemoteTexture {
namespace {

void Tell(const Report& report, bool value) {
  if (report) Guarded("a report on a picture", [&] { report(value); });
}

bool Show(PictureItem& image, const QImage& picture, const CustomSize& customSize) {
  // The size function is the caller's and may throw; callBack then gets false, and showLoading is
  // still ended.
  try {
    if (customSize) {
      customSize(image.size(), image, picture);
    } else {
      Place(image, picture, ZoomMode::Original);
    }
    image.setVisible(true);
    return true;
  } catch (...) {
    Console::Error("RemoteTexture Load Fail - Msg: " + DescribeError(std::current_exception()));
    return false;
  }
}

}  // namespace

Task<> Load(PictureItem* targetImage, QString imgeUrl, ZoomMode zoomMode, Report showLoading,
            Report callBack) {
  return Load(
      targetImage, std::move(imgeUrl), std::move(showLoading),
      [zoomMode](QSizeF, PictureItem& image, const QImage& picture) { Place(image, picture, zoomMode); },
      std::move(callBack));
}

Task<> Load(QPointer<PictureItem> targetImage, QString imgeUrl, Report showLoading, CustomSize customSize,
            Report callBack) {
  if (!targetImage) co_return;
  // Taken before the wait, so that a load begun on the item meanwhile makes this one stale.
  const auto ticket = targetImage->BeginLoad();
  Tell(showLoading, true);
  const QImage picture = co_await PngOrWebplToTexture::LoadTexture(imgeUrl);
  const auto isThere = [&] { return !SceneObject::IsGone(targetImage); };
  if (isThere() && ticket.IsLatest()) {
    if (picture.isNull()) Console::Warning("RemoteTexture Load Warning - texture is null. " + imgeUrl);
    Tell(callBack, !picture.isNull() && Show(*targetImage, picture, customSize));
  }
  // Asked again, because callBack may have destroyed the item.
  if (isThere()) Tell(showLoading, false);
}

void Place(PictureItem& image, const QImage& picture, ZoomMode zoomMode) {
  const QSizeF own = picture.size();
  QSizeF size = image.size();
  // A picture of 200 x 100 in an item 50 wide becomes 50 / 200 * 100 = 25 high. The picture must
  // not be null, as its width is the divisor; Load sorts that out before.
  if (zoomMode == ZoomMode::ByRectWidth) size.setHeight(size.width() / own.width() * own.height());
  if (zoomMode == ZoomMode::ByRectHeight) size.setWidth(size.height() / own.height() * own.width());
  if (zoomMode == ZoomMode::Original) size = own;
  // The size first, so that no copy is prepared for the former one.
  if (zoomMode != ZoomMode::Fill) image.setSize(size);
  image.SetImage(picture);
}

void RelaseTexture(PictureItem* image) {
  if (!image) return;
  if (auto* const slot = qobject_cast<PictureSlot*>(image)) {
    slot->Clear();
  } else if (image->Source().isEmpty()) {
    image->SetImage({});
  } else if (image->HasPicture()) {
    // Nobody uses this ticket: it only makes a load that is still on its way stale.
    image->BeginLoad();
  }
}

}  // namespace RemoteTexture
