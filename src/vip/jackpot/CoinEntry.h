#pragma once

// A number of coins as the player has typed it, and what it amounts to. The amount is always the one that the
// text shows.

#include "core/text/Culture.h"

class TextFieldItem;

struct CoinEntry {
  // The text as it was typed, so that "12." can become "12.5", unless it had to be capped or emptied.
  QString Text;
  Decimal Amount;

  // Reads what was typed. The amount is at most what is available.
  static CoinEntry Read(const QString& typed, const Decimal& available, const Culture& culture);
  // Reads the field as the site writes numbers, and corrects its text.
  static Decimal Take(TextFieldItem& field, const Decimal& available);
  // Empties the field and lets it take the site's decimal separator.
  static void Prepare(TextFieldItem& field);
};
