/*
 * Paints the program's named pictures and finds them by name. Each picture is a function that lays
 * shapes on an Easel from back to front, so the order of its calls decides what covers what. Parts
 * in e.Cloth follow the item's tint, while the fixed materials keep their colours. ArtItem gets a
 * function from Find and runs it on its canvas; the wheel's pictures come from WheelPictures.h. Of
 * the pictures painted here, only Medal depends on the level.
 */
#include "ui/art/Pictures.h"

#include "ui/art/WheelPictures.h"

namespace Art {
namespace {

// Money

void Coin(const Easel& e) {
  // The rim lies 4.3 lower than the face, so the coin ends at about 95 and stays inside the
  // square.
  e.Coin(50, 48, 43);
  e.Sparkle(24, 22, 11);
}

void Coins(const Easel& e) {
  e.Shadow(90, 50);
  // Each stack grows upward in steps of 6.5, here from y 70 to 31, so that every coin covers the
  // one below but for its rim. The stack in front comes last.
  for (int i = 0; i < 7; ++i) e.Coin(52, 70 - i * 6.5, 19, 0.42);
  for (int i = 0; i < 4; ++i) e.Coin(23, 79 - i * 6.5, 19, 0.42);
  for (int i = 0; i < 2; ++i) e.Coin(46, 85 - i * 6.5, 19, 0.42);
  e.Coin(75, 69, 21);
  e.Sparkle(76, 28, 9);
  e.Sparkle(20, 38, 6);
}

void Gem(const Easel& e) {
  const Material& m = e.Cloth;
  // The facets meet at shared corners: (32, 40) belongs to five of them. A corner has to move in
  // all its facets and, if it lies on the outside, in the outline below, or gaps appear.
  const std::pair<const char*, QColor> facets[] = {{"M 26 18 L 6 40 L 32 40 Z", m.Light},
                                                   {"M 26 18 L 50 18 L 32 40 Z", m.Light.lighter(122)},
                                                   {"M 50 18 L 32 40 L 68 40 Z", m.Light},
                                                   {"M 50 18 L 74 18 L 68 40 Z", m.Light.lighter(112)},
                                                   {"M 74 18 L 94 40 L 68 40 Z", m.Middle},
                                                   {"M 6 40 L 32 40 L 50 90 Z", m.Middle},
                                                   {"M 32 40 L 68 40 L 50 90 Z", m.Middle.lighter(118)},
                                                   {"M 68 40 L 94 40 L 50 90 Z", m.Dark}};
  for (const auto& [shape, color] : facets) {
    e.Flat(Path(shape), color);
    e.Line(Path(shape), QColor(255, 255, 255, 110), 0.8);
  }
  // The outline comes after the facets, since it has to cover their white edges on the outside.
  e.Line(Path("M 26 18 L 74 18 L 94 40 L 50 90 L 6 40 Z"), m.Dark, 1.2);
  e.Sparkle(28, 24, 12);
}

void BigStar(const Easel& e) {
  // A wide line with round joins gives the star a soft border, which the star itself then covers
  // on the inside.
  e.Line(Star(50, 54, 43, 22), kGold.Dark, 6);
  e.Solid(Star(50, 53, 44, 22), kGold);
  e.Gloss(Star(50, 52, 28, 14));
}

void Wallet(const Easel& e) {
  const Material note{QColor(0xC9F5D3), QColor(0x74D496), QColor(0x2F9A62)};
  e.Shadow(91, 48);
  // The note and the coin come before the wallet, whose front starts at y 32 and hides their lower
  // parts. They look tucked in that way.
  e.Turned(-14, 44, 40, [&] { e.Solid(Box(18, 18, 48, 32, 3), note); });
  e.Coin(68, 27, 15);
  e.Solid(Box(9, 32, 78, 56, 11), e.Cloth);
  e.Gloss(Box(13, 35, 70, 14, 7));
  // Easel::Line draws solid lines only, so the dashes go straight to the painter.
  QPen stitch(QColor(255, 255, 255, 120), 1, Qt::DashLine);
  e.Painter.strokePath(Box(14, 37, 68, 46, 7), stitch);
  e.Solid(Box(62, 50, 31, 20, 9), e.Cloth.Shaded());
  e.Solid(Disc(73, 60, 5.5), kGold);
}

void Ticket(const Easel& e) {
  // The two C steps cut a notch into each side. From (93, 43) to (93, 57) with both controls at x
  // 84, the curve reaches in to x 86.25.
  const QPainterPath shape = Path(
      "M 13 28 L 87 28 Q 93 28 93 34 L 93 43 C 84 43 84 57 93 57 L 93 66 Q 93 72 87 72 L 13 72 Q 7 72 7 66 "
      "L 7 57 C 16 57 16 43 7 43 L 7 34 Q 7 28 13 28 Z");
  // The same shape serves twice: a ticket in the tint behind, turned the other way, and the gold
  // one over it.
  e.Turned(8, 50, 50, [&] { e.Solid(shape.translated(0, 5), e.Cloth); });
  e.Turned(-14, 50, 50, [&] {
    e.Solid(shape, kGold);
    e.Painter.strokePath(Path("M 70 32 L 70 68"), QPen(kGold.Dark, 1.6, Qt::DotLine));
    e.Solid(Star(42, 51, 16, 7.5), kRed);
  });
  e.Sparkle(80, 20, 8);
}

// Rewards

void Gift(const Easel& e) {
  e.Shadow(92, 46);
  e.Solid(Box(18, 46, 64, 45, 5), e.Cloth);
  e.Solid(Box(43, 46, 14, 45, 0), kGold);
  // The lid's shadow on the box. The lid covers it down to y 51, so the strip from 51 to 56
  // remains.
  e.Flat(Box(18, 50, 64, 6, 0), QColor(0, 0, 0, 55));
  // The bow is drawn as its left half, which ends at x 50 so that the mirrored half joins it. The
  // lid and the knot cover the joint afterwards.
  e.Solid(BothSides(Path("M 50 33 C 40 4 16 10 22 24 C 25 32 38 34 50 33 Z")), kGold);
  e.Flat(BothSides(Path("M 46 31 C 38 19 29 18 30 23 C 31 28 39 30 46 31 Z")), kGold.Dark);
  e.Solid(Box(12, 33, 76, 18, 4), e.Cloth);
  e.Gloss(Box(14, 35, 72, 7, 3));
  e.Solid(Box(42, 33, 16, 18, 0), kGold);
  e.Solid(Box(43, 25, 14, 11, 5), kGold);
  e.Sparkle(86, 20, 8);
}

// The front of a chest, shut or open. It has to be painted after the lid and the contents, since
// its upper band, from y 51 to 59, hides where they end.
void ChestBody(const Easel& e, const Material& metal) {
  e.Solid(Path("M 12 54 L 88 54 L 85 85 Q 85 89 81 89 L 19 89 Q 15 89 15 85 Z"), kWood);
  e.Line(Path("M 14 66 L 86 66 M 15 77 L 85 77"), QColor(0, 0, 0, 60), 1);
  e.Solid(BothSides(Path("M 20 54 L 30 54 L 31 89 L 22 89 Z")), metal);
  e.Solid(Box(9, 51, 82, 8, 3), metal);
  e.Solid(Path("M 41 48 L 59 48 L 59 64 Q 50 75 41 64 Z"), metal);
  e.Flat(Disc(50, 57, 3), kWood.Dark);
  e.Flat(Box(48.7, 58, 2.6, 7, 1), kWood.Dark);
}

// Paints the lid first and the body over its lower edge. The metal is the only thing that differs
// between the chests that use it.
void ShutChest(const Easel& e, const Material& metal) {
  e.Shadow(90, 50);
  e.Solid(Path("M 12 53 L 12 44 Q 12 22 32 22 L 68 22 Q 88 22 88 44 L 88 53 Z"), kWood);
  e.Gloss(Box(32, 25, 36, 10, 4));
  e.Line(Path("M 13 39 L 87 39"), QColor(0, 0, 0, 60), 1);
  e.Solid(BothSides(Path("M 20 53 L 20 44 Q 20 25 28 21 L 37 21 Q 30 27 30 44 L 30 53 Z")), metal);
  ChestBody(e, metal);
}

void Chest(const Easel& e) {
  ShutChest(e, kSilver);
}

void DueChest(const Easel& e) {
  // The glow comes before the chest, so that it shines from behind it.
  e.Glow(50, 52, 50, QColor(255, 200, 60, 230));
  ShutChest(e, kGold);
  e.Sparkle(86, 22, 10);
  e.Sparkle(12, 28, 6);
}

void OpenChest(const Easel& e) {
  e.Shadow(90, 50);
  e.Solid(Path("M 14 53 L 9 22 Q 9 12 20 12 L 80 12 Q 91 12 91 22 L 86 53 Z"), kGold);
  // The lining is a smaller lid shape within the gold one, which leaves a gold frame around it.
  e.Solid(Path("M 20 53 L 16 24 Q 16 18 22 18 L 78 18 Q 84 18 84 24 L 80 53 Z"), e.Cloth.Shaded());
  e.Glow(50, 46, 38, QColor(255, 226, 120, 240));
  // The coins run roughly from top to bottom, so the nearer ones overlap those behind. ChestBody
  // then hides the lower parts of the front row.
  for (const QPointF at : {QPointF(50, 35), {37, 42}, {63, 41}, {25, 49}, {75, 49}, {44, 49}, {58, 50}})
    e.Coin(at.x(), at.y(), 9);
  ChestBody(e, kGold);
  e.Sparkle(72, 27, 9);
  e.Sparkle(29, 29, 6);
}

void Envelope(const Easel& e) {
  e.Shadow(95, 38);
  e.Solid(Box(19, 6, 62, 87, 8), kRed);
  // The flap's shadow. Its curve hangs lower than the flap painted next, so only a thin dark strip
  // shows beneath the edge.
  e.Flat(Path("M 19 34 Q 50 62 81 34 L 81 38 Q 50 68 19 38 Z"), QColor(0, 0, 0, 50));
  e.Solid(Path("M 19 14 Q 19 6 27 6 L 73 6 Q 81 6 81 14 L 81 34 Q 50 60 19 34 Z"),
          {kRed.Light.lighter(108), kRed.Light, kRed.Middle});
  e.Line(Path("M 20 35 Q 50 60 80 35"), kGold.Middle, 2);
  // The coin seals the flap at its lowest point: the curve from y 34 with its control at 60 gets
  // down to (34 + 2 * 60 + 34) / 4 = 47.
  e.Coin(50, 47, 13);
  e.Line(Path("M 36 78 L 64 78 M 42 84 L 58 84"), QColor(255, 214, 120, 170), 1.6);
}

void OpenEnvelope(const Easel& e) {
  e.Shadow(95, 38);
  // The raised flap is the back of the envelope, so it goes first and in the shaded red.
  e.Solid(Path("M 19 70 L 19 34 Q 50 -12 81 34 L 81 70 Z"), kRed.Shaded());
  e.Solid(Box(26, 24, 48, 44, 4), kPaper);
  e.Glow(50, 42, 32, QColor(255, 214, 90, 220));
  for (const QPointF at : {QPointF(50, 36), {36, 48}, {64, 48}}) e.Coin(at.x(), at.y(), 11.5);
  // The front comes after the card and the coins and hides their lower parts, as if they stood in
  // the envelope.
  e.Solid(Path("M 19 46 Q 50 72 81 46 L 81 85 Q 81 93 73 93 L 27 93 Q 19 93 19 85 Z"), kRed);
  e.Line(Path("M 20 47 Q 50 72 80 47"), kGold.Middle, 2);
  e.Solid(Star(50, 76, 9, 4.2), kGold);
  e.Sparkle(80, 20, 8);
}

// The large packet that opens is three pictures of one size, laid over each other.

const Material kDeepRed{QColor(0xD8283A), QColor(0xC01A30), QColor(0x8E0F26)};

// Covers x 14 to 86 and y 0.5 to 99.5. The pocket and the flap keep to the same sides, so the
// three fit when laid over each other.
void PacketBack(const Easel& e) {
  e.Flat(Box(14, 0.5, 72, 99, 5), kDeepRed.Dark.darker(140));
}

void PacketPocket(const Easel& e) {
  const QPainterPath pocket =
      Path("M 14 32 Q 50 60 86 32 L 86 94.5 Q 86 99.5 81 99.5 L 19 99.5 Q 14 99.5 14 94.5 Z");
  // The gradient has fixed ends rather than the bounds of the shape, as Solid would take.
  QLinearGradient cloth(0, 32, 0, 100);
  cloth.setStops({{0, kDeepRed.Middle}, {1, kDeepRed.Dark}});
  e.Painter.fillPath(pocket, cloth);
  e.Painter.save();
  // The discs below reach past the packet's edge and its round corners, so they are clipped to the
  // pocket.
  e.Painter.setClipPath(pocket);
  for (int row = 0; row < 3; ++row) {
    // The middle row is shifted by 6, half the distance between discs, so its discs sit between
    // those above. Each row covers the lower part of the one before, which makes a pattern of
    // scales.
    for (double x = 14 + row % 2 * 6; x < 92; x += 12) {
      e.Flat(Disc(x, 95 + row * 3.5, 6), kDeepRed.Dark);
      for (const double radius : {6., 4., 2.})
        e.Line(Disc(x, 95 + row * 3.5, radius), QColor(255, 198, 61, 90), 0.3);
    }
  }
  // Ends the clip, which would otherwise cut off the outer half of the gold line along the edge.
  e.Painter.restore();
  e.Line(Path("M 14.4 32.4 Q 50 60 85.6 32.4"), kGold.Middle, 0.9);
  e.Line(BothSides(Path("M 17.5 40 L 17.5 86")), QColor(255, 198, 61, 110), 0.35);
  e.Sparkle(24, 51, 2.6);
  e.Sparkle(77, 54, 1.8);
}

void PacketFlap(const Easel& e) {
  // A shadow for the pocket beneath. It reaches 3.5 below the flap in the middle and shows through
  // there, because the rest of this picture is transparent.
  e.Flat(Path("M 14 33 Q 50 61 86 33 L 86 37 Q 50 66 14 37 Z"), QColor(0, 0, 0, 60));
  // The gradient ends at the flap's lowest point, (34 + 2 * 62 + 34) / 4 = 48. That is 2 below the
  // pocket's edge, so the closed flap covers it.
  QLinearGradient cloth(0, 0, 0, 48);
  cloth.setStops({{0, kDeepRed.Light}, {1, kDeepRed.Middle}});
  e.Painter.fillPath(Path("M 14 5.5 Q 14 0.5 19 0.5 L 81 0.5 Q 86 0.5 86 5.5 L 86 34 Q 50 62 14 34 Z"),
                     cloth);
  e.Line(Path("M 14.6 34 Q 50 62 85.4 34"), kGold.Middle, 1.3);
  e.Line(Path("M 17.5 32 L 17.5 7 Q 17.5 4 20.5 4 L 79.5 4 Q 82.5 4 82.5 7 L 82.5 32 Q 50 57 17.5 32 Z"),
         QColor(255, 214, 120, 150), 0.35);
  for (const double x : {44., 50., 56.})
    e.Flat(Star(x, 9, x == 50 ? 2.6 : 1.6, x == 50 ? 1.2 : 0.7), kGold.Middle);
}

// Honours

// Every second level brings a new stuff, and the higher ones wings and a crown.
void Medal(const Easel& e) {
  static const Material kStuffs[] = {kBronze,
                                     kSilver,
                                     kGold,
                                     Material::Of(QColor(0x19C37D)),
                                     Material::Of(QColor(0x2F8CFF)),
                                     Material::Of(QColor(0x9B51F5)),
                                     kRed};
  // Whole division pairs the levels: 0 and 1 give rank 0, 4 and 5 give 2, and from 12 on it stays
  // at 6. The clamp keeps the index within kStuffs.
  const int rank = std::clamp(e.Level / 2, 0, 6);
  const Material& stuff = kStuffs[rank];
  // Bronze and silver medals are made of their own metal. The higher ones have a gold frame around
  // their stuff.
  const Material& metal = rank < 2 ? stuff : kGold;
  e.Solid(BothSides(Path("M 36 62 L 25 92 L 36 88 L 42 97 L 51 68 Z")), rank < 3 ? e.Cloth : stuff.Shaded());
  // Rank 0 has no wings, and from rank 3 on there are three feathers a side. They are turned by
  // -38, -18 and 2 degrees, the lowest first, so that each higher one overlaps it.
  for (int feather = std::min(rank, 3); feather > 0; --feather)
    e.Solid(BothSides(QTransform()
                          .translate(34, 58)
                          .rotate(22 - 20 * feather)
                          .map(Path("M 0 0 Q -26 2 -28 -24 Q -12 -20 0 -14 Z"))),
            metal);
  // From level 8 on. The disc comes afterwards and covers the foot of the crown.
  if (rank >= 4) e.Solid(Path("M 37 24 L 33 6 L 43 13 L 50 2 L 57 13 L 67 6 L 63 24 Z"), kGold);
  // An odd level has a toothed edge and an even one a round edge, so levels 4 and 5 differ
  // although both are gold.
  e.Solid(e.Level % 2 ? Star(50, 48, 34, 29.5, 14) : Disc(50, 48, 32), metal);
  e.Solid(Disc(50, 48, 24), stuff.Shaded());
  e.Gloss(Oval(50, 37, 17, 11));
  e.Solid(Star(50, 49, 18, 8.5), rank < 3 ? Material{Qt::white, stuff.Light, stuff.Middle} : kGold);
  e.Sparkle(30, 28, 7);
}

void Crown(const Easel& e) {
  e.Shadow(87, 44);
  // The cloth inside goes first and shows only between the points of the crown.
  e.Solid(Path("M 22 60 Q 24 32 50 32 Q 76 32 78 60 Z"), e.Cloth.Shaded());
  e.Solid(Path("M 18 74 L 8 32 Q 22 52 33 52 Q 44 44 50 20 Q 56 44 67 52 Q 78 52 92 32 L 82 74 Z"), kGold);
  for (const QPointF tip : {QPointF(8, 30), {50, 17}, {92, 30}}) e.Solid(Disc(tip.x(), tip.y(), 5.5), kGold);
  e.Solid(Box(15, 71, 70, 13, 5), kGold);
  // A star with two points has four corners, which makes a diamond 20 high and 14 wide.
  e.Solid(Star(50, 56, 10, 7, 2), kRed);
  for (const double x : {30, 50, 70}) e.Solid(Disc(x, 77.5, 3.4), e.Cloth);
  e.Sparkle(72, 24, 8);
}

void Trophy(const Easel& e) {
  e.Shadow(93, 36);
  const QPainterPath handles = BothSides(Path("M 28 19 L 13 19 C 10 40 22 47 34 49"));
  // Two lines along one path make a handle with a border: the dark one stands out 1.25 on each
  // side of the bright one. The cup then covers the inner ends.
  e.Line(handles, kGold.Dark, 7);
  e.Line(handles, kGold.Middle, 4.5);
  e.Solid(Path("M 45 56 L 55 56 Q 54 72 63 77 L 37 77 Q 46 72 45 56 Z"), kGold.Shaded());
  e.Solid(Path("M 25 12 L 75 12 C 76 44 66 61 50 61 C 34 61 24 44 25 12 Z"), kGold);
  e.Gloss(Path("M 30 16 L 38 16 Q 37 40 43 54 Q 30 44 30 16 Z"));
  e.Solid(Box(22, 8, 56, 7, 3.5), kGold);
  e.Solid(Star(51, 35, 12.5, 6), kPaper);
  e.Solid(Box(28, 76, 44, 16, 4), e.Cloth);
  e.Solid(Box(39, 81, 22, 6, 2), kGold);
  e.Sparkle(86, 10, 8);
}

void Shield(const Easel& e) {
  e.Solid(Path("M 50 5 Q 68 17 87 17 C 89 58 76 82 50 95 C 24 82 11 58 13 17 Q 32 17 50 5 Z"), kGold);
  e.Solid(Path("M 50 13 Q 64 22 80 23 C 80 56 70 75 50 87 C 30 75 20 56 20 23 Q 36 22 50 13 Z"), e.Cloth);
  e.Gloss(Path("M 50 15 L 50 85 C 31 73 22 55 22 25 Q 37 24 50 15 Z"));
  // The same tick in dark, 2 lower and a little wider, gives the white one depth.
  e.Line(Path("M 35 51 L 46 62 L 66 39"), e.Cloth.Dark, 9);
  e.Line(Path("M 35 49 L 46 60 L 66 37"), Qt::white, 8);
}

// Topics

void Calendar(const Easel& e) {
  e.Shadow(92, 46);
  e.Solid(Box(12, 16, 76, 74, 11), kPaper);
  // A path of its own, because Box would round the lower corners, too. The upper ones keep the
  // sheet's radius of 11.
  e.Solid(Path("M 12 38 L 12 27 Q 12 16 23 16 L 77 16 Q 88 16 88 27 L 88 38 Z"), e.Cloth);
  e.Solid(BothSides(Box(28, 7, 8, 19, 4)), kGold);
  e.Solid(Disc(50, 63, 19), kGold);
  e.Line(Path("M 41 63 L 48 70 L 60 56"), Qt::white, 5.5);
  e.Sparkle(88, 14, 8);
}

void Friends(const Easel& e) {
  // A person is drawn around the middle of the foot at (0, 0), then scaled and moved to (x, y). At
  // (50, 83) and 1.05, the centre of the head lands at y 83 - 43 * 1.05 = 37.85.
  const auto person = [&e](double x, double y, double scale, const Material& material) {
    const QTransform place = QTransform().translate(x, y).scale(scale, scale);
    e.Solid(place.map(Path("M -25 0 C -25 -38 25 -38 25 0 Q 0 8 -25 0 Z")), material);
    e.Solid(place.map(Disc(0, -43, 15)), material);
    e.Gloss(place.map(Oval(-2, -50, 9, 6)));
  };
  e.Shadow(87, 50);
  person(23, 74, 0.8, e.Cloth);
  person(77, 74, 0.8, e.Cloth);
  // The one in front is larger and comes last, to overlap both others.
  person(50, 83, 1.05, kGold);
  e.Sparkle(72, 16, 8);
}

void Bell(const Easel& e) {
  e.Turned(12, 50, 50, [&] {
    // The clapper goes before the bell, which hides all of it above y 78.
    e.Solid(Disc(50, 80, 10), e.Cloth);
    e.Solid(Disc(50, 13, 6), kGold);
    e.Solid(Path("M 50 15 C 74 15 74 38 75 52 Q 76 63 85 71 Q 88 78 80 78 L 20 78 Q 12 78 15 71 Q 24 63 25 "
                 "52 C 26 38 26 15 50 15 Z"),
            kGold);
    e.Gloss(Path("M 46 21 C 32 24 33 44 30 62 L 37 62 C 38 44 38 28 46 21 Z"));
  });
  // Outside Turned, so the sparkle keeps its place when the angle changes.
  e.Sparkle(16, 22, 8);
}

// States, paler than the prizes

Material Pale(const Easel& e) {
  // Only the hue of the tint is kept. Saturation and lightness are fixed, so these cards are
  // equally pale for a strong tint and a weak one.
  const float hue = std::max(e.Cloth.Middle.hslHueF(), 0.0f);
  return {QColor::fromHslF(hue, 0.4f, 0.88f), QColor::fromHslF(hue, 0.3f, 0.72f),
          QColor::fromHslF(hue, 0.24f, 0.54f)};
}

void Empty(const Easel& e) {
  const Material card = Pale(e);
  e.Shadow(90, 48);
  // The opening of the box: Shaded and Hollow together put the darkest tone at the top, so it
  // looks deep rather than raised.
  e.Solid(Path("M 28 38 L 72 38 L 82 52 L 18 52 Z"), card.Shaded().Hollow());
  e.Solid(BothSides(Path("M 28 38 L 18 52 L 3 42 L 15 30 Z")), card);
  e.Solid(Path("M 18 52 L 82 52 L 82 83 Q 82 88 77 88 L 23 88 Q 18 88 18 83 Z"), card);
  e.Flat(Box(40, 62, 20, 6, 3), card.Dark);
  e.Line(Path("M 50 26 L 50 14 M 38 28 L 33 19 M 62 28 L 67 19"), kGold.Middle, 3);
}

void Search(const Easel& e) {
  const Material card = Pale(e);
  e.Shadow(92, 44);
  e.Solid(Box(16, 10, 56, 74, 7), card);
  e.Line(Path("M 27 26 L 60 26 M 27 37 L 48 37 M 27 48 L 38 48"), card.Dark, 3.5);
  // The handle starts under the rim of the lens, about 20 from its centre, so the gold disc of
  // radius 21 hides its end.
  e.Line(Path("M 76 74 L 89 87"), e.Cloth.Dark, 9);
  e.Solid(Disc(62, 60, 21), kGold);
  // The smaller disc leaves 5.5 of the gold one visible as a ring.
  e.Solid(Disc(62, 60, 15.5), kSilver);
  e.Gloss(Oval(59, 53, 9, 6));
}

void Failed(const Easel& e) {
  e.Shadow(88, 46);
  e.Solid(Path("M 27 70 C 2 70 2 38 25 37 C 27 10 64 8 70 33 C 97 30 100 70 73 70 Z"), Pale(e));
  // The red disc reaches down to y 84, so it hangs 14 below the pale shape and stands out from it.
  e.Solid(Disc(50, 66, 18), kRed);
  e.Line(Path("M 50 57 L 50 67"), Qt::white, 5);
  e.Flat(Disc(50, 75, 2.9), Qt::white);
}

}  // namespace

// Names must match exactly, case included. An unknown or empty name gives an empty Picture, which
// ArtItem tests for before it paints. A new picture can be shown by name only once it is in this
// table, which is built at the first call and kept.
Picture Find(const QString& name) {
  static const QHash<QString, Picture> pictures = {{"coin", Coin},
                                                   {"coins", Coins},
                                                   {"gem", Gem},
                                                   {"star", BigStar},
                                                   {"wallet", Wallet},
                                                   {"ticket", Ticket},
                                                   {"gift", Gift},
                                                   {"chest", Chest},
                                                   {"chest_due", DueChest},
                                                   {"chest_open", OpenChest},
                                                   {"envelope", Envelope},
                                                   {"envelope_open", OpenEnvelope},
                                                   {"packet_back", PacketBack},
                                                   {"packet_pocket", PacketPocket},
                                                   {"packet_flap", PacketFlap},
                                                   {"medal", Medal},
                                                   {"crown", Crown},
                                                   {"trophy", Trophy},
                                                   {"shield", Shield},
                                                   {"wheel_rim", WheelRim},
                                                   {"wheel_lamps", WheelLamps},
                                                   {"wheel_disc", WheelDisc},
                                                   {"wheel_spot", WheelSpot},
                                                   {"wheel_hub", WheelHub},
                                                   {"wheel_pointer", WheelPointer},
                                                   {"calendar", Calendar},
                                                   {"friends", Friends},
                                                   {"bell", Bell},
                                                   {"empty", Empty},
                                                   {"search", Search},
                                                   {"failed", Failed}};
  return pictures.value(name);
}

}  // namespace Art
