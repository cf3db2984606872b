/*
 * Draws a draggable button as a child of the screen item and reports its touches to the receiver
 * as JSON. The outer object keeps the screen, receiver, border and images, while the painted item
 * keeps what it shows and where the press began. Pointer events run from the painted item through
 * Tell to the receiver. Init has to come before images are added or a button is created, since
 * both are skipped without a screen.
 */
#include "ui/floating/native/SceneFloatingButton.h"

#include <QPainter>
#include <QQuickPaintedItem>

#include "engine/Guard.h"
#include "engine/scene/PictureDecoding.h"
#include "engine/scene/PointerTarget.h"
#include "ui/floating/native/NativeEventData.h"

class SceneFloatingButton::Face : public QQuickPaintedItem, public PointerTarget {
 public:
  explicit Face(SceneFloatingButton& owner) : QQuickPaintedItem(owner.screen_), owner_(owner) {}

  QImage Picture;
  QString Text;
  QColor Ink;
  int SmallestSize = 1;
  int LargestSize = 1;
  int BottomShift = 0;

  void paint(QPainter* painter) override {
    painter->setRenderHint(QPainter::SmoothPixmapTransform);
    painter->drawImage(boundingRect(), Picture);
    QFont font;
    int size = LargestSize;
    // Steps down from the largest size until the text fits the width. With 20 and 14, a text that
    // fits at 17 is measured at 20, 19, 18 and 17; one that never fits is drawn at 14.
    do {
      font.setPixelSize(std::max(size, 1));
    } while (QFontMetricsF(font).horizontalAdvance(Text) > width() && --size >= SmallestSize);
    painter->setFont(font);
    painter->setPen(Ink);
    painter->drawText(boundingRect().adjusted(0, 0, 0, -BottomShift), Qt::AlignHCenter | Qt::AlignBottom,
                      Text);
  }

  bool TakesPress() const override { return true; }
  bool TakesDrag(const PointerEvent&) override { return true; }
  // Dragging it is no swipe.
  bool ScrollsHorizontally() const override { return true; }
  void OnPress(const PointerEvent& event) override {
    // Each drag step adds the movement to this place, not to the last one, so being held at an
    // edge adds up to no drift.
    pressedAt_ = position();
    Tell(NativeEventMgr::ACTION_TOUCH_DOWN, event);
  }
  void OnRelease(const PointerEvent& event) override { Tell(NativeEventMgr::ACTION_TOUCH_UP, event); }
  void OnClick(const PointerEvent& event) override { Tell(NativeEventMgr::ACTION_CLICK, event); }
  void OnBeginDrag(const PointerEvent& event) override { OnDrag(event); }
  void OnDrag(const PointerEvent& event) override {
    setPosition(pressedAt_ + event.Moved());
    owner_.CheckButtonSafeArea();
    // Comes last, because the receiver may delete this item and no member may be used after that.
    Tell(NativeEventMgr::ACTION_TOUCH_MOVE, event);
  }

 private:
  // The touch becomes a JSON string inside the event's JSON, so a reader has to parse twice. The
  // receiver is copied because Release, called from within it, would otherwise destroy the
  // function that is running.
  void Tell(const QString& actionKey, const PointerEvent& event) const {
    const TouchData touch{static_cast<float>(event.Position.x()), static_cast<float>(event.Position.y())};
    const QString json =
        QString::fromUtf8(Json::Write(NativeEventData{actionKey, QString::fromUtf8(Json::Write(touch))}));
    // The receiver may delete the button.
    if (const Receiver receiver = owner_.receiver_)
      Guarded("a floating button's event", [&] { receiver(json); });
  }

  SceneFloatingButton& owner_;
  QPointF pressedAt_;
};

// The cast holds because CreateFloatButton alone sets face_, and with a Face.
SceneFloatingButton::Face* SceneFloatingButton::face() const {
  return static_cast<Face*>(face_.data());
}

// The painted item refers back to this object, so it must not outlive it.
SceneFloatingButton::~SceneFloatingButton() {
  delete face_;
}

void SceneFloatingButton::Init(QQuickItem* screen, Receiver receiver) {
  screen_ = screen;
  receiver_ = std::move(receiver);
}

// A second call keeps the present item with its picture and text, and only resizes it.
void SceneFloatingButton::CreateFloatButton(int nWidth, int nHeight) {
  if (screen_ && !face_) face_ = new Face(*this);
  SetButtonSize(nWidth, nHeight);
}

void SceneFloatingButton::DeleteFloatButton() {
  delete face_;
}

void SceneFloatingButton::SetButtonPosition(float x, float y) {
  if (face_) face_->setPosition({x, y});
}

void SceneFloatingButton::SetButtonSize(int nWidth, int nHeight) {
  if (face_) face_->setSize(QSizeF(nWidth, nHeight));
}

void SceneFloatingButton::SetButtonImage(const QString& key) {
  if (!face_) return;
  // An unknown key gives a null image, which leaves just the text. An image added later under this
  // key shows only after another call.
  face()->Picture = images_.value(key);
  face()->update();
}

void SceneFloatingButton::SetText(const QString& text, const QString& colorCode, int nMinSize, int nMaxSize) {
  if (!face_) return;
  face()->Text = text;
  face()->Ink = QColor(colorCode);
  face()->SmallestSize = nMinSize;
  face()->LargestSize = nMaxSize;
  face()->update();
}

void SceneFloatingButton::SetTextLayout(int bottomShift) {
  if (!face_) return;
  face()->BottomShift = bottomShift;
  face()->update();
}

// Moves nothing by itself: the border counts from the next CheckButtonSafeArea.
void SceneFloatingButton::SetBorder(int nTop, int nBottom, int nLeft, int nRight) {
  border_ = QMarginsF(nLeft, nTop, nRight, nBottom);
}

void SceneFloatingButton::AddImageResource(const QString& key, const QByteArray& imageData) {
  if (screen_) images_.insert(key, DecodePicture(imageData));
}

void SceneFloatingButton::SetHidden(bool isHidden) {
  if (face_) face_->setVisible(!isHidden);
}

void SceneFloatingButton::CheckButtonSafeArea() {
  if (!face_) return;
  const QRectF room = screen_->boundingRect().marginsRemoved(border_);
  // The outer max lets the left and top edges win when the button is larger than the room. On a
  // screen 100 wide with borders of 10, a button 20 wide at 95 goes to 70.
  face_->setPosition({std::max(room.left(), std::min(face_->x(), room.right() - face_->width())),
                      std::max(room.top(), std::min(face_->y(), room.bottom() - face_->height()))});
}

void SceneFloatingButton::SizeChangeUpdatePosition(QSizeF orgSize, QSizeF orgScreenSize,
                                                   QSizeF targetScreenSize) {
  if (!face_) return;
  // Scales by the free space, not the screen, so that a button at the far edge stays there. One 20
  // wide at 80 of 100 goes to 200 of 220.
  const QSizeF before = orgScreenSize - (orgSize.isNull() ? face_->size() : orgSize);
  const QSizeF now = targetScreenSize - face_->size();
  // True if either side is zero or less, which also keeps the division below from a zero.
  if (before.isEmpty()) return;
  face_->setPosition(
      {face_->x() * now.width() / before.width(), face_->y() * now.height() / before.height()});
}

void SceneFloatingButton::BringToFront() {
  if (!face_) return;
  for (const QQuickItem* other : screen_->childItems()) {
    // An equal z counts too, since the order of the children would then decide. Among others at 0,
    // 3 and 5, a button at 0 climbs to 1, 4 and 6.
    if (other != face_ && other->z() >= face_->z()) face_->setZ(other->z() + 1);
  }
}

void SceneFloatingButton::Release() {
  // The item goes first, as it uses the screen and the receiver that Init then clears. The border
  // stays.
  DeleteFloatButton();
  images_.clear();
  Init(nullptr, nullptr);
}
