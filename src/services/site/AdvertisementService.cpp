#include "services/site/AdvertisementService.h"

#include "core/api/ApiPaths.h"
#include "services/ServiceCall.h"

namespace AdvertisementService {
namespace {

ServiceCall Call(const QString& path) {
  return ServiceCall(path).FailsWith("api error : ");
}

}  // namespace

Task<ApiReply<std::vector<PopADUnitData>>> GetPopupAds() {
  return Call(ApiPaths::GetPopupAds).Post<std::vector<PopADUnitData>>();
}
Task<ApiReply<CarouselBannerData>> GetBannerListAsync() {
  return Call(ApiPaths::GetCarouseBanner).Get<CarouselBannerData>();
}
Task<ApiReply<QString>> GetPlayerCarouselIntervalTime() {
  return Call(ApiPaths::GetPlayerCarouselIntervalTime).Get<QString>();
}
Task<ApiReply<CarouselInfo>> GetGameTopCarouselList() {
  return Call(ApiPaths::GetGameTopCarouselList).Get<CarouselInfo>();
}
Task<ApiReply<PlayerPopUpConfigData>> GetPlayerPopUpConfigData() {
  return Call(ApiPaths::GetPlayerPopUpConfig).Get<PlayerPopUpConfigData>();
}
Task<ApiReply<std::vector<PlayerPopUpUnitData>>> GetPlayerPopUpDatas() {
  return Call(ApiPaths::GetPlayerPopUpList).Get<std::vector<PlayerPopUpUnitData>>();
}
Task<ApiReply<CarouselInfo>> GetAccountCarouselList() {
  return Call(ApiPaths::GetAccountCarouselList).Get<CarouselInfo>();
}

}  // namespace AdvertisementService
