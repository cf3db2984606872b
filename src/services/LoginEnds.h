#pragma once

// What a server says to end a login.

#include <array>

namespace LoginEnds {

// The login is lost: ResponsePolicy tells the player why and lets him log in again.
inline constexpr std::array kLostStatuses = {401, 403, 606, 610};  // HTTP statuses
inline constexpr int kLostCode = 1001;                             // the code in the body
// Codes in the body by which another device has taken the login over: LobbyScene logs out and closes what is
// open.
inline constexpr std::array kTakenOverCodes = {"403", "606"};

}  // namespace LoginEnds
