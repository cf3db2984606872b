#pragma once

// A title in one language.

#include "core/json/Json.h"

struct I18NUnitTitle {
  QString Locale;
  QString Title;

  static constexpr auto Fields() {
    using Self = I18NUnitTitle;
    return std::tuple(Field("locale", &Self::Locale), Field("title", &Self::Title));
  }
};
