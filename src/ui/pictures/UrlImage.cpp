/*
 * Shows either the picture or the placeholder: the picture's item is visible during the load, and
 * its end decides between the two.
 */
#include "ui/pictures/UrlImage.h"

void UrlImage::OnCreate() {
  ActivityImage->setVisible(false);
  NoneImageObj->setVisible(false);
}

void UrlImage::SetData(const QString& imgeUrl, std::function<void()> callback) {
  ActivityImage->setVisible(true);
  NoneImageObj->setVisible(false);
  // Dropped before Done copies it, so an empty address never calls back.
  if (imgeUrl.isEmpty()) callback = nullptr;
  ActivityImage->Load(imgeUrl,
                      {.Zoom = RemoteTexture::ZoomMode::ByRectWidth, .Done = [this, callback](bool isShown) {
                         ActivityImage->setVisible(isShown);
                         NoneImageObj->setVisible(!isShown);
                         if (callback) callback();
                       }});
}

REGISTER_COMPONENT(UrlImage);
