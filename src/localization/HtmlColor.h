#pragma once

#include <QColor>
#include <QString>

// Reads "#RRGGBB", "#RRGGBBAA" (with or without the "#") or a colour's name. Any other text gives an invalid
// colour.
QColor ParseHtmlColor(const QString& text);
