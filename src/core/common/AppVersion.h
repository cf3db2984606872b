#pragma once

// Versions of the client, as the build, the asset hosts and the offers of updates write them: 1.2, 1.2.3 or
// 1.2.3.4.

#include <QVersionNumber>

namespace AppVersion {

// Throws for anything else.
QVersionNumber Parse(const QString& text);

}  // namespace AppVersion
