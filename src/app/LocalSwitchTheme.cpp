/*
 * Exchanges an object's pictures for those of a local atlas chosen by the skin's name. The atlas
 * has to be read before the base class's OnCreate runs, because that walks the pictures and calls
 * Exchange, which draws on it.
 */
#include "app/LocalSwitchTheme.h"

#include <QQmlContext>
#include <QQmlFile>

#include "data/PreferenceData.h"
#include "engine/scene/PictureItem.h"

REGISTER_COMPONENT(LocalSwitchTheme);

void LocalSwitchTheme::OnCreate() {
  const QStringList atlases = Object()
                                  ->property("themeLocalAtlas")
                                  .toStringList()
                                  .filter(EnumExtensions::GetEnumName(PreferenceData::GetUseSkin()));
  // Without a folder for the skin, the pictures stay as they were.
  if (atlases.isEmpty()) return;
  const QUrl folder = qmlContext(Object())->resolvedUrl(atlases.first());
  LocalSkinAtlas = SpriteAtlas::Read({atlases.first(), QQmlFile::urlToLocalFileOrQrc(folder)});
  SetThemeImage::OnCreate();
}

void LocalSwitchTheme::Exchange(PictureItem& picture, const QString& spriteName) {
  picture.SetSource(LocalSkinAtlas.GetSprite(spriteName).Url);
}
