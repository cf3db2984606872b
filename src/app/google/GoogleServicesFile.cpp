/*
 * Picks the web client id, the application's client and the Firebase options out of the parsed
 * file. The lookups go down several levels without a check at each step and judge only the final
 * value. Options builds on the result of FindClientByPackageName, where null means that no client
 * matched.
 */
#include "app/google/GoogleServicesFile.h"

#include "core/json/JsonValue.h"
#include "engine/Console.h"

namespace GoogleServicesFile {

constexpr int kWebClientType = 3;

QString WebClientID(const JsonValue& root) {
  // A file without a client list returns silently; the warning below is for a list that holds no
  // web entry.
  if (!root["client"].IsArray()) return {};
  for (const JsonValue& client : root["client"].Items()) {
    for (const JsonValue& entry : client["oauth_client"].Items()) {
      if (entry["client_type"].ToInt64() == kWebClientType) return entry["client_id"].ToText();
    }
  }
  Console::Warning(QStringLiteral("⚠️ notFind client_type = 3 的 client_id"));
  return {};
}

const JsonValue* FindClientByPackageName(const JsonValue& root, const QString& packageName) {
  for (const JsonValue& client : root["client"].Items()) {
    const JsonValue& name = client["client_info"]["android_client_info"]["package_name"];
    // The null test keeps an entry without a name from matching an empty package name.
    if (name.IsNull() || name.ToText() != packageName) continue;
    Console::Info(QStringLiteral("✅ 找到對應包名的 client 資料！"));
    // Points into `root`, so it is valid only as long as that value lives unchanged.
    return &client;
  }
  Console::Warning(QStringLiteral("⚠ 沒有找到與包名相符的 client 設定！"));
  return nullptr;
}

std::optional<FirebaseOptions> Options(const JsonValue& root, const JsonValue* client) {
  // The first client can stand in for a missing match only if the list isn't empty.
  if (!client && root["client"].Items().empty()) {
    Console::Error(QStringLiteral("google‑services.json 中未找到 client 配置。"));
    return std::nullopt;
  }
  const JsonValue& chosen = client ? *client : root["client"].At(0);
  const QString projectId = root["project_info"]["project_id"].ToText();
  FirebaseOptions options{.ApiKey = chosen["api_key"].At(0)["current_key"].ToText(),
                          .AppId = chosen["client_info"]["mobilesdk_app_id"].ToText(),
                          .ProjectId = projectId,
                          .DatabaseUrl = "https://" + projectId + ".firebaseio.com",
                          .StorageBucket = root["project_info"]["storage_bucket"].ToText()};
  // The project id is tested itself, since the database address built from it is never empty. The
  // storage bucket may be empty.
  if (options.ApiKey.isEmpty() || options.AppId.isEmpty() || projectId.isEmpty()) {
    Console::Error(QStringLiteral("配置文件中缺少必要資訊。"));
    return std::nullopt;
  }
  return options;
}

}  // namespace GoogleServicesFile
