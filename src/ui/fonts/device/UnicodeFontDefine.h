#pragma once

// Which of the device's font files serve, told by words in their paths. Nothing in the client calls it.

#include <QStringList>
#include <vector>

namespace UnicodeFontDefine {

struct Script {
  char16_t First;
  char16_t Last;
  QStringList KeyWords;
};

// Words in the names of fonts that fit, in the order of preference.
inline QStringList PickUpFontKeyWords() {
  return {"Droid", "NanumGothic", "Noto"};
}
inline QStringList CullFontKeyWords() {
  return {"Bold", "Italic", "Thin", "Medium", "Light", "Emoji"};
}
inline std::vector<Script> Scripts() {
  return {
      {0x4E00, 0x9FFF, {"CJK"}},
      {0x0E00, 0x0E7F, {"Thai", "LeelUIsl"}},
      {0xAC00, 0xD7AF, {"malgun"}},       // Hangul
      {0x3100, 0x312F, {"CJK", "kaiu"}},  // Bopomofo
  };
}

}  // namespace UnicodeFontDefine
