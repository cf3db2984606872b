#pragma once

// Shows the red packets that wait in PacketData's queue, one after another in one popup.

#include "data/activity/PacketData.h"

namespace PacketQueue {

// Asks the server for the packets of all three kinds. Never fails.
Task<> Refresh();
// From the queue's beginning. False when no popup opens; the close action doesn't run then.
bool ShowAll(std::function<void()> closeAction = {});
// None at the queue's end.
PacketData::Entry TakeNext();

}  // namespace PacketQueue
