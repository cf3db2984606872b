/*
 * Counts a text from the amount it shows to a new one; the tween calls a step that computes,
 * formats and sets each amount between.
 */
#include "ui/art/CountUpItem.h"

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(CountUpItem, "CountUpItem");

void CountUpItem::CountTo(const Decimal& amount, Format format, double seconds) {
  const Decimal from = shown_.value_or(amount);
  const int scale = std::max(from.Trimmed().Scale(), amount.Trimmed().Scale());
  const auto step = [=, this, format = std::move(format)](double way) {
    // Whole ten-thousandths keep this in Decimal: from 100 to 200, a way of 0.25 adds 100 * 2500 /
    // 10000 = 25.
    const Decimal done = (amount - from) * static_cast<int>(way * 10'000) / 10'000;
    shown_ = way < 1 ? (from + done).Truncate(scale) : amount;
    SetText(format(*shown_));
  };
  const bool moves = isVisible() && amount != from && seconds > 0;
  if (moves) step(0);
  tween_.Start(moves ? seconds : 0, step);
}
