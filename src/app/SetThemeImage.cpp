/*
 * Walks the object's whole item tree and passes each picture that has a source to Exchange, with
 * its file name stripped of folder and extension: "img/close.png" is looked up as "close". A
 * subclass can replace Exchange and keep the walk.
 */
#include "app/SetThemeImage.h"

#include <QFileInfo>

#include "app/SkinChangSystem.h"
#include "engine/scene/PictureItem.h"

REGISTER_COMPONENT(SetThemeImage);

void SetThemeImage::OnCreate() {
  ExchangeAll(Object());
}

void SetThemeImage::ExchangeAll(QQuickItem* item) {
  if (auto* const picture = qobject_cast<PictureItem*>(item); picture && !picture->Source().isEmpty())
    Exchange(*picture, QFileInfo(picture->Source().path()).completeBaseName());
  for (QQuickItem* child : item->childItems()) ExchangeAll(child);
}

void SetThemeImage::Exchange(PictureItem& picture, const QString& spriteName) {
  const auto [isLanguage, sprite] = SkinChangSystem::GetAtlasSprite(spriteName);
  if (!sprite) return;
  picture.SetSource(sprite.Url);
  // Only a language sprite brings its own size; a skin sprite fills the size already laid out.
  if (isLanguage) picture.setSize(sprite.Size);
}
