/*
 * Describes the reward as a set of stages and declares the call that acts on one of them.
 * AppDownloadData holds the figures for the whole offer and a list of AppDownloadDetails. A caller
 * picks a stage from that list, looks at its Status and times, and passes its ApplyId to
 * AppdownloadApplyAsync.
 */
#pragma once

// A reward in up to three stages for playing from the installed app.

#include "core/api/ApiResult.h"
#include "engine/Task.h"
#include "services/activity/offers/AwardTerms.h"
#include "services/rewards/ActivityBonus.h"

enum class AppDownloadType { App_download_first, App_download_second, App_download_third };
// The red dots use the same form of text as their BonusType, such as "app_download_first", so a
// dot can be matched to its stage.
template <>
inline constexpr auto EnumTexts<AppDownloadType> = std::to_array<EnumText<AppDownloadType>>({
    {AppDownloadType::App_download_first, "app_download_first"},
    {AppDownloadType::App_download_second, "app_download_second"},
    {AppDownloadType::App_download_third, "app_download_third"},
});

enum class AppDownloadStatus { CAN_APPLY, APPLIED, EXPIRED, ENDED, WAITING };
// These entries give the value alone, unlike the table above, which spells out its texts.
template <>
inline constexpr auto EnumTexts<AppDownloadStatus> = std::to_array<EnumText<AppDownloadStatus>>({
    {AppDownloadStatus::CAN_APPLY},
    {AppDownloadStatus::APPLIED},
    {AppDownloadStatus::EXPIRED},
    {AppDownloadStatus::ENDED},
    {AppDownloadStatus::WAITING},
});
// CAN_APPLY is the first value and so what Status{} gives. The fallback is WAITING, so a stage
// that gets it doesn't look ready to claim.
template <>
inline constexpr AppDownloadStatus EnumFallback<AppDownloadStatus> = AppDownloadStatus::WAITING;

struct AppDownloadDetails {
  QString ApplyId;
  AppDownloadType Type{};
  AppDownloadStatus Status{};
  Decimal BonusAmount;
  int64_t CanApplyStartTimeTicks = 0;
  int64_t CanApplyEndTimeTicks = 0;
  Ref<EffectiveProgressData> ProgressData;

  // Both times go through SiteTimeOrMinimum, where the bonus cards use SiteTimeOf, so don't swap
  // one for the other.
  SiteTime CanApplyStartTime() const { return SiteTimeOrMinimum(CanApplyStartTimeTicks); }
  SiteTime CanApplyEndTime() const { return SiteTimeOrMinimum(CanApplyEndTimeTicks); }

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("applyId", &AppDownloadDetails::ApplyId),
                           Field("type", &AppDownloadDetails::Type),
                           Field("status", &AppDownloadDetails::Status, NullSkipped),
                           Field("bonusAmount", &AppDownloadDetails::BonusAmount),
                           Field("canApplyStartTime", &AppDownloadDetails::CanApplyStartTimeTicks),
                           Field("canApplyEndTime", &AppDownloadDetails::CanApplyEndTimeTicks),
                           Field("effectiveProgressVo", &AppDownloadDetails::ProgressData));
  }
};

// Find a stage in Details by its Type, not by its position: stages not yet reached are missing, so
// the list can be empty. The amounts of all three stages have fields of their own and don't depend
// on it.
struct AppDownloadData {
  bool ReceiveRewardFromPwa = false;
  bool IsFromApp = false;
  bool MeetCondition = false;  // has deposited enough
  Decimal AppDownloadFirst;
  Decimal AppDownloadSecond;
  Decimal AppDownloadThird;
  Decimal Audit;
  std::vector<AppDownloadDetails> Details;  // the stages reached

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("receiveRewardFromPwa", &AppDownloadData::ReceiveRewardFromPwa),
                           Field("fromApp", &AppDownloadData::IsFromApp),
                           Field("meetCondition", &AppDownloadData::MeetCondition),
                           Field("appDownloadFirst", &AppDownloadData::AppDownloadFirst),
                           Field("appDownloadSecond", &AppDownloadData::AppDownloadSecond),
                           Field("appDownloadThird", &AppDownloadData::AppDownloadThird),
                           Field("audit", &AppDownloadData::Audit),
                           Field("appDownloadDetails", &AppDownloadData::Details));
  }
};

namespace ActivityService {

// Joins a stage, or claims its reward if the player has joined it. `id` is the stage's ApplyId.
Task<ApiReply<ActivityReceiveRewardData>> AppdownloadApplyAsync(const QString& id);

}  // namespace ActivityService
