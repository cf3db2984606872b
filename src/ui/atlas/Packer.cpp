/*
 * Turns a list of named pictures into as many sheets as they need. Packing first chooses the
 * pictures, then fills one sheet after another: RectanglePacker finds the places, DrawSheet paints
 * them, and what found no room waits for the next sheet. A picture's index in the list serves as
 * its id all the way through, so the list must not change meanwhile.
 */
#include "ui/atlas/Packer.h"

#include <QPainter>

#include "engine/Console.h"
#include "ui/atlas/RectanglePacker.h"

namespace {

constexpr int kSpritePadding = 1;

// Chooses the textures that fit, and gives their places in the list.
std::set<int> ChooseTextures(const std::vector<NamedTexture>& textures, int largest) {
  std::set<int> chosen;
  std::set<QString> names;
  for (int index = 0; index < std::ssize(textures); ++index) {
    const auto& [name, picture] = textures[index];
    // The size is checked before the name, so a picture that is too large throws even when its
    // name is a duplicate.
    if (picture.width() > largest || picture.height() > largest)
      throw std::invalid_argument("A texture size is bigger than the sprite sheet size!");
    if (names.insert(name).second) {
      chosen.insert(index);
    } else {
      Console::Error(QStringLiteral("SpritePack dic have same key"));
    }
  }
  return chosen;
}

QImage DrawSheet(const std::vector<NamedTexture>& textures, const std::vector<IntegerRectangle>& places) {
  QImage sheet(Packer::kSheetSize, Packer::kSheetSize, QImage::Format_ARGB32_Premultiplied);
  sheet.fill(Qt::transparent);
  QPainter painter(&sheet);
  for (const IntegerRectangle& place : places)
    painter.drawImage(QRect(place.X, place.Y, place.Width, place.Height), textures[place.Id].Picture);
  painter.end();
  return sheet;
}

}  // namespace

// The pointer leads into Sprites and holds only while that vector is unchanged.
const SpriteInfo* SpritePack::Find(const QString& name) const {
  const auto sprite = std::ranges::find(Sprites, name, &SpriteInfo::Name);
  return sprite == Sprites.end() ? nullptr : &*sprite;
}

std::vector<SpritePack> Packer::Packing(const std::vector<NamedTexture>& textures, const Options& options) {
  std::set<int> waiting = ChooseTextures(textures, std::min(options.TextureSize, kSheetSize));
  const double size = options.TextureSize;
  std::vector<SpritePack> packs;
  // The loop ends, because each sheet takes at least one texture: the first needs no padding.
  while (!waiting.empty()) {
    RectanglePacker packer(kSheetSize, kSheetSize, kSpritePadding);
    for (const int id : waiting)
      packer.InsertRectangle(textures[id].Picture.width(), textures[id].Picture.height(), id);
    // The places belong to the packer, which lives until the end of this round.
    const auto& places = packer.PackRectangles(true);
    SpritePack pack{.PackedTexture = DrawSheet(textures, places)};
    for (const auto& [x, y, width, height, id] : places) {
      // Only placed pictures leave the set. Two of 2048 by 2048 give two sheets, and the later one
      // in the list comes first.
      waiting.erase(id);
      // Both numbers are sizes taken before the push, so they count from 0.
      pack.Sprites.push_back({.Name = textures[id].Name,
                              .TexID = static_cast<int>(packs.size()),
                              .SpriteID = static_cast<int>(pack.Sprites.size()),
                              .Sheet = pack.PackedTexture,
                              .Pixels = {x, y, width, height},
                              .Rect = {x / size, y / size, width / size, height / size},
                              .Pivot = options.Pivot,
                              .PixelsPerUnit = options.PixelsPerUnit});
    }
    packs.push_back(std::move(pack));
  }
  return packs;
}

// The job owns its list, so the caller's may change or vanish while the worker runs.
Task<std::vector<SpritePack>> Packer::PackingAsync(std::vector<NamedTexture> textures, Options options) {
  return OnWorker([textures = std::move(textures), options] { return Packing(textures, options); });
}

std::vector<SpritePack> Packer::Pack(std::vector<NamedTexture>& textures, bool destroySourceTexture) {
  // When this throws, the caller's list is still whole, because it is emptied only afterwards.
  auto packs = Packing(textures, {});
  if (destroySourceTexture) textures.clear();
  return packs;
}
