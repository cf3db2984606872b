/*
 * Holds a recommended group and the custom area that belongs to it. The area's content comes in
 * one of two shapes, so it is stored as raw JSON and converted later by GetContent, with the
 * record type that fits Type. Fields() ties the JSON keys to the members, and several keys differ
 * from the member names.
 */
#pragma once

// The groups of recommended games on the home page.

#include "engine/Guard.h"
#include "services/game/GameModels.h"
#include "services/rewards/ActivityType.h"
#include "services/site/LinkTypes.h"

enum class CustomAreaType { Redirection, Condition };
template <>
inline constexpr auto EnumTexts<CustomAreaType> = std::to_array<EnumText<CustomAreaType>>({
    {CustomAreaType::Redirection, "REDIRECT"},
    {CustomAreaType::Condition, "CONDITION"},
});

struct RecommendCustomAreaContentTag {
  QString ConditionName;
  int32_t conditionOrder = 0;
  // Comes from a key "content" as well, but is typed at once, because its items have a single
  // shape.
  std::vector<GameMachineContent> ConditionData;

  static constexpr auto Fields() {
    return std::tuple(Field("name", &RecommendCustomAreaContentTag::ConditionName),
                      Field("orderNum", &RecommendCustomAreaContentTag::conditionOrder, NullSkipped),
                      Field("content", &RecommendCustomAreaContentTag::ConditionData));
  }
};

struct RecommendCustomArea {
  // Decides which T to call GetContent with; GetContent itself does not look at it.
  CustomAreaType Type = CustomAreaType::Redirection;
  QString Value;  // the caption of its tag
  QString RedirectUrl;
  std::vector<JsonValue> Content;
  LinkTarget2 LinkTarget = LinkTarget2::None;
  LinkType2 LinkType = LinkType2::None;
  ActivityType LinkTargetType = ActivityType::None;
  QString LinkTargetId;

  // The content as records of type T: GameMachineContent for a Redirection, RecommendCustomAreaContentTag for
  // a Condition. Unreadable items are left out.
  template <class T>
  std::vector<T> GetContent() const {
    std::vector<T> items;
    // The try is inside the loop, so a bad item costs only itself: of three items with a bad
    // second, the first and third come back, in order. Positions in the result need not match
    // those in Content. Exceptions other than JsonError still leave the method.
    for (const JsonValue& item : Content) {
      try {
        items.push_back(item.As<T>());
      } catch (const JsonError& error) {
        Console::Error("[Exception] RecommendCustomArea GetContent - Msg: " +
                       QString::fromUtf8(error.what()));
      }
    }
    return items;
  }

  static constexpr auto Fields() {
    // The key "linkType" fills LinkTarget and "destinationType" fills LinkType, so follow a value
    // by its key and not by the member's name.
    return std::tuple(Field("type", &RecommendCustomArea::Type), Field("value", &RecommendCustomArea::Value),
                      Field("redirectUrl", &RecommendCustomArea::RedirectUrl),
                      Field("content", &RecommendCustomArea::Content),
                      Field("linkType", &RecommendCustomArea::LinkTarget),
                      Field("destinationType", &RecommendCustomArea::LinkType),
                      Field("activityType", &RecommendCustomArea::LinkTargetType),
                      Field("activityId", &RecommendCustomArea::LinkTargetId));
  }
};

struct RecommendInfo {
  QString AreaId;
  QString Name;
  QString Cover;
  QString Type;
  Ref<RecommendCustomArea> CustomArea;

  static constexpr auto Fields() {
    return std::tuple(Field("areaId", &RecommendInfo::AreaId), Field("name", &RecommendInfo::Name),
                      Field("cover", &RecommendInfo::Cover), Field("type", &RecommendInfo::Type),
                      Field("customArea", &RecommendInfo::CustomArea));
  }
};
