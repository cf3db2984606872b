#pragma once

// The events by which a floating button above a page reports to its owner.

#include "core/json/Json.h"

namespace NativeEventMgr {

inline constexpr QLatin1String ACTION_TOUCH_DOWN{"ACTION_TOUCH_DOWN"};
inline constexpr QLatin1String ACTION_TOUCH_MOVE{"ACTION_TOUCH_MOVE"};
inline constexpr QLatin1String ACTION_TOUCH_UP{"ACTION_TOUCH_UP"};
inline constexpr QLatin1String ACTION_CLICK{"ACTION_CLICK"};

}  // namespace NativeEventMgr

struct TouchData {
  float X = 0;
  float Y = 0;

  static constexpr auto Fields() { return std::tuple(Field("X", &TouchData::X), Field("Y", &TouchData::Y)); }
};

struct NativeEventData {
  QString ActionKey;
  QString JsonData;  // a TouchData as JSON

  static constexpr auto Fields() {
    return std::tuple(Field("ActionKey", &NativeEventData::ActionKey),
                      Field("JsonData", &NativeEventData::JsonData));
  }
};
