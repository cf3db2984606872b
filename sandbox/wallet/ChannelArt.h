#pragma once

// The marks of the invented payment providers and banks.

#include <QImage>

// By a channel's code, or "bank-" and a bank's id. Null for any other name.
QImage PaintPayIcon(const QString& name);
// The icon with the name beside it, for a light ground.
QImage PaintPayLogo(const QString& name);
QImage PaintQrCode(const QString& text);
