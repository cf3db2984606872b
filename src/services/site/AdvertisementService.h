#pragma once

// Banners of the lobby and the account page, and the pop-ups that greet a player.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/site/AdvertisementModels.h"

namespace AdvertisementService {

// Nothing in the client calls it.
Task<ApiReply<std::vector<PopADUnitData>>> GetPopupAds();
Task<ApiReply<CarouselBannerData>> GetBannerListAsync();
// Nothing in the client calls it.
Task<ApiReply<QString>> GetPlayerCarouselIntervalTime();
Task<ApiReply<CarouselInfo>> GetGameTopCarouselList();
Task<ApiReply<PlayerPopUpConfigData>> GetPlayerPopUpConfigData();
Task<ApiReply<std::vector<PlayerPopUpUnitData>>> GetPlayerPopUpDatas();
Task<ApiReply<CarouselInfo>> GetAccountCarouselList();

}  // namespace AdvertisementService
