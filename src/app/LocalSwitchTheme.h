#pragma once

// SetThemeImage for screens that show before any download, with atlases that lie beside the template:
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
