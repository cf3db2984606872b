// Journeys in which a player opens a red packet that comes by push, and claims all waiting rewards with one
// tap.

#include "core/push/WebsocketManager.h"
#include "journeys/Journey.h"
#include "services/ServiceCaches.h"
#include "shell/popups/DialogManager.h"
#include "ui/text/Money.h"

namespace {

// The ledger figures come from the sandbox, so each test can hold them against what the client
// shows.
struct RewardJourney : Journey {
  void Arrive() {
    PayBonusesAtOnce();
    Launch();
    ExpectLobby();
    // The red packet comes by push, so the channel must be open before a test asks the sandbox to
    // send one.
    Await("the push channel", [] { return WebsocketManager::IsOpen(); });
  }
  JsonValue Ledger() const { return Sandbox.Control("GET", "ledger"); }
  Decimal Balance() const { return Ledger()["balance"].ToDecimal(); }
};

JOURNEY_OF(RewardJourney, Rewards, APushOpensARedPacket) {
  Arrive();
  // Read before the packet is sent, since the later checks expect exactly this amount plus 37.
  const Decimal before = Balance();
  Sandbox.Control("POST", "red-packet", JsonValue::Object({{"kind", "given"}, {"amount", 37}}));
  Await("the packet", [&] { return Find("RobButton") && Find("CloseButton"); });
  Tap("RobButton");
  AwaitText(Money::Text(37));
  Save("red-packet");
  Tap("PacketConfirmButton");
  EXPECT_EQ(Balance(), before + 37);
  AwaitText(Money::Figure(before + 37));
}

JOURNEY_OF(RewardJourney, Rewards, OneClickEmptiesTheTabAndPaysEachOnce) {
  Arrive();
  const Decimal before = Balance();
  const size_t entries = Ledger()["entries"].Items().size();
  for (const auto& [id, amount] : {std::pair("daily-loss", 11), {"slots-rebate", 22}, {"app-download", 44}})
    Sandbox.Control("POST", "reward", JsonValue::Object({{"id", id}, {"amount", amount}}));
  // The rewards were added in the sandbox after the lobby had loaded, so answers cached earlier
  // may lack them.
  ServiceCaches::Clear();
  UIGlobal::DialogManager().ShowPopupEventAndRewardTips();
  Tap("TabHeaderRewardButton");
  // The tab shows the sum of the three rewards, 11 + 22 + 44 = 77.
  AwaitText(Money::Text(77));
  Tap("TabContentRewardOneClickClaimButton");
  AwaitText("Nothing to claim here");
  EXPECT_EQ(Balance(), before + 77);
  EXPECT_EQ(Ledger()["entries"].Items().size(), entries + 3);
  // One tap sends a request for each reward, and the ledger gets an entry for each. A repeated
  // claim would raise one of these counts.
  EXPECT_EQ(Sandbox.RequestCount("/activity-api/effective/receive"), 3);
  UIGlobal::DialogManager().ClearAllPopupDialog();
  AwaitText(Money::Figure(before + 77));
}

}  // namespace
