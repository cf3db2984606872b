/*
 * Decides from the site's settings and the player's data which safeguards apply to an account and
 * which of them are in order. PhoneOf and EmailOf reduce a contact to a ContactState, LevelOf
 * weighs the results into one level, and ShowsEmail and OffersAccounts decide whether a subject
 * comes up at all. Nothing is stored between calls.
 */
#include "account/security/SecurityRules.h"

#include "account/BoundAccount.h"

const char* ContactState::ButtonKey() const {
  if (!IsBound) return "SecurityCenterBindBtn";
  return IsPassed ? "SecurityCenterClaimReward" : "SecurityCenterVerifyRewardBtn";
}

namespace SecurityRules {

SecurityLevel LevelOf(const Ref<PublicConfig>& site, const Ref<PlayerInfoData>& player,
                      const Ref<FundAccountInfoData>& accounts) {
  // One entry for each safeguard that applies. Without a player the phone counts as passed and the
  // password is left out. With the phone passed, no account bound and no reset icon, two of three
  // pass, which gives Moderate.
  std::vector<bool> results;
  if (site && site->IsShowBindPhone) results.push_back(!player || PhoneOf(player).IsPassed);
  if (site && OffersAccounts(site, accounts)) results.push_back(HasBoundAccount(accounts));
  if (player) results.push_back(!player->IsShowResetIcon);

  if (results.empty()) return SecurityLevel::Unknown;
  const auto passed = std::ranges::count(results, true);
  if (passed == 0) return SecurityLevel::VeryWeak;
  return passed == std::ssize(results) ? SecurityLevel::Highest : SecurityLevel::Moderate;
}

ContactState PhoneOf(const Ref<PlayerInfoData>& player) {
  if (!player || player->Phone.isEmpty()) return {};
  return {.IsBound = true, .IsPassed = player->IsValidPhone};
}

ContactState EmailOf(const Ref<PlayerInfoData>& player, bool hasMailServer) {
  if (!player || player->Email.isEmpty()) return {};
  return {.IsBound = true, .IsPassed = !hasMailServer || player->IsValidMail};
}

bool ShowsEmail(const Ref<PublicConfig>& site, const Ref<PlayerInfoData>& player) {
  return site && site->IsRegisterSendMail && EmailOf(player, site->IsMailServer).IsPassed;
}

bool OffersAccounts(const Ref<PublicConfig>& site, const Ref<FundAccountInfoData>& accounts) {
  // Null accounts offer nothing, while a null site doesn't hide channels that exist.
  const bool hasChannels = accounts && !(accounts->FiatDatas.empty() && accounts->CryptoDatas.empty());
  return hasChannels && (!site || site->IsShowBindAccount);
}

}  // namespace SecurityRules
