#pragma once

// Where a banner, a pop-up or a button leads.

#include <QString>

#include "core/json/Json.h"

enum class LinkType {
  None,
  CustomLink,
  InnerLink,
};
template <>
inline constexpr auto EnumTexts<LinkType> = std::to_array<EnumText<LinkType>>({
    {LinkType::None, "NULL"},
    {LinkType::CustomLink, "customLink"},
    {LinkType::InnerLink, "innerLink"},
});

enum class LinkType2 {
  None,
  CustomLink,
  InnerLink,
};
template <>
inline constexpr auto EnumTexts<LinkType2> = std::to_array<EnumText<LinkType2>>({
    {LinkType2::None, "NULL"},
    {LinkType2::CustomLink, "CUSTOM"},
    {LinkType2::InnerLink, "INTERNAL"},
});

enum class LinkTarget {
  None,
  Deposit,
  Activity,
  Jackpot,
};
template <>
inline constexpr auto EnumTexts<LinkTarget> = std::to_array<EnumText<LinkTarget>>({
    {LinkTarget::None, "NULL"},
    {LinkTarget::Deposit},
    {LinkTarget::Activity},
    {LinkTarget::Jackpot},
});

enum class LinkTarget2 {
  None,
  Deposit,
  Activity,
  Jackpot,
  LiveGiftPack,
  FAQ,
};
template <>
inline constexpr auto EnumTexts<LinkTarget2> = std::to_array<EnumText<LinkTarget2>>({
    {LinkTarget2::None, "NULL"},
    {LinkTarget2::Deposit, "deposit"},
    {LinkTarget2::Activity, "activity"},
    {LinkTarget2::Jackpot, "jackpot"},
    {LinkTarget2::LiveGiftPack, "liveGiftPack"},
    {LinkTarget2::FAQ},
});

template <>
inline constexpr std::string_view EnumReader<LinkTarget2> = "LinkTarget2Converter";

enum class LinkOpenWay {
  None,
  ThisWin,
  NewWin,
};
template <>
inline constexpr auto EnumTexts<LinkOpenWay> = std::to_array<EnumText<LinkOpenWay>>({
    {LinkOpenWay::None, "NULL"},
    {LinkOpenWay::ThisWin, "thisWin"},
    {LinkOpenWay::NewWin, "newWin"},
});
