#pragma once

// Signs for the social networks: plain symbols of what one does there, nobody's trade mark.

#include <QImage>

// By the network's name in lower case. Null for an unknown one.
QImage PaintNetworkIcon(const QString& name);
