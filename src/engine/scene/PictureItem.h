#pragma once

// Draws a picture. Items that show the same picture share its decoded copy and its texture. Rounding,
// colouring and shrinking happen on workers, so that they look the same with and without a graphics card.

#include <QColor>
#include <QImage>
#include <QQuickItem>
#include <QUrl>

#include "engine/LatestCall.h"
#include "engine/Task.h"

class QPainter;

class PictureItem : public QQuickItem {
  Q_OBJECT
  // A picture that was shipped or downloaded with a template. Pictures from servers come through SetImage.
  Q_PROPERTY(QUrl source READ Source WRITE SetSource NOTIFY SourceChanged)
  Q_PROPERTY(FillMode fillMode READ GetFillMode WRITE SetFillMode NOTIFY LookChanged)
  Q_PROPERTY(qreal radius READ Radius WRITE SetRadius NOTIFY LookChanged)
  // Gives every visible point this colour: for icons of one colour. Transparent leaves the picture's own.
  Q_PROPERTY(QColor tint READ Tint WRITE SetTint NOTIFY LookChanged)
  // The parts of the picture's edges, in its own pixels, that keep their size while the middle stretches.
  // They exclude fill mode and radius.
  Q_PROPERTY(int borderLeft MEMBER borderLeft_ NOTIFY LookChanged)
  Q_PROPERTY(int borderTop MEMBER borderTop_ NOTIFY LookChanged)
  Q_PROPERTY(int borderRight MEMBER borderRight_ NOTIFY LookChanged)
  Q_PROPERTY(int borderBottom MEMBER borderBottom_ NOTIFY LookChanged)
  Q_PROPERTY(bool hasPicture READ HasPicture NOTIFY PictureChanged)

 public:
  enum FillMode { Stretch, Fit, Crop };
  Q_ENUM(FillMode)

  explicit PictureItem(QQuickItem* parent = nullptr);

  // A null image empties the item. Ends what is still loading.
  void SetImage(const QImage& image);
  // Call it before you fetch a picture for this item. The ticket holds until the item is to show another one.
  LatestCall::Ticket BeginLoad() { return loads_.Begin(); }
  const QImage& Image() const { return image_; }
  bool HasPicture() const { return !image_.isNull(); }

  QUrl Source() const { return source_; }
  void SetSource(const QUrl& source);
  FillMode GetFillMode() const { return fillMode_; }
  void SetFillMode(FillMode mode);
  qreal Radius() const { return radius_; }
  void SetRadius(qreal radius);
  QColor Tint() const { return tint_; }
  void SetTint(const QColor& tint);
  // How far the picture has run through its frame, in pictures: what leaves it at the left comes back at the
  // right, and what leaves at the bottom at the top. For Stretch.
  QPointF TextureOffset() const { return textureOffset_; }
  void SetTextureOffset(QPointF offset);

  // Draws what the item shows, for an effect that stands in for it.
  void Paint(QPainter& painter) const;

 Q_SIGNALS:
  void SourceChanged();
  void LookChanged();
  void PictureChanged();
  void Drawn();

 protected:
  QSGNode* updatePaintNode(QSGNode* old, UpdatePaintNodeData*) override;
  void updatePolish() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;
  void itemChange(ItemChange change, const ItemChangeData& data) override;

 private:
  // Which part of the picture goes where.
  struct Placement {
    QRectF Target;
    QRectF Part;
  };

  static Task<> LoadSource(QPointer<PictureItem> item, LatestCall::Ticket ticket, QUrl source);
  static Task<> Prepare(QPointer<PictureItem> item, LatestCall::Ticket ticket, QString key,
                        std::function<QImage()> prepare, bool cut);
  void Show(const QImage& image);
  void Arrange();
  Placement Place() const;
  std::vector<Placement> Pieces() const;
  std::vector<Placement> Wrap(const Placement& whole) const;
  std::vector<Placement> Slice(const Placement& whole) const;
  bool IsSliced() const { return borderLeft_ > 0 || borderTop_ > 0 || borderRight_ > 0 || borderBottom_ > 0; }
  void Draw(const QImage& drawn, bool cut);

  QUrl source_;
  QImage image_;
  FillMode fillMode_ = Stretch;
  qreal radius_ = 0;
  QColor tint_ = Qt::transparent;
  QPointF textureOffset_;
  int borderLeft_ = 0;
  int borderTop_ = 0;
  int borderRight_ = 0;
  int borderBottom_ = 0;

  // The picture as it is drawn: the original, or a copy that was made for this size and shape. The copy of a
  // cropped picture holds only the visible part.
  QImage drawn_;
  bool cut_ = false;
  QString preparing_;
  LatestCall loads_;
  LatestCall preparations_;
};
