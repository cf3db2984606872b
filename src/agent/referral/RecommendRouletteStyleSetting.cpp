/*
 * Hands the five addresses of the active wheel's style to the picture parts and counts how many
 * have settled.
 */
#include "agent/referral/RecommendRouletteStyleSetting.h"

#include "data/activity/ActivityData.h"
#include "services/activity/referral/ReferralWheel.h"

REGISTER_COMPONENT(RecommendRouletteStyleSetting);

void RecommendRouletteStyleSetting::OnStart() {
  const auto wheel = ActivityData::Instance().RecommendWheelData();
  if (!wheel || !wheel->IsActive || !wheel->WheelStyleSet || !wheel->WheelStyleSet->TemplateStyle) return;
  const TemplateStyleList& pictures = *wheel->WheelStyleSet->TemplateStyle;
  // The count tells nothing of success: an empty address settles at once as failed and still adds
  // 1, so five calls end at 5.
  const auto settle = [this] { count_.Set(count_.Get() + 1); };
  RouletteMain->Load(pictures.RouletteImgMain, settle);
  RouletteMain2->Load(pictures.RouletteImgMain2, settle);
  RouletteDisk->Load(pictures.RouletteImgDisk, settle);
  RouletteBtnSpin->Load(pictures.RouletteBtnSpin, settle);
  RouletteLight->Load(pictures.RouletteImgLight, settle);
}
