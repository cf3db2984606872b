/*
 * Checks that decoding keeps pictures and animations within bounds, however small their files are.
 * Samples are made by PictureBytes or put together from raw bytes, and the tests look at the size,
 * colour and text of what comes out, or for an empty result.
 */
#include "engine/scene/PictureDecoding.h"

#include <gtest/gtest.h>

#include "support/samples/PictureSamples.h"

TEST(PictureDecodingTest, AHugePictureComesSmallerInItsProportions) {
  // The number of pixels counts, not the length of a side. Both 3000x3000 and 1000x9000 have nine
  // million and shrink by about 0.683, while 60x9000 has 540,000 and stays.
  const struct {
    QSize Stored;
    const char* Format;
    QSize Decoded;
  } cases[] = {
      {{3000, 3000}, "png", {2048, 2048}},
      {{1000, 9000}, "jpg", {683, 6144}},
      {{2048, 2048}, "png", {2048, 2048}},
      {{60, 9000}, "webp", {60, 9000}},
  };
  for (const auto& [stored, format, decoded] : cases) {
    const QImage picture = DecodePicture(PictureBytes(Qt::red, stored, format));
    EXPECT_EQ(picture.size(), decoded) << format;
    EXPECT_GT(ColourOf(picture).red(), 250);
  }
}

TEST(PictureDecodingTest, NoPictureMakesMuchWorkOfAFewBytes) {
  EXPECT_TRUE(DecodePicture(PictureBytes(Qt::red, {40, 30}, "bmp")).isNull()) << "some readers never end";

  const auto jpegOf = [](int scans) {
    const QByteArray table = QByteArray::fromHex("01").leftJustified(17, 0);
    return QByteArray::fromHex("ffd8 ffdb004300") + QByteArray(64, 1) +
           QByteArray::fromHex("ffc2000b080008000801011100 ffc4001400") + table +
           QByteArray::fromHex("ffc4001410") + table + QByteArray::fromHex("ffda0008010100000001 0000") +
           QByteArray::fromHex("ffda0008010100010502 0000").repeated(scans - 1) + QByteArray::fromHex("ffd9");
  };
  // One hundred scans are still accepted, one more is refused.
  EXPECT_FALSE(DecodePicture(jpegOf(100)).isNull());
  EXPECT_TRUE(DecodePicture(jpegOf(101)).isNull());

  const QByteArray packedText = QByteArray::fromHex("0000000c 7a545874 6b0000789c4b040000620062 f2727452");
  const QImage picture = DecodePicture(PictureBytes(Qt::red).insert(33, packedText));
  EXPECT_GT(ColourOf(picture).red(), 250);
  // The packed text is left out, but the picture around it still decodes.
  EXPECT_EQ(picture.textKeys(), QStringList());
}

TEST(PictureDecodingTest, AnAnimationKeepsToItsRoomHoweverSmallItsFileIs) {
  const auto decode = [](int frames) {
    QByteArray gif = QByteArray::fromHex("474946383961 b80bb80b 80 00 00 ff0000 0000ff");
    for (int frame = 0; frame < frames; ++frame)
      gif += QByteArray::fromHex("21f904 00 3200 00 00  2c 0000 0000 0100 0100 00  02 02 4401 00");
    return DecodeAnimation(gif + ';').Frames;
  };
  const auto frames = decode(4);
  ASSERT_EQ(frames.size(), 4);
  for (const PictureFrame& frame : frames) EXPECT_EQ(frame.Picture.size(), QSize(2048, 2048));
  // Too many frames give no animation at all, not a shortened one.
  EXPECT_TRUE(decode(100).empty());
}
