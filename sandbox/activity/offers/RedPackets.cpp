// Red packets: one to grab each day, one for each deposit that reaches a tier, and those that a control
// sends.

#include <QSet>

#include "activity/offers/Terms.h"

namespace Offers::RedPackets {

const QString kGrab = "packet-rain";
const QString kGiven = "deposit-packets";
// Serves two rules: how far back deposits count towards the daily packet, and how long a deposit's
// own packet can be opened.
constexpr int kDaysAfterDeposit = 5;

// The deposit needed for a packet, and the smallest and largest amount it can hold, both of which
// can be drawn.
struct Range {
  int Deposit;
  int Least;
  int Most;
};
constexpr Range kGrabRanges[] = {{100, 1, 88}};
// Keep these ascending by deposit, because UnopenedOf takes the number of tiers reached as a
// position in this list.
constexpr Range kGivenRanges[] = {{1000, 8, 38}, {3000, 18, 88}, {10000, 58, 388}};
// The amounts of the packets, one after the other, in percent of the way from the least to the most.
constexpr int kDraws[] = {42, 7, 88, 23, 61, 15, 100, 34};

struct Packet {
  QString ActivityId;
  QString Id;
  // The amount isn't fixed until Open draws it from this range.
  Range Holds;
  // Zero means that the packet can be opened at once.
  qint64 OpensAt = 0;
  // If false, the packet is still shown, but Open asks for a deposit first.
  bool IsAllowed = true;
};

// Holds what can't be worked out again. Daily and deposit packets are derived from the date and
// the ledger on each request, so just those sent by a control are stored.
struct Envelopes {
  std::vector<Packet> Sent;
  // Ids from both activities. Their number also selects the next draw, so removing ids would
  // change the amounts that follow as well as make packets available again.
  QSet<QString> Opened;
};

std::vector<Packet> UnopenedOf(Platform& platform, Account& player, const QString& activityId) {
  const Envelopes& envelopes = player.State<Envelopes>();
  const Period lately{PlatformTime::Now() - kDaysAfterDeposit * kDay};
  // A copy, since the filter below erases from it. Packets sent by a control have no age limit and
  // stay until they are opened.
  std::vector<Packet> packets = envelopes.Sent;
  // The date in the id gives one packet a day: once opened it stays gone until midnight, and an
  // unopened one is replaced by the next day's.
  packets.push_back({kGrab, "rain-" + DateOf(PlatformTime::Day()), kGrabRanges[0], 0,
                     player.Ledger.Sum(Movement::Deposit, lately) >= kGrabRanges[0].Deposit});
  for (const LedgerEntry& deposit : player.Ledger.Of(Movement::Deposit, lately)) {
    // A deposit of 5,000 reaches the tiers of 1,000 and 3,000, so the count is 2 and the packet
    // gets the range at index 1, 18 to 88. A count of zero must be skipped, as it would give index
    // -1.
    const auto reached = std::ranges::count_if(
        kGivenRanges, [&](const Range& each) { return deposit.Amount >= each.Deposit; });
    if (reached > 0) packets.push_back({kGiven, deposit.Id, kGivenRanges[reached - 1]});
  }
  // The activity is compared first, so an unknown activity id leaves an empty list without being
  // looked up.
  std::erase_if(packets, [&](const Packet& each) {
    return each.ActivityId != activityId || envelopes.Opened.contains(each.Id) ||
           !Activities::IsRunning(platform, activityId);
  });
  return packets;
}

JsonValue Triggers(Platform& platform, Account* player, const QString& activityId) {
  JsonValue triggers = JsonValue::Array();
  if (!player) return triggers;
  for (const Packet& packet : UnopenedOf(platform, *player, activityId)) {
    JsonValue& trigger =
        triggers.Append(JsonValue::Object({{"messageId", activityId},
                                           {"messageType", Activities::Find(activityId)->Type},
                                           {"display", true},
                                           {"packetId", packet.Id}}));
    // The remaining fields describe the daily packet's condition and opening time; deposit packets
    // go without them.
    if (activityId != kGrab) continue;
    trigger.Set("conditionStatus", packet.IsAllowed);
    // Carries the moment of opening itself, not the time that remains, and zero once the packet
    // can be opened.
    trigger.Set("countdown", packet.OpensAt > PlatformTime::Now() ? packet.OpensAt : 0);
    trigger.Set("firstRecharge", false);
    if (packet.OpensAt > PlatformTime::Now()) continue;
    trigger.Set("startTime", Json::Read<JsonValue>(QByteArray("[0, 0]")));
    trigger.Set("endTime", Json::Read<JsonValue>(QByteArray("[24, 0]")));
  }
  return triggers;
}

HttpReply Info(Platform& platform, const HttpRequest& request, const QString& activityId,
               std::span<const Range> ranges) {
  CheckRunning(platform, activityId, request.PathId);
  JsonValue tiers;
  for (const Range& range : ranges) {
    // The size is read before the new entry is appended, so the ids start at 1.
    tiers.Append(JsonValue::Object({{"rangeId", tiers.Items().size() + 1},
                                    {"achievedAmount", range.Deposit},
                                    {"displayMinAmount", range.Least},
                                    {"displayMaxAmount", range.Most}}));
  }
  const Activity& activity = *Activities::Find(activityId);
  return Success(JsonValue::Object(
      {{"messageId", activityId},
       {"name", activity.Name()},
       {"description", activity.Description},
       {"givenRewardType", activityId == kGiven ? "SINGLE_RECHARGE_GIVEN" : "CUSTOM_RANDOM"},
       {"givenPacketConfig", tiers},
       {"givenPacketCount", Triggers(platform, platform.Player(request), activityId).Items().size()}}));
}

HttpReply Open(Platform& platform, Account& player, const QString& activityId, const QString& packetId) {
  // The list is derived anew rather than trusting the client's id, so an opened, expired or
  // foreign packet ends in the same refusal.
  const auto packets = UnopenedOf(platform, player, activityId);
  const auto packet = std::ranges::find(packets, packetId, &Packet::Id);
  if (packet == packets.end()) return Refusal("This red packet has been opened or has expired.");
  if (!packet->IsAllowed) return Refusal("Make a deposit to open this red packet.");
  if (packet->OpensAt > PlatformTime::Now()) return Refusal("This red packet can't be opened yet.");

  QSet<QString>& opened = player.State<Envelopes>().Opened;
  // Read before the insertion below, so a player's first packet uses the first draw, 42. After the
  // last draw the sequence starts again.
  const int draw = kDraws[opened.size() % std::ssize(kDraws)];
  opened.insert(packetId);
  // With draw 42 and a range of 1 to 88, this is 1 + 42% of 87 = 37.54. Draw 100 gives exactly the
  // largest amount.
  const Decimal amount = packet->Holds.Least + Percent(draw, packet->Holds.Most - packet->Holds.Least);
  // Reached if a control sends a packet with amount 0: it counts as opened, but nothing is paid.
  if (amount == 0) return Success({});
  const JsonValue paid = Rewards::Pay(platform, player, activityId, amount);
  return Success(
      JsonValue::Object({{"vipId", ""}, {"amount", amount}, {"bonus", 0}, {"popupType", paid["popupType"]}}));
}

JsonValue Send(Platform& platform, const JsonValue& order) {
  Account& player = platform.Named(order);
  const bool isGiven = order["kind"].ToText() == "given";
  // Takes the lowest range of its kind and leaves IsAllowed true, so the player needs no deposit
  // to open it. The delay comes in seconds and is turned into milliseconds.
  Packet packet{isGiven ? kGiven : kGrab, platform.NewId("P"), isGiven ? kGivenRanges[0] : kGrabRanges[0],
                PlatformTime::Now() + order["seconds"].ToInt64() * 1000};
  // With both ends equal the range has no width, so each draw yields exactly this amount.
  if (order.Contains(u"amount"))
    packet.Holds.Least = packet.Holds.Most = static_cast<int>(order["amount"].ToInt64());
  // Stored before the push, so that a client that asks for its packets on receiving the message
  // finds this one.
  player.State<Envelopes>().Sent.push_back(packet);
  platform.Push(player, Activities::Find(packet.ActivityId)->Type);
  return JsonValue::Object({{"messageId", packet.ActivityId}, {"packetId", packet.Id}});
}

SANDBOX_ACTIVITY(PacketRain) {
  activity.Id = kGrab;
  activity.Type = "grab_packet";
  activity.Art = {"Red Packet Rain", "Grab up to ₹ 88 every day", Emblem::Gift, Emblem::Coins, 356, 42};
  activity.Description =
      "<p>A red packet falls every day, for all who deposited ₹ 100 or more in the last five "
      "days.</p><p>Wager "
      "what it holds once before withdrawing.</p>";
  activity.Order = 20;
  activity.Home = [](Platform& platform, Account* player, JsonValue& home) {
    home.Set("grabTrigger", Triggers(platform, player, kGrab));
  };
}

SANDBOX_ACTIVITY(DepositPackets) {
  activity.Id = kGiven;
  activity.Type = "given_packet";
  activity.Art = {"Lucky Envelopes", "A surprise with every deposit", Emblem::Gift, Emblem::Star, 336, 48};
  activity.Description =
      "<p>Each deposit of ₹ 1,000 or more brings a red packet. Open it within five days.</p><p>Wager what it "
      "holds once before withdrawing.</p>";
  activity.Order = 22;
  activity.Home = [](Platform& platform, Account* player, JsonValue& home) {
    home.Set("givenTrigger", Triggers(platform, player, kGiven));
  };
}

SANDBOX_AREA(RedPackets) {
  router.Get("/activity-api/packet/grabTrigger", platform.ForPlayer([&](Account& player, const HttpRequest&) {
    return Success(Triggers(platform, &player, kGrab));
  }));
  router.Get("/activity-api/packet/givenTrigger",
             platform.ForPlayer([&](Account& player, const HttpRequest& request) {
               // The id is optional on this route and is checked just when the client names one.
               if (const JsonValue named = request.Field("messageId"); !named.IsNull())
                 CheckRunning(platform, kGiven, named);
               return Success(Triggers(platform, &player, kGiven));
             }));
  router.Get("/activity-api/packet/info/grabPacket/{0}",
             [&](const HttpRequest& request) { return Info(platform, request, kGrab, kGrabRanges); });
  router.Get("/activity-api/packet/info/givenPacket/{0}",
             [&](const HttpRequest& request) { return Info(platform, request, kGiven, kGivenRanges); });
  router.Post("/activity-api/packet/luckyDraw", platform.ForPlayer([&](Account& player,
                                                                       const HttpRequest& request) {
    // Serves both activities. There is no separate check that the activity runs, because
    // UnopenedOf drops the packets of one that doesn't.
    return Open(platform, player, request.Needed("messageId").ToText(), request.Needed("packetId").ToText());
  }));
  router.Control("POST", "red-packet", [&](const JsonValue& order) { return Send(platform, order); });
}

}  // namespace Offers::RedPackets
