#include "data/PreferenceData.h"

#include "core/common/BuildConfigData.h"
#include "core/common/LocalTime.h"
#include "core/text/Culture.h"
#include "data/LobbyGameListData.h"
#include "data/PlayerInformation.h"
#include "engine/Console.h"
#include "services/activity/referral/ReferralWheel.h"
#include "services/activity/welcome/RegisterWheel.h"

namespace {

template <class T>
T ReadEnum(const char* key, T defaultValue) {
  return EnumExtensions::GetValueByDescription<T>(Preferences::GetString(QLatin1String(key)), defaultValue);
}

template <class T>
void WriteEnum(const char* key, T value) {
  Preferences::SetString(QLatin1String(key), EnumExtensions::GetEnumDescription(value));
}

QString DayMark(SiteTime time) {
  return Culture::Invariant().Format(time, QStringLiteral("yyyy-MM-dd"));
}

QString SiteDay() {
  return DayMark(LobbyGameListData::Instance().SiteNow());
}

// The key of a preference that belongs to the player's name. Null while nobody is logged in.
QString PlayerKey(const QString& name) {
  if (!PlayerSession::IsLogin() || PlayerSession::Name().isEmpty()) return {};
  return PlayerSession::Name() + '_' + name;
}

// The key of a preference that belongs to the player's id, which a guest keeps when he becomes a member under
// a new name. Null until the profile has come.
QString IdKey(const QString& name) {
  const auto& player = PlayerInformation::Instance();
  if (!player.IsLogin() || !player.PlayerData()) return {};
  return player.PlayerData()->Id + '_' + name;
}

// The key of an account's preference, or of the visitor's when the name is empty.
QString KeyOf(const QString& username, const QString& key) {
  return username.isEmpty() ? key : username.toLower() + '_' + key;
}

QString WelcomeBonusKey(const QString& username) {
  return KeyOf(username, QStringLiteral("WelcomeBonusDue"));
}

DeviceTime ReadTime(const QString& key) {
  return LocalTime::FromTicks(Preferences::GetString(key).toLongLong());
}

void WriteTime(const QString& key, DeviceTime time) {
  Preferences::SetString(key, QString::number(LocalTime::ToTicks(time)));
}

constexpr QLatin1String kRegisterWheelPrizeKey{"RegisterWheelPrizeKey"};
constexpr QLatin1String kRegisterWheelItemKey{"RegisterWheelItemKey"};
constexpr QLatin1String kRegisterWheelDetailKey{"RegisterWheelDetailKey"};
constexpr QLatin1String kRegisterWheelReceivedKey{"RegisterWheelReceivedKey"};
constexpr QLatin1String kGuestRecommendWheelSpinResultKey{"guest_recommend_wheel_spin_result"};

// Moves a value that was stored for the visitor to the account of that name.
void GiveTo(const QString& username, const QString& key) {
  if (!Preferences::HasKey(key)) return;
  Preferences::SetString(KeyOf(username, key), Preferences::GetString(key));
  Preferences::DeleteKey(key);
}

template <class Record>
Ref<Record> ReadRecord(const QString& key) {
  const QString text = Preferences::GetString(key);
  if (text.isEmpty()) return {};
  try {
    return Json::Read<Ref<Record>>(text);
  } catch (const JsonError& error) {
    Console::Error("Msg: " + QString::fromUtf8(error.what()));
    return {};
  }
}

template <class Record>
void WriteRecord(const QString& key, const Ref<Record>& record) {
  if (!record) return Preferences::DeleteKey(key);
  Preferences::SetString(key, QString::fromUtf8(Json::Write(*record)));
}

}  // namespace

VersionInfo::Languages PreferenceData::GetUseLanguage() {
  return ReadEnum("UseLanguage", VersionInfo::Languages::None);
}
void PreferenceData::SetUseLanguage(VersionInfo::Languages language) {
  WriteEnum("UseLanguage", language);
}

VersionInfo::Layout PreferenceData::GetUseLayout() {
  return ReadEnum("UseLayout", VersionInfo::Layout::Layout_Normal);
}
void PreferenceData::SetUseLayout(VersionInfo::Layout layout) {
  WriteEnum("UseLayout", layout);
}

VersionInfo::Skin PreferenceData::GetUseSkin() {
  return ReadEnum("UseSkin", BuildConfigData::BuildConfig().UseSkin);
}
void PreferenceData::SetUseSkin(VersionInfo::Skin skin) {
  WriteEnum("UseSkin", skin);
}

QString PreferenceData::PlayerSelectsLanguage() {
  const QString key = IdKey("SelectsLanguage");
  if (key.isNull()) return {};
  // Earlier versions stored the language under the player's name.
  const QString chosen = Preferences::GetString(key);
  return chosen.isEmpty() ? Preferences::GetString(PlayerKey("SelectsLanguage")) : chosen;
}
void PreferenceData::SetPlayerSelectsLanguage(const QString& language) {
  const QString key = IdKey("SelectsLanguage");
  if (!key.isNull()) Preferences::SetString(key, language);
}

bool PreferenceData::IsWelcomeBonusDue(const QString& username) {
  return !username.isEmpty() && Preferences::HasKey(WelcomeBonusKey(username));
}
void PreferenceData::SetIsWelcomeBonusDue(const QString& username, bool value) {
  if (value) return Preferences::SetInt(WelcomeBonusKey(username), 1);
  Preferences::DeleteKey(WelcomeBonusKey(username));
}

bool PreferenceData::IsShowToggleByToDay(const QString& key, bool isSet, bool isClose) {
  const QString today = DayMark(LocalTime::Face(LocalTime::Now()));
  if (!isSet) return OwnText(key) != today;
  SetOwnText(key, isClose ? today : QString());
  return !isClose;
}

QString PreferenceData::OwnText(const QString& key) {
  // A value under the player's name is newer than one under his id: SetOwnText deletes it when it writes
  // under the id.
  for (const QString& own : {PlayerKey(key), IdKey(key)}) {
    if (!own.isNull() && Preferences::HasKey(own)) return Preferences::GetString(own);
  }
  return Preferences::GetString(key);
}
void PreferenceData::SetOwnText(const QString& key, const QString& value) {
  const QString byName = PlayerKey(key), byId = IdKey(key);
  if (byId.isNull()) return Preferences::SetString(byName.isNull() ? key : byName, value);
  if (byName != byId) Preferences::DeleteKey(byName);
  Preferences::SetString(byId, value);
}

bool PreferenceData::IsPopFirstUserFreezeBonus() {
  // Earlier versions kept a number, for all players.
  return IsOn("IsPopFirstUserFreezeBonusKey") || !OwnText("IsPopFirstUserFreezeBonusKey").isEmpty();
}
void PreferenceData::SetIsPopFirstUserFreezeBonus(bool value) {
  SetOwnText("IsPopFirstUserFreezeBonusKey", value ? QStringLiteral("1") : QString());
}

void PreferenceData::GiveWheelPrizesTo(const QString& username) {
  if (username.isEmpty()) return;
  if (RegisterWheelPrize(username).isEmpty()) {
    if (RegisterWheelReceived({})) SetRegisterWheelReceived(username);
    for (const QLatin1String key : {kRegisterWheelPrizeKey, kRegisterWheelItemKey, kRegisterWheelDetailKey})
      GiveTo(username, key);
    Preferences::DeleteKey(kRegisterWheelReceivedKey);
  }
  GiveReferralPrizeTo(username);
}
void PreferenceData::GiveReferralPrizeTo(const QString& username) {
  if (username.isEmpty()) return;
  const auto own = GetGuestRecommendWheelSpinResult(username), won = GetGuestRecommendWheelSpinResult();
  if (!own || (won && won->BonusRate > own->BonusRate)) GiveTo(username, kGuestRecommendWheelSpinResultKey);
}

QString PreferenceData::RegisterWheelPrize(const QString& username) {
  return Preferences::GetString(KeyOf(username, kRegisterWheelPrizeKey));
}
QString PreferenceData::RegisterWheelItemId(const QString& username) {
  return Preferences::GetString(KeyOf(username, kRegisterWheelItemKey));
}
Ref<RegisterWheelDetail> PreferenceData::RegisterWheelDetail(const QString& username) {
  return ReadRecord<::RegisterWheelDetail>(KeyOf(username, kRegisterWheelDetailKey));
}
void PreferenceData::SetRegisterWheelDetail(const Ref<::RegisterWheelDetail>& slice) {
  WriteRecord(kRegisterWheelDetailKey, slice);
}
bool PreferenceData::RegisterWheelReceived(const QString& username) {
  return Preferences::GetInt(KeyOf(username, kRegisterWheelReceivedKey)) > 0;
}
void PreferenceData::SetRegisterWheelReceived(const QString& username) {
  Preferences::SetInt(KeyOf(username, kRegisterWheelReceivedKey), 1);
}
void PreferenceData::ForgetRegisterWheel(const QString& username) {
  for (const QLatin1String key :
       {kRegisterWheelPrizeKey, kRegisterWheelItemKey, kRegisterWheelDetailKey, kRegisterWheelReceivedKey})
    Preferences::DeleteKey(KeyOf(username, key));
}

Ref<RecommendWheelSpinResult> PreferenceData::GetGuestRecommendWheelSpinResult(const QString& username) {
  return ReadRecord<RecommendWheelSpinResult>(KeyOf(username, kGuestRecommendWheelSpinResultKey));
}
void PreferenceData::SetGuestRecommendWheelSpinResult(const Ref<RecommendWheelSpinResult>& result,
                                                      const QString& username) {
  WriteRecord(KeyOf(username, kGuestRecommendWheelSpinResultKey), result);
}

bool PreferenceData::SaveReddotFlag(const QString& reddot) {
  const QString key = PlayerKey(reddot);
  if (reddot.isEmpty() || key.isNull()) return false;
  Preferences::SetString(key, SiteDay());
  return true;
}

bool PreferenceData::CheckReddotFlag(const QString& reddot) {
  const QString key = PlayerKey(reddot);
  if (reddot.isEmpty() || key.isNull()) return false;
  const QString seen = Preferences::GetString(key);
  return seen.isEmpty() || (reddot == ReddotVIPWheelKey && seen != SiteDay());
}

std::optional<DeviceTime> PreferenceData::GetFirstRechargeCashbackTime(const QString& uid,
                                                                       const Decimal& min) {
  if (min <= 0) return std::nullopt;
  const QString key = QStringLiteral("first_recharge_cashback_") + uid;
  const DeviceTime now = LocalTime::Now();
  const DeviceTime latest = now + std::chrono::milliseconds((min * Decimal(60'000)).ToInt64());
  // A stored end after `latest` was written while the device's clock was ahead.
  if (Preferences::GetString(key).isEmpty() || ReadTime(key) > latest) {
    Console::Warning("date : " +
                     LobbyGameListData::Instance().MoneyPattern().Format(LocalTime::Face(latest), "d"));
    WriteTime(key, latest);
  }
  const DeviceTime end = ReadTime(key);
  return end > now ? std::optional(end) : std::nullopt;
}

DeviceTime PreferenceData::GuestNotRemindEndTime() {
  return ReadTime(QStringLiteral("GuestNotRemindKey"));
}
void PreferenceData::SetGuestNotRemindEndTime(DeviceTime day) {
  const auto midnight = std::chrono::floor<std::chrono::days>(day);
  WriteTime(QStringLiteral("GuestNotRemindKey"), midnight + std::chrono::days(1) - std::chrono::seconds(1));
}

QString PreferenceData::DigitalCurrencyType() {
  const QString chosen = Text("DigitalCurrencyKey");
  return chosen.isEmpty() ? QStringLiteral("USDT") : chosen;
}
