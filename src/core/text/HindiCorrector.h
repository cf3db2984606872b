#pragma once

// Hindi for a renderer that doesn't shape Devanagari: conjuncts and placed signs as the private glyphs of a
// display font, and back. Our renderer shapes the script itself, so neither requests nor replies pass through
// here.

#include <QString>

namespace HindiCorrector {

// Whether the current language is Hindi; only Decode asks.
inline bool IsHindi = false;

QString Correct(const QString& text);
// Undoes Correct, and trims the text. A vowel sign I that Correct merely swapped stays where it is.
QString Decode(const QString& text);

}  // namespace HindiCorrector
