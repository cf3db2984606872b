#pragma once

// Shows red packets one after another in one popup: those that wait in PacketData's queue, and those to grab.

#include "data/activity/PacketData.h"

namespace PacketQueue {

// Asks the server for the packets of all three kinds. Never fails.
Task<> Refresh();
// Asks for the rewards that the staff has given. What comes too late for the greetings shows in its turn.
Task<> FetchRewards();
// Shows the packets in their turn as news, unless the player has seen them by then.
void ShowInTurn();
// Shows the packets from the queue's beginning. False when no popup opens, and the close action then doesn't
// run.
bool ShowAll(std::function<void()> closeAction = {});
// The queue's next packet to show. None at its end.
PacketData::Entry TakeNext();

// The packets that may be grabbed at this time of day.
std::vector<PacketGrabTrigger> OpenToGrab();
bool WaitsForFirstDeposit(const PacketGrabTrigger& trigger);
// A player who must deposit first is asked to, and one who lacks another condition is led to the activity.
// The close action also runs when he is back from the deposit.
void Grab(const std::vector<PacketGrabTrigger>& triggers, std::function<void()> closeAction = {});

}  // namespace PacketQueue
