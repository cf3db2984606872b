/*
 * Asks the server for a draw and keeps the prize in PreferenceData, together with the slice that
 * SliceOf finds for it. An accepted reply without data stores nothing, shows its message and gives
 * null.
 */
#include "kit/wheel/RegisterWheelPrize.h"

#include "data/AnswerOf.h"
#include "data/PreferenceData.h"
#include "data/UserNotices.h"

namespace RegisterWheelPrize {

Task<Ref<RegisterWheelAwardData>> Spin(Ref<RegisterWheelInfo> wheel) {
  const auto reply =
      co_await AnswerOf("the register wheel's spin", ActivityService::RegisterWheelSpinAsync());
  if (!UserNotices::Accepted(reply)) co_return nullptr;
  if (reply->Data) {
    // The old record goes first, since forgetting after the setters could wipe the new prize.
    PreferenceData::ForgetRegisterWheel();
    PreferenceData::SetRegisterWheelPrize(reply->Data->PrizeKey);
    PreferenceData::SetRegisterWheelItemId(reply->Data->ItemId);
    PreferenceData::SetRegisterWheelDetail(SliceOf(*wheel, *reply->Data));
  } else {
    UserNotices::ToastFailure(reply->Message, true);
  }
  co_return reply->Data;
}

Ref<RegisterWheelDetail> SliceOf(const RegisterWheelInfo& wheel, const RegisterWheelAwardData& award) {
  const auto slice = std::ranges::find(wheel.WheelDetail, award.ItemId, &RegisterWheelDetail::ItemId);
  // Returns a copy, which does not depend on the wheel's lifetime.
  return slice == wheel.WheelDetail.end() ? nullptr : std::make_shared<RegisterWheelDetail>(*slice);
}

}  // namespace RegisterWheelPrize
