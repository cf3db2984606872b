#pragma once

// Makes packed sprites into glyphs that a text can set between its letters. Nothing in the client calls it.

#include "ui/atlas/Packer.h"

struct SpriteGlyph {
  QString Name;
  QRect Pixels;
  QPointF Offset;  // of its top left corner: right of the pen, and above the base line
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
