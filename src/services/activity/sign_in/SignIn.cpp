/*
 * Sends the sign-in requests: two reads without arguments, a check for making up a missed day, and
 * two claims. The claims, for a regular and for a missed day, are built with Once(); the reads and
 * the check are not.
 */
#include "services/activity/sign_in/SignIn.h"

#include "core/common/EnumExtensions.h"
#include "services/rewards/ActivityCall.h"

namespace ActivityService {

Task<ApiReply<bool>> SignHomePopAsync() {
  return Call(ApiPaths::SignHomePopUrl).Get<bool>();
}

Task<ApiReply<SignProcessData>> SignProcessAsync() {
  return Call(ApiPaths::SignProcessUrl).Get<SignProcessData>();
}

Task<ApiReply<SignRewardData>> GetSignRewardAsync(const QString& signVersion, SignType type, int32_t day) {
  // The type goes out as the text that GetEnumName gives for it, not as a number.
  return Call(ApiPaths::GetSignRewardUrl)
      .Once()
      .Post<SignRewardData>(SignRewardRequest{signVersion, EnumExtensions::GetEnumName(type), day});
}

Task<ApiReply<ReSignCheckData>> ReSignCheckAsync(const QString& signVersion, int32_t day) {
  return Call(ApiPaths::ReSignCheckUrl).Post<ReSignCheckData>(ReSignRequest{signVersion, day});
}

Task<ApiReply<SignRewardData>> ReSignAsync(const QString& signVersion, int32_t day) {
  return Call(ApiPaths::ReSignUrl).Once().Post<SignRewardData>(ReSignRequest{signVersion, day});
}

}  // namespace ActivityService
