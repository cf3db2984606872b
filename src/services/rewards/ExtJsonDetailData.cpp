/*
 * Builds an activity's extra texts from JSON in which objects may be wrapped in strings. The
 * constructor unwraps the outer value and its "i18nData", reads the entry for the player's
 * language, adds the shared countdown and then clears the flags of blank texts.
 */
#include "services/rewards/ExtJsonDetailData.h"

#include <QRegularExpression>

#include "core/common/VersionInfo.h"

namespace {

// A text that isn't valid JSON gives an empty JsonValue; a value that isn't text passes through
// unchanged.
JsonValue Unquoted(const JsonValue& value) {
  return value.IsText() ? Json::TryRead<JsonValue>(value.ToText()).value_or(JsonValue()) : value;
}

template <class Record>
Record RecordOrEmpty(const JsonValue& value) {
  try {
    return value.IsObject() ? value.As<Record>() : Record();
  } catch (const JsonError&) {
    // One unreadable member costs the whole record, not just that member.
    return {};
  }
}

// Whether a text shows anything. An editor that was emptied leaves its tags behind.
bool SaysSomething(QString text) {
  // Images, videos and frames count as content without any words: "<p>&nbsp;</p>" leaves nothing,
  // but "<p><img></p>" leaves "<img>".
  static const QRegularExpression kBlank("<(?!img|video|iframe)[^>]*>|&nbsp;|\\s",
                                         QRegularExpression::CaseInsensitiveOption);
  return !text.remove(kBlank).isEmpty();
}

}  // namespace

ExtJsonDetailData::ExtJsonDetailData(const JsonValue& extJson) {
  const JsonValue all = Unquoted(extJson);
  const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
  *this = RecordOrEmpty<ExtJsonDetailData>(Unquoted(all["i18nData"])[language]);
  // Must follow the assignment above, which replaces every member.
  FirstRechargeCashbackCountDown =
      RecordOrEmpty<FirstRechargeCashbackData>(all["firstRechargeCashback"]).CountdDown;

  // The pairs hold references, so the loop changes the flags in this object itself.
  const std::pair<bool&, const QString&> texts[] = {
      {IsCustomDesc, CustomDesc},
      {HasActivityDescription, ActivityDescription},
      {HasSubtitle, SubTitle},
      {IsCustomCondition_First, CustomCondition_First},
      {IsCustomRules_First, CustomActivityRules_First},
      {IsCustomCondition_Second, CustomCondition_Second},
      {IsCustomRules_Second, CustomActivityRules_Second},
      {IsCustomCondition_Third, CustomCondition_Third},
      {IsCustomRules_Third, CustomActivityRules_Third},
      {AppDownload.HasBeforeDownloadCustomDesc, AppDownload.BeforeDownloadCustomDesc},
      {AppDownload.HasAfterDownloadCustomDesc, AppDownload.AfterDownloadCustomDesc},
      {FirstRechargeCashback.HasSubCopywriting, FirstRechargeCashback.SubCopywriting},
      {ReliefRecharge.HasModalTitle, ReliefRecharge.ModalTitle},
      {Rookie.HasCustomDesc, Rookie.CustomDesc},
      {Reommend.HasComissionRewardRules, Reommend.ComissionRewardRules},
      {VIP_Wheel.IsCustomAwardIntroduction, VIP_Wheel.AwardIntroduction}};
  // Can only switch a flag off; a text whose flag came as false stays off.
  for (const auto& [isOn, text] : texts) isOn = isOn && SaysSomething(text);
}
