#pragma once

// Tells a player what he must know of the automatic login. Each notice waits for its turn in the lobby.

namespace LoginNotices {

// Tells that the device's guest was logged in, because the remembered member couldn't be.
void GuestStandsIn();
// Tells which password holds after a change whose answer was lost.
void PasswordHolds(bool isNewOne);

}  // namespace LoginNotices
