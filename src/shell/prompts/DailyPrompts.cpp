/*
 * Decides whether a low balance deserves a prompt and builds it with a toggle for not showing it
 * again today. LowBalance asks the preferences under the same key that the toggle's action later
 * passes to them, so both must use one key.
 */
#include "shell/prompts/DailyPrompts.h"

#include "data/PlayerInformation.h"
#include "data/PreferenceData.h"
#include "data/SiteSettingData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace DailyPrompts {

PromptRequest WithToggle(const QString& todayKey, PromptRequest prompt) {
  prompt.ShowCloseBtn = prompt.EnableToggle = true;
  prompt.ToggleName = TextOf("DoNotShowAgainToday");
  prompt.ToggleAction = [todayKey](bool isOn) { PreferenceData::IsShowToggleByToDay(todayKey, true, isOn); };
  return prompt;
}

std::optional<PromptRequest> LowBalance(std::function<void()> deposit) {
  const QString todayKey = PreferenceData::IsShowInsufficientBalanceByToDayKey;
  const Ref<AmountInfo>& amounts = PlayerInformation::Instance().AmountInfo;
  // An unknown balance isn't a balance of zero: until the amounts are there, no prompt is made.
  if (!amounts || !amounts->AvailableBalanceResult || !PreferenceData::IsShowToggleByToDay(todayKey))
    return std::nullopt;
  const Decimal balance = amounts->AvailableBalanceResult->Balance;
  // The limit itself is still enough: with a limit of 10, a balance of 10 gives no prompt and 9.99
  // does.
  if (balance >= SiteSettingData::Instance().ShowInsufficientBalanceAmt) return std::nullopt;
  return WithToggle(todayKey,
                    {.Title = TextOf("InsufficientBalanceTitle"),
                     .Content = TextOf("InsufficientBalanceContext") + "\n\n" +
                                TextOf("AvailableBalanceCurrency", {{"Currency", Money::Text(balance)}}),
                     .ComfirmAction = std::move(deposit),
                     .ComfirmBtnName = TextOf("Deposit")});
}

}  // namespace DailyPrompts
