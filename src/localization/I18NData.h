#pragma once

// I18NData holds the records of a banner or pop-up by language code. They come as a text with a JSON list.

#include "core/json/Json.h"
#include "engine/Console.h"

template <class T>
class I18NData {
 public:
  // Replaces the records. An unreadable text leaves them as they are. A record without a language, or with
  // the language of an earlier one, ends the reading.
  void ImportDataByJson(const QString& json) {
    if (json.isEmpty()) return Console::Warning("[Fail] IsNullOrEmpty. " + json);
    try {
      const auto records = Json::Read<std::vector<T>>(json);
      i18nMap_.clear();
      for (const auto& record : records) {
        if (record.Language.isEmpty()) throw std::invalid_argument("a record has no language");
        if (i18nMap_.Contains(record.Language)) throw std::invalid_argument("a language has two records");
        i18nMap_.emplace_back(record.Language, record);
      }
    } catch (const std::exception& error) {
      Console::Error("[Exception] i18nJson Deserialize. " + json + ", " + error.what());
    }
  }

  // The record of that language, else of the default one; null when there is neither.
  const T* GetDataByLang(const QString& languageKey, const QString& defaultLanguageKey) const {
    if (const T* record = i18nMap_.Find(languageKey)) return record;
    const T* const fallback = defaultLanguageKey.isEmpty() ? nullptr : i18nMap_.Find(defaultLanguageKey);
    Console::Warning((fallback ? "[Fail] Can't found i18n language data use defaultkey. "
                               : "[Fail] Can't found i18n language data. ") +
                     languageKey + ", " + defaultLanguageKey + ", " +
                     QString::fromUtf8(Json::Write(i18nMap_)));
    return fallback;
  }

 private:
  OrderedMap<T> i18nMap_;
};
