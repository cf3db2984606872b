/*
 * Turns packed sprites into glyphs placed by their pivots, and hangs further packs on the first as
 * fallbacks.
 */
#include "ui/fonts/device/SpriteAssetCreator.h"

SpriteAsset SpriteAssetCreator::CreateSdfSpriteAsset(const SpritePack& spritePack) {
  constexpr int kBelowBaseLine = 5;
  SpriteAsset asset{.SpriteSheet = spritePack.PackedTexture};
  for (const SpriteInfo& sprite : spritePack.Sprites) {
    const QRect& pixels = sprite.Pixels;
    // A sprite of 40 by 30 with its pivot at 0.5, 0.5 gets the offset -20, 10: half the height is
    // 15, less 5.
    const QPointF offset(-pixels.width() * sprite.Pivot.x(),
                         pixels.height() * sprite.Pivot.y() - kBelowBaseLine);
    asset.Glyphs.push_back({sprite.Name, pixels, offset, pixels.width()});
  }
  return asset;
}

std::optional<SpriteAsset> SpriteAssetCreator::CreateMergedSdfSpriteAsset(
    const std::vector<SpritePack>& spritePacks) {
  if (spritePacks.empty()) return std::nullopt;
  SpriteAsset merged = CreateSdfSpriteAsset(spritePacks.front());
  std::transform(spritePacks.begin() + 1, spritePacks.end(), std::back_inserter(merged.Fallbacks),
                 CreateSdfSpriteAsset);
  return merged;
}
