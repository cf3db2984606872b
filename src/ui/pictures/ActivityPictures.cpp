/*
 * Loads a picture into a slot by one of two routes and reports the end through the optional steps.
 * An address that starts with "/fserver" is first tried without the loading step. If that fails,
 * the same address goes through the ordinary load, which turns the loading step on and off and can
 * ask for the built-in picture. A null slot or an empty address takes neither route and runs the
 * closing steps at once.
 */
#include "ui/pictures/ActivityPictures.h"

#include "engine/Console.h"

namespace ActivityPictures {
namespace {

void LoadImge(PictureSlot* image, const QString& url, const Steps& steps) {
  // Has to come before Load, which may run Done before it returns; otherwise the loading step
  // would end on true.
  if (steps.ShowLoading) steps.ShowLoading(true);
  const auto done = [image, steps](bool isShown) {
    if (isShown) image->setVisible(true);
    if (!isShown && steps.LocalImage) steps.LocalImage();
    if (steps.CallBack) steps.CallBack();
    if (steps.ShowLoading) steps.ShowLoading(false);
  };
  image->Load(
      url,
      {.PrefersWebp = url.endsWith(u".webp"), .Zoom = RemoteTexture::ZoomMode::ByRectWidth, .Done = done});
}

// The file server's pictures are tried quietly first.
void LoadCoverImage(PictureSlot* image, const QString& url, const Steps& steps) {
  // A failure leaves CallBack to the second load, so it runs once for both attempts.
  const auto done = [image, url, steps](bool isShown) {
    if (!isShown) {
      Console::Warning(QStringLiteral("[Exception] SetCoverImage - ") + url);
      return LoadImge(image, url, steps);
    }
    image->setVisible(true);
    if (steps.CallBack) steps.CallBack();
  };
  image->Load(url, {.Zoom = RemoteTexture::ZoomMode::ByRectWidth, .Done = done});
}

}  // namespace

void GetActivityTexture2D(PictureSlot* targetImage, const QString& imgeUrl, Steps steps) {
  if (targetImage && !imgeUrl.isEmpty())
    return (imgeUrl.startsWith(u"/fserver") ? LoadCoverImage : LoadImge)(targetImage, imgeUrl, steps);

  Console::Warning((targetImage ? targetImage->objectName() : QStringLiteral("Image is null.")) +
                   QStringLiteral(", Url: ") +
                   (imgeUrl.isEmpty() ? QStringLiteral("Url is null.") : imgeUrl));
  // An empty address fails in the slot, which drops its old picture and shows its fallback.
  if (targetImage) targetImage->Load({});
  if (steps.LocalImage) steps.LocalImage();
  if (steps.ShowLoading) steps.ShowLoading(false);
  if (steps.CallBack) steps.CallBack();
}

}  // namespace ActivityPictures
