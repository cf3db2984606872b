#pragma once

// SkinChangSystem changes pictures with the skin and the language. Screens are built with the sprites of one
// design; each is exchanged, by its name, for the sprite of the current skin's or language's atlases.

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

  // Each atlas is empty until it is loaded, and when no host delivers it.
  SpriteAtlas LanguagAtlas;
  SpriteAtlas CommonSkinAtlas;
  SpriteAtlas PopupSkinAtlas;
  SpriteAtlas WindowSkinAtlas;
  SpriteAtlas RouletteWndAtlas;
  SpriteAtlas BottomLayerAtlas;

  // Uses the skin for the rest of this process. Its pictures come with the next boot download.
  static void SetUseSkin(VersionInfo::Skin skin);

  // These load what the boot download has brought. None of them fails.
  Task<> DownloadLanguageAtlasConfigDataAsync();
  Task<> DownloadThemeAtlasConfigDataAsync();
  static Task<SpriteAtlas> DownloadAtlasAsync(QString name);
  // Nothing in the client calls it.
  static Task<std::optional<FontAsset>> DownloadFontAsync(QString name);

  // The sprite of that name: the language's if there is one, else the skin's.
  static AtlasSprite GetAtlasSprite(QString spriteName);
  static AtlasSprite GetAtlasSprite(const SpriteAtlas& atlas, const QString& spriteName);

  // These exchange sprites for those of the language or of the skin. A sprite that has no other stays as it
  // is. Nothing in the client calls them.
  static std::vector<Sprite> SetSwitchSprite(std::vector<Sprite> sprites, SwitchSpriteType type);
  static Sprite SetSwitchSprite(const Sprite& sprite, SwitchSpriteType type);
  static std::vector<Sprite> SetLanguageSprite(std::vector<Sprite> sprites);
  // Leaves out empty sprites.
  static std::vector<Sprite> SetThemeSprite(std::vector<Sprite> sprites);
};
