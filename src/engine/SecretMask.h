#pragma once

// Hides passwords, codes, tokens, session ids, cookies, device ids and keys in a line for a log. They are
// known by their names, in JSON ("name":"value"), queries and forms (name=value) and headers (Name: value).
// The rest of the line stays as it is.

#include <QString>

namespace SecretMask {

QString Apply(const QString& line);

}  // namespace SecretMask
