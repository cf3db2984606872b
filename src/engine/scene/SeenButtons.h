#pragma once

// A tap counts for what the player saw when his finger set out: not for a popup that has opened since, nor
// for a button that has taken another's place, be it because his last tap there has closed a window or has
// scrolled a list. What he has scrolled there himself counts, and so does what came at once with a tap
// elsewhere: he knows his way through menus and tabs.

#include <QPointF>
#include <cstdint>

class QQuickItem;

namespace SeenButtons {

constexpr int64_t kSightMilliseconds = 300;
// How long taps must pause before one counts in an item that "waitsForPause". The questions of web pages do,
// because the page may have led the finger there.
constexpr int64_t kPauseMilliseconds = 500;

// Notes which buttons show, and where. Called with each frame.
void Look();

// A click is about to act.
void NoteClick(const QQuickItem& clicked);

// Whether a press on the item may become a click. `before` is where the finger pressed last, and `pause` how
// long before it came now.
bool MayClick(const QQuickItem& pressed, QPointF at, QPointF before, int64_t came, int64_t pause);

}  // namespace SeenButtons
