#pragma once

// Rows that have a column for each language, named in JSON by its code ("en_US").

#include <algorithm>
#include <tuple>

#include "core/common/VersionInfo.h"
#include "core/json/Json.h"

// Whether the rows have a column for every language that the client knows.
template <class Row>
consteval bool HasEveryLanguage() {
  const auto& languages = EnumTexts<VersionInfo::Languages>;
  return std::all_of(languages.begin() + 1, languages.end(), [](const auto& language) {
    return std::apply([&](const auto&... column) { return ((language.Description == column.Name) || ...); },
                      Row::Fields());
  });
}

// The text in the language of that code, else the English one.
template <class Row>
const QString& InLanguage(const Row& row, const QString& code, const QString& english) {
  const QString* own = nullptr;
  const auto look = [&](const auto& column) {
    if constexpr (std::is_same_v<decltype(row.*column.Member), const QString&>) {
      if (code == QLatin1String(column.Name)) own = &(row.*column.Member);
    }
  };
  std::apply([&](const auto&... columns) { (look(columns), ...); }, Row::Fields());
  return own && !own->isEmpty() ? *own : english;
}
