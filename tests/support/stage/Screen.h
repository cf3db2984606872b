#pragma once

#include <QImage>
#include <QQuickWindow>

// Lays a picture of the window into build/screens/ as <name>.png, and one in the opposite skin beside it as
// <name>.light.png or <name>.dark.png. What the look check finds in either fails the test.
QImage SaveScreen(QQuickWindow& window, const QString& name);

// One picture as it is: of a moment in a movement, or of a test that has failed already.
QImage SaveUnchecked(QQuickWindow& window, const QString& name);
