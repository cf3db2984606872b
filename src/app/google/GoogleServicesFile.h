#pragma once

// Reads "google-services.json". What the file lacks is logged.

#include <optional>

#include "app/google/GooglePlatform.h"

namespace GoogleServicesFile {

inline constexpr QLatin1String GoogleServicesAndroidFileName{"google-services.json"};

// The client id of the file's first web entry, whichever client holds it.
QString WebClientID(const JsonValue& root);
// The client with that package name, null when there is none.
const JsonValue* FindClientByPackageName(const JsonValue& root, const QString& packageName);
// The options of that client, or of the file's first one when `client` is null.
std::optional<FirebaseOptions> Options(const JsonValue& root, const JsonValue* client);

}  // namespace GoogleServicesFile
