#pragma once

// Ports and queries of addresses, names of files.

#include <QString>
#include <map>
#include <optional>

namespace Utility::StringUtils {

// The digits behind the colon at the very end.
std::optional<int> GetPort(const QString& input);
// What stands behind the "?", unescaped; pieces that aren't name=value are left out.
std::map<QString, QString> ParseUrlParams(const QString& url);
// With "http://" in front when it has no scheme, and "/" at the end.
QString NormalizeUrl(const QString& url);
// "games/a.png" with "_en_US" is "games/a_en_US.png".
QString AddToTheEndFileName(const QString& path, const QString& addString);

}  // namespace Utility::StringUtils
