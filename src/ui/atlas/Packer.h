#pragma once

// Packs separate pictures into sheets while the program runs.

#include <QImage>
#include <vector>

#include "engine/Task.h"

struct NamedTexture {
  QString Name;
  QImage Picture;
};

struct SpriteInfo {
  QString Name;
  int TexID = 0;     // which sheet of its packing
  int SpriteID = 0;  // counts in the order in which the sprites were placed
  QImage Sheet;      // shared with its neighbours
  QRect Pixels;
  QRectF Rect;    // the place in fractions of the texture's size
  QPointF Pivot;  // the pivot in fractions of the sprite's size, from its top left
  float PixelsPerUnit = 100;
};

struct SpritePack {
  QImage PackedTexture;
  std::vector<SpriteInfo> Sprites;

  // Null for an unknown name.
  const SpriteInfo* Find(const QString& name) const;
};

namespace Packer {

inline constexpr int kSheetSize = 2048;

struct Options {
  float PixelsPerUnit = 100;
  int TextureSize = kSheetSize;  // no picture may be larger, nor larger than a sheet
  QPointF Pivot{0, 1};
};

// Throws std::invalid_argument for a picture that is too large. Of two with one name the first counts.
std::vector<SpritePack> Packing(const std::vector<NamedTexture>& textures, const Options& options);
// Packs the textures on a worker thread.
Task<std::vector<SpritePack>> PackingAsync(std::vector<NamedTexture> textures, Options options);
// Can empty the list once all is packed, so that the pictures' memory is free.
std::vector<SpritePack> Pack(std::vector<NamedTexture>& textures, bool destroySourceTexture);

}  // namespace Packer
