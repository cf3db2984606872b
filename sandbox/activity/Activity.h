#pragma once

// An activity of the site. The replies with lists, details, red dots and rewards are put together from all
// activities that register in this way:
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
// An activity with paths of its own adds them with SANDBOX_AREA.

#include "art/Pictures.h"
#include "platform/Platform.h"

struct Activity {
  // A function that sets the activity's members in an object of a reply. For a visitor the player is null.
  using Share = std::function<void(Platform&, Account* player, JsonValue& object)>;
  using PlayerShare = std::function<void(Platform&, Account& player, JsonValue& object)>;

  QString Id;
  // The type by which the client knows the activity, such as "seven_day_bonus".
  QString Type;
  // The title picture. Its title is the activity's name, its line the subtitle.
  PosterArt Art;
  // The activity's rules, as HTML.
  QString Description;
  int Order = 100;
  QString ApiTypeId;
  // Whether the activity has a card in the lobby. Without one it still adds its parts to the replies.
  bool IsListed = true;
  // Whether the activity is among the popups that greet a player.
  bool PopsUp = false;
  bool IsOnAtStart = true;
  // Whether the site has what the activity builds on, such as a bonus wallet. If it hasn't, the activity is
  // off.
  std::function<bool(Platform&)> HasItsGround;
  // The turnover that the activity's rewards ask for, as a multiple of their amount.
  Decimal AuditMultiple = 1;
  // Whether the rewards wait in the bonus wallet until that turnover is reached.
  bool Freezes(const Platform& platform) const { return AuditMultiple > 0 && platform.FreezesBonuses(); }

  // Adds to the reply with the activity's detail. The common members are set already, and may be changed.
  Share Detail;
  // Adds to the texts in the detail's "extJson", after description and subtitle. Every language gets the
  // same.
  Share Texts;
  // Adds to "activityInfo", which holds switches and data of single activities.
  Share Info;
  // Adds to the top level of the home page's reply: "bonusCards", "grabTrigger" and the like.
  Share Home;
  // Adds red dots: flags such as "signIn", or entries by AddRedDot(). Rewards that wait have theirs already.
  PlayerShare RedDots;
  // These two add to "activityParticipationResult" and "unReceiveAllBonusRecordResult". Without an Unclaimed
  // function, each reward that waits is listed as a "bonusMessage".
  PlayerShare Participation;
  PlayerShare Unclaimed;
  // Adds to the reply that tells what the player has done, such as "hasRecharge".
  PlayerShare Status;
  // Whether the player can get nothing more from the activity. Then it is neither listed for him nor among
  // his popups.
  std::function<bool(Platform&, Account& player)> IsOver;
  // Offers the rewards that the player has earned by his ledger. It runs before rewards are read or claimed.
  std::function<void(Platform&, Account& player)> Accrue;
  // Called whenever money of the player has moved.
  std::function<void(Platform&, Account& player, const LedgerEntry&)> OnBooked;

  const QString& Name() const { return Art.Title; }
  QString Picture() const { return "/demo/activities/" + Id + ".png"; }
};

namespace Activities {

bool Register(void (*describe)(Activity&));
// Finds an activity, even one that is switched off. Null for an unknown id.
const Activity* Find(const QString& id);
// The activity that a control names by its "id".
const Activity& Named(const JsonValue& order);

// The activities that are switched on, in their order.
std::vector<const Activity*> Running(Platform& platform);
// The running activities from which the player can still get something. For a visitor the player is null.
std::vector<const Activity*> OpenTo(Platform& platform, Account* player);
bool IsRunning(Platform& platform, const QString& id);
// Refuses the request if the activity is switched off.
void NeedRunning(Platform& platform, const QString& id);
void Switch(Platform& platform, const QString& id, bool isOn);

// The content of a push that tells of money which the player hasn't just claimed.
JsonValue NewsOfBonus(const QString& activityId, const Decimal& amount, const QString& popupType);
void AddRedDot(JsonValue& redDots, const QString& activityId, const QString& bonusType = {});
// Adds an item to the list under the key, which several activities may share.
void AppendTo(JsonValue& object, const QString& key, JsonValue item);
// Adds members to the object under the key, which several activities may share.
void MergeInto(JsonValue& object, const QString& key, const std::vector<JsonValue::Member>& members);

}  // namespace Activities

#define SANDBOX_ACTIVITY(Name)                                  \
  static void DescribeActivity##Name(Activity&);                \
  [[maybe_unused]] static const bool registeredActivity##Name = \
      Activities::Register(DescribeActivity##Name);             \
  static void DescribeActivity##Name(Activity& activity)
