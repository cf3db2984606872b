#pragma once

// Pictures change with the skin and the language. Screens are built with the sprites of one design; each is
// exchanged, by its name, for the sprite of the current skin's or language's atlases.

#include <optional>
#include <vector>

#include "core/common/Singleton.h"
#include "core/common/VersionInfo.h"
#include "engine/Task.h"
#include "engine/assets/Assets.h"

class SkinChangSystem : public Singleton<SkinChangSystem> {
 public:
  enum class SwitchSpriteType { All = 0, Language = 1, Skin = 2 };
  struct AtlasSprite {
    bool IsLanguage = false;
    Sprite Found;  // empty when no atlas holds the name
  };

  // Each is empty until it is loaded, and when no host delivers it.
  SpriteAtlas LanguagAtlas;
  SpriteAtlas CommonSkinAtlas;
  SpriteAtlas PopupSkinAtlas;
  SpriteAtlas WindowSkinAtlas;
  SpriteAtlas RouletteWndAtlas;
  SpriteAtlas BottomLayerAtlas;

  // Makes it the skin of the rest of this process. Its pictures come with the next boot download.
  static void SetUseSkin(VersionInfo::Skin skin);

  // After the boot download. None of them fails.
  Task<> DownloadLanguageAtlasConfigDataAsync();
  Task<> DownloadThemeAtlasConfigDataAsync();
  static Task<SpriteAtlas> DownloadAtlasAsync(QString name);
  static Task<std::optional<FontAsset>> DownloadFontAsync(QString name);

  // The language's atlas goes before those of the skin.
  static AtlasSprite GetAtlasSprite(QString spriteName);
  static AtlasSprite GetAtlasSprite(const SpriteAtlas& atlas, const QString& spriteName);

  // A sprite that the atlases of that type don't hold stays as it is.
  static std::vector<Sprite> SetSwitchSprite(std::vector<Sprite> sprites, SwitchSpriteType type);
  static Sprite SetSwitchSprite(const Sprite& sprite, SwitchSpriteType type);
  static std::vector<Sprite> SetLanguageSprite(std::vector<Sprite> sprites);
  // Leaves out empty sprites.
  static std::vector<Sprite> SetThemeSprite(std::vector<Sprite> sprites);
};
