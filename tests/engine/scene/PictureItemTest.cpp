/*
 * Checks what PictureItem really draws and how PictureCache shares decoded pictures. The fixture
 * shows a window of 200x200 points, puts items into it and compares pixels of the grabbed window,
 * since drawing follows a change only later. One test also looks into the scene graph to compare
 * textures. The last one uses a cache of its own, without a window.
 */
#include "engine/scene/PictureItem.h"

#include <gtest/gtest.h>
#include <private/qquickitem_p.h>

#include <QPainter>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QTemporaryDir>

#include "engine/scene/PictureCache.h"
#include "support/Wait.h"

namespace {

// A sample picture: red on the left, blue on the right, with a green frame two points wide.
QImage Sample(int width, int height) {
  QImage image(width, height, QImage::Format_ARGB32_Premultiplied);
  QPainter painter(&image);
  painter.fillRect(image.rect(), Qt::green);
  // The two halves leave the green visible at the edge. With a width of 80, red covers 2 to 39 and
  // blue 40 to 77.
  painter.fillRect(2, 2, width / 2 - 2, height - 4, Qt::red);
  painter.fillRect(width / 2, 2, width / 2 - 2, height - 4, Qt::blue);
  return image;
}

struct PictureItemTest : testing::Test {
  QQuickWindow Window;

  PictureItemTest() {
    Window.setColor(Qt::white);
    Window.resize(200, 200);
    Window.show();
  }
  PictureItem* Add(QSizeF size, const QImage& image) {
    auto* item = new PictureItem(Window.contentItem());
    item->setSize(size);
    item->SetImage(image);
    return item;
  }
  // Grabs the window again and again for up to three seconds. The colour must match exactly, so
  // the points checked lie away from blended edges.
  bool Shows(QPoint point, QColor colour) {
    return WaitUntil([&] { return Window.grabWindow().pixelColor(point) == colour; }, 3000);
  }
  // The node comes from Qt's private header and is null until the item has been drawn, so wait
  // with Shows() first. The cast relies on the first child being the image node.
  static QSGTexture* TextureOf(PictureItem* item) {
    QSGNode* const node = QQuickItemPrivate::get(item)->paintNode;
    return node ? static_cast<QSGImageNode*>(node->firstChild())->texture() : nullptr;
  }
};

}  // namespace

TEST_F(PictureItemTest, PlacesThePictureByItsFillMode) {
  // The picture is half as high as the item. At first it is stretched to fill it, while Fit leaves
  // it at y 20 to 60 with white above and below. Crop doubles it to 160x80 and cuts 40 points from
  // either side, so the green edge at x = 1 gives way to red.
  auto* item = Add({80, 80}, Sample(80, 40));
  EXPECT_TRUE(Shows({1, 40}, Qt::green));
  EXPECT_TRUE(Shows({20, 70}, Qt::red));
  item->SetFillMode(PictureItem::Fit);
  EXPECT_TRUE(Shows({20, 70}, Qt::white));
  EXPECT_TRUE(Shows({20, 40}, Qt::red));
  item->SetFillMode(PictureItem::Crop);
  EXPECT_TRUE(Shows({1, 40}, Qt::red));
  EXPECT_TRUE(Shows({78, 40}, Qt::blue));
  EXPECT_EQ(item->implicitWidth(), 80);
  item->SetImage({});
  EXPECT_TRUE(Shows({20, 40}, Qt::white));
}

TEST_F(PictureItemTest, RoundsColoursAndShrinks) {
  auto* item = Add({60, 60}, Sample(600, 600));
  item->SetRadius(20);
  EXPECT_TRUE(Shows({20, 30}, Qt::red));
  const QImage rounded = Window.grabWindow();
  EXPECT_EQ(rounded.pixelColor(1, 1), QColor(Qt::white));
  EXPECT_EQ(rounded.pixelColor(58, 58), QColor(Qt::white));
  bool softEdge = false;
  // Row 3 crosses the rounded corner. Green is 0 in the red part and 255 in the white, so a value
  // between 29 and 227 is a blended pixel.
  for (int x = 0; x < 20; ++x) softEdge |= std::abs(rounded.pixelColor(x, 3).green() - 128) < 100;
  EXPECT_TRUE(softEdge);
  item->SetTint(Qt::yellow);
  // The tint replaces the colour. Multiplying red by yellow would have left it red.
  EXPECT_TRUE(Shows({20, 30}, Qt::yellow));
  EXPECT_TRUE(Shows({1, 1}, Qt::white));
}

TEST_F(PictureItemTest, KeepsBordersWhileTheMiddleStretches) {
  auto* item = Add({120, 100}, Sample(20, 20));
  for (const char* border : {"borderLeft", "borderTop", "borderRight", "borderBottom"})
    item->setProperty(border, 2);
  // Stretched sixfold, the frame would be 12 points wide and x = 5 green. With its border fixed at
  // 2, that point is red.
  EXPECT_TRUE(Shows({5, 50}, Qt::red));
  EXPECT_TRUE(Shows({1, 50}, Qt::green));
  EXPECT_TRUE(Shows({118, 50}, Qt::green));
  EXPECT_TRUE(Shows({60, 1}, Qt::green));
}

TEST_F(PictureItemTest, ItemsWithTheSamePictureShareItsTexture) {
  const QImage picture = Sample(300, 300);
  std::vector<PictureItem*> tiles;
  for (int i = 0; i < 100; ++i) {
    tiles.push_back(Add({20, 20}, picture));
    // Ten tiles to a row: number 37 goes to column 7, row 3, which is (140, 60).
    tiles.back()->setPosition({i % 10 * 20.0, i / 10 * 20.0});
    tiles.back()->SetRadius(4);
  }
  ASSERT_TRUE(Shows({5, 10}, Qt::red) && Shows({185, 190}, Qt::red));
  ASSERT_NE(TextureOf(tiles[0]), nullptr);
  for (auto* tile : tiles) EXPECT_EQ(TextureOf(tile), TextureOf(tiles[0]));
}

TEST_F(PictureItemTest, TheLatestPictureWinsOverASourceThatIsStillLoading) {
  QTemporaryDir folder;
  const QString path = folder.filePath("a.png");
  ASSERT_TRUE(Sample(40, 40).save(path));
  auto* item = new PictureItem(Window.contentItem());
  item->setSize({40, 40});
  item->SetSource(QUrl::fromLocalFile(path));
  EXPECT_FALSE(item->HasPicture());
  QImage plain(40, 40, QImage::Format_RGB32);
  plain.fill(Qt::cyan);
  item->SetImage(plain);
  // Waits for the load that SetSource() began, under the same key, so its late result has had its
  // chance to replace the cyan picture. The decoder given here returns an empty image and isn't
  // meant to be used.
  Await(PictureCache::Instance().Get(QUrl::fromLocalFile(path).toString(), [] { return QImage(); }));
  EXPECT_TRUE(Shows({10, 20}, Qt::cyan));
  // The same address is set once more and must show the file again, although a picture was set
  // directly in between.
  item->SetSource(QUrl::fromLocalFile(path));
  EXPECT_TRUE(Shows({10, 20}, Qt::red));
}

TEST(PictureCacheTest, DecodesOnceAndDropsOnlyWhatNobodyShows) {
  PictureCache cache;
  int decoded = 0;
  const auto decode = [&decoded] {
    ++decoded;
    QImage image(100, 100, QImage::Format_RGB32);
    image.fill(Qt::red);
    return image;
  };
  QImage shown = Await(cache.Get("a", decode));
  {
    const auto first = cache.Get("b", decode);
    // Asked for before the first result was awaited, yet it must give the same image. So "a" and
    // "b" make two decodings, not three.
    const auto second = cache.Get("b", decode);
    EXPECT_EQ(Await(first).cacheKey(), Await(second).cacheKey());
  }
  EXPECT_EQ(decoded, 2);
  cache.SetSpareBytes(0);
  // With no spare room "a" survives because the local copy still holds it, while the images of "b"
  // went with their scope.
  EXPECT_EQ(cache.Find("a").cacheKey(), shown.cacheKey());
  EXPECT_TRUE(cache.Find("b").isNull());
}
