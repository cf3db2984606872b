/*
 * Keeps cache entries either as objects in a hash or as JSON texts in the preferences. The memory
 * provider ignores the StoredType, while the other needs it to turn a value into text and back.
 * Preferences also hold things that aren't cache entries, so that provider lists its own keys in
 * an index, which has to change together with the entries. Removal by predicate works on top of
 * GetKeys and RemoveItems, and so serves both.
 */
#include "core/cache/CacheStorage.h"

#include "engine/Console.h"
#include "engine/storage/Preferences.h"

namespace {

const QString kMapKey = QStringLiteral("Tavlo:Cache");

QStringList ReadIndex() {
  return Preferences::GetString(kMapKey).split('|', Qt::SkipEmptyParts);
}

// Each key gets a bar before it, so "a" and "b" become "|a|b". ReadIndex skips the empty part
// before the first bar.
void WriteIndex(const QStringList& keys) {
  QString index;
  for (const QString& key : keys) index += '|' + key;
  Preferences::SetString(kMapKey, index);
}

// Nulls in arrays stay, because dropping them would shift the items behind them:
// {"a":null,"b":[null,1]} becomes {"b":[null,1]}.
JsonValue WithoutNullMembers(const JsonValue& value) {
  if (!value.IsObject() && !value.IsArray()) return value;
  JsonValue kept = value.IsObject() ? JsonValue::Object() : JsonValue::Array();
  for (const auto& item : value.Items()) kept.Append(WithoutNullMembers(item));
  for (const auto& [key, member] : value.Members()) {
    if (!member.IsNull()) kept.AppendMember(key) = WithoutNullMembers(member);
  }
  return kept;
}

}  // namespace

void ICacheStorageProvider::RemoveItemsWhere(const std::function<bool(const QString& key)>& predicate) {
  QStringList keys = GetKeys();
  keys.removeIf(std::not_fn(predicate));
  RemoveItems(keys);
}

void MemoryStorageProvider::SetItem(const QString& key, StoredItem item, const StoredType&) {
  cachedData_.insert(key, item);
}

std::optional<StoredItem> MemoryStorageProvider::GetItem(const QString& key, const StoredType&) {
  const auto entry = cachedData_.constFind(key);
  if (entry == cachedData_.cend()) return std::nullopt;
  return *entry;
}

void MemoryStorageProvider::RemoveItems(const QStringList& keys) {
  for (const QString& key : keys) cachedData_.remove(key);
}

QStringList MemoryStorageProvider::GetKeys() const {
  return cachedData_.keys();
}

void MemoryStorageProvider::ClearAll() {
  cachedData_.clear();
}

void PreferenceStorageProvider::SetItem(const QString& key, StoredItem item, const StoredType& type) {
  // Must be asked before the text is written, after which the key exists in any case. Overwriting
  // an entry thus doesn't list its key twice.
  const bool isNew = !Preferences::HasKey(key);
  const JsonValue entry = WithoutNullMembers(Json::Read<JsonValue>(type.Write(item)));
  Preferences::SetString(key, QString::fromUtf8(Json::Write(entry)));
  if (isNew) WriteIndex(ReadIndex() << key);
  Preferences::Save();
}

std::optional<StoredItem> PreferenceStorageProvider::GetItem(const QString& key, const StoredType& type) {
  const QString text = Preferences::GetString(key);
  if (text.isEmpty()) return std::nullopt;
  try {
    // Only damaged text is treated as a missing entry. The std::logic_error for a type without
    // JSON text passes through to the caller.
    return type.Read(text.toUtf8());
  } catch (const JsonError&) {
    Console::Warning("a damaged cache entry was dropped: " + key);
    RemoveItems({key});
    return std::nullopt;
  }
}

void PreferenceStorageProvider::RemoveItems(const QStringList& keys) {
  QStringList index = ReadIndex();
  for (const QString& key : keys) {
    if (!Preferences::HasKey(key)) continue;
    index.removeAll(key);
    Preferences::DeleteKey(key);
  }
  WriteIndex(index);
  Preferences::Save();
}

QStringList PreferenceStorageProvider::GetKeys() const {
  return ReadIndex();
}

void PreferenceStorageProvider::ClearAll() {
  // Goes by the index, so preferences that don't belong to the cache survive.
  for (const QString& key : ReadIndex()) Preferences::DeleteKey(key);
  Preferences::DeleteKey(kMapKey);
  Preferences::Save();
}
