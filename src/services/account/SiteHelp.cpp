/*
 * Fetches the site's questions and answers, the jackpot's bet return ratios and the login
 * carousel, each through a call of its own. The two lists may come back with nothing; the carousel
 * call lacks that allowance and names its own error text.
 */
#include "services/account/SiteHelp.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace AccountService {

Task<ApiReply<std::vector<FaqData>>> GetFaq() {
  return ServiceCall(ApiPaths::GetPlayerFaq).MayGiveNone().Get<std::vector<FaqData>>();
}

Task<ApiReply<std::vector<JackpotBetReturnRatio>>> GetJackpotConfigBetRation() {
  return ServiceCall(ApiPaths::GetJackpotConfigBetRation)
      .MayGiveNone()
      .Get<std::vector<JackpotBetReturnRatio>>();
}

Task<ApiReply<CarouselBannerData>> GetLoginPopUpCttCarouselAsync() {
  return ServiceCall(ApiPaths::GetLoginPopUpCttCarouselUrl)
      .AsForm()
      .FailsWith("apiOperation error ")
      .Get<CarouselBannerData>();
}

}  // namespace AccountService
