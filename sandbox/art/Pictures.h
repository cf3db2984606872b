#pragma once

// Paints the demonstration pictures: covers, banners, avatars and icons. None is fetched.

#include <QImage>
#include <vector>

#include "art/Emblems.h"

// What a cover or a banner shows.
struct PosterArt {
  QString Title;
  QString Line;
  Emblem Motif = Emblem::Star;
  Emblem Companion = Emblem::Coins;
  int Hue = 0;
  int AccentHue = 0;
};

QImage PaintCover(const PosterArt& art, bool withTitle);
QImage PaintBanner(const PosterArt& art);
QImage PaintAvatar(int number);
QImage PaintIcon(Emblem emblem, int hue);
QImage PaintLogo(const QString& name);
// The picture that the client's error page shows for an HTTP status.
QImage PaintStatus(int status);
// The frames of an animation: a gift that hops and glitters on a transparent background.
std::vector<QImage> PaintGiftFrames();
