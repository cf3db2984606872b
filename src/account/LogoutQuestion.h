#pragma once

// Asks the player whether he wants to log out, and logs him out if he does.

#include <functional>

namespace LogoutQuestion {

// A guest reads what becomes of his balance, and how he takes it along unless he is on that page already.
enum class Advice { Upgrade, None };

// The action runs when he is out, which he is without an answer too.
void Ask(Advice advice, std::function<void()> then);

}  // namespace LogoutQuestion
