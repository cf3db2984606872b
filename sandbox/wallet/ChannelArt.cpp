/*
 * Paints payment logos and QR codes in code, without image files. A name is first looked up as a
 * title, a hue and a function that draws a white sign; the icon and the logo then come from the
 * same painter and differ only in width. Signs are built from boxes and polygons that are added to
 * or cut out of each other, so the coloured ground shows through the gaps.
 */
#include "wallet/ChannelArt.h"

#include <qrencode.h>

#include <QPainter>
#include <QPainterPath>

#include "wallet/Channels.h"

namespace {

// A rounded box as part of a sign. Signs lie in a square of 100 units around the origin.
QPainterPath PayBox(qreal left, qreal top, qreal width, qreal height, qreal radius) {
  QPainterPath path;
  path.addRoundedRect(QRectF(left, top, width, height), radius, radius);
  return path;
}

QPainterPath PayShape(const QPolygonF& corners) {
  QPainterPath path;
  path.addPolygon(corners);
  path.closeSubpath();
  return path;
}

QPainterPath BoltSign() {
  return PayShape({{8, -34}, {-22, 6}, {-3, 6}, {-8, 34}, {22, -8}, {3, -8}});
}

// The stripe is cut from -33 to 33, one unit past the card on both sides, so that no thin edge of
// the card is left.
QPainterPath CardSign() {
  return PayBox(-32, -22, 64, 44, 6) - PayBox(-33, -12, 66, 8, 0) - PayBox(-24, 8, 18, 6, 2);
}

QPainterPath BankSign() {
  QPainterPath path = PayShape({{0, -32}, {32, -14}, {32, -10}, {-32, -10}, {-32, -14}});
  for (const qreal left : {-25.0, -11.0, 3.0, 17.0}) path.addPath(PayBox(left, -6, 8, 26, 1));
  path.addPath(PayBox(-32, 23, 64, 7, 2));
  return path;
}

// The flap is cut out beyond the right edge of the purse. The clasp has to be added after the cut,
// or it would be cut away too.
QPainterPath PurseSign() {
  return (PayBox(-30, -23, 60, 46, 9) - PayBox(6, -9, 36, 18, 9)) + PayBox(12, -4, 8, 8, 4);
}

QPainterPath CoinSign() {
  return PayBox(-33, -33, 66, 66, 33) - PayBox(-17, -17, 34, 8, 1) - PayBox(-4, -12, 8, 33, 1) -
         PayBox(-13, -3, 26, 5, 1);
}

// Signs are painted by filling them, and an open line has no area to fill. The stroker turns it
// into the outline of a stroke 11 units wide.
QPainterPath WaveSign() {
  QPainterPath line;
  line.addPolygon(QPolygonF({{-27, -18}, {-14, 20}, {0, -8}, {14, 20}, {27, -18}}));
  return QPainterPathStroker(QPen(Qt::black, 11, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin))
      .createStroke(line);
}

struct PayMark {
  QString Title;
  int Hue;
  QPainterPath (*Sign)();
};

std::optional<PayMark> FindPayMark(const QString& name) {
  // Spreads the banks over the colour circle: bank 1 gets hue 327, and bank 2 gets 394 % 360 = 34.
  for (const Bank& bank : Banks())
    if (name == "bank-" + bank.Id) return PayMark{bank.Name, (bank.Id.toInt() * 67 + 260) % 360, BankSign};
  static const std::map<QString, std::pair<int, QPainterPath (*)()>> looks{
      {"swiftpay", {24, BoltSign}}, {"card", {222, CardSign}}, {"bank", {200, BankSign}},
      {"pocket", {330, PurseSign}}, {"usdt", {160, CoinSign}}, {"vcpay", {266, WaveSign}}};
  const auto look = looks.find(name);
  if (look == looks.end()) return std::nullopt;
  // The channel is used without a check for null, so each key of the table above has to be the
  // code of a deposit channel.
  return PayMark{FindDepositChannel(name)->Name, look->second.first, look->second.second};
}

QImage PaintPayMark(const QString& name, int width) {
  constexpr int kSide = 160;
  const auto mark = FindPayMark(name);
  if (!mark) return {};
  QImage image(width, kSide, QImage::Format_ARGB32_Premultiplied);
  image.fill(Qt::transparent);
  QPainter painter(&image);
  painter.setRenderHint(QPainter::Antialiasing);

  QFont font(QStringLiteral("Roboto"));
  font.setPixelSize(mark->Title.size() > 10 ? 44 : 60);
  font.setWeight(QFont::Bold);
  painter.setFont(font);
  painter.setPen(QColor::fromHsv(mark->Hue, 210, 200));
  // The text is placed in pixels, so it is drawn before the painter is moved and scaled. A logo
  // 480 wide leaves it 300 pixels from 180 on; for an icon 160 wide the intersection is empty.
  painter.drawText(QRect(kSide + 20, 0, width, kSide).intersected(image.rect()),
                   Qt::AlignVCenter | Qt::TextWordWrap, mark->Title);

  // Puts the origin in the middle of the tile and makes a unit 1.6 pixels, which fits the signs'
  // square of 100 units.
  painter.translate(kSide / 2, kSide / 2);
  painter.scale(kSide / 100.0, kSide / 100.0);
  QLinearGradient ground(-50, -50, 50, 50);
  ground.setColorAt(0, QColor::fromHsv(mark->Hue, 170, 245));
  ground.setColorAt(1, QColor::fromHsv((mark->Hue + 350) % 360, 235, 185));
  painter.fillPath(PayBox(-50, -50, 100, 100, 24), ground);
  painter.fillPath(mark->Sign().translated(0, 2), QColor(0, 0, 0, 45));
  painter.fillPath(mark->Sign(), Qt::white);
  return image;
}

}  // namespace

QImage PaintPayIcon(const QString& name) {
  return PaintPayMark(name, 160);
}

QImage PaintPayLogo(const QString& name) {
  return PaintPayMark(name, 480);
}

// Gives a null image if the text can't be encoded. Version 0 lets the library choose the size. The
// lowest bit of a module's byte says whether it is dark. Each module becomes 12 pixels wide, so a
// code of 21 modules with its margins measures (21 + 8) * 12 = 348.
QImage PaintQrCode(const QString& text) {
  constexpr int kQuietZone = 4;
  const std::unique_ptr<QRcode, void (*)(QRcode*)> code(
      QRcode_encodeString8bit(text.toUtf8().constData(), 0, QR_ECLEVEL_M), QRcode_free);
  if (!code) return {};
  QImage image(code->width + 2 * kQuietZone, code->width + 2 * kQuietZone, QImage::Format_RGB32);
  image.fill(Qt::white);
  for (int y = 0; y < code->width; ++y)
    for (int x = 0; x < code->width; ++x)
      if (code->data[y * code->width + x] & 1) image.setPixelColor(x + kQuietZone, y + kQuietZone, Qt::black);
  return image.scaled(image.size() * 12);
}
