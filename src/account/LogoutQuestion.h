#pragma once

// Asks the player whether he wants to log out, and logs him out if he does.

#include <functional>

namespace LogoutQuestion {

// Whether the question tells a guest that an upgrade keeps his balance. None is for the upgrade page itself.
// What becomes of the balance is told in both cases.
enum class Advice { Upgrade, None };

// `then` runs once the player is logged out, which he is even if the server doesn't answer.
void Ask(Advice advice, std::function<void()> then);

}  // namespace LogoutQuestion
