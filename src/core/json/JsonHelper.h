#pragma once

// Small things around JSON texts.

#include "core/json/Json.h"

namespace JsonHelper {

// Formats JSON with one member a line. Throws JsonError for bytes that are no JSON.
QByteArray Indent(const QByteArray& json);

// Null, an empty text, an empty array or an empty object.
bool IsNullOrEmpty(const JsonValue& token);

template <class T>
struct Wrapper {
  std::vector<T> Items;
  static constexpr auto Fields() { return std::tuple(Field("Items", &Wrapper::Items)); }
};

// A list as {"Items":[...]}, and back.
template <class T>
QByteArray ToJson(std::vector<T> items, bool prettyPrint = false) {
  const QByteArray json = Json::Write(Wrapper<T>{std::move(items)});
  return prettyPrint ? Indent(json) : json;
}
template <class T>
std::vector<T> FromJson(const QByteArray& json) {
  return Json::Read<Wrapper<T>>(json).Items;
}

}  // namespace JsonHelper
