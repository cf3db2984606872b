/*
 * Holds the settings in memory and writes them back as one JSON object. The public functions go
 * through Current, which loads the file at first use and again when the data folder has changed. A
 * change starts a timer; the timer, a call of Save or the program's end then hands the whole
 * object to AtomicFile, which writes it in the background.
 */
#include "engine/storage/Preferences.h"

#include <QCoreApplication>
#include <QJsonDocument>
#include <QJsonObject>
#include <cmath>
#include <limits>

#include "engine/Clock.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"

namespace {

constexpr int kSaveDelayMilliseconds = 500;

struct Store {
  QString File;
  QHash<QString, QJsonValue> Values;
  bool Changed = false;
  ClockTimer SaveTimer;

  void Load(const QString& file) {
    File = file;
    Values.clear();
    const auto bytes = AtomicFile::Read(file);
    if (!bytes) return;
    const QJsonDocument document = QJsonDocument::fromJson(*bytes);
    if (!document.isObject()) return Console::Warning("the preferences were damaged and start anew");
    const QJsonObject object = document.object();
    for (auto entry = object.begin(); entry != object.end(); ++entry)
      Values.insert(entry.key(), entry.value());
  }

  void Save() {
    if (!std::exchange(Changed, false)) return;
    SaveTimer.Cancel();
    QJsonObject object;
    for (auto entry = Values.cbegin(); entry != Values.cend(); ++entry)
      object.insert(entry.key(), entry.value());
    AtomicFile::WriteLater(File, QJsonDocument(object).toJson(QJsonDocument::Compact));
  }

  void NoteChange() {
    // Only the first change starts the timer, and later ones don't put it off: changes at 0, 200
    // and 450 ms go into one save at 500 ms.
    if (std::exchange(Changed, true)) return;
    SaveTimer = Clock::Instance().After(kSaveDelayMilliseconds, [this] { Save(); });
  }

  void Set(const QString& key, const QJsonValue& value) {
    if (const auto known = Values.constFind(key); known != Values.cend() && *known == value) return;
    Values.insert(key, value);
    NoteChange();
  }
};

Store& Current() {
  static auto* const store = [] {
    // AtomicFile's own end is registered first, so that it runs after this store's last save.
    AtomicFile::Finish();
    // Post routines run last registered first: this save, then Finish, which waits for its bytes.
    qAddPostRoutine([] { Preferences::Save(); });
    return new Store;
  }();
  const QString file = Paths::Data() + "/preferences.json";
  // File is empty at first, so the first call loads. When the folder changes, Save must come
  // before Load, which replaces File and Values: unsaved changes belong to the old file.
  if (store->File != file) {
    store->Save();
    store->Load(file);
  }
  return *store;
}

// The pointer holds only until Values changes next.
const QJsonValue* Find(const QString& key) {
  const auto& values = Current().Values;
  const auto entry = values.constFind(key);
  return entry == values.cend() ? nullptr : &*entry;
}

}  // namespace

namespace Preferences {

QString GetString(const QString& key, const QString& defaultValue) {
  const auto* const value = Find(key);
  return value && value->isString() ? value->toString() : defaultValue;
}

int GetInt(const QString& key, int defaultValue) {
  const auto* const value = Find(key);
  // toInt also gives the default for a number with a fraction, such as 2.5.
  return value ? value->toInt(defaultValue) : defaultValue;
}

float GetFloat(const QString& key, float defaultValue) {
  const auto* const value = Find(key);
  return value && value->isDouble() ? static_cast<float>(value->toDouble()) : defaultValue;
}

void SetString(const QString& key, const QString& value) {
  Current().Set(key, value);
}
void SetInt(const QString& key, int value) {
  Current().Set(key, value);
}

void SetFloat(const QString& key, float value) {
  // The file's format knows no infinity.
  constexpr float kLargest = std::numeric_limits<float>::max();
  Current().Set(key, std::isnan(value) ? 0.0 : std::clamp(value, -kLargest, kLargest));
}

bool HasKey(const QString& key) {
  return Find(key) != nullptr;
}

void DeleteKey(const QString& key) {
  auto& store = Current();
  if (store.Values.remove(key)) store.NoteChange();
}

void Save() {
  Current().Save();
}

}  // namespace Preferences
