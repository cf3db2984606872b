/*
 * Shows a picture from an address or from memory, fitted to its item. Show takes the image, and
 * Arrange decides whether it is drawn as it is or whether PictureCache supplies a copy that was
 * shrunk, rounded or tinted. Draw stores the outcome, and both updatePaintNode and Paint lay it
 * out by Pieces, so the scene and a painter follow the same placement. Changes of look, size or
 * window lead back to Arrange by way of polish. Loading and preparing have a LatestCall each, so
 * that a late result can't replace a newer one.
 */
#include "engine/scene/PictureItem.h"

#include <QFile>
#include <QPainter>
#include <QPainterPath>
#include <QQmlContext>
#include <QQuickWindow>
#include <QSGImageNode>

#include "engine/Console.h"
#include "engine/scene/ItemRegistry.h"
#include "engine/scene/PictureCache.h"
#include "engine/scene/PictureTextures.h"

namespace {

// A picture that is drawn much smaller than it is flickers when the graphics card shrinks it.
constexpr qreal kMostShrinking = 1.5;

// Holds a share of the texture for as long as the node lives. The pieces are plain pointers
// because the node tree owns them: deleting this node deletes them too.
struct PictureNode : QSGNode {
  std::shared_ptr<QSGTexture> Texture;
  std::vector<QSGImageNode*> Pieces;
};

// QFile knows Qt's resources by a leading colon, so qrc:/a.png is opened as :/a.png. A file that
// can't be opened gives no bytes, which DecodePicture turns into a null picture.
QByteArray ReadBundled(const QUrl& source) {
  QFile file(source.isLocalFile()       ? source.toLocalFile()
             : source.scheme() == "qrc" ? ':' + source.path()
                                        : source.path());
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

// SourceIn keeps only the alpha of what was there and multiplies the tint by it. The shape stays
// and the old colours go: a half transparent tint on a half transparent point leaves a quarter.
void Colour(QImage& picture, const QColor& tint) {
  QPainter painter(&picture);
  painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
  painter.fillRect(picture.rect(), tint);
}

QImage Cut(const QImage& picture, const QRectF& part, QSize size) {
  // The exact size is reached by one smooth scaling of the part's whole pixels.
  const QRect pixels = part.toAlignedRect() & picture.rect();
  // The part was widened to whole pixels, so 10.4 to 89.6 becomes 10 to 90, and then limited to
  // the picture, because copy would fill what lies outside with transparent points.
  const QImage source = pixels == picture.rect() ? picture : picture.copy(pixels);
  return source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
      .convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

// DestinationIn multiplies the picture by the mask's alpha, so the mask's black never shows, and
// its smoothed edge becomes half transparent corners. The picture needs an alpha channel for this.
void Round(QImage& picture, qreal radius) {
  QImage mask(picture.size(), QImage::Format_ARGB32_Premultiplied);
  // A new QImage holds whatever was in its memory.
  mask.fill(Qt::transparent);
  {
    QPainter painter(&mask);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::black);
    painter.drawRoundedRect(QRectF(mask.rect()), radius, radius);
  }
  QPainter painter(&picture);
  painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
  painter.drawImage(0, 0, mask);
}

}  // namespace

PictureItem::PictureItem(QQuickItem* parent) : QQuickItem(parent) {
  setFlag(ItemHasContents);
  // The borders have no setters here; Qt emits their notify signal when a property is written, so
  // this connection serves them too.
  connect(this, &PictureItem::LookChanged, this, &QQuickItem::polish);
}

void PictureItem::SetImage(const QImage& image) {
  loads_.Drop();
  // With the address cleared, setting the same one later loads it again instead of ending at
  // SetSource's comparison.
  if (!source_.isEmpty()) {
    source_.clear();
    Q_EMIT SourceChanged();
  }
  Show(image);
}

void PictureItem::SetSource(const QUrl& source) {
  if (source_ == source) return;
  source_ = source;
  // Taken even for an empty address, so that a picture still loading for the previous one can't
  // appear in the emptied item.
  const auto ticket = loads_.Begin();
  Q_EMIT SourceChanged();
  if (source.isEmpty()) return Show({});
  // A relative address counts from the template in which the item stands.
  const QQmlContext* const context = qmlContext(this);
  Forget("a bundled picture", LoadSource(this, ticket, context ? context->resolvedUrl(source) : source));
}

// Static, with a QPointer and everything else by value, because the item may be deleted while the
// coroutine waits. The resolved address is the cache key, so equal relative names in different
// folders stay apart.
Task<> PictureItem::LoadSource(QPointer<PictureItem> item, LatestCall::Ticket ticket, QUrl source) {
  const auto decoding = PictureCache::Instance().Get(source.toString(),
                                                     [source] { return DecodePicture(ReadBundled(source)); });
  const QImage picture = co_await decoding;
  if (picture.isNull()) Console::Warning("no picture at " + source.toString());
  if (item && ticket.IsLatest()) item->Show(picture);
}

void PictureItem::SetFillMode(FillMode mode) {
  if (fillMode_ == mode) return;
  fillMode_ = mode;
  Q_EMIT LookChanged();
}

void PictureItem::SetRadius(qreal radius) {
  if (radius_ == radius) return;
  radius_ = radius;
  Q_EMIT LookChanged();
}

void PictureItem::SetTint(const QColor& tint) {
  if (tint_ == tint) return;
  tint_ = tint;
  Q_EMIT LookChanged();
}

void PictureItem::Show(const QImage& image) {
  // The key tells copies apart, not contents: an equal picture decoded separately counts as new.
  // Null images share the key 0, so emptying an empty item does nothing.
  if (image_.cacheKey() == image.cacheKey()) return;
  image_ = image;
  // Comes before Arrange, since an item without a size of its own takes this one, and Arrange
  // needs it.
  setImplicitSize(image_.width(), image_.height());
  Arrange();
  Q_EMIT PictureChanged();
}

// Target is in the item's coordinates, Part in the picture's pixels. For a picture of 200x100 in
// an item of 100x100, Fit gives a target of 100x50 that starts at y 25, and Crop gives the part of
// 100x100 that starts at x 50.
PictureItem::Placement PictureItem::Place() const {
  const QRectF all(QPointF(), QSizeF(image_.size()));
  const QSizeF size(width(), height());
  if (fillMode_ == Stretch || IsSliced()) return {QRectF(QPointF(), size), all};
  const auto centred = [](QSizeF inner, QSizeF outer) {
    return QRectF(QPointF((outer.width() - inner.width()) / 2, (outer.height() - inner.height()) / 2), inner);
  };
  if (fillMode_ == Fit) return {centred(all.size().scaled(size, Qt::KeepAspectRatio), size), all};
  return {QRectF(QPointF(), size), centred(size.scaled(all.size(), Qt::KeepAspectRatio), all.size())};
}

void PictureItem::Arrange() {
  if (image_.isNull()) {
    preparations_.Drop();
    preparing_.clear();
    return Draw({}, false);
  }
  // Nothing can be measured yet; itemChange and geometryChange polish again once there is a window
  // or a size.
  if (!window() || width() <= 0 || height() <= 0) return;

  const auto [target, part] = Place();
  // Sizes are compared in device pixels. A picture 300 wide in an item 100 wide is cut at ratio 1,
  // as 300 exceeds 150, but not at ratio 2, where the limit is 300.
  const qreal ratio = window()->effectiveDevicePixelRatio();
  const QSize size = (target.size() * ratio).toSize().expandedTo({1, 1});
  const bool coloured = tint_.alpha() > 0;
  const bool scaled = !IsSliced() && (radius_ > 0 || part.width() > size.width() * kMostShrinking ||
                                      part.height() > size.height() * kMostShrinking);
  if (!scaled && !coloured) {
    preparations_.Drop();
    preparing_.clear();
    return Draw(image_, false);
  }

  // At most half the shorter side: a radius of 40 at ratio 2 would be 80, but a copy of 200x100
  // gets 50.
  const qreal radius = scaled ? std::min(radius_ * ratio, std::min(size.width(), size.height()) / 2.0) : 0;
  const QString cutKey =
      scaled ? QStringLiteral("%1x%2 %3 %4").arg(size.width()).arg(size.height()).arg(fillMode_).arg(radius)
             : QString();
  const QString key = QStringLiteral("%1 %2 %3")
                          .arg(image_.cacheKey())
                          .arg(cutKey, coloured ? tint_.name(QColor::HexArgb) : QString());
  // The key stays after the copy is done, so another polish with the same values doesn't request
  // it again.
  if (key == preparing_) return;
  preparing_ = key;
  // Captures values only, since it runs on a worker while the item may change or go. Painting
  // detaches the shared image, so image_ keeps its own colours.
  auto prepare = [picture = image_, part = part, size, scaled, radius, coloured, tint = tint_] {
    QImage result =
        scaled ? Cut(picture, part, size) : picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    if (coloured) Colour(result, tint);
    if (radius > 0) Round(result, radius);
    return result;
  };
  Forget("a picture's look", Prepare(this, preparations_.Begin(), key, std::move(prepare), scaled));
}

Task<> PictureItem::Prepare(QPointer<PictureItem> item, LatestCall::Ticket ticket, QString key,
                            std::function<QImage()> prepare, bool cut) {
  const auto preparing = PictureCache::Instance().Get(key, std::move(prepare));
  const QImage prepared = co_await preparing;
  if (item && ticket.IsLatest()) item->Draw(prepared, cut);
}

void PictureItem::Draw(const QImage& drawn, bool cut) {
  drawn_ = drawn;
  cut_ = cut;
  update();
  Q_EMIT Drawn();
}

void PictureItem::Paint(QPainter& painter) const {
  if (drawn_.isNull()) return;
  for (const auto& [target, part] : Pieces()) painter.drawImage(target, drawn_, part);
}

void PictureItem::SetTextureOffset(QPointF offset) {
  // Only the fraction counts: 1.25 becomes 0.25, and -0.25 becomes 0.75. No polish is needed, as
  // the prepared copy doesn't depend on the offset.
  textureOffset_ = {offset.x() - std::floor(offset.x()), offset.y() - std::floor(offset.y())};
  update();
}

std::vector<PictureItem::Placement> PictureItem::Pieces() const {
  Placement whole = Place();
  if (IsSliced()) return Slice(whole);
  // A cut copy already holds just the visible part at its final size, so Place's part, measured in
  // the original, no longer applies.
  if (cut_) whole.Part = drawn_.rect();
  if (!textureOffset_.isNull()) return Wrap(whole);
  return {whole};
}

// Cuts the area where the picture's edges meet. It always gives four parts, so that a moving picture keeps
// its nodes.
std::vector<PictureItem::Placement> PictureItem::Wrap(const Placement& whole) const {
  const auto& [target, part] = whole;
  // With an offset of 0.25 across, the left three quarters of the target show the picture from
  // 0.25 on, and the right quarter shows its first quarter.
  const QPointF cut(1 - textureOffset_.x(), textureOffset_.y());
  const auto pieceOf = [&](bool isRight, bool isLower) {
    const QPointF from(isRight ? cut.x() : 0, isLower ? cut.y() : 0);
    const QSizeF size(isRight ? 1 - cut.x() : cut.x(), isLower ? 1 - cut.y() : cut.y());
    const QPointF source(isRight ? 0 : 1 - cut.x(), isLower ? 0 : 1 - cut.y());
    const auto within = [&](const QRectF& all, QPointF at) {
      return QRectF(all.x() + at.x() * all.width(), all.y() + at.y() * all.height(),
                    size.width() * all.width(), size.height() * all.height());
    };
    return Placement{within(target, from), within(part, source)};
  };
  return {pieceOf(false, false), pieceOf(true, false), pieceOf(false, true), pieceOf(true, true)};
}

// Gives nine pieces, row by row. Borders of 20 and 20 in a target 20 wide shrink by half, so x is
// 0, 10, 10, 20 and the middle has no width; the source borders keep their full 20 pixels.
std::vector<PictureItem::Placement> PictureItem::Slice(const Placement& whole) const {
  const auto& [target, part] = whole;
  // Borders that don't fit share the room there is.
  const qreal across = std::min(1.0, target.width() / std::max(1, borderLeft_ + borderRight_));
  const qreal down = std::min(1.0, target.height() / std::max(1, borderTop_ + borderBottom_));
  const std::array<qreal, 4> x{0, borderLeft_ * across, target.width() - borderRight_ * across,
                               target.width()};
  const std::array<qreal, 4> y{0, borderTop_ * down, target.height() - borderBottom_ * down, target.height()};
  const std::array<qreal, 4> u{0, qreal(borderLeft_), part.width() - borderRight_, part.width()};
  const std::array<qreal, 4> v{0, qreal(borderTop_), part.height() - borderBottom_, part.height()};
  std::vector<Placement> pieces;
  for (int row = 0; row < 3; ++row) {
    for (int column = 0; column < 3; ++column) {
      pieces.push_back({QRectF(QPointF(x[column], y[row]), QPointF(x[column + 1], y[row + 1])),
                        QRectF(QPointF(u[column], v[row]), QPointF(u[column + 1], v[row + 1]))});
    }
  }
  return pieces;
}

QSGNode* PictureItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* node = static_cast<PictureNode*>(old);
  if (drawn_.isNull() || width() <= 0 || height() <= 0) {
    delete node;
    return nullptr;
  }
  const std::vector<Placement> pieces = Pieces();
  // One piece when plain, four when wrapped, nine when sliced: a change between these builds the
  // node anew.
  if (node && node->Pieces.size() != pieces.size()) {
    delete node;
    node = nullptr;
  }
  if (!node) {
    node = new PictureNode;
    for (size_t i = 0; i < pieces.size(); ++i) {
      node->Pieces.push_back(window()->createImageNode());
      node->Pieces.back()->setFiltering(QSGTexture::Linear);
      node->appendChildNode(node->Pieces.back());
    }
  }
  // The old texture goes only after the pieces have let go of it.
  const auto before = std::exchange(node->Texture, TextureOf(window(), drawn_));
  for (size_t i = 0; i < pieces.size(); ++i) {
    node->Pieces[i]->setTexture(node->Texture.get());
    node->Pieces[i]->setRect(pieces[i].Target);
    node->Pieces[i]->setSourceRect(pieces[i].Part);
  }
  return node;
}

void PictureItem::updatePolish() {
  Arrange();
}

void PictureItem::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  if (now.size() == before.size()) return;
  // Changes of one frame are answered once.
  polish();
  // Needed besides the polish: a copy that is only tinted has no size in its key, so Arrange may
  // return without drawing, yet the targets have changed.
  update();
}

void PictureItem::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickItem::itemChange(change, data);
  if ((change == ItemSceneChange && data.window) || change == ItemDevicePixelRatioHasChanged) polish();
}

REGISTER_ITEM(PictureItem, "Picture");
