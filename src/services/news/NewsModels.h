/*
 * Holds the inbox records as plain structs, each with a Fields() table that pairs JSON keys with
 * the members they fill. Times stay in the form they arrive in, a text for a category and a tick
 * count for a message, and are converted when PublishTime() or CreatedTime() is called.
 * NewsCenterDetailDataList joins a batch of messages with its paging.
 */
#pragma once

// The player's inbox: categories and messages.

#include "core/common/Ref.h"
#include "services/Paging.h"
#include "services/Timestamps.h"
#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"

// A category of the inbox.
struct NewsCenterUnitData {
  QString Id;
  QString Category;  // such as "SYSTEM_ANNOUNCEMENT"
  QString Name;
  QString Icon;
  QString Content;            // one line of preview
  // Kept as text so that an empty value can be stored; PublishTime() throws for it, so test for it
  // before calling.
  QString PublishTimeString;  // Unix milliseconds, or empty
  int32_t Unread = 0;

  // Throws unless PublishTimeString is a whole number.
  UtcTime PublishTime() const;

  // The key "publishTime" fills PublishTimeString, so the raw text is stored here and a bad one
  // shows up only in PublishTime().
  static constexpr auto Fields() {
    return std::tuple(Field("id", &NewsCenterUnitData::Id), Field("category", &NewsCenterUnitData::Category),
                      Field("name", &NewsCenterUnitData::Name), Field("icon", &NewsCenterUnitData::Icon),
                      Field("content", &NewsCenterUnitData::Content),
                      Field("publishTime", &NewsCenterUnitData::PublishTimeString, NullSkipped),
                      Field("unread", &NewsCenterUnitData::Unread, NullSkipped));
  }
};

// None and Empty are separate values with separate texts, "NULL" and "EMPTY", so a test for one
// doesn't catch the other.
enum class JumpType { None, Empty, Inside, Outside };
template <>
inline constexpr auto EnumTexts<JumpType> = std::to_array<EnumText<JumpType>>({
    {JumpType::None, "NULL"},
    {JumpType::Empty, "EMPTY"},
    {JumpType::Inside, "INSIDE"},
    {JumpType::Outside, "OUTSIDE"},
});
template <>
inline constexpr std::string_view EnumReader<JumpType> = "JumpTypeConverter";

// A message in the inbox.
struct NewsCenterDetailData {
  QString Id;
  QString Category;
  QString UserId;
  QString Title;
  QString Content;  // may hold markup
  // A text and not a bool, unlike IsUnread in the list below, so its content has to be compared.
  QString IsPopup;
  JumpType JumpLinkType = JumpType::None;
  LinkTarget2 LinkType = LinkTarget2::None;
  QString LinkUrl;
  ::ActivityType ActivityType = ::ActivityType::None;
  QString ActivityId;
  int64_t CreatedTimeTicks = 0;

  // Converts anew on each call, so the result follows CreatedTimeTicks when that changes.
  SiteTime CreatedTime() const { return SiteTimeOrMinimum(CreatedTimeTicks); }

  static constexpr auto Fields() {
    return std::tuple(
        Field("id", &NewsCenterDetailData::Id), Field("category", &NewsCenterDetailData::Category),
        Field("userId", &NewsCenterDetailData::UserId), Field("title", &NewsCenterDetailData::Title),
        Field("content", &NewsCenterDetailData::Content), Field("isPopup", &NewsCenterDetailData::IsPopup),
        Field("jumpLinkType", &NewsCenterDetailData::JumpLinkType),
        Field("linkType", &NewsCenterDetailData::LinkType), Field("linkUrl", &NewsCenterDetailData::LinkUrl),
        Field("activityType", &NewsCenterDetailData::ActivityType),
        Field("activityId", &NewsCenterDetailData::ActivityId),
        Field("createTime", &NewsCenterDetailData::CreatedTimeTicks, NullSkipped));
  }
};

struct NewsCenterDetailDataList {
  // The leading colons are needed because the member has the same name as its type.
  Ref<::Paging> Paging;
  std::vector<NewsCenterDetailData> List;
  bool IsUnread = false;

  // The messages come under the key "model", not "list".
  static constexpr auto Fields() {
    return std::tuple(Field("paging", &NewsCenterDetailDataList::Paging),
                      Field("model", &NewsCenterDetailDataList::List),
                      Field("isUnread", &NewsCenterDetailDataList::IsUnread, NullSkipped));
  }
};
