#pragma once

// LocalSwitchTheme does what SetThemeImage does, but with atlases that lie beside the template, for screens
// that show before any download:
//
//   property var themeLocalAtlas: ["Skin_BlueWhite", "Skin_RedBlack"]
//
// The first folder whose name contains the skin's is used; it has to hold every picture of the object.
// Nothing in the client places it.

#include "app/SetThemeImage.h"
#include "engine/assets/Assets.h"

class LocalSwitchTheme : public SetThemeImage {
 public:
  SpriteAtlas LocalSkinAtlas;

 protected:
  void OnCreate() override;
  void Exchange(PictureItem& picture, const QString& spriteName) override;
};
