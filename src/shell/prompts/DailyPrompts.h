#pragma once

// Prompts that the player may silence for the rest of the day.

#include <optional>

#include "shell/prompts/PromptRequest.h"

namespace DailyPrompts {

// Adds the close button and the toggle, which is kept under that preference.
PromptRequest WithToggle(const QString& todayKey, PromptRequest prompt);
// The prompt that the balance is low, by the figure that was read last. None where that is enough or unknown,
// or the player has silenced the prompt for today.
std::optional<PromptRequest> LowBalance(std::function<void()> deposit);

}  // namespace DailyPrompts
