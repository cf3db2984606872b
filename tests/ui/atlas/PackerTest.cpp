/*
 * Packs small plain-coloured pictures into sheets and checks where they land. What finds no room
 * opens a further sheet, and the sheets become one glyph asset with fallbacks. The last test
 * drives the manager that holds a limited number of atlases.
 */
#include <gtest/gtest.h>

#include <random>

#include "support/Wait.h"
#include "ui/atlas/AtlasManager.h"
#include "ui/atlas/RectanglePacker.h"
#include "ui/fonts/device/SpriteAssetCreator.h"

namespace {

NamedTexture Texture(const QString& name, int width, int height, QColor colour = Qt::red) {
  QImage picture(width, height, QImage::Format_ARGB32_Premultiplied);
  picture.fill(colour);
  return {name, picture};
}

TEST(PackerTest, TheWidestGoesFirstAndEachTakesTheLeftmostPlace) {
  std::vector textures{Texture("b", 300, 100, Qt::blue), Texture("c", 100, 100), Texture("a", 500, 100),
                       Texture("b", 9, 9)};
  const auto packs = Packer::Pack(textures, false);
  EXPECT_EQ(textures.size(), 4U);
  ASSERT_EQ(packs.size(), 1U);
  // The second b repeats a name and is left out, so 4 textures give 3 sprites.
  ASSERT_EQ(packs[0].Sprites.size(), 3U);
  EXPECT_EQ(packs[0].Find("a")->Pixels, QRect(0, 0, 500, 100));
  // A gap of 1 pixel follows each picture: 0 + 100 + 1 = 101, then 101 + 100 + 1 = 202. Rect gives
  // the place in fractions of the sheet's 2048 pixels.
  EXPECT_EQ(packs[0].Find("b")->Rect, QRectF(0, 101 / 2048., 300 / 2048., 100 / 2048.));
  EXPECT_EQ(packs[0].Find("c")->Pixels, QRect(0, 202, 100, 100));
  EXPECT_EQ(packs[0].PackedTexture.pixelColor(299, 101), Qt::blue);
  EXPECT_EQ(packs[0].PackedTexture.pixelColor(0, 100).alpha(), 0);
}

TEST(PackerTest, WhatFindsNoRoomGoesToTheNextSheet) {
  // With the gap, two squares of 1024 need 1024 + 1 + 1024 = 2049 pixels, one more than the sheet
  // has, so each picture gets a sheet of its own.
  const auto packs = Await(Packer::PackingAsync(
      {Texture("a", 1024, 1024), Texture("b", 1024, 1024), Texture("c", 2048, 2048)}, {}));
  ASSERT_EQ(packs.size(), 3U);
  EXPECT_EQ(packs[2].Sprites.at(0).TexID, 2);
  EXPECT_THROW(Packer::Packing({Texture("a", 2049, 1)}, {.TextureSize = 4096}), std::invalid_argument);

  const auto glyphs = SpriteAssetCreator::CreateMergedSdfSpriteAsset(packs);
  EXPECT_EQ(glyphs->Fallbacks.size(), 2U);
  EXPECT_EQ(glyphs->Glyphs.at(0).Offset, QPointF(0, 2043));
  EXPECT_FALSE(SpriteAssetCreator::CreateMergedSdfSpriteAsset({}));
}

TEST(PackerTest, RectanglesStayInsideAndKeepTheirGap) {
  std::mt19937 random(1);
  RectanglePacker packer(256, 256, 1);
  // The fixed seed gives the same sizes on every run. At about 420 pixels on average, 300
  // rectangles far exceed the sheet's 65536, so some find no room.
  for (int id = 0; id < 300; ++id) packer.InsertRectangle(1 + random() % 40, 1 + random() % 40, id);
  std::vector<QRect> taken;
  int covered = 0;
  for (const auto& [x, y, width, height, id] : packer.PackRectangles(true)) {
    const QRect place(x, y, width, height);
    EXPECT_TRUE(QRect(0, 0, 256, 256).contains(place));
    // Growing the other one by 1 on each side makes a missing gap count as an overlap.
    for (const QRect& other : taken) ASSERT_FALSE(other.adjusted(-1, -1, 1, 1).intersects(place)) << id;
    taken.push_back(place);
    covered += width * height;
  }
  EXPECT_GT(covered, 256 * 256 * 3 / 4);
}

TEST(PackerTest, TheAtlasThatWasUsedLongestAgoGoes) {
  AtlasManager manager;
  manager.AtlasLimit = 2;
  for (const char* name : {"a", "b", "c"}) {
    std::vector textures{Texture(name, 4, 4)};
    manager.AddTexture(textures, true);
    EXPECT_TRUE(textures.empty());
    // Asking for a marks it as used, so when c exceeds the limit of 2, b is the oldest and goes.
    EXPECT_TRUE(manager.GetSprite("a"));
  }
  EXPECT_FALSE(manager.GetSprite("b"));
  manager.Destroy();
  EXPECT_FALSE(manager.GetSprite("c"));
}

}  // namespace
