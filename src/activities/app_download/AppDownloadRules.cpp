/*
 * Works out the stages of the download bonus, what each allows, and the text of its terms. The
 * functions keep no state: the window passes in the activity's data, the site's time and the audit
 * model, and asks Stages first, so that the other checks see a status already corrected for time.
 */
#include "activities/app_download/AppDownloadRules.h"

#include "data/LobbyGameListData.h"
#include "ui/UIComponent.h"
#include "ui/text/Money.h"

namespace AppDownloadRules {
namespace {

// The sentence on the bets a bonus requires, empty if none are. Under FREEZE_AND_BONUS_AUDIT it
// depends on how the bonus is sent, and stands between line breaks as a paragraph of its own.
QString NoteOf(const ActivityDetailData& detail, WithdrawAuditModel model) {
  if (detail.Audit <= 0) return {};
  if (model != WithdrawAuditModel::FREEZE_AND_BONUS_AUDIT)
    return TextOf("AppDownloadRulesNote", {{"Audit", detail.Audit}});
  if (detail.BonusSendWay == ActivityBonusSendWayEnum::None) return {};
  const bool isFrozen = detail.BonusSendWay == ActivityBonusSendWayEnum::Freeze;
  return u'\n' +
         TextOf(isFrozen ? "AppDownloadRulesNoteFreeze" : "AppDownloadRulesNoteWithdraw",
                {{"audit", detail.Audit}, {"currency", Money::Sign()}}) +
         u'\n';
}

}  // namespace

Decimal Total(const AppDownloadData& data) {
  return data.AppDownloadFirst + data.AppDownloadSecond + data.AppDownloadThird;
}

std::vector<AppDownloadDetails> Stages(const AppDownloadData& data, SiteTime now) {
  using enum AppDownloadType;
  std::vector<AppDownloadDetails> stages;
  for (const AppDownloadType type : {App_download_first, App_download_second, App_download_third}) {
    const auto found = std::ranges::find(data.Details, type, &AppDownloadDetails::Type);
    if (found == data.Details.end()) continue;
    // A copy, so the corrected status doesn't get into the activity's data. A stage whose end is
    // exactly now has expired, and one with an end of zero never expires here.
    AppDownloadDetails& stage = stages.emplace_back(*found);
    if (stage.Status == AppDownloadStatus::WAITING && stage.CanApplyEndTimeTicks > 0 &&
        stage.CanApplyEndTime() <= now)
      stage.Status = AppDownloadStatus::EXPIRED;
  }
  return stages;
}

// An ended stage hides its bets under DEPOSIT_AND_BONUS_AUDIT only. Callers may read ProgressData
// without a check once this is true.
bool ShowsProgress(const AppDownloadDetails& stage, WithdrawAuditModel model) {
  if (model == WithdrawAuditModel::DEPOSIT_AND_BONUS_AUDIT && stage.Status == AppDownloadStatus::ENDED)
    return false;
  return stage.ProgressData && stage.ProgressData->EffectiveNeed > 0;
}

// Enough bets alone don't suffice: the stage must have been joined and not yet be closed.
bool CanClaim(const AppDownloadDetails& stage) {
  return stage.Status == AppDownloadStatus::APPLIED && stage.ProgressData &&
         stage.ProgressData->EffectiveEnough;
}

QString RulesText(const ActivityDetailData& detail, const AppDownloadData& data, WithdrawAuditModel model) {
  return TextOf("AppDownloadRules2", {{"Currency", Money::Sign()},
                                      {"TotalMoney", Total(data)},
                                      {"AppDownloadFirst", data.AppDownloadFirst},
                                      {"AppDownloadSecond", data.AppDownloadSecond},
                                      {"AppDownloadThird", data.AppDownloadThird},
                                      {"Note", NoteOf(detail, model)},
                                      {"GameName", LobbyGameListData::Instance().GameName}});
}

}  // namespace AppDownloadRules
