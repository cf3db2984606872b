/*
 * Defines the activity kinds and ties each to the text that stands for it in JSON. EnumTexts holds
 * the pairs, and EnumFallback names the value for a text that isn't among them. The two functions
 * at the end sort kinds into groups and pictures and work on the enum alone, so an unknown text
 * that was read as None gets their default answers.
 */
#pragma once

// The kinds of activities. Requests and replies name them by their texts; an unknown one is None.

#include <QString>

#include "core/json/Json.h"

// None comes last, so a value-initialized ActivityType{} is 0, which is Seven_Day_Bonus. Members
// of this type therefore need an explicit start value of None. A new kind needs a line in
// EnumTexts too, and a case in each switch of ActivityType.cpp if the defaults don't suit it.
enum class ActivityType {
  Seven_Day_Bonus,
  Day_First_Recharge,
  Profit_Loss,
  Profit_Loss_Week,
  Recommend,
  VipSpecial,
  // Its text is "vip_wheel", which the name doesn't show; RecommendWheel and Register_wheel are
  // other kinds.
  Wheel,
  VIP,
  // Not the same as Reback_Water: the two have their own texts, and only this one belongs to the
  // group Coding, though they share a picture.
  Rebate_Water,
  Commission,
  Manual_deposit,
  Manual_deposit_payout,
  Manual_deposit_other,
  AppDownload,
  RecommendWheel,
  Sign,
  Redeem_code,
  Register_wheel,
  Custom,
  Cash_voucher,
  Relief_recharge,
  Rookie,
  Full_wallet,
  Player_bonus,
  Three_Recharge_Bonus,
  Register_bonus,
  Login_bonus,
  Recharge_bonus,
  GivenPacket,
  GrabPacket,
  FirstRechargeCashback,
  EveryBetRanking,
  Recommend_Coin,
  Per_Recharge_Rebate,
  Per_Withdraw_Rebate,
  Reback_Water,
  Activity,
  Jackpot_Exchange,
  None,
};
// The texts are matched to the server's, so an enumerator can be renamed freely but its text
// can't. None has the empty text.
template <>
inline constexpr auto EnumTexts<ActivityType> = std::to_array<EnumText<ActivityType>>({
    {ActivityType::Seven_Day_Bonus, "seven_day_bonus"},
    {ActivityType::Day_First_Recharge, "day_first_recharge"},
    {ActivityType::Profit_Loss, "profit_loss"},
    {ActivityType::Profit_Loss_Week, "profit_loss_week"},
    {ActivityType::Recommend, "recommend"},
    {ActivityType::VipSpecial, "vip_special"},
    {ActivityType::Wheel, "vip_wheel"},
    {ActivityType::VIP, "vip"},
    {ActivityType::Rebate_Water, "rebate_water"},
    {ActivityType::Commission, "commission"},
    {ActivityType::Manual_deposit, "manual_deposit"},
    {ActivityType::Manual_deposit_payout, "manual_deposit_payout"},
    {ActivityType::Manual_deposit_other, "manual_deposit_other"},
    {ActivityType::AppDownload, "app_download"},
    {ActivityType::RecommendWheel, "recommend_wheel"},
    {ActivityType::Sign, "sign"},
    {ActivityType::Redeem_code, "redeem_code"},
    {ActivityType::Register_wheel, "register_wheel"},
    {ActivityType::Custom, "custom"},
    {ActivityType::Cash_voucher, "cash_voucher"},
    {ActivityType::Relief_recharge, "relief_recharge"},
    {ActivityType::Rookie, "rookie"},
    {ActivityType::Full_wallet, "full_wallet"},
    {ActivityType::Player_bonus, "player_bonus"},
    {ActivityType::Three_Recharge_Bonus, "three_recharge_bonus"},
    {ActivityType::Register_bonus, "register_bonus"},
    {ActivityType::Login_bonus, "login_bonus"},
    {ActivityType::Recharge_bonus, "recharge_bonus"},
    {ActivityType::GivenPacket, "given_packet"},
    {ActivityType::GrabPacket, "grab_packet"},
    {ActivityType::FirstRechargeCashback, "first_recharge_cashback"},
    {ActivityType::EveryBetRanking, "every_bet_ranking"},
    {ActivityType::Recommend_Coin, "recommend_coin"},
    {ActivityType::Per_Recharge_Rebate, "per_recharge_rebate"},
    {ActivityType::Per_Withdraw_Rebate, "per_withdraw_rebate"},
    {ActivityType::Reback_Water, "reback_water"},
    {ActivityType::Activity, "activity"},
    {ActivityType::Jackpot_Exchange, "jackpot_exchange"},
    {ActivityType::None, ""},
});

// Keeps a kind that the client doesn't know from being taken for a real one.
template <>
inline constexpr ActivityType EnumFallback<ActivityType> = ActivityType::None;
template <>
inline constexpr std::string_view EnumReader<ActivityType> = "ActivityTypeConverter";

// The groups of the lobby's quick bar.
enum class ActivityCategories { Promotion, Withdrawal, Topup, Coding, SurprisePackage, VIP, Custom };

namespace ActivityService {

// Nothing in the client calls it.
ActivityCategories GetActivityCategories(ActivityType type);
// The name of the built-in picture that stands for an activity of that kind.
const char* ArtOf(ActivityType type);

}  // namespace ActivityService
