#pragma once

// The fonts by their role. Each is empty (without a family) until the boot download has found it.

#include "core/json/EnumTexts.h"
#include "engine/Task.h"
#include "engine/assets/Assets.h"

class CustomFont {
 public:
  enum class CustomFontContents { Custom = 0, API = 1, Special = 2 };
  enum class CustomFontSdfContents { Bengali = 0 };

  // Makes all fonts of all languages known. Call it once, before the first text is drawn.
  static void Install();

  static FontAsset GetFontStyle(CustomFontContents contents);
  static void SetFont(CustomFontContents type, FontAsset font);
  static FontAsset GetSdfFontStyle(CustomFontSdfContents contents);
  static void SetFontSdf(CustomFontSdfContents type, FontAsset font);

  // Role by role; the first font that can't be had fails the task, and those before it stay.
  static Task<> LoadCustomFontStyleAsync();
  static Task<> LoadCustomFontSdfStyleAsync();
  // Keeps the fonts that a host has renewed, of all languages, for the next start.
  static Task<> KeepForNextStart();

 private:
  inline static FontAsset FontStyle;
  inline static FontAsset FontAPIStyle;
  inline static FontAsset FontSpecialStyle;
  inline static FontAsset FontSdfBengaliStyle;
};

template <>
inline constexpr auto EnumTexts<CustomFont::CustomFontContents> =
    std::to_array<EnumText<CustomFont::CustomFontContents>>({
        {CustomFont::CustomFontContents::Custom, {}, "Roboto-Regular"},
        {CustomFont::CustomFontContents::API, {}, "SquadaOne-Regular"},
        {CustomFont::CustomFontContents::Special, {}, "Lato-Regular"},
    });

template <>
inline constexpr auto EnumTexts<CustomFont::CustomFontSdfContents> =
    std::to_array<EnumText<CustomFont::CustomFontSdfContents>>({
        {CustomFont::CustomFontSdfContents::Bengali, {}, "SdfSutonnyMJ-Custom"},
    });
