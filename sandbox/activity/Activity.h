#pragma once

// An activity of the site. List, detail, home, red dots and rewards are put together from those that
// register:
//
//   SANDBOX_ACTIVITY(Cashback) {
//     activity.Id = "cashback";
//     activity.Type = "first_recharge_cashback";
//     activity.Art = {"First Deposit Cashback", "Get 20% back", Emblem::Coins, Emblem::Gift, 280, 40};
//     activity.Description = "…";
//     activity.Detail = [](Platform&, Account* player, JsonValue& detail) {
//       detail.Set("firstRechargeCashback", …);
//     };
//     activity.Accrue = [](Platform& platform, Account& player) {
//       if (…) Rewards::Offer(platform, player, {…});
//     };
//   }
//
// Its own paths it adds with SANDBOX_AREA.

#include "art/Pictures.h"
#include "platform/Platform.h"

struct Activity {
  // Sets the activity's members in an object of a reply. A visitor has no account.
  using Share = std::function<void(Platform&, Account* player, JsonValue& object)>;
  using PlayerShare = std::function<void(Platform&, Account& player, JsonValue& object)>;

  QString Id;
  // As it travels: "seven_day_bonus".
  QString Type;
  // The title picture. Its title is the activity's name, its line the subtitle.
  PosterArt Art;
  // HTML.
  QString Description;
  int Order = 100;
  QString ApiTypeId;
  // What has no card in the lobby still has its shares.
  bool IsListed = true;
  // Among the entry popups.
  bool PopsUp = false;
  bool IsOnAtStart = true;
  // Whether the site has what it builds on. Where it hasn't, the activity is off.
  std::function<bool(Platform&)> HasItsGround;
  // The turnover that its rewards ask for.
  Decimal AuditMultiple = 1;
  // Whether they wait for it in the bonus wallet.
  bool Freezes(const Platform& platform) const { return AuditMultiple > 0 && platform.FreezesBonuses(); }

  // The detail has its common members already, which this may change.
  Share Detail;
  // The entry of "extJson" that every language gets, after description and subtitle.
  Share Texts;
  // The special activities' switches and infos.
  Share Info;
  // The home reply's top level: "bonusCards", "grabTrigger", …
  Share Home;
  // Flags such as "signIn"; entries go in with AddRedDot. Rewards that wait have theirs already.
  PlayerShare RedDots;
  // "activityParticipationResult" and "unReceiveAllBonusRecordResult". Without the second, each reward that
  // waits is a "bonusMessage".
  PlayerShare Participation;
  PlayerShare Unclaimed;
  // The player's flags.
  PlayerShare Status;
  // Whether the player can get nothing more of it. Then he neither finds it listed nor is greeted with it.
  std::function<bool(Platform&, Account& player)> IsOver;
  // Offers what the ledger has made due. Runs before rewards are read or claimed.
  std::function<void(Platform&, Account& player)> Accrue;
  // What it does at once when money of the player has moved.
  std::function<void(Platform&, Account& player, const LedgerEntry&)> OnBooked;

  const QString& Name() const { return Art.Title; }
  QString Picture() const { return "/demo/activities/" + Id + ".png"; }
};

namespace Activities {

bool Register(void (*describe)(Activity&));
// Also one that is switched off.
const Activity* Find(const QString& id);
// The one that a control means by its "id".
const Activity& Named(const JsonValue& order);

// In their order.
std::vector<const Activity*> Running(Platform& platform);
// Those that are still worth showing. A visitor has no account.
std::vector<const Activity*> OpenTo(Platform& platform, Account* player);
bool IsRunning(Platform& platform, const QString& id);
// Refuses one that is switched off.
void NeedRunning(Platform& platform, const QString& id);
void Switch(Platform& platform, const QString& id, bool isOn);

// The content of a push that tells of money which the player hasn't just claimed.
JsonValue NewsOfBonus(const QString& activityId, const Decimal& amount, const QString& popupType);
void AddRedDot(JsonValue& redDots, const QString& activityId, const QString& bonusType = {});
// Adds to the list under the key, for lists that several activities share.
void AppendTo(JsonValue& object, const QString& key, JsonValue item);
// The same for the members of a shared object.
void MergeInto(JsonValue& object, const QString& key, const std::vector<JsonValue::Member>& members);

}  // namespace Activities

#define SANDBOX_ACTIVITY(Name)                                  \
  static void DescribeActivity##Name(Activity&);                \
  [[maybe_unused]] static const bool registeredActivity##Name = \
      Activities::Register(DescribeActivity##Name);             \
  static void DescribeActivity##Name(Activity& activity)
