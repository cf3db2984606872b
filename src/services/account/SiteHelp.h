#pragma once

// What the site tells about itself: questions and answers, what bets earn in the jackpot, and the pictures
// above the login.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/jackpot/JackpotInfo.h"
#include "services/site/AdvertisementModels.h"

struct FaqData {
  QString Id;
  QString Title;
  QString Content;
  int32_t OrderNum = 0;

  static constexpr auto Fields() {
    return std::tuple(Field("id", &FaqData::Id), Field("title", &FaqData::Title),
                      Field("content", &FaqData::Content),
                      Field("orderNum", &FaqData::OrderNum, NullSkipped));
  }
};

struct LoginPopUpCttCarouselData {
  Ref<::Paging> Paging;
  QString Name;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &LoginPopUpCttCarouselData::Paging),
                      Field("model", &LoginPopUpCttCarouselData::Name));
  }
};

struct PopUpCarouselData {
  QString Name;

  static constexpr auto Fields() { return std::tuple(Field("name", &PopUpCarouselData::Name)); }
};

namespace AccountService {

Task<ApiReply<std::vector<FaqData>>> GetFaq();
Task<ApiReply<std::vector<JackpotBetReturnRatio>>> GetJackpotConfigBetRation();
Task<ApiReply<CarouselBannerData>> GetLoginPopUpCttCarouselAsync();

}  // namespace AccountService
