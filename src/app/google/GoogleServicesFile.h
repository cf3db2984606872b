#pragma once

// Reads "google-services.json". What the file lacks is logged.

#include <optional>

#include "app/google/GooglePlatform.h"

namespace GoogleServicesFile {

inline constexpr QLatin1String GoogleServicesAndroidFileName{"google-services.json"};

// Of the first web entry in the file, whichever client holds it.
QString WebClientID(const JsonValue& root);
// Null when no client has that name.
const JsonValue* FindClientByPackageName(const JsonValue& root, const QString& packageName);
// Of that client; without one, of the file's first.
std::optional<FirebaseOptions> Options(const JsonValue& root, const JsonValue* client);

}  // namespace GoogleServicesFile
