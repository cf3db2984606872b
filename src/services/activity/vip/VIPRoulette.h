/*
 * Describes the roulette's data and the calls to draw and to look back. RouletteDetailData is the
 * outer record; its RoulettePrizeData ties a medal to a wheel in DicPrizeDatas and, through the
 * medal ids of the tables, to a RouletteType. A draw sends a medal and a grade and answers with
 * the prize and a fresh DrawStateData, the same record that PrizeData holds for a wheel. Past
 * draws come back in pages as DrawRecordData.
 */
#pragma once

// The VIP roulette: a wheel of prizes for each medal, on up to three tables.

#include "core/api/ApiResult.h"
#include "core/json/OrderedMap.h"
#include "engine/Task.h"
#include "services/Paging.h"
#include "services/activity/vip/DrawStateData.h"
#include "services/rewards/ActivityBonus.h"

// A recent winner of the roulette.
struct RouletteAwardAnnouncementData {
  QString Username;
  QString ProfileIcon;
  QString Nickname;
  Decimal Amount;

  static constexpr auto Fields() {
    return std::tuple(Field("username", &RouletteAwardAnnouncementData::Username),
                      Field("profileIcon", &RouletteAwardAnnouncementData::ProfileIcon),
                      Field("nickname", &RouletteAwardAnnouncementData::Nickname),
                      Field("amount", &RouletteAwardAnnouncementData::Amount, NullSkipped));
  }
};

// One table of the roulette.
struct VIPRouletteNumData {
  QString StrVIPMedal;  // medal ids, joined by ","
  QString StrVIPLevel;  // a range, or grades joined by ","
  Decimal RouletteNum;  // how many draws there are
  // Sort key of VIPRouletteDatas, so it decides which RouletteType the medals of this table get.
  Decimal OrderNum;

  // Gives whole ids to compare with: "12,15" contains the medal 12 but not the medal 1.
  QStringList VIPMedalList() const;
  // Nothing in the client calls it.
  QStringList VIPLevelList() const;
  // Reads StrVIPLevel as a range, so "VIP1~VIP3" gives three grades. The comma form is split by
  // VIPLevelList instead.
  QStringList VIPRangs() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("medal", &VIPRouletteNumData::StrVIPMedal),
                           Field("vip", &VIPRouletteNumData::StrVIPLevel),
                           Field("wheelNum", &VIPRouletteNumData::RouletteNum),
                           Field("orderNum", &VIPRouletteNumData::OrderNum));
  }
};

// One prize, used both for a wheel and for the descriptions in PrizeDescData. The amounts are kept
// as read: nothing here works out Bonus from MinBonus and MaxBonus, or one amount from another.
struct RouletteBonusItemData {
  QString Id;
  RouletteBonusItemType Type{};
  QString Name;
  QString Icon;
  QString ApiTypeId;  // of a prize that is bound to one kind of games
  Decimal Bonus;
  Decimal MinBonus;
  Decimal MaxBonus;
  Decimal Discount;
  Decimal Worth;
  Decimal Quantity;
  Decimal Rate;
  Decimal OrderNum;  // its place on the wheel

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("id", &RouletteBonusItemData::Id), Field("type", &RouletteBonusItemData::Type, NullSkipped),
        Field("name", &RouletteBonusItemData::Name), Field("icon", &RouletteBonusItemData::Icon),
        Field("apiTypeId", &RouletteBonusItemData::ApiTypeId), Field("bonus", &RouletteBonusItemData::Bonus),
        Field("minBonus", &RouletteBonusItemData::MinBonus),
        Field("maxBonus", &RouletteBonusItemData::MaxBonus),
        Field("discount", &RouletteBonusItemData::Discount), Field("worth", &RouletteBonusItemData::Worth),
        Field("quantity", &RouletteBonusItemData::Quantity), Field("rate", &RouletteBonusItemData::Rate),
        Field("orderNum", &RouletteBonusItemData::OrderNum));
  }
};

// The wheel of one medal.
struct PrizeData {
  std::vector<RouletteBonusItemData> BonusItemDatas;
  // Its Type isn't part of the JSON, so it starts as Silver whichever wheel this is, until it is
  // set.
  Ref<DrawStateData> StateData;

  static constexpr auto Fields() {
    return std::tuple(Field("bonusItems", &PrizeData::BonusItemDatas),
                      Field("numberOfDraws", &PrizeData::StateData));
  }
};

// Describes a medal's prizes apart from the wheel itself. It brings the medal's name, range and
// icon along, so showing it needs no lookup of the medal.
struct PrizeDescData {
  QString MedalId;
  QString MedalName;
  QString VIPRange;
  QString Icon;
  std::vector<RouletteBonusItemData> BonusItemDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("medalId", &PrizeDescData::MedalId),
                      Field("medalName", &PrizeDescData::MedalName),
                      Field("vipRange", &PrizeDescData::VIPRange), Field("icon", &PrizeDescData::Icon),
                      Field("bonusItems", &PrizeDescData::BonusItemDatas));
  }
};

struct RoulettePrizeData {
  QString CurrentVipGrade;
  QString CurrentMedalGrade;  // a medal's id
  // In the order they were read. For anything that depends on position use VIPRouletteDatas, which
  // sorts by OrderNum.
  std::vector<VIPRouletteNumData> VIPRouletteNumDatas;
  OrderedMap<PrizeData> DicPrizeDatas;  // by medal
  std::vector<PrizeDescData> DescDatas;

  // The tables in their order.
  std::vector<VIPRouletteNumData> VIPRouletteDatas() const;
  // The RouletteType of the first table with this medal; 0 when none has it.
  int32_t GetRouletteType(const QString& medal) const;

  static constexpr auto Fields() {
    return std::tuple(Field("currentVipGrade", &RoulettePrizeData::CurrentVipGrade),
                      Field("currentMedalGrade", &RoulettePrizeData::CurrentMedalGrade),
                      Field("wheelNumDesc", &RoulettePrizeData::VIPRouletteNumDatas),
                      Field("prize", &RoulettePrizeData::DicPrizeDatas),
                      Field("roulettePrizeDescVos", &RoulettePrizeData::DescDatas));
  }
};

// The member PrizeData is a RoulettePrizeData and hides the struct PrizeData inside this scope;
// the wheels are one level further down, in its DicPrizeDatas.
struct RouletteDetailData {
  std::vector<RouletteAwardAnnouncementData> AnnouncementDatas;
  Ref<RoulettePrizeData> PrizeData;

  static constexpr auto Fields() {
    return std::tuple(Field("rouletteAwardAnnouncementVo", &RouletteDetailData::AnnouncementDatas),
                      Field("roulettePrizeVo", &RouletteDetailData::PrizeData));
  }
};

// The outcome of one draw. Its StateData comes without a wheel type, as in PrizeData, so Type has
// to be set again when this state replaces the old one.
struct RouletteDrawResultData {
  bool ReceiveStatus = false;
  ::PopupType PopupType{};
  // Has the same JSON key as in SignRewardData, as do ReceiveStatus, PopupType and
  // IsUseBetPointRedeem, so a change of these keys concerns both records.
  bool IsUseRecommendCoinRedeem = false;
  bool IsUseBetPointRedeem = false;
  RouletteBonusItemType Type{};
  Decimal PrizeAmount;
  Ref<DrawStateData> StateData;  // after this spin
  QString PrizeName;
  QString Icon;
  QString ApiTypeName;

  static constexpr auto Fields() {
    return NumbersSkipNull(Field("receiveStatus", &RouletteDrawResultData::ReceiveStatus),
                           Field("popupType", &RouletteDrawResultData::PopupType, NullSkipped),
                           Field("recommendCoinRedeem", &RouletteDrawResultData::IsUseRecommendCoinRedeem),
                           Field("betPointRedeem", &RouletteDrawResultData::IsUseBetPointRedeem),
                           Field("type", &RouletteDrawResultData::Type, NullSkipped),
                           Field("prizeAmount", &RouletteDrawResultData::PrizeAmount),
                           Field("numberOfDraws", &RouletteDrawResultData::StateData),
                           Field("prizeName", &RouletteDrawResultData::PrizeName),
                           Field("icon", &RouletteDrawResultData::Icon),
                           Field("apiTypeName", &RouletteDrawResultData::ApiTypeName));
  }
};

// One past draw. The time stays a raw number here and is converted when LotteryTime is called; the
// starting 0 goes through SiteTimeOrMinimum like other values.
struct DrawInfoData {
  int64_t LotteryTimeTicks = 0;
  QString Level;
  RouletteBonusItemType RewardType{};
  Decimal Valuable;
  QString BonusName;

  SiteTime LotteryTime() const;

  static constexpr auto Fields() {
    return NumbersSkipNull(
        Field("lotteryTime", &DrawInfoData::LotteryTimeTicks), Field("level", &DrawInfoData::Level),
        Field("rewardType", &DrawInfoData::RewardType), Field("valuable", &DrawInfoData::Valuable),
        Field("bonusName", &DrawInfoData::BonusName));
  }
};

struct DrawRecordData {
  Ref<Paging> Page;
  std::vector<DrawInfoData> DrawInfoDatas;

  static constexpr auto Fields() {
    return std::tuple(Field("paging", &DrawRecordData::Page), Field("model", &DrawRecordData::DrawInfoDatas));
  }
};

// Pairs an API type id with its name. A prize in RouletteBonusItemData carries an id under the
// same key, but the Name there is the prize's own.
struct RouletteGameAPIData {
  QString APITypeId;
  QString Name;

  static constexpr auto Fields() {
    return std::tuple(Field("apiTypeId", &RouletteGameAPIData::APITypeId),
                      Field("name", &RouletteGameAPIData::Name));
  }
};

namespace ActivityService {

struct LuckyDrawRequestData {
  QString activityMessageId;
  QString vipLevel;
  QString medalId;

  static constexpr auto Fields() {
    return std::tuple(Field("activityMessageId", &LuckyDrawRequestData::activityMessageId),
                      Field("vipLevel", &LuckyDrawRequestData::vipLevel),
                      Field("medalId", &LuckyDrawRequestData::medalId));
  }
};

// Draws on the wheel of medalId. The arguments are sent as given: nothing here checks State or the
// number of draws first, and CanDraw alone doesn't prove that a draw is left.
Task<ApiReply<RouletteDrawResultData>> LuckyDrawAsync(const QString& activityMessageId,
                                                      const QString& vipLevel, const QString& medalId);
// Both numbers go into the query as given, so the caller has to follow the server's page
// numbering.
Task<ApiReply<DrawRecordData>> DrawRecordAsync(int32_t pageNo, int32_t pageSize);
// Any reply is cached for a minute.
Task<ApiReply<std::vector<RouletteGameAPIData>>> GetRouletteGameNameAsync();

}  // namespace ActivityService
