#pragma once

// The key-value store of the platform: small settings in one file of the data folder. A damaged file counts
// as missing; a value of another kind than the one asked for counts as absent. Main thread only.

#include <QString>

namespace Preferences {

QString GetString(const QString& key, const QString& defaultValue = {});
int GetInt(const QString& key, int defaultValue = 0);
float GetFloat(const QString& key, float defaultValue = 0);

void SetString(const QString& key, const QString& value);
void SetInt(const QString& key, int value);
void SetFloat(const QString& key, float value);

bool HasKey(const QString& key);
void DeleteKey(const QString& key);

// Changes are saved by themselves shortly after they were made; this saves them now, without waiting for the
// disk.
void Save();

}  // namespace Preferences
