/*
 * Shows painted pictures as textures in Qt Quick's scene graph. updatePaintNode takes its key from
 * Look, has Painting fetch or paint the image for that key and pixel size, and hangs the texture
 * on an image node. ArtItem and RaysItem supply Look and Paint, and their Changed signal asks for
 * a new frame. Whatever Paint reads must be part of Look, or the cache would return a picture
 * painted for other values.
 */
#include "ui/art/ArtItem.h"

#include <QPainter>
#include <QSGImageNode>

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PictureCache.h"
#include "engine/scene/PictureTextures.h"
#include "ui/art/Pictures.h"

REGISTER_ITEM(ArtItem, "ArtItem");
REGISTER_ITEM(RaysItem, "RaysItem");

namespace {

// The node shares ownership of the texture, which must live as long as Image shows it. Image is a
// child node and is deleted along with this one.
struct PaintingNode : QSGNode {
  std::shared_ptr<QSGTexture> Texture;
  QSGImageNode* Image = nullptr;
};

}  // namespace

QImage PaintedPicture::Painting(int pixels) const {
  const QString key = QStringLiteral("%1 %2").arg(Look()).arg(pixels);
  QImage picture = PictureCache::Instance().Find(key);
  if (!picture.isNull()) return picture;
  picture = QImage(pixels, pixels, QImage::Format_ARGB32_Premultiplied);
  // A new QImage holds undefined pixels, so it has to be cleared before anything is painted on it.
  picture.fill(Qt::transparent);
  {
    // The painter must end before the picture is handed on, hence the block.
    QPainter canvas(&picture);
    canvas.setRenderHint(QPainter::Antialiasing);
    // At 250 pixels the factor is 2.5, so a radius of 40 in Paint becomes 100 pixels.
    canvas.scale(pixels / 100.0, pixels / 100.0);
    Paint(canvas);
  }
  PictureCache::Instance().Put(key, picture);
  return picture;
}

QSGNode* PaintedPicture::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  // Qt asks hidden items, too, such as the picture of an empty list in a full one. They paint nothing.
  if (!isVisible()) return old;
  auto* node = static_cast<PaintingNode*>(old);
  const qreal ratio = window()->effectiveDevicePixelRatio();
  const int pixels = qRound(std::min(width(), height()) * ratio);
  // The item owns the old node once Qt passes it in, so it deletes the node before returning none.
  if (pixels <= 0 || Look().isEmpty()) {
    delete node;
    return nullptr;
  }
  if (!node) {
    node = new PaintingNode;
    node->appendChildNode(node->Image = window()->createImageNode());
    node->Image->setFiltering(QSGTexture::Linear);
  }
  // The old texture goes only after the image has let go of it.
  const auto before = std::exchange(node->Texture, TextureOf(window(), Painting(pixels)));
  node->Image->setTexture(node->Texture.get());
  // The picture lies on whole pixels. It would blur otherwise.
  const auto middle = [&](qreal room) { return std::round((room * ratio - pixels) / 2) / ratio; };
  // An item of 60 by 40 at a ratio of 1.5 gets 60 pixels: x is round((90 - 60) / 2) / 1.5 = 10, y
  // is 0, and the side is 40.
  node->Image->setRect(middle(width()), middle(height()), pixels / ratio, pixels / ratio);
  return node;
}

void PaintedPicture::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  if (now.size() != before.size()) update();
}

void PaintedPicture::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickItem::itemChange(change, data);
  // A hidden item kept its old node, so it catches up once it is visible again.
  if (change == ItemDevicePixelRatioHasChanged || (change == ItemVisibleHasChanged && data.boolValue))
    update();
}

ArtItem::ArtItem(QQuickItem* parent) : PaintedPicture(parent) {
  connect(this, &ArtItem::Changed, this, &QQuickItem::update);
}

// An unknown name is logged but kept. Look is then empty, and nothing is shown.
void ArtItem::SetName(const QString& name) {
  if (name == name_) return;
  if (!name.isEmpty() && !Art::Find(name)) Console::Error("There is no art named " + name);
  name_ = name;
  Q_EMIT Changed();
}

void ArtItem::SetLevel(int level) {
  if (std::exchange(level_, level) != level) Q_EMIT Changed();
}

QString ArtItem::Look() const {
  if (!Art::Find(name_)) return {};
  return QStringLiteral("art %1 %2 %3").arg(name_, tint_.name(QColor::HexArgb)).arg(level_);
}

// Find can't come back empty here, because updatePaintNode paints only when Look isn't empty.
void ArtItem::Paint(QPainter& canvas) const {
  Art::Find(name_)(Art::Easel(canvas, tint_, level_));
}

RaysItem::RaysItem(QQuickItem* parent) : PaintedPicture(parent) {
  connect(this, &RaysItem::Changed, this, &QQuickItem::update);
}

QString RaysItem::Look() const {
  return "rays " + color_.name(QColor::HexArgb);
}

void RaysItem::Paint(QPainter& canvas) const {
  const Art::Easel easel(canvas, color_, 0);
  QColor clear = color_;
  clear.setAlpha(0);
  QRadialGradient light(50, 50, 50);
  light.setStops({{0, color_}, {1, clear}});
  const QPainterPath ray = Art::Path("M 50 50 L 43 0 L 57 0 Z");
  QPainterPath rays;
  // Twelve rays stand 30 degrees apart. Each is about 16 degrees wide, which leaves gaps between
  // them.
  for (int i = 0; i < 12; ++i) {
    QTransform turned;
    turned.translate(50, 50).rotate(i * 30).translate(-50, -50);
    rays.addPath(turned.map(ray));
  }
  canvas.fillPath(rays, light);
  easel.Glow(50, 50, 36, color_);
}
