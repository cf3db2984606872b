#pragma once

// The storage of a cache manager: objects in memory, or JSON texts in the preferences.

#include <any>
#include <functional>

#include "core/cache/CacheItem.h"

struct StoredItem {
  std::any Value;
  int TTL = 0;
  int Timestamp = 0;
};

// How the entries of one type become text and back.
struct StoredType {
  QByteArray (*Write)(const StoredItem& item);
  StoredItem (*Read)(const QByteArray& text);  // throws JsonError
};

template <class T>
inline constexpr bool kHasJsonText =
    std::is_arithmetic_v<T> || std::is_enum_v<T> || requires { T::Fields(); };
template <>
inline constexpr bool kHasJsonText<QString> = true;
template <class T>
inline constexpr bool kHasJsonText<std::vector<T>> = kHasJsonText<T>;

template <class T>
inline constexpr StoredType kStoredType = {
    [](const StoredItem& item) -> QByteArray {
      if constexpr (kHasJsonText<T>) {
        return Json::Write(CacheItem<T>{std::any_cast<const T&>(item.Value), item.TTL, item.Timestamp});
      } else {
        throw std::logic_error("values of this type can only be cached in memory");
      }
    },
    [](const QByteArray& text) -> StoredItem {
      if constexpr (kHasJsonText<T>) {
        auto item = Json::Read<CacheItem<T>>(text);
        return {std::move(item.Value), item.TTL, item.Timestamp};
      } else {
        throw std::logic_error("values of this type can only be cached in memory");
      }
    }};

class ICacheStorageProvider {
 public:
  virtual ~ICacheStorageProvider() = default;
  virtual void SetItem(const QString& key, StoredItem item, const StoredType& type) = 0;
  virtual std::optional<StoredItem> GetItem(const QString& key, const StoredType& type) = 0;
  virtual void RemoveItems(const QStringList& keys) = 0;
  virtual QStringList GetKeys() const = 0;
  virtual void ClearAll() = 0;

  void RemoveItemsWhere(const std::function<bool(const QString& key)>& predicate);
};

// Readers of a key share what its value refers to. Reading an entry as another type than the one stored
// throws.
class MemoryStorageProvider : public ICacheStorageProvider {
 public:
  void SetItem(const QString& key, StoredItem item, const StoredType& type) override;
  std::optional<StoredItem> GetItem(const QString& key, const StoredType& type) override;
  void RemoveItems(const QStringList& keys) override;
  QStringList GetKeys() const override;
  void ClearAll() override;

 private:
  QHash<QString, StoredItem> cachedData_;
};

// Each entry lies under its own key; an index of all keys lies beside them, so a key must not contain "|".
class PreferenceStorageProvider : public ICacheStorageProvider {
 public:
  void SetItem(const QString& key, StoredItem item, const StoredType& type) override;
  std::optional<StoredItem> GetItem(const QString& key, const StoredType& type) override;
  void RemoveItems(const QStringList& keys) override;
  QStringList GetKeys() const override;
  void ClearAll() override;
};
