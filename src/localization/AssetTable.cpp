#include "localization/AssetTable.h"

#include "core/api/ApiOperation.h"
#include "core/json/Json.h"
#include "engine/Console.h"

namespace AssetTable {

Task<QByteArray> Download(QString url, const char* failure) {
  const auto response = co_await ApiOperation::Create(url, true)->Events(false, false)->Get();
  if (!response || response->IsError) throw std::runtime_error(failure);
  co_return response->BodyUtf8();
}

void AddSkinColumn(QHash<QString, QString>& values, const QByteArray& json, const QString& skin,
                   const QString& duplicateWarning) {
  const auto table = Json::Read<JsonValue>(json);
  if (!table["Items"].IsArray()) throw JsonError("the table has no rows");
  for (const JsonValue& row : table["Items"].Items()) {
    const JsonValue* const value = row.Find(skin);
    if (!value) continue;
    const QString key = row["key"].ToText();
    if (values.contains(key)) {
      Console::Warning(duplicateWarning + key);
    } else {
      values.insert(key, value->ToText());
    }
  }
}

}  // namespace AssetTable
