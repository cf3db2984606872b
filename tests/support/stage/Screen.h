#pragma once

#include <QImage>
#include <QQuickWindow>

// Saves a picture of the window in build/screens/ as <name>.png, and one in the opposite skin beside it as
// <name>.light.png or <name>.dark.png. Faults that the look check finds in either fail the test.
QImage SaveScreen(QQuickWindow& window, const QString& name);

// Saves one picture without the look check, for a moment in a movement or a test that has failed already.
QImage SaveUnchecked(QQuickWindow& window, const QString& name);
