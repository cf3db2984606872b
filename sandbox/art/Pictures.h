#pragma once

// The demonstration pictures: covers, banners, avatars, icons. All drawn here, none fetched.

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
// What the error page shows for an HTTP status.
QImage PaintStatus(int status);
// A gift that hops and glitters, with a clear ground.
std::vector<QImage> PaintGiftFrames();
