#include "engine/scene/PictureItem.h"

#include <QFile>
#include <QPainter>
#include <QPainterPath>
#include <QQuickWindow>
#include <QSGImageNode>
#include <QSGNinePatchNode>

#include "engine/Console.h"
#include "engine/scene/PictureCache.h"
#include "engine/scene/PictureTextures.h"

namespace {

// A picture that is drawn much smaller than it is flickers when the graphics card shrinks it.
constexpr qreal kMostShrinking = 1.5;

struct PictureNode : QSGNode {
  std::shared_ptr<QSGTexture> Texture;
  QSGImageNode* Plain = nullptr;
  QSGNinePatchNode* Sliced = nullptr;
};

QByteArray ReadBundled(const QUrl& source) {
  QFile file(source.isLocalFile() ? source.toLocalFile() : source.scheme() == "qrc" ? ':' + source.path() : source.path());
  return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

void Colour(QImage& picture, const QColor& tint) {
  QPainter painter(&picture);
  painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
  painter.fillRect(picture.rect(), tint);
}

QImage Cut(const QImage& picture, const QRectF& part, QSize size) {
  // The exact size is reached by one smooth scaling of the part's whole pixels.
  const QRect pixels = part.toAlignedRect() & picture.rect();
  const QImage source = pixels == picture.rect() ? picture : picture.copy(pixels);
  return source.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
      .convertToFormat(QImage::Format_ARGB32_Premultiplied);
}

void Round(QImage& picture, qreal radius) {
  QImage mask(picture.size(), QImage::Format_ARGB32_Premultiplied);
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
  connect(this, &PictureItem::LookChanged, this, &QQuickItem::polish);
}

void PictureItem::SetImage(const QImage& image) {
  loads_.Drop();
  if (!source_.isEmpty()) {
    source_.clear();
    Q_EMIT SourceChanged();
  }
  Show(image);
}

void PictureItem::SetSource(const QUrl& source) {
  if (source_ == source) return;
  source_ = source;
  const auto ticket = loads_.Begin();
  Q_EMIT SourceChanged();
  if (source.isEmpty()) return Show({});
  Forget("a bundled picture", LoadSource(this, ticket, source));
}

Task<> PictureItem::LoadSource(QPointer<PictureItem> item, LatestCall::Ticket ticket, QUrl source) {
  const auto picture =
      co_await PictureCache::Instance().Get(source.toString(), [source] { return DecodePicture(ReadBundled(source)); });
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
  if (image_.cacheKey() == image.cacheKey()) return;
  image_ = image;
  setImplicitSize(image_.width(), image_.height());
  Arrange();
  Q_EMIT PictureChanged();
}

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
  if (!window() || width() <= 0 || height() <= 0) return;

  const auto [target, part] = Place();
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

  const qreal radius = scaled ? std::min(radius_ * ratio, std::min(size.width(), size.height()) / 2.0) : 0;
  const QString cutKey = scaled ? QStringLiteral("%1x%2 %3 %4").arg(size.width()).arg(size.height()).arg(fillMode_).arg(radius)
                                : QString();
  const QString key = QStringLiteral("%1 %2 %3").arg(image_.cacheKey()).arg(cutKey, coloured ? tint_.name(QColor::HexArgb) : QString());
  if (key == preparing_) return;
  preparing_ = key;
  auto prepare = [picture = image_, part = part, size, scaled, radius, coloured, tint = tint_] {
    QImage result = scaled ? Cut(picture, part, size) : picture.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    if (coloured) Colour(result, tint);
    if (radius > 0) Round(result, radius);
    return result;
  };
  Forget("a picture's look", Prepare(this, preparations_.Begin(), key, std::move(prepare), scaled));
}

Task<> PictureItem::Prepare(QPointer<PictureItem> item, LatestCall::Ticket ticket, QString key,
                            std::function<QImage()> prepare, bool cut) {
  const auto prepared = co_await PictureCache::Instance().Get(key, std::move(prepare));
  if (item && ticket.IsLatest()) item->Draw(prepared, cut);
}

void PictureItem::Draw(const QImage& drawn, bool cut) {
  drawn_ = drawn;
  cut_ = cut;
  update();
}

QSGNode* PictureItem::updatePaintNode(QSGNode* old, UpdatePaintNodeData*) {
  auto* node = static_cast<PictureNode*>(old);
  if (drawn_.isNull() || width() <= 0 || height() <= 0) {
    delete node;
    return nullptr;
  }
  if (node && (node->Sliced != nullptr) != IsSliced()) {
    delete node;
    node = nullptr;
  }
  if (!node) {
    node = new PictureNode;
    if (IsSliced()) {
      node->appendChildNode(node->Sliced = window()->createNinePatchNode());
    } else {
      node->appendChildNode(node->Plain = window()->createImageNode());
      node->Plain->setFiltering(QSGTexture::Linear);
    }
  }
  // The old texture goes only after its node has let go of it.
  const auto texture = TextureOf(window(), drawn_);
  const auto before = std::exchange(node->Texture, texture);
  const auto [target, part] = Place();
  if (node->Sliced) {
    // Borders that don't fit share the room there is.
    const qreal across = std::min(1.0, width() / std::max(1, borderLeft_ + borderRight_));
    const qreal down = std::min(1.0, height() / std::max(1, borderTop_ + borderBottom_));
    node->Sliced->setTexture(texture.get());
    node->Sliced->setBounds(target);
    node->Sliced->setDevicePixelRatio(1);
    node->Sliced->setPadding(borderLeft_ * across, borderTop_ * down, borderRight_ * across, borderBottom_ * down);
    node->Sliced->update();
  } else {
    node->Plain->setTexture(texture.get());
    node->Plain->setRect(target);
    node->Plain->setSourceRect(cut_ ? QRectF(QPointF(), QSizeF(drawn_.size())) : part);
  }
  return node;
}

void PictureItem::updatePolish() { Arrange(); }

void PictureItem::geometryChange(const QRectF& now, const QRectF& before) {
  QQuickItem::geometryChange(now, before);
  if (now.size() == before.size()) return;
  // Changes of one frame are answered once.
  polish();
  update();
}

void PictureItem::itemChange(ItemChange change, const ItemChangeData& data) {
  QQuickItem::itemChange(change, data);
  if ((change == ItemSceneChange && data.window) || change == ItemDevicePixelRatioHasChanged) polish();
}

void RegisterPictureTypes() { qmlRegisterType<PictureItem>("Scene", 1, 0, "Picture"); }
