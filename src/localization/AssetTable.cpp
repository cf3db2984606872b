/*
 * Downloads tables and merges one skin's column of a table into a map. Both functions report
 * details to the console.
 */
#include "localization/AssetTable.h"

#include "core/json/Json.h"
#include "engine/Console.h"
#include "engine/assets/AssetSystem.h"

namespace AssetTable {

Task<QByteArray> Download(QString url, const char* failure) {
  try {
    co_return co_await AssetSystem::Instance().LoadTable(std::move(url));
  } catch (const std::exception& error) {
    Console::Error(QString::fromUtf8(error.what()));  // names the address and the reason
  }
  // The caller sees only the general text; the cause stays in the console.
  throw std::runtime_error(failure);
}

void AddSkinColumn(QHash<QString, QString>& values, const QByteArray& json, const QString& skin,
                   const QString& duplicateWarning) {
  const auto table = Json::Read<JsonValue>(json);
  if (!table["Items"].IsArray()) throw JsonError("the table has no rows");
  for (const JsonValue& row : table["Items"].Items()) {
    const JsonValue* const value = row.Find(skin);
    // A row without this skin doesn't claim its key, so a later row may still fill it.
    if (!value) continue;
    const QString key = row["key"].ToText();
    // Keys that the caller brought along in the map also win over the table's rows.
    if (values.contains(key)) {
      Console::Warning(duplicateWarning + key);
    } else {
      values.insert(key, value->ToText());
    }
  }
}

}  // namespace AssetTable
