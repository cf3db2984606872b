#pragma once

// Texts and arrays of texts by name, locale and an optional scope, handed out with their placeholders filled.
// A scoped name falls back to the unscoped one, and the current locale to its callback locale.

#include <QString>
#include <QStringList>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <stdexcept>
#include <variant>
#include <vector>

#include "core/common/EnumExtensions.h"
#include "core/json/Json.h"
#include "localization/TextData.h"

using LocalizedValue = std::variant<QString, QStringList>;

// Receives the texts of one locale.
class ILocaleSetter {
 public:
  virtual ~ILocaleSetter() = default;
  virtual void SetString(const QString& name, const QString& value, const QString& scope) = 0;
  virtual void SetArray(const QString& name, const QStringList& values, const QString& scope) = 0;
};

// Brings the texts of one locale. No class of the client derives from it.
class ILocaleLoader {
 public:
  virtual ~ILocaleLoader() = default;
  virtual void Load(ILocaleSetter& setter) = 0;
};

// Give a setter the texts of a JSON object; those of nested objects get dotted names. Nothing in the client
// calls these.
namespace LocaleSetterExtensions {

void LoadFromJsonFile(ILocaleSetter& setter, const QString& fileName, const QString& scope = {});
void LoadFromJsonData(ILocaleSetter& setter, const QByteArray& jsonData, const QString& scope = {});
void EachSetJsonProps(ILocaleSetter& setter, const QString& scope, const JsonValue& properties,
                      const QString& parentName = {});

}  // namespace LocaleSetterExtensions

// Changes a value so that a text with markup shows it as it is, without reading tags in it.
QString AsPlainValue(QString value);

// Fills the placeholders of a text with plain values. References to other texts are read through the given
// function.
std::optional<QString> CompileText(
    const QString& text, const TextData& data,
    const std::function<std::optional<QString>(const QString& name)>& readText);

template <class T>
class ILocalization {
 public:
  virtual ~ILocalization() = default;
  virtual T Locale() const = 0;
  virtual void SetLocale(T locale) = 0;
  virtual T CallbackLocale() const = 0;
  virtual void RegisterLoader(T locale, std::shared_ptr<ILocaleLoader> loader) = 0;
  virtual void SetLocaleCallback(T locale, T callbackLocale) = 0;
  virtual void Clear() = 0;
  // Makes the locale the current one and, when a loader is registered for it, loads it and its callback
  // locale.
  virtual void SetLocale(T locale, T callbackLocale, bool clearExists) = 0;
  virtual void SetString(const QString& name, const QString& value, const QString& scope = {},
                         T locale = {}) = 0;
  virtual void SetArray(const QString& name, const QStringList& values, const QString& scope = {},
                        T locale = {}) = 0;
  // The text or array as it is stored, with its placeholders unfilled.
  virtual std::optional<LocalizedValue> GetDictionaryString(bool isGetArray, const QString& name,
                                                            const QString& scope = {},
                                                            T locale = {}) const = 0;
  virtual std::optional<QString> GetString(const QString& name, const TextData& data = {},
                                           const QString& scope = {}, T locale = {}) = 0;
  virtual std::optional<QStringList> GetArray(const QString& name, const TextData& data = {},
                                              const QString& scope = {}, T locale = {}) = 0;
  // Throws on references that lead in a circle. `from` is the name of the text being compiled.
  virtual std::optional<QString> Complie(const QString& text, const TextData& data = {},
                                         const QString& scope = {}, const QString& from = {}) = 0;
};

template <class T>
class LocaleSetter final : public ILocaleSetter {
 public:
  LocaleSetter(T locale, ILocalization<T>& localization) : locale_(locale), localization_(localization) {}
  void SetString(const QString& name, const QString& value, const QString& scope) override {
    localization_.SetString(name, value, scope, locale_);
  }
  void SetArray(const QString& name, const QStringList& values, const QString& scope) override {
    localization_.SetArray(name, values, scope, locale_);
  }

 private:
  T locale_;
  ILocalization<T>& localization_;
};

template <class T>
class StringLocalization final : public ILocalization<T> {
 public:
  T Locale() const override { return locale_; }
  void SetLocale(T locale) override { locale_ = locale; }
  T CallbackLocale() const override {
    const auto found = callbacks_.find(locale_);
    return found == callbacks_.end() ? T{} : found->second;
  }

  void RegisterLoader(T locale, std::shared_ptr<ILocaleLoader> loader) override {
    registeredLoaders_[locale] = std::move(loader);
  }
  void SetLocaleCallback(T locale, T callbackLocale) override {
    if (locale == callbackLocale) {
      throw std::invalid_argument("设置回调语言环境失败,参数 locale 不能和 callbackLocale 一致");
    }
    callbacks_[locale] = callbackLocale;
  }
  void Clear() override { localizeData_.clear(); }

  void SetLocale(T locale, T, bool clearExists) override {
    locale_ = locale;
    if (!registeredLoaders_.contains(locale)) return;
    if (clearExists) Clear();
    Load(locale);
    const auto callback = callbacks_.find(locale);
    if (callback != callbacks_.end()) Load(callback->second);
  }

  void SetString(const QString& name, const QString& value, const QString& scope, T locale) override {
    localizeData_[GenResourceKey(locale, name, scope)] = value;
  }
  void SetArray(const QString& name, const QStringList& values, const QString& scope, T locale) override {
    localizeData_[GenResourceKey(locale, name, scope)] = values;
  }

  std::optional<LocalizedValue> GetDictionaryString(bool isGetArray, const QString& name,
                                                    const QString& scope, T locale) const override {
    const LocalizedValue* const found =
        isGetArray ? Find<QStringList>(name, scope, locale) : Find<QString>(name, scope, locale);
    return found ? std::optional(*found) : std::nullopt;
  }
  std::optional<QString> GetString(const QString& name, const TextData& data, const QString& scope,
                                   T locale) override {
    const LocalizedValue* const found = Find<QString>(name, scope, locale);
    if (!found) return std::nullopt;
    return Complie(QString(std::get<QString>(*found)), data, scope, name);
  }
  std::optional<QStringList> GetArray(const QString& name, const TextData& data, const QString& scope,
                                      T locale) override {
    const LocalizedValue* const found = Find<QStringList>(name, scope, locale);
    if (!found) return std::nullopt;
    QStringList texts = std::get<QStringList>(*found);
    for (QString& text : texts) text = Complie(text, data, scope, {}).value_or(QString());
    return texts;
  }

  std::optional<QString> Complie(const QString& text, const TextData& data, const QString& scope,
                                 const QString& from) override {
    struct InProgress {
      QStringList& Names;
      ~InProgress() { Names.removeLast(); }
    };
    compiling_.append(from);
    const InProgress current{compiling_};
    return CompileText(text, data, [&](const QString& name) {
      if (compiling_.contains(name)) throw std::runtime_error("循环引用");
      return GetString(name, data, scope, T{});
    });
  }

 private:
  static QString GenResourceKey(T locale, const QString& name, const QString& scope) {
    if (name.isEmpty()) throw std::invalid_argument("the argument 'name' is missing");
    const QString key = EnumExtensions::GetEnumName(locale) + u':' + name;
    return scope.isEmpty() ? key : key + u'#' + scope;
  }

  void Load(T locale) {
    const auto loader = registeredLoaders_.find(locale);
    if (loader == registeredLoaders_.end()) return;
    LocaleSetter<T> setter(locale, *this);
    loader->second->Load(setter);
  }

  const LocalizedValue* Get(const QString& name, const QString& scope, T locale) const {
    const auto found = localizeData_.find(GenResourceKey(locale, name, scope));
    return found == localizeData_.end() ? nullptr : &found->second;
  }

  // Looks a text or an array up, then its fallbacks. A value of the other kind is an error under the very
  // name, scope and locale that were asked for, and counts as missing in the fallbacks.
  template <class Kind>
  const LocalizedValue* Find(const QString& name, const QString& scope, T locale) const {
    if (name.isEmpty()) return nullptr;
    if (const LocalizedValue* const found = Get(name, scope, locale)) {
      if (std::holds_alternative<Kind>(*found)) return found;
      throw std::runtime_error(std::is_same_v<Kind, QString>
                                   ? "读取为 String 失败,请尝试使用 GetArray 获取本地化资源"
                                   : "读取为 Array 失败,请尝试使用 GetString 获取本地化资源");
    }
    const LocalizedValue* found = scope.isEmpty() ? nullptr : Get(name, {}, T{});
    if (!found && locale_ != CallbackLocale()) found = Get(name, scope, CallbackLocale());
    return found && std::holds_alternative<Kind>(*found) ? found : nullptr;
  }

  std::map<T, std::shared_ptr<ILocaleLoader>> registeredLoaders_;
  std::map<T, T> callbacks_;
  std::map<QString, LocalizedValue> localizeData_;
  T locale_{};
  QStringList compiling_;  // names of the texts whose placeholders are being filled
};
