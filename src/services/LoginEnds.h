#pragma once

// What a server says to end a login.

#include <array>

namespace LoginEnds {

// It is lost: ResponsePolicy tells the player why and lets him log in again.
inline constexpr std::array kLostStatuses = {401, 403, 606, 610};  // of HTTP
inline constexpr int kLostCode = 1001;                             // in the body
// Another device has taken it over, by the code in the body: LobbyScene logs out and closes what is open.
inline constexpr std::array kTakenOverCodes = {"403", "606"};

}  // namespace LoginEnds
