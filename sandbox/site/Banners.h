#pragma once

// The demonstration banners in all languages of the site.

#include <map>

#include "art/Pictures.h"

struct Banner {
  QString Id;
  Emblem Motif;
  Emblem Companion;
  int Hue;
  int AccentHue;
  // Where a tap leads: "Deposit", "Jackpot", or the id of an activity.
  QString LinkTarget;
  // The headline and the line below it, by language code.
  std::map<QString, std::pair<QString, QString>> Texts;

  PosterArt ArtIn(const QString& language) const;
};

const std::vector<Banner>& Banners();
const Banner* FindBanner(const QString& id);
