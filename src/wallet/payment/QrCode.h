#pragma once

#include <QImage>
#include <QString>

namespace QrCode {

// Draws the text as a QR code, black on white with a margin of one module. Null for a text that is empty or
// too long for a code.
QImage Draw(const QString& text);

}  // namespace QrCode
