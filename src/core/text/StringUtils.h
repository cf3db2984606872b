#pragma once

// Ports and queries of addresses, names of files.

#include <QString>
#include <map>
#include <optional>

namespace Utility::StringUtils {

// The digits behind the colon at the very end.
std::optional<int> GetPort(const QString& input);
// The parameters behind the "?" of an address, unescaped. Pieces that aren't name=value are left out.
std::map<QString, QString> ParseUrlParams(const QString& url);
// The address with "http://" in front when it has no scheme, and with "/" at the end.
QString NormalizeUrl(const QString& url);
// "games/a.png" with "_en_US" is "games/a_en_US.png".
QString AddToTheEndFileName(const QString& path, const QString& addString);

}  // namespace Utility::StringUtils
