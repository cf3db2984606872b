#pragma once

// Nothing in the client uses it.

namespace GlobalEnum {

// Which popup a bonus claim from the events-and-rewards popup has opened.
enum class PopupRewardType { Null, PopReceiveWnd, PopupActivityBonus };

}  // namespace GlobalEnum
