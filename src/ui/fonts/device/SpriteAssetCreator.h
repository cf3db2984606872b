#pragma once

// Makes packed sprites into glyphs that a text can set between its letters. Nothing in the client calls it.

#include "ui/atlas/Packer.h"

struct SpriteGlyph {
  QString Name;
  QRect Pixels;
  // how far the sprite's top left corner lies to the right of the pen and above the base line
  QPointF Offset;
  int Advance = 0;
};

struct SpriteAsset {
  QImage SpriteSheet;
  std::vector<SpriteGlyph> Glyphs;  // a glyph's index is its place here
  std::vector<SpriteAsset> Fallbacks;
};

namespace SpriteAssetCreator {

SpriteAsset CreateSdfSpriteAsset(const SpritePack& spritePack);
// The first, with the others as its fallbacks; none without a pack.
std::optional<SpriteAsset> CreateMergedSdfSpriteAsset(const std::vector<SpritePack>& spritePacks);

}  // namespace SpriteAssetCreator
