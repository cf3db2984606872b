/*
 * Loads the language's atlas and the skin's atlases into members of the one shared instance and
 * looks sprites up in them by name. The language's atlas is asked first, then the skin's in the
 * order of the table below. The functions that exchange lists of sprites all go through this
 * lookup, so they find nothing until the atlases are loaded.
 */
#include "app/SkinChangSystem.h"

#include "core/assets/AssetsLoad.h"
#include "core/common/BuildConfigData.h"
#include "data/PreferenceData.h"
#include "localization/MessageLibrary.h"
#include "ui/Skin.h"
#include "ui/pictures/UIImageUrlLoading.h"

namespace {

// The skin's atlases, in the order in which they are searched.
constexpr std::pair<const char*, SpriteAtlas SkinChangSystem::*> kSkinAtlases[] = {
    {"CommonSkinAtlas", &SkinChangSystem::CommonSkinAtlas},
    {"PopupSkinAtlas", &SkinChangSystem::PopupSkinAtlas},
    {"WindowSkinAtlas", &SkinChangSystem::WindowSkinAtlas},
    {"RouletteWndAtlas", &SkinChangSystem::RouletteWndAtlas},
    {"BottomLayerAtlas", &SkinChangSystem::BottomLayerAtlas},
};

std::vector<Sprite> Exchanged(std::vector<Sprite> sprites, bool byLanguage) {
  for (Sprite& sprite : sprites) {
    const auto [isLanguage, found] = SkinChangSystem::GetAtlasSprite(sprite.Name);
    // A name in both the language's and a skin's atlas counts as the language's, so an exchange by
    // skin leaves that sprite alone.
    if (found && isLanguage == byLanguage) sprite = found;
  }
  return sprites;
}

}  // namespace

void SkinChangSystem::SetUseSkin(VersionInfo::Skin skin) {
  BuildConfigData::BuildConfig().UseSkin = skin;
  PreferenceData::SetUseSkin(skin);
  // The new skin is stored and the old one compared in one step. Choosing the current skin again
  // still writes the settings above, but skips the recolouring. When the two calls below run, the
  // new skin is already in place.
  if (std::exchange(VersionSetup::Version.UseSkin, skin) == skin) return;
  MessageLibrary::Instance().InitializeDefaultTextColor();
  Skin::Instance().Refresh();
}

Task<> SkinChangSystem::DownloadLanguageAtlasConfigDataAsync() {
  const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
  LanguagAtlas = co_await DownloadAtlasAsync(language + QLatin1String("_TitleAtlas"));
}

Task<> SkinChangSystem::DownloadThemeAtlasConfigDataAsync() {
  for (const auto& atlas : kSkinAtlases) {
    SpriteAtlas loaded = co_await DownloadAtlasAsync(QLatin1String(atlas.first));
    // Each member keeps its former atlas until the load of the next one has ended.
    this->*atlas.second = std::move(loaded);
  }
}

// The load is never released: whoever took a sprite may show it at any later time.
Task<SpriteAtlas> SkinChangSystem::DownloadAtlasAsync(QString name) {
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<SpriteAtlas>(name);
  // Made once and never deleted, so the handles aren't destroyed when the process ends, either.
  static auto* const kept = new std::vector<AssetHandle>;
  kept->push_back(loaded.AsyncHandle);
  if (!loaded.IsSuccess) Console::Warning(QStringLiteral("Not Load Atlas : ") + name);
  co_return loaded.Assets;
}

Task<std::optional<FontAsset>> SkinChangSystem::DownloadFontAsync(QString name) {
  const auto loaded = co_await AssetsLoad::LoadAssetsAsync<FontAsset>(name);
  loaded.AsyncHandle.Release();
  if (!loaded.IsSuccess) co_return std::nullopt;
  co_return loaded.Assets;
}

SkinChangSystem::AtlasSprite SkinChangSystem::GetAtlasSprite(QString spriteName) {
  // A copied object's name still finds its sprite: "Star(Clone)" is looked up as "Star".
  spriteName.remove(QLatin1String("(Clone)"));
  const SkinChangSystem& atlases = Instance();
  if (const Sprite sprite = atlases.LanguagAtlas.GetSprite(spriteName)) return {true, sprite};
  for (const auto& [key, atlas] : kSkinAtlases) {
    if (const Sprite sprite = (atlases.*atlas).GetSprite(spriteName)) return {false, sprite};
  }
  return {};
}

SkinChangSystem::AtlasSprite SkinChangSystem::GetAtlasSprite(const SpriteAtlas& atlas,
                                                             const QString& spriteName) {
  return {false, atlas.GetSprite(spriteName)};
}

// Everything other than Skin, All included, is exchanged by language.
std::vector<Sprite> SkinChangSystem::SetSwitchSprite(std::vector<Sprite> sprites, SwitchSpriteType type) {
  return type == SwitchSpriteType::Skin ? SetThemeSprite(std::move(sprites))
                                        : SetLanguageSprite(std::move(sprites));
}

Sprite SkinChangSystem::SetSwitchSprite(const Sprite& sprite, SwitchSpriteType type) {
  const std::vector<Sprite> exchanged = SetSwitchSprite(std::vector{sprite}, type);
  // SetThemeSprite drops an empty sprite, which leaves an empty list; the caller then gets back
  // what he passed in.
  return exchanged.empty() ? sprite : exchanged.front();
}

std::vector<Sprite> SkinChangSystem::SetLanguageSprite(std::vector<Sprite> sprites) {
  return Exchanged(std::move(sprites), true);
}

std::vector<Sprite> SkinChangSystem::SetThemeSprite(std::vector<Sprite> sprites) {
  // Empty sprites go first, each with an error in the log, so the result can be shorter than the
  // input and positions can shift. SetLanguageSprite keeps the length.
  std::erase_if(sprites, [](const Sprite& sprite) {
    if (!sprite) Console::Error(QStringLiteral("[Fail] SetThemeSprite - Sprite[] found null."));
    return !sprite;
  });
  return Exchanged(std::move(sprites), false);
}

// With no match this is the address of an empty sprite.
QUrl SkinSpriteUrl(const QString& spriteName) {
  return SkinChangSystem::GetAtlasSprite(spriteName).Found.Url;
}
