/*
 * Swaps the source of one image for a random other one from Sprites, or logs a warning and changes
 * nothing when a list or the entry doesn't allow it.
 */
#include "ui/motion/RandomChangImage.h"

#include <QRandomGenerator>

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(RandomChangImage, "RandomImages");

void RandomChangImage::ChangeImage(int inputIndex) const {
  if (ImageList.isEmpty()) return Console::Warning(QStringLiteral("ImageList 為空，無法替換圖片！"));
  const auto count = static_cast<int>(ImageList.size());
  // % keeps the sign in C++, so count is added: with 3 images, index 0 gives (-1 + 3) % 3 = 2, the
  // last.
  PictureItem* const image = ImageList[((inputIndex - 1) % count + count) % count];
  if (!image) return Console::Warning(QStringLiteral("索引 %1 對應的 Image 為空！").arg(inputIndex));
  if (Sprites.size() < 2) return Console::Warning(QStringLiteral("Sprites 列表中的圖片數量不足！"));
  QList<QUrl> others = Sprites;
  // Takes out the picture that is shown so that another is drawn. Two sprites at least leave one
  // to choose from.
  others.removeOne(image->Source());
  image->SetSource(others[QRandomGenerator::global()->bounded(others.size())]);
}
