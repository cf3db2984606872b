#include "kit/wheel/RegisterWheelPrize.h"

#include "data/AnswerOf.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"

namespace RegisterWheelPrize {
namespace {

void KeepAward(const RegisterWheelAwardData& award, const Ref<RegisterWheelDetail>& slice) {
  PreferenceData::SetRegisterWheelPrize(award.PrizeKey);
  PreferenceData::SetRegisterWheelItemId(award.ItemId);
  PreferenceData::SetRegisterWheelDetail(slice);
  PreferenceData::SetRegisterWheelReceived(false);
}

}  // namespace

Task<Ref<RegisterWheelAwardData>> Spin(Ref<RegisterWheelInfo> wheel) {
  const auto reply =
      co_await AnswerOf("the register wheel's spin", ActivityService::RegisterWheelSpinAsync());
  if (!UserNotices::Accepted(reply)) co_return nullptr;
  if (reply->Data) {
    KeepAward(*reply->Data, SliceOf(*wheel, *reply->Data));
  } else {
    UserNotices::ToastFailure(reply->Message, true);
  }
  co_return reply->Data;
}

Ref<RegisterWheelDetail> SliceOf(const RegisterWheelInfo& wheel, const RegisterWheelAwardData& award) {
  const auto slice = std::ranges::find(wheel.WheelDetail, award.ItemId, &RegisterWheelDetail::ItemId);
  return slice == wheel.WheelDetail.end() ? nullptr : std::make_shared<RegisterWheelDetail>(*slice);
}

void Clear() {
  KeepAward({}, nullptr);
}

}  // namespace RegisterWheelPrize
