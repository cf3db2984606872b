#pragma once

class QQuickItem;

// Whether a screen holds something that the player has begun: a text that he has typed and not sent, or a
// button whose routine is under way. Such a screen doesn't go by itself.
bool HasBegunInput(QQuickItem& screen);
