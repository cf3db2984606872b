/*
 * Holds the replies of FundService as plain data, filled from JSON through each struct's Fields().
 * A manual reward carries its amount, titles and deadline together with the rule for its popup.
 * For the outside wallet, the platform's reply wraps the wallet's own answer in a Ref, so there
 * are two levels to check: whether the Ref holds anything, and then what the answer says.
 */
#pragma once

// Rewards that the site grants by hand, and the outside "hob" wallet.

#include "core/common/Ref.h"
#include "services/site/I18NUnitTitle.h"

// When a reward's popup shows again after it was closed.
enum class PopUpTypeAfterCloseEnum { NONE, NOT_SHOW_AGAIN, EVERY_TIME_LOG_IN, EVERY_TIME_ENTER_HOME_PAGE };
// NONE gets its text spelled out because "None" differs from the enumerator's name in case. The
// others give no text of their own.
template <>
inline constexpr auto EnumTexts<PopUpTypeAfterCloseEnum> = std::to_array<EnumText<PopUpTypeAfterCloseEnum>>({
    {PopUpTypeAfterCloseEnum::NONE, "None"},
    {PopUpTypeAfterCloseEnum::NOT_SHOW_AGAIN},
    {PopUpTypeAfterCloseEnum::EVERY_TIME_LOG_IN},
    {PopUpTypeAfterCloseEnum::EVERY_TIME_ENTER_HOME_PAGE},
});
// The same value as the default of PopUpTypeAfterClose.
template <>
inline constexpr PopUpTypeAfterCloseEnum EnumFallback<PopUpTypeAfterCloseEnum> =
    PopUpTypeAfterCloseEnum::NONE;
template <>
inline constexpr std::string_view EnumReader<PopUpTypeAfterCloseEnum> = "PopUpTypeAfterCloseEnumConverter";

namespace FundService {

// One reward waiting for the player. RecordId is what RewardAsync and RewardCancel take to name
// it.
struct PlayerWalletManualRewardInfoResult {
  QString RecordId;
  Decimal Amount;
  std::vector<I18NUnitTitle> Titles;
  // Kept as the server's text; nothing here turns it into a time, so a reader must parse it before
  // comparing.
  QString Deadline;
  PopUpTypeAfterCloseEnum PopUpTypeAfterClose = PopUpTypeAfterCloseEnum::NONE;

  static constexpr auto Fields() {
    using Self = PlayerWalletManualRewardInfoResult;
    return std::tuple(Field("recordId", &Self::RecordId), Field("amount", &Self::Amount),
                      Field("titles", &Self::Titles), Field("deadline", &Self::Deadline),
                      Field("popUpTypeAfterClose", &Self::PopUpTypeAfterClose));
  }
};

// What the outside wallet itself answered.
struct HobCheckEmailBindResult {
  // The three flags start as `false` and skip null, so a flag that the wallet leaves null reads as
  // a no.
  bool Success = false;
  bool BindingStatus = false;
  bool ShouldCallVerificationApi = false;  // before the balance can be asked
  QString Ucode;
  QString UrlLink;
  QString Balance;  // as it is shown: read it with Amounts::Parse

  static constexpr auto Fields() {
    using Self = HobCheckEmailBindResult;
    return std::tuple(Field("success", &Self::Success, NullSkipped),
                      Field("bindingStatus", &Self::BindingStatus, NullSkipped),
                      Field("shouldCallVerificationApi", &Self::ShouldCallVerificationApi, NullSkipped),
                      Field("ucode", &Self::Ucode), Field("urlLink", &Self::UrlLink),
                      Field("balance", &Self::Balance));
  }
};

// The reply of GetHobInfo, whichever API type was asked for, so which fields of the inner answer
// are filled can depend on that type. Test ThirdPartyApiResult before reading through it, as it
// starts empty.
struct HobInfoResult {
  QString SerialNo;
  Ref<HobCheckEmailBindResult> ThirdPartyApiResult;

  static constexpr auto Fields() {
    using Self = HobInfoResult;
    return std::tuple(Field("serialNo", &Self::SerialNo),
                      Field("thirdPartyApiResult", &Self::ThirdPartyApiResult));
  }
};

// The same inner answer as in HobInfoResult, but without a serial number.
struct HobCheckEmailBindingResult {
  Ref<HobCheckEmailBindResult> ThirdPartyApiResult;

  static constexpr auto Fields() {
    using Self = HobCheckEmailBindingResult;
    return std::tuple(Field("thirdPartyApiResult", &Self::ThirdPartyApiResult));
  }
};

struct HobWithdrawAccountResult {
  QString Id;
  // Read from the key "name", not "named".
  QString Named;
  QString Channel;

  static constexpr auto Fields() {
    using Self = HobWithdrawAccountResult;
    return std::tuple(Field("id", &Self::Id), Field("name", &Self::Named), Field("channel", &Self::Channel));
  }
};

}  // namespace FundService
