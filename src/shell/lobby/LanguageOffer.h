#pragma once

#include <functional>

namespace LanguageOffer {

// On a rupee site in English or Hindi, offers a player the other of the two, once. The callback runs unless
// he takes the offer, which reloads the application.
void OpenSwitchLanguage(std::function<void()> callBack = {});

}  // namespace LanguageOffer
