#pragma once

// Keeps account of who wants the floating buttons hidden. They show only while nobody does, so that the end
// of a loading overlay can't bring them back over a running game.

#include "engine/Event.h"

namespace FloatingLayer {

enum class Reason { Loading, Game, WebPage, SideMenu };

void Hide(Reason reason);
void Release(Reason reason);
// Several web pages may be open at once: the buttons stay hidden until the last lets go.
Subscription HideForWebPage();
bool IsShown();
// Raised with the new state when it changes.
Event<bool>& Changed();

}  // namespace FloatingLayer
