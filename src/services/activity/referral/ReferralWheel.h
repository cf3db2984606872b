/*
 * Models the referral wheel from its setup to its result. RecommendWheel holds the slices, the
 * texts and the look, and RecommendWheelPlayerInfo holds the player's own counts and next spin. A
 * spin returns the values of the slice and a record id, and the redeem call takes that id. The
 * server picks the slice, so the client has just to find it among the details and stop there.
 */
#pragma once

// The referral wheel. A guest may spin it too, and redeems the result after the registration.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/account/PlayerModels.h"

enum class RecommendWheelRouletteType { Default, Custom, KX7, KX9, Kx10, KX11, Style_A, Style_B, Style_C };
// The texts mix upper and lower case, as in "Default", "custom" and "Kx10". They are the server's
// spelling, so don't even them out.
template <>
inline constexpr auto EnumTexts<RecommendWheelRouletteType> =
    std::to_array<EnumText<RecommendWheelRouletteType>>({
        {RecommendWheelRouletteType::Default, "Default"},
        {RecommendWheelRouletteType::Custom, "custom"},
        {RecommendWheelRouletteType::KX7, "KX7"},
        {RecommendWheelRouletteType::KX9, "KX9"},
        {RecommendWheelRouletteType::Kx10, "Kx10"},
        {RecommendWheelRouletteType::KX11, "KX11"},
        {RecommendWheelRouletteType::Style_A, "a"},
        {RecommendWheelRouletteType::Style_B, "b"},
        {RecommendWheelRouletteType::Style_C, "c"},
    });
// Custom is the fallback, not the first enumerator. A text that isn't listed therefore gives
// Custom, while a StyleTemplate that is never set stays Default.
template <>
inline constexpr RecommendWheelRouletteType EnumFallback<RecommendWheelRouletteType> =
    RecommendWheelRouletteType::Custom;

// The pictures of the custom look.
struct TemplateStyleList {
  // These keys are written with underscores, unlike the camel case of the others in this header.
  QString RouletteBtnSpin;
  QString RouletteImgDisk;
  QString RouletteImgLight;
  QString RouletteImgMain;
  QString RouletteImgMain2;

  static constexpr auto Fields() {
    return std::tuple(Field("roulette_btn_spin", &TemplateStyleList::RouletteBtnSpin),
                      Field("roulette_img_disk", &TemplateStyleList::RouletteImgDisk),
                      Field("roulette_img_light", &TemplateStyleList::RouletteImgLight),
                      Field("roulette_img_main", &TemplateStyleList::RouletteImgMain),
                      Field("roulette_img_main2", &TemplateStyleList::RouletteImgMain2));
  }
};

struct WheelStyleSetting {
  RecommendWheelRouletteType StyleTemplate{};
  // Goes with the Custom style. Its key is "templateStyleList", although it holds one set of named
  // pictures and not a list.
  Ref<TemplateStyleList> TemplateStyle;

  static constexpr auto Fields() {
    return std::tuple(Field("styleTemplate", &WheelStyleSetting::StyleTemplate),
                      Field("templateStyleList", &WheelStyleSetting::TemplateStyle));
  }
};

struct ActivityI18Info {
  // The language of the texts below. RecommendWheel has room for one such block, so another
  // language means another reply.
  QString LangCode;
  QString ActivityName;
  QString ActivityDescription;
  QString ActivityImage;
  QString ActivityPopImage;
  QString LinkButtonName;

  static constexpr auto Fields() {
    return std::tuple(Field("langCode", &ActivityI18Info::LangCode),
                      Field("activityName", &ActivityI18Info::ActivityName),
                      Field("activityDescription", &ActivityI18Info::ActivityDescription),
                      Field("activityImage", &ActivityI18Info::ActivityImage),
                      Field("activityPopImage", &ActivityI18Info::ActivityPopImage),
                      Field("linkButtonName", &ActivityI18Info::LinkButtonName));
  }
};

// One slice of the wheel.
struct RecommendWheelDetail {
  // Read this before BonusRate: the same 5 may be a multiple in one slice and a rate in another.
  BonusType bonusType{};
  Decimal BonusRate;  // the multiple or the rate, as bonusType says
  Decimal Rate;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("bonusType", &RecommendWheelDetail::bonusType),
                           Field("bonusRate", &RecommendWheelDetail::BonusRate),
                           Field("rate", &RecommendWheelDetail::Rate));
  }
};

struct RecommendWheel {
  bool IsActive = false;
  // An upper bound for the bonus, which the slices don't repeat.
  Decimal MaxBonusLimit;
  bool IsCanSpin = false;
  Ref<ActivityI18Info> ActivityI18InfoData;
  // The slices in the order of the reply. Sorting them would change what an index points to.
  std::vector<RecommendWheelDetail> RecommendWheelDetailDatas;
  // Without a value this isn't the same as 0, so test it before counting down or blocking a spin.
  // The same goes for RewardCount.
  std::optional<int32_t> SpinCount;
  int32_t SpinCountResetDays = 0;
  std::optional<int32_t> RewardCount;
  bool ShowAgainSwitch = false;
  // The look is separate from the slices, so a change of style leaves the odds and results
  // untouched.
  Ref<WheelStyleSetting> WheelStyleSet;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("active", &RecommendWheel::IsActive), Field("maxBonusLimit", &RecommendWheel::MaxBonusLimit),
        Field("canSpin", &RecommendWheel::IsCanSpin), Field("info", &RecommendWheel::ActivityI18InfoData),
        Field("details", &RecommendWheel::RecommendWheelDetailDatas),
        Field("spinCount", &RecommendWheel::SpinCount),
        Field("spinCountResetDays", &RecommendWheel::SpinCountResetDays),
        Field("rewardCount", &RecommendWheel::RewardCount),
        Field("showAgainSwitch", &RecommendWheel::ShowAgainSwitch),
        Field("wheelStyleSetting", &RecommendWheel::WheelStyleSet));
  }
};

// The result of a spin, which repeats the slice that was hit.
struct RecommendWheelSpinResult {
  // This, BonusRate and Rate have the same types and keys as in RecommendWheelDetail, so a slice
  // can be found by comparing them. Two equal slices can't be told apart this way, as the reply
  // has no index.
  BonusType bonusType{};
  Decimal BonusRate;
  Decimal Rate;
  // Names this spin for the redeem call. A guest's id has to be kept until after the registration.
  QString RecordId;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("bonusType", &RecommendWheelSpinResult::bonusType),
                           Field("bonusRate", &RecommendWheelSpinResult::BonusRate),
                           Field("rate", &RecommendWheelSpinResult::Rate),
                           Field("recordId", &RecommendWheelSpinResult::RecordId));
  }
};

// The part of the wheel that belongs to the player, small enough to be fetched alone after a spin.
struct RecommendWheelPlayerInfo {
  std::optional<int32_t> SpinCount;
  // An int64_t can't hold a null, so this field alone has NullSkipped here and stays 0. The two
  // optional counts can take the null themselves.
  int64_t NextSpinTimeTicks = 0;
  std::optional<int32_t> RewardCount;

  SiteTime NextSpinTime() const;

  static constexpr auto Fields() {
    return std::tuple(Field("spinCount", &RecommendWheelPlayerInfo::SpinCount),
                      Field("nextSpinTime", &RecommendWheelPlayerInfo::NextSpinTimeTicks, NullSkipped),
                      Field("rewardCount", &RecommendWheelPlayerInfo::RewardCount));
  }
};

namespace Tavlo::Services {

// A winner of the wheel.
struct RecommendTagCellData {
  // The only type of this header inside a namespace, so RecommendWheelRanksAsync has to write its
  // name in full.
  QString PlayerCode;
  Decimal Amount;

  static constexpr auto Fields() {
    return std::tuple(Field("playerCode", &RecommendTagCellData::PlayerCode),
                      Field("amount", &RecommendTagCellData::Amount, NullSkipped));
  }
};

}  // namespace Tavlo::Services

namespace ActivityService {

Task<ApiReply<RecommendWheelSpinResult>> GetRecommendRouletteSpinAsync();
// Takes the RecordId of RecommendWheelSpinResult. Look at the bool as well as at the reply,
// because a call that went through may still answer false.
Task<ApiReply<bool>> GetRecommendRouletteRedeemAsync(const QString& recordId);
Task<ApiReply<RecommendWheelPlayerInfo>> GetRecommendRoulettePlayerInfoAsync();
Task<ApiReply<std::vector<Tavlo::Services::RecommendTagCellData>>> RecommendWheelRanksAsync();

}  // namespace ActivityService
