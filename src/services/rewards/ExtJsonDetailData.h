/*
 * Describes the extra texts of an activity for one language, grouped into nested records for
 * particular kinds of activities. Most texts have a bool beside them that says whether to show
 * them. The constructor from JsonValue picks the language entry, reads it through Fields() and
 * then clears the flags whose texts are blank. Code that shows a text should therefore go by its
 * flag and not test the text again.
 */
#pragma once

// An activity's extra texts in the player's language. A text is switched on only if it says something.

#include "core/json/Json.h"

struct ExtJsonDetailData {
  // The two texts are switched independently, so one can be shown without the other.
  struct AppDownloadData {
    bool HasBeforeDownloadCustomDesc = false;
    bool HasAfterDownloadCustomDesc = false;
    QString BeforeDownloadCustomDesc;
    QString AfterDownloadCustomDesc;

    static constexpr auto Fields() {
      using R = AppDownloadData;
      return NumbersSkipNull(Field("hasBeforeDownloadCustomDesc", &R::HasBeforeDownloadCustomDesc),
                             Field("hasAfterDownloadCustomDesc", &R::HasAfterDownloadCustomDesc),
                             Field("beforeDownloadCustomDesc", &R::BeforeDownloadCustomDesc),
                             Field("afterDownloadCustomDesc", &R::AfterDownloadCustomDesc));
    }
  };

  // Used twice by the constructor: as part of the language entry, and to read the countdown from
  // the object of the same key outside "i18nData".
  struct FirstRechargeCashbackData {
    QString SubCopywriting;
    bool HasSubCopywriting = false;
    // The value from the language entry; the shared one ends up in FirstRechargeCashbackCountDown.
    Decimal CountdDown;

    static constexpr auto Fields() {
      using R = FirstRechargeCashbackData;
      return NumbersSkipNull(Field("subCopywriting", &R::SubCopywriting),
                             Field("hasSubCopywriting", &R::HasSubCopywriting),
                             Field("countdown", &R::CountdDown));
    }
  };

  // ModalTitle counts only while HasModalTitle is true, which the constructor allows only for a
  // title that isn't blank.
  struct ReliefRechargeData {
    QString ModalTitle;
    bool HasModalTitle = false;

    static constexpr auto Fields() {
      using R = ReliefRechargeData;
      return std::tuple(Field("modalTitle", &R::ModalTitle),
                        Field("hasModalTitle", &R::HasModalTitle, NullSkipped));
    }
  };

  struct RookieData {
    QString CustomDesc;
    bool HasCustomDesc = false;

    static constexpr auto Fields() {
      using R = RookieData;
      return std::tuple(Field("customDesc", &R::CustomDesc),
                        Field("hasCustomDesc", &R::HasCustomDesc, NullSkipped));
    }
  };

  // The keys "reommend" and "comissionRewardRules" are matched as spelled here, so correcting them
  // would lose the texts.
  struct ReommendData {
    QString ComissionRewardRules;
    bool HasComissionRewardRules = false;

    static constexpr auto Fields() {
      using R = ReommendData;
      return std::tuple(Field("comissionRewardRules", &R::ComissionRewardRules),
                        Field("hasComissionRewardRules", &R::HasComissionRewardRules, NullSkipped));
    }
  };

  // The constructor checks AwardIntroduction like the other texts, so markup without content
  // switches IsCustomAwardIntroduction off.
  struct VIP_WheelData {
    QString AwardIntroduction;
    bool IsCustomAwardIntroduction = false;

    static constexpr auto Fields() {
      using R = VIP_WheelData;
      return std::tuple(Field("awardIntroduction", &R::AwardIntroduction),
                        Field("isCustomAwardIntroduction", &R::IsCustomAwardIntroduction, NullSkipped));
    }
  };

  // Comes from "firstRechargeCashback" beside "i18nData", so it is the same for every language.
  // The constructor overwrites whatever the language entry holds under "countdown".
  Decimal FirstRechargeCashbackCountDown;
  bool IsCustomDesc = false;
  QString CustomDesc;
  bool HasActivityDescription = false;
  QString ActivityDescription;
  // Has no flag and isn't checked for content, so test it for emptiness before use.
  QString ActivityPopImage;
  bool HasSubtitle = false;
  QString SubTitle;
  // The conditions and rules come in three numbered sets. Each text has its own flag, so a set may
  // have rules without a condition, and a later set may be on while an earlier one is off.
  bool IsCustomCondition_First = false;
  QString CustomCondition_First;
  bool IsCustomRules_First = false;
  QString CustomActivityRules_First;
  bool IsCustomCondition_Second = false;
  QString CustomCondition_Second;
  bool IsCustomRules_Second = false;
  QString CustomActivityRules_Second;
  bool IsCustomCondition_Third = false;
  QString CustomCondition_Third;
  bool IsCustomRules_Third = false;
  QString CustomActivityRules_Third;
  // The nested records are held by value, so they exist even when the JSON lacks them, with their
  // flags off.
  AppDownloadData AppDownload;
  FirstRechargeCashbackData FirstRechargeCashback;
  ReliefRechargeData ReliefRecharge;
  RookieData Rookie;
  ReommendData Reommend;
  VIP_WheelData VIP_Wheel;

  // Has to be declared because the other constructor suppresses the implicit one; an unreadable
  // entry is replaced by a record made this way, with all flags off.
  ExtJsonDetailData() = default;
  // Reads an object, or a text that holds one. What can't be read, or has no entry for the player's language,
  // stays empty.
  explicit ExtJsonDetailData(const JsonValue& extJson);

  // Lists the keys of a single language entry, not those of the outer object, which the
  // constructor takes apart itself. A new text with a flag also needs a pair in the constructor's
  // list, or its flag stays on for a blank text.
  static constexpr auto Fields() {
    using R = ExtJsonDetailData;
    return NumbersSkipNull(
        Field("countdown", &R::FirstRechargeCashbackCountDown), Field("isCustomDesc", &R::IsCustomDesc),
        Field("customDesc", &R::CustomDesc), Field("hasActivityDescription", &R::HasActivityDescription),
        Field("activityDescription", &R::ActivityDescription),
        Field("activityPopImage", &R::ActivityPopImage), Field("hasSubtitle", &R::HasSubtitle),
        Field("subTitle", &R::SubTitle), Field("isCustomCondition_first", &R::IsCustomCondition_First),
        Field("customCondition_first", &R::CustomCondition_First),
        Field("isCustomRules_first", &R::IsCustomRules_First),
        Field("customActivityRules_first", &R::CustomActivityRules_First),
        Field("isCustomCondition_second", &R::IsCustomCondition_Second),
        Field("customCondition_second", &R::CustomCondition_Second),
        Field("isCustomRules_second", &R::IsCustomRules_Second),
        Field("customActivityRules_second", &R::CustomActivityRules_Second),
        Field("isCustomCondition_third", &R::IsCustomCondition_Third),
        Field("customCondition_third", &R::CustomCondition_Third),
        Field("isCustomRules_third", &R::IsCustomRules_Third),
        Field("customActivityRules_third", &R::CustomActivityRules_Third),
        Field("appDownload", &R::AppDownload), Field("firstRechargeCashback", &R::FirstRechargeCashback),
        Field("reliefRecharge", &R::ReliefRecharge), Field("rookie", &R::Rookie),
        Field("reommend", &R::Reommend), Field("vip_wheel", &R::VIP_Wheel));
  }
};
