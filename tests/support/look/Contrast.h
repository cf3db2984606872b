#pragma once

#include <QColor>
#include <algorithm>
#include <cmath>

inline constexpr double kLeastContrast = 4.5;
inline constexpr double kLeastContrastOfLargeText = 3;

inline double LuminanceOf(const QColor& colour) {
  const auto linear = [](double part) {
    return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
  };
  return 0.2126 * linear(colour.redF()) + 0.7152 * linear(colour.greenF()) + 0.0722 * linear(colour.blueF());
}

// The colour that is seen where a translucent colour lies over another one.
inline QColor LaidOver(const QColor& colour, const QColor& ground) {
  const auto mix = [&](float over, float under) { return std::lerp(under, over, colour.alphaF()); };
  return QColor::fromRgbF(mix(colour.redF(), ground.redF()), mix(colour.greenF(), ground.greenF()),
                          mix(colour.blueF(), ground.blueF()));
}

// The contrast of two colours, from 1 for equal ones to 21 for black on white.
inline double ContrastOf(const QColor& ink, const QColor& ground) {
  const double first = LuminanceOf(LaidOver(ink, ground)) + 0.05;
  const double second = LuminanceOf(ground) + 0.05;
  return std::max(first, second) / std::min(first, second);
}
