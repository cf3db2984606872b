/*
 * Holds the records for the banner carousel and the pop-ups, together with the settings for when
 * pop-ups appear. Each record maps its JSON keys in Fields(). Banners and pop-ups carry their
 * translations as JSON inside a string, so reading takes two steps: Fields() fills I18nJson, then
 * AfterRead() imports it into I18NData. The link members tell where a click leads, and
 * LinkTargetType and LinkTargetId name an activity kind and a target's id.
 */
#pragma once

// Banners and pop-ups.

#include <QString>
#include <vector>

#include "core/common/Ref.h"
#include "core/json/Json.h"
#include "localization/I18NData.h"
#include "services/Paging.h"
#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"

// ALL comes first on purpose of the zero value: DisplayTiming{} in PlayerPopUpConfigData starts
// with it.
enum class PopUpDisplayTimingEnum {
  ALL,
  ShowWhenNotLoggedIn,
  ShowWhenLoggedIn,
};
template <>
inline constexpr auto EnumTexts<PopUpDisplayTimingEnum> = std::to_array<EnumText<PopUpDisplayTimingEnum>>({
    {PopUpDisplayTimingEnum::ALL, "all"},
    {PopUpDisplayTimingEnum::ShowWhenNotLoggedIn, "showWhenNotLoggedIn"},
    {PopUpDisplayTimingEnum::ShowWhenLoggedIn, "showWhenLoggedIn"},
});

// EveryLogin is the zero value, so it is what PopUpType{} starts with.
enum class PopUpTypeEnum {
  EveryLogin,
  OnceADay,
};
template <>
inline constexpr auto EnumTexts<PopUpTypeEnum> = std::to_array<EnumText<PopUpTypeEnum>>({
    {PopUpTypeEnum::EveryLogin, "everyLogin"},
    {PopUpTypeEnum::OnceADay, "onceADay"},
});

// What a banner says in one language.
struct I18NUnitData {
  QString Name;
  QString Cover;
  QString Language;

  // Also reused by I18NAdUnitData, so a key added here is read for pop-ups as well.
  static constexpr auto Fields() {
    return std::tuple(Field("name", &I18NUnitData::Name), Field("cover", &I18NUnitData::Cover),
                      Field("language", &I18NUnitData::Language));
  }
};

// What a pop-up says in one language, which may come as "locale".
struct I18NAdUnitData : I18NUnitData {
  QString PopUpId;

  // Hides the function of the base, so the base's fields have to be joined in by hand. The keys
  // "language" and "locale" both fill the one Language member.
  static constexpr auto Fields() {
    return std::tuple_cat(I18NUnitData::Fields(), std::tuple(Field("locale", &I18NAdUnitData::Language),
                                                             Field("popUpId", &I18NAdUnitData::PopUpId)));
  }
};

// Names an activity together with its pop-up picture; the kind stays None until one is read.
struct PopADUnitData {
  QString ActivityId;
  QString ActivityPopImage;
  QString ActivityName;
  ::ActivityType ActivityType = ::ActivityType::None;

  static constexpr auto Fields() {
    return std::tuple(Field("activityId", &PopADUnitData::ActivityId),
                      Field("activityPopImage", &PopADUnitData::ActivityPopImage),
                      Field("activityName", &PopADUnitData::ActivityName),
                      Field("activityType", &PopADUnitData::ActivityType));
  }
};

struct CarouselBannerUnitData {
  QString Id;
  // The times of a banner are kept as the texts that came and are not parsed here.
  QString StartTime;
  QString EndTime;
  QString CreateUser;
  QString CreateTime;
  QString UpdateUser;
  QString UpdateTime;
  QString PublishTime;
  bool Status = false;
  QString Type;
  QString UseStatus;
  // The raw translations; I18NData is what they become in AfterRead().
  QString I18nJson;
  QString Link;
  ::LinkType LinkType{};
  ::LinkTarget LinkTarget{};
  // Unlike the link members around it, this one has an explicit start value, because
  // ActivityType's zero value is a real kind and not None.
  ActivityType LinkTargetType = ActivityType::None;
  QString LinkTargetId;
  ::LinkOpenWay LinkOpenWay{};
  QString ContentType;
  QString Placement;
  bool IsShowModel = false;
  ::I18NData<I18NUnitData> I18NData;

  // Needs I18nJson to be filled first. Only a null text is passed over; an empty one that isn't
  // null still goes to the import.
  void AfterRead() {
    if (!I18nJson.isNull()) I18NData.ImportDataByJson(I18nJson);
  }

  // I18NData is left out because it has no key of its own and is derived from "i18nJson". The key
  // "showModel" fills IsShowModel.
  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("id", &CarouselBannerUnitData::Id), Field("startTime", &CarouselBannerUnitData::StartTime),
        Field("endTime", &CarouselBannerUnitData::EndTime),
        Field("createUser", &CarouselBannerUnitData::CreateUser),
        Field("createTime", &CarouselBannerUnitData::CreateTime),
        Field("updateUser", &CarouselBannerUnitData::UpdateUser),
        Field("updateTime", &CarouselBannerUnitData::UpdateTime),
        Field("publishTime", &CarouselBannerUnitData::PublishTime),
        Field("status", &CarouselBannerUnitData::Status), Field("type", &CarouselBannerUnitData::Type),
        Field("useStatus", &CarouselBannerUnitData::UseStatus),
        Field("i18nJson", &CarouselBannerUnitData::I18nJson), Field("link", &CarouselBannerUnitData::Link),
        Field("linkType", &CarouselBannerUnitData::LinkType),
        Field("linkTarget", &CarouselBannerUnitData::LinkTarget),
        Field("linkTargetType", &CarouselBannerUnitData::LinkTargetType),
        Field("linkTargetId", &CarouselBannerUnitData::LinkTargetId),
        Field("linkOpenWay", &CarouselBannerUnitData::LinkOpenWay),
        Field("contentType", &CarouselBannerUnitData::ContentType),
        Field("placement", &CarouselBannerUnitData::Placement),
        Field("showModel", &CarouselBannerUnitData::IsShowModel));
  }
};

// One batch of banners with its paging; the banners come under the key "model".
struct CarouselBannerData {
  Ref<::Paging> Paging;
  std::vector<CarouselBannerUnitData> List;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &CarouselBannerData::Paging),
                      Field("model", &CarouselBannerData::List));
  }
};

// The banners lie two levels down: "carouselList" holds a CarouselBannerData, whose "model" holds
// the list.
struct CarouselInfo {
  Ref<::CarouselBannerData> CarouselBannerData;
  // A text here, while the pop-ups' CarouselInterval is a number, so the two can't be used alike.
  QString IntervalTime;

  static constexpr auto Fields() {
    return std::tuple(Field("carouselList", &CarouselInfo::CarouselBannerData),
                      Field("intervalTime", &CarouselInfo::IntervalTime));
  }
};

// Settings for the pop-ups as a whole; what a single one shows and links to is in
// PlayerPopUpUnitData.
struct PlayerPopUpConfigData {
  int32_t CarouselInterval = 0;
  PopUpDisplayTimingEnum DisplayTiming{};
  PopUpTypeEnum PopUpType{};
  bool AllowNoMoreReminders = false;

  static constexpr auto Fields() {
    return std::tuple(Field("carouselInterval", &PlayerPopUpConfigData::CarouselInterval, NullSkipped),
                      Field("displayTiming", &PlayerPopUpConfigData::DisplayTiming),
                      Field("popUpType", &PlayerPopUpConfigData::PopUpType),
                      Field("allowNoMoreReminders", &PlayerPopUpConfigData::AllowNoMoreReminders));
  }
};

// Like a banner, but its translations are I18NAdUnitData, which adds the pop-up's id and accepts
// "locale" for the language.
struct PlayerPopUpUnitData {
  QString Id;
  QString StartTime;
  QString EndTime;
  ::LinkType LinkType{};
  // A different enum from the LinkTarget of a banner, so values can't be passed from one to the
  // other without a conversion.
  LinkTarget2 LinkTarget{};
  QString LinkTargetId;
  ActivityType LinkTargetType = ActivityType::None;
  ::LinkOpenWay LinkOpenWay{};
  QString Link;
  // Only stored here; this record doesn't sort anything by it.
  int32_t OrderNum = 0;
  QString I18nJson;
  ::I18NData<I18NAdUnitData> I18NData;

  // Until this has run, I18NData holds nothing from I18nJson. Changing I18nJson later doesn't
  // update it without another call.
  void AfterRead() {
    if (!I18nJson.isNull()) I18NData.ImportDataByJson(I18nJson);
  }

  // A new translated text belongs in I18NAdUnitData and not here, since translations arrive inside
  // "i18nJson".
  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("id", &PlayerPopUpUnitData::Id), Field("startTime", &PlayerPopUpUnitData::StartTime),
        Field("endTime", &PlayerPopUpUnitData::EndTime), Field("linkType", &PlayerPopUpUnitData::LinkType),
        Field("linkTarget", &PlayerPopUpUnitData::LinkTarget),
        Field("linkTargetId", &PlayerPopUpUnitData::LinkTargetId),
        Field("linkTargetType", &PlayerPopUpUnitData::LinkTargetType),
        Field("linkOpenWay", &PlayerPopUpUnitData::LinkOpenWay), Field("link", &PlayerPopUpUnitData::Link),
        Field("orderNum", &PlayerPopUpUnitData::OrderNum), Field("i18nJson", &PlayerPopUpUnitData::I18nJson));
  }
};
