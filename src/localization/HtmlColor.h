#pragma once

#include <QColor>
#include <QString>

// "#RRGGBB", "#RRGGBBAA" (with or without the "#") or a colour's name; an invalid colour for the rest.
QColor ParseHtmlColor(const QString& text);
