#pragma once

// PreferenceData has every persistent flag of the client by name, so that no screen spells a key. It holds
// nothing itself: reads and writes go straight to the preferences, passwords and tokens to the secret store.

#include "core/common/LocalTime.h"
#include "core/common/Ref.h"
#include "core/common/VersionInfo.h"
#include "core/numbers/Decimal.h"
#include "engine/Clock.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/SecretStore.h"

struct RecommendWheelSpinResult;
struct RegisterWheelDetail;

class PreferenceData {
 public:
  using Key = QLatin1String;

  // Presentation. An unknown or absent language is None.
  static VersionInfo::Languages GetUseLanguage();
  static void SetUseLanguage(VersionInfo::Languages language);
  // Nothing in the client calls GetUseLayout.
  static VersionInfo::Layout GetUseLayout();
  static void SetUseLayout(VersionInfo::Layout layout);
  static VersionInfo::Skin GetUseSkin();
  static void SetUseSkin(VersionInfo::Skin skin);
  // The language that this player has chosen. Empty while nobody is logged in.
  static QString PlayerSelectsLanguage();
  static void SetPlayerSelectsLanguage(const QString& language);

  // Login
  static bool IsNeverLogin() { return IsOn("NeverLogin", true); }
  static void SetIsNeverLogin(bool value) { Set("NeverLogin", value); }
  static bool IsGuestLogin() { return IsOn("GuestLogin"); }
  static void SetIsGuestLogin(bool value) { Set("GuestLogin", value); }
  // Nothing in the client calls these two.
  static bool IsShowGuestLogin() { return IsOn("IsShowGuestLoginKey"); }
  static void SetIsShowGuestLogin(bool value) { Set("IsShowGuestLoginKey", value); }
  // The login is always remembered, whatever the toggle says.
  static bool IsRecordLogin() { return true; }
  static void SetIsRecordLogin(bool /*value*/) { Set("RecordLoginKey", true); }
  // Nothing in the client calls IsRecordPassword.
  static bool IsRecordPassword() { return IsOn("RecordPasswordKey", true); }
  static void SetIsRecordPassword(bool value) { Set("RecordPasswordKey", value); }
  static QString GetLoginUserName() { return Text("UserNameKey"); }
  static void SetLoginUserName(const QString& value) { Set("UserNameKey", value); }
  static Task<QString> GetLoginPassword() { return SecretStore::Get(Key("PasswordKey")); }
  static void SetLoginPassword(const QString& value) { SecretStore::Set(Key("PasswordKey"), value); }
  static QString GetThirdLoginType() { return Text("ThirdLoginType"); }
  static void SetThirdLoginType(const QString& value) { Set("ThirdLoginType", value); }
  static Task<QString> GetThirdLoginToken() { return SecretStore::Get(Key("ThirdLoginToken")); }
  static void SetThirdLoginToken(const QString& value) { SecretStore::Set(Key("ThirdLoginToken"), value); }
  static QString ReferrerCode() { return Text("ReferrerCodeKey"); }
  static void SetReferrerCode(const QString& value) { Set("ReferrerCodeKey", value); }
  // FirstTimeOpenApp lasts until the first login on this device, FirstLaunch until the trackers have seen the
  // first start.
  static bool IsFirstTimeOpenApp() { return !IsOn("FirstTimeOpenAppKey"); }
  static void EndFirstTimeOpenApp() { Set("FirstTimeOpenAppKey", true); }
  static bool IsFirstLaunch() { return !IsOn("IsFirstLaunchKey"); }
  static void SetIsFirstLaunch(bool value) { Set("IsFirstLaunchKey", !value); }

  // Audio
  static bool IsOpenAudio() { return IsOn("IsOpenAudioKey", true); }
  static void SetIsOpenAudio(bool value) { Set("IsOpenAudioKey", value); }
  static float GetMusicVolume() { return Preferences::GetFloat(Key("MusicVolumeKey"), 0.5F); }
  // Nothing in the client calls SetMusicVolume and SetSoundVolume.
  static void SetMusicVolume(float value) { Preferences::SetFloat(Key("MusicVolumeKey"), value); }
  static bool IsOpenSound() { return IsOn("IsOpenSoundKey", true); }
  static void SetIsOpenSound(bool value) { Set("IsOpenSoundKey", value); }
  static float GetSoundVolume() { return Preferences::GetFloat(Key("SoundVolumeKey"), 0.5F); }
  static void SetSoundVolume(float value) { Preferences::SetFloat(Key("SoundVolumeKey"), value); }

  // Keys of the popups that the player can hide for the rest of the (local) day.
  static constexpr Key IsShowPopupSignInByToDayKey{"IsShowPopAdvertiseByToDayKey"};
  static constexpr Key IsShowInsufficientBalanceByToDayKey{"IsShowInsufficientBalanceByToDayKey"};
  static constexpr Key IsShowRecommendWheelKey{"IsShowRecommendWheelKey"};
  static constexpr Key IsShowPopupFirstRechargeCashbackKey{"IsShowPopupFirstRechargeCashbackKey"};
  static constexpr Key IsShowReliefRechargeKey{"IsShowReliefRechargeKey"};
  static constexpr Key IsPopFreezeBonusTipsKey{"IsPopFreezeBonusTipsKey"};
  static constexpr Key IsPopupFreezeBonusExpireTodayKey{"IsPopupFreezeBonusExpireTodayKey"};
  static constexpr Key IsShowReimburseTipKey{"IsShowReimburseTipKey"};
  // Whether the popup may show today. With `isSet` it first stores that the player has switched "do not show
  // again today" to `isClose`.
  static bool IsShowToggleByToDay(const QString& key, bool isSet = false, bool isClose = false);
  static bool IsShowPopupSignInByToDay(bool isSet = false, bool isClose = false) {
    return IsShowToggleByToDay(IsShowPopupSignInByToDayKey, isSet, isClose);
  }
  static bool IsShowRecommendWheelByToDay(bool isSet = false, bool isClose = false) {
    return IsShowToggleByToDay(IsShowRecommendWheelKey, isSet, isClose);
  }
  static bool IsShowPopAdvertiseByToDay(const QString& activityId, bool isSet = false, bool isClose = false) {
    return IsShowToggleByToDay(activityId, isSet, isClose);
  }

  // What is due after a login
  // Whether the server must still be asked for that account's registration bonus. It has to be until the
  // server has granted or refused the bonus.
  static bool IsWelcomeBonusDue(const QString& username);
  static void SetIsWelcomeBonusDue(const QString& username, bool value);
  static bool IsPopFirstUserFreezeBonus();
  static void SetIsPopFirstUserFreezeBonus(bool value);
  static QString GetPlayGameUTCStartTime() { return OwnText("PlayGameStartTimeKey"); }
  static void SetPlayGameUTCStartTime(const QString& value) {
    SetOwnText("PlayGameStartTimeKey", value);
    SetToldBetBonus({});
  }
  // The part of the bonus for the bets since that start of which the player has been told.
  static Decimal ToldBetBonus() { return Decimal::Parse(OwnText("ToldBetBonusKey")).value_or(Decimal()); }
  static void SetToldBetBonus(const Decimal& value) { SetOwnText("ToldBetBonusKey", value.ToString()); }

  // Prizes that a visitor has won at the registration wheel and at the referral wheel. When he registers they
  // move to the name of his account, and stay there until they are redeemed and he has been told.
  static void GiveWheelPrizesTo(const QString& username);
  static void GiveReferralPrizeTo(const QString& username);
  static QString RegisterWheelPrize(const QString& username = {});
  static void SetRegisterWheelPrize(const QString& value) { Set("RegisterWheelPrizeKey", value); }
  static QString RegisterWheelItemId(const QString& username = {});
  static void SetRegisterWheelItemId(const QString& value) { Set("RegisterWheelItemKey", value); }
  // Null when nothing readable is stored. Setting null deletes the stored one.
  static Ref<::RegisterWheelDetail> RegisterWheelDetail(const QString& username = {});
  static void SetRegisterWheelDetail(const Ref<::RegisterWheelDetail>& slice);
  static bool RegisterWheelReceived(const QString& username);
  static void SetRegisterWheelReceived(const QString& username);
  static void ForgetRegisterWheel(const QString& username = {});
  static Ref<RecommendWheelSpinResult> GetGuestRecommendWheelSpinResult(const QString& username = {});
  static void SetGuestRecommendWheelSpinResult(const Ref<RecommendWheelSpinResult>& result,
                                               const QString& username = {});

  // Red dots of activities that this player has not looked at yet. The one of the VIP wheel returns every
  // site day.
  static constexpr Key ReddotAppDownloadFirstKey{"app_download_first"};
  static constexpr Key ReddotAppDownloadSecondKey{"app_download_second"};
  static constexpr Key ReddotAppDownloadThirdKey{"app_download_third"};
  static constexpr Key ReddotThreeRechargeFirstKey{"three_recharge_first"};
  static constexpr Key ReddotThreeRechargeSecondKey{"three_recharge_second"};
  static constexpr Key ReddotThreeRechargeThirdKey{"three_recharge_third"};
  static constexpr Key ReddotVIPWheelKey{"vip_wheel"};
  static constexpr Key ReddotSevenDayBonusKey{"seven_day_bonus"};
  static bool SaveReddotFlag(const QString& reddot);
  static bool CheckReddotFlag(const QString& reddot);

  // When this player's first-deposit cashback ends, by the device's clock: `min` minutes after the first call
  // for him. None when `min` is 0, and once the time is over.
  static std::optional<DeviceTime> GetFirstRechargeCashbackTime(const QString& uid, const Decimal& min);
  // Until when (local time) the guest reminder stays silent: the end of the day that was set. Nothing in the
  // client calls this pair, nor the next.
  static DeviceTime GuestNotRemindEndTime();
  static void SetGuestNotRemindEndTime(DeviceTime day);
  static QString DigitalCurrencyType();
  static void SetDigitalCurrencyType(const QString& value) { Set("DigitalCurrencyKey", value); }

  // A stored text of the player who is logged in, or of the device's visitors while nobody is. A player who
  // has none yet gets the visitors' text, where earlier versions stored everybody's.
  static QString OwnText(const QString& key);
  static void SetOwnText(const QString& key, const QString& value);
  // Keys for OwnText, under which the popups store JSON lists of ids.
  static constexpr Key NewsReciveIdsKey{"NewsReciveIdsKey"};
  static constexpr Key PopupEventAndRewardLimitedKey{"PopupEventAndRewardLimitedKey"};
  static constexpr Key PopupEventAndRewardNormalKey{"PopupEventAndRewardNormalKey"};

 private:
  static bool IsOn(const char* key, bool byDefault = false) {
    return Preferences::GetInt(Key(key), byDefault ? 1 : 0) > 0;
  }
  static void Set(const char* key, bool value) { Preferences::SetInt(Key(key), value ? 1 : 0); }
  static QString Text(const char* key) { return Preferences::GetString(Key(key)); }
  static void Set(const char* key, const QString& value) { Preferences::SetString(Key(key), value); }
};
