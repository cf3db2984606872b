// Signs for the social networks: plain symbols of what one does there, nobody's trade mark.
#pragma once

#include <QImage>

// By the network's name in lower case. Null for an unknown one.
QImage PaintNetworkIcon(const QString& name);
