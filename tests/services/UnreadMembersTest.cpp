#include <gtest/gtest.h>

#include "services/account/AccountModels.h"
#include "services/account/RedeemCodes.h"
#include "services/activity/offers/RecommendParticipation.h"
#include "services/game/GameModels.h"
#include "services/game/RankService.h"
#include "services/game/RecommendModels.h"
#include "services/jackpot/JackpotExchangeModels.h"
#include "services/jackpot/JackpotLotteryModels.h"
#include "services/news/NewsModels.h"
#include "services/site/AdvertisementModels.h"

namespace {

template <class Record>
bool TakesNullFor(const QByteArray& key) {
  return Json::TryRead<Record>(QByteArray("{\"" + key + "\":null}")).has_value();
}

}  // namespace

TEST(UnreadMembers, ANullInOneDoesNotLoseTheReply) {
  EXPECT_TRUE(TakesNullFor<GameLink>("supportIframe"));
  EXPECT_TRUE(TakesNullFor<GameMachineContent>("webview"));
  EXPECT_TRUE(TakesNullFor<ApiInfo>("child"));
  EXPECT_TRUE(TakesNullFor<RankUnitData>("child"));
  EXPECT_TRUE(TakesNullFor<RecommendCustomAreaContentTag>("orderNum"));
  EXPECT_TRUE(TakesNullFor<RecommendParticipationResultExtraBonus>("extBonusRecharge"));
  EXPECT_TRUE(TakesNullFor<RecommendParticipationResultExtraBonus>("extBonusBet"));
  EXPECT_TRUE(TakesNullFor<NewsCenterDetailDataList>("isUnread"));
  EXPECT_TRUE(TakesNullFor<PlayerPopUpConfigData>("carouselInterval"));
  EXPECT_TRUE(TakesNullFor<JackpotLotteryPool>("hasParticipateAmountLimit"));
  EXPECT_TRUE(TakesNullFor<JackpotExchangeScheduleData>("hasDisplayed"));
  // One reply brings the switches of all activities, and a null in one of them must not lose the others.
  EXPECT_TRUE(TakesNullFor<RedeemCodeStatus>("status"));
  EXPECT_TRUE(TakesNullFor<IsShowGuestLoginData>("guest"));
  // A null must not be taken for "no limit", so this member is refused.
  EXPECT_FALSE(TakesNullFor<JackpotLotteryPool>("hasDrawLimit"));
}
