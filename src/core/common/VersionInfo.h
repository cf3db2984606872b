/*
 * Holds the player's present choices as plain public fields and turns them into the names of
 * resources. The EnumTexts tables below the class attach texts to the enumerators, and the methods
 * of VersionInfo read the current fields whenever they are called, so nothing has to be refreshed
 * but the font. VersionSetup::Version is the shared copy that other code, such as ServerWords,
 * consults.
 */
#pragma once

// The current choice of language, layout, skin and font. It decides which variant of everything that is
// downloaded the client uses.

#include <QString>
#include <array>

#include "core/common/EnumExtensions.h"

class VersionInfo {
 public:
  // None is 0, so a value-initialized Languages means no language, while a new VersionInfo starts
  // with Lang_ID_ID.
  enum class Languages {
    None = 0,
    Lang_en_US = 1,
    Lang_zh_CN = 2,
    Lang_pt_BR = 3,
    Lang_th_TH = 4,
    Lang_hi_IN = 5,
    Lang_ID_ID = 6,
    Lang_BN_BD = 7,
  };
  // The enumerator's name becomes part of the resource name in UseLayoutAdressable, so renaming
  // one changes which resource is asked for.
  enum class Layout { Layout_Normal = 0, Layout_Mode1 = 1, Layout_Mode2 = 2, Layout_Mode3 = 3 };
  // The numbers follow no grouping by light or dark; the three blue and black skins are 5, 7 and
  // 16.
  enum class Skin {
    Skin_FluorescentBlack = 0,
    Skin_OrangeWhiteLight = 1,
    Skin_BlueWhite = 2,
    Skin_GreenWhite = 3,
    Skin_PurpleWhite = 4,
    Skin_BlueBlack = 5,
    Skin_OrangeBlueWhite = 6,
    Skin_BlueBlack_2 = 7,
    Skin_EarthyYellowWhite = 8,
    Skin_RedBlack = 9,
    Skin_PeachWhite = 10,
    Skin_BlueGreenWhite = 11,
    Skin_OrangeBlack = 12,
    Skin_PurpleBlack = 13,
    Skin_BlueGreenBlack = 14,
    Skin_YellowBlack = 15,
    Skin_BlueBlack_3 = 16,
  };
  // None is 5 here and not 0, so a value-initialized FontStyle is Roboto. SetUseFont picks only
  // Roboto, Siddhanta, NotoSerifThai or Bengali; the other three values have to be assigned
  // directly.
  enum class FontStyle {
    Roboto = 0,
    Siddhanta = 1,
    NotoSerifThai = 2,
    Bengali = 3,
    Sdf_Bengali = 4,
    None = 5,
    FZZZHONGHJW = 6,
  };
  // There is no value for "no effect": ShowLobbyEffect says that separately.
  enum class FestivalEffect {
    lobbyEffects_particleSystem_snow = 0,
    lobbyEffects_particleSystem_cherryPetals = 1,
  };

  Languages UseLanguage = Languages::Lang_ID_ID;
  Layout UseLayout = Layout::Layout_Normal;
  Skin UseSkin = Skin::Skin_FluorescentBlack;
  // Agrees with the default language, for which SetUseFont would choose Roboto too.
  FontStyle UseFont = FontStyle::Roboto;
  FestivalEffect UseFestivalEffect = FestivalEffect::lobbyEffects_particleSystem_snow;
  bool ShowLobbyEffect = false;

  QString UseLayoutAdressable() const;
  QString SystemTextAddressable() const;
  // This name and the next three are constant: no choice of language, layout or skin changes them.
  QString TextColorAddressable() const { return QStringLiteral("TextColor.json"); }
  QString PrefabSheetAddressable() const { return QStringLiteral("PrefabSheet.json"); }
  QString PreLoadAddressable() const { return QStringLiteral("PreLoad"); }
  QString GameConfigDataAddressable() const { return QStringLiteral("GameConfigData"); }

  // Takes the font that shows the current language.
  void SetUseFont();
  // The device's language where the site counts in taka; None on any other site. Defined in
  // data/SystemLanguage.cpp.
  static Languages GetSystemLanguage();
};

// Each language but None has its tag twice, first with a hyphen and then with an underscore, such
// as "en-US" and "en_US". Like the tables below, this specialization must be visible before the
// first use of EnumTexts for its enum; beside the class, it is seen wherever the enum is.
template <>
inline constexpr auto EnumTexts<VersionInfo::Languages> = std::to_array<EnumText<VersionInfo::Languages>>({
    {VersionInfo::Languages::None},
    {VersionInfo::Languages::Lang_en_US, "en-US", "en_US"},
    {VersionInfo::Languages::Lang_zh_CN, "zh-CN", "zh_CN"},
    {VersionInfo::Languages::Lang_pt_BR, "pt-BR", "pt_BR"},
    {VersionInfo::Languages::Lang_th_TH, "th-TH", "th_TH"},
    {VersionInfo::Languages::Lang_hi_IN, "hi-IN", "hi_IN"},
    {VersionInfo::Languages::Lang_ID_ID, "id-ID", "id_ID"},
    {VersionInfo::Languages::Lang_BN_BD, "bn-BD", "bn_BD"},
});

template <>
inline constexpr auto EnumTexts<VersionInfo::Layout> = std::to_array<EnumText<VersionInfo::Layout>>({
    {VersionInfo::Layout::Layout_Normal},
    {VersionInfo::Layout::Layout_Mode1},
    {VersionInfo::Layout::Layout_Mode2},
    {VersionInfo::Layout::Layout_Mode3},
});

// The first text stays empty and only the second is given. It can't be derived from the
// enumerator: Skin_FluorescentBlack is "dark_green", and Skin_OrangeBlueWhite, Skin_BlueBlack_2
// and Skin_BlueBlack_3 don't follow the "dark_" and "light_" pattern.
template <>
inline constexpr auto EnumTexts<VersionInfo::Skin> = std::to_array<EnumText<VersionInfo::Skin>>({
    {VersionInfo::Skin::Skin_FluorescentBlack, {}, "dark_green"},
    {VersionInfo::Skin::Skin_OrangeWhiteLight, {}, "light_orange"},
    {VersionInfo::Skin::Skin_BlueWhite, {}, "light_blue"},
    {VersionInfo::Skin::Skin_GreenWhite, {}, "light_green"},
    {VersionInfo::Skin::Skin_PurpleWhite, {}, "light_purple"},
    {VersionInfo::Skin::Skin_BlueBlack, {}, "dark_blue"},
    {VersionInfo::Skin::Skin_OrangeBlueWhite, {}, "OrangeBlueWhite"},
    {VersionInfo::Skin::Skin_BlueBlack_2, {}, "BlueBlack2"},
    {VersionInfo::Skin::Skin_EarthyYellowWhite, {}, "light_ochre"},
    {VersionInfo::Skin::Skin_RedBlack, {}, "dark_red"},
    {VersionInfo::Skin::Skin_PeachWhite, {}, "light_pink"},
    {VersionInfo::Skin::Skin_BlueGreenWhite, {}, "light_teal"},
    {VersionInfo::Skin::Skin_OrangeBlack, {}, "dark_orange"},
    {VersionInfo::Skin::Skin_PurpleBlack, {}, "dark_purple"},
    {VersionInfo::Skin::Skin_BlueGreenBlack, {}, "dark_teal"},
    {VersionInfo::Skin::Skin_YellowBlack, {}, "dark_yellow"},
    {VersionInfo::Skin::Skin_BlueBlack_3, {}, "BlueBlack3"},
});

// The second text differs from the enumerator for some fonts: Bengali is "SutonnyMJ-Custom". None
// and FZZZHONGHJW have no text at all.
template <>
inline constexpr auto EnumTexts<VersionInfo::FontStyle> = std::to_array<EnumText<VersionInfo::FontStyle>>({
    {VersionInfo::FontStyle::Roboto, {}, "Roboto-Regular"},
    {VersionInfo::FontStyle::Siddhanta, {}, "Siddhanta"},
    {VersionInfo::FontStyle::NotoSerifThai, {}, "NotoSerifThai"},
    {VersionInfo::FontStyle::Bengali, {}, "SutonnyMJ-Custom"},
    {VersionInfo::FontStyle::Sdf_Bengali, {}, "SdfSutonnyMJ-Custom"},
    {VersionInfo::FontStyle::None},
    {VersionInfo::FontStyle::FZZZHONGHJW},
});

template <>
inline constexpr auto EnumTexts<VersionInfo::FestivalEffect> =
    std::to_array<EnumText<VersionInfo::FestivalEffect>>({
        {VersionInfo::FestivalEffect::lobbyEffects_particleSystem_snow},
        {VersionInfo::FestivalEffect::lobbyEffects_particleSystem_cherryPetals},
    });

// Holds the one instance of the process.
struct VersionSetup {
  // Being inline, it is one object for all source files that include this header. A change is seen
  // by the next reader, for instance the next call of ServerWords::ForPlayer.
  inline static VersionInfo Version;
};
