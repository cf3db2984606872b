#pragma once

// A page's height as the page itself measures it.

#include <algorithm>

#include "core/json/Json.h"

struct ContentSize {
  // A view much taller than this takes gigabytes, or ends the client.
  static constexpr double kMaxPixels = 100'000;

  float physicalHeight = 0;
  float cssHeight = 0;
  float devicePixelRatio = 0;
  float screenCssHeight = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("physicalHeight", &ContentSize::physicalHeight),
                      Field("cssHeight", &ContentSize::cssHeight),
                      Field("devicePixelRatio", &ContentSize::devicePixelRatio),
                      Field("screenCssHeight", &ContentSize::screenCssHeight));
  }

  // The page's height in the units of a scene that draws each unit with `scale` pixels of the device.
  double HeightIn(double scale, double screenPixelHeight) const {
    double pixels = physicalHeight;
    if (pixels <= 0 && cssHeight > 0) {
      const double screenRatio = screenCssHeight > 0 ? screenPixelHeight / screenCssHeight : 0;
      pixels = cssHeight * (devicePixelRatio > 0 ? devicePixelRatio : screenRatio > 0 ? screenRatio : 1);
    }
    return std::min(pixels, kMaxPixels) / std::max(1.0, scale);
  }
};
