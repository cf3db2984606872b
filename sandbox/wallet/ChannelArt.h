#pragma once

// Paints the logos of the invented payment providers and banks.

#include <QImage>

// The icon of a channel, by its code, or of a bank, by "bank-" and its id. Null for any other name.
QImage PaintPayIcon(const QString& name);
// The icon with the name beside it, for a light ground.
QImage PaintPayLogo(const QString& name);
QImage PaintQrCode(const QString& text);
