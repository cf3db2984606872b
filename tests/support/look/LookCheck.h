#pragma once

// Checks a window by the rules that every screen keeps. A fault's text begins with the name of its rule:
//
//   cut        a text is cut off without "…"
//   outside    a text lies outside its window or card
//   amount     an amount is elided
//   overlap    two texts overlap
//   words      a text shows markup or a name from the code, lacks a value, or runs together with a figure; a
//              word or a currency's sign stands there twice
//   touch      a touch area is under 44 wide or high
//   contrast   under 4.5 against what lies behind; 3 for large text (24, or 19 in bold) and for icons
//
// An item that means to break one says so, for itself and all inside it: property string lookExempt: "cut
// overlap". What is covered, under a veil or scrolled out of view isn't judged, nor the contrast of what is
// disabled.

#include <QQuickWindow>
#include <QStringList>

// The faults of a window, one line for each: the rule, the item with its text and rectangle, and what is
// wrong.
QStringList LookFaultsOf(QQuickWindow& window);
