#pragma once

// Paints icons for the social networks. They are plain symbols of what one does there, nobody's trade mark.

#include <QImage>

// The icon of a network, by its name in lower case. Null for an unknown one.
QImage PaintNetworkIcon(const QString& name);
