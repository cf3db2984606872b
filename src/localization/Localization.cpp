/*
 * Fills the placeholders of localized texts. CompileText has Tokenizer cut a text into pieces, and
 * a Fill function for each kind of placeholder turns its piece into text. Values from the caller
 * go through AsPlainValue, while the text itself, its defaults and the texts it refers to keep
 * their markup. Separately, LocaleSetterExtensions flattens nested JSON into dotted names and
 * hands them to an ILocaleSetter.
 */
#include "localization/Localization.h"

#include <QFile>

#include "engine/Mistake.h"
#include "localization/Tokenizer.h"

namespace {

// The form that fits a count, from a singular and a plural such as "day|days".
QString FormFor(const TextData& count, const QString& forms) {
  const QString* const figure = count.AsText();
  const QStringList both = forms.split(u'|');
  // Only the exact text "1" takes the singular: with "day|days", "0", "21" and a missing count all
  // give "days". Without a bar both forms are the same.
  return figure && *figure == u'1' ? both.first() : both.last();
}

QString FillVariable(const ParsedToken& piece, const TextData& data) {
  // In "n?day|days" the part before the mark names the count. If the data is itself a text, that
  // text is the count and the name is ignored.
  if (const qsizetype mark = piece.Expression.indexOf(u'?'); mark >= 0)
    return FormFor(data.AsText() ? data : data.GetPropertyValue(piece.Expression.first(mark)),
                   piece.Expression.sliced(mark + 1));
  // A plain text as data fills every variable, whatever its name.
  if (const QString* const text = data.AsText()) return AsPlainValue(*text);
  const TextData value = data.GetPropertyValue(piece.Expression);
  if (const QString* const text = value.AsText()) return AsPlainValue(*text);
  if (const QStringList* const texts = value.AsList()) return AsPlainValue(texts->join(QStringLiteral(", ")));
  // An empty default counts as none here, unlike in FillReference, where it silences the report.
  if (piece.DefaultValue && !piece.DefaultValue->isEmpty()) return *piece.DefaultValue;
  Mistake::Report(QStringLiteral("no value fills the placeholder {%1}").arg(piece.Expression));
  return QStringLiteral("[参数缺少有效的属性 %1]").arg(piece.Expression);
}

QString FillReference(const ParsedToken& piece, const std::optional<QString>& text) {
  if (!text && !piece.DefaultValue)
    Mistake::Report(QStringLiteral("no text fills the placeholder {#%1}").arg(piece.Expression));
  return text.value_or(piece.DefaultValue.value_or(QString()));
}

QString FillArrayElement(const ParsedToken& piece, const TextData& data) {
  const TextData value = data.GetPropertyValue(piece.Expression);
  const QStringList* const texts = value.AsList();
  // A value that isn't a list is treated like an index outside it. The default isn't consulted.
  if (!texts || *piece.Index < 0 || *piece.Index >= texts->size())
    throw std::out_of_range("索引超出数组范围");
  return AsPlainValue(texts->at(*piece.Index));
}

}  // namespace

void LocaleSetterExtensions::LoadFromJsonFile(ILocaleSetter& setter, const QString& fileName,
                                              const QString& scope) {
  if (fileName.isEmpty()) throw std::invalid_argument("the argument 'fileName' is missing");
  QFile file(fileName);
  if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error("can't read " + fileName.toStdString());
  LoadFromJsonData(setter, file.readAll(), scope);
}

void LocaleSetterExtensions::LoadFromJsonData(ILocaleSetter& setter, const QByteArray& jsonData,
                                              const QString& scope) {
  if (jsonData.isEmpty()) throw std::invalid_argument("the argument 'jsonData' is missing");
  EachSetJsonProps(setter, scope, Json::Read<JsonValue>(jsonData));
}

void LocaleSetterExtensions::EachSetJsonProps(ILocaleSetter& setter, const QString& scope,
                                              const JsonValue& properties, const QString& parentName) {
  if (!properties.IsObject()) throw std::invalid_argument("texts have to stand in a JSON object");
  for (const auto& [name, value] : properties.Members()) {
    // The title in {"shop": {"title": "x"}} is stored as "shop.title".
    const QString path = parentName.isEmpty() ? name : parentName + u'.' + name;
    if (value.IsObject()) {
      EachSetJsonProps(setter, scope, value, path);
    } else if (value.IsArray()) {
      QStringList texts;
      for (const JsonValue& item : value.Items()) texts += item.ToText();
      setter.SetArray(path, texts, scope);
    } else {
      setter.SetString(path, value.ToText(), scope);
    }
  }
}

// An invisible character behind each "<" keeps it from opening a tag.
QString AsPlainValue(QString value) {
  return value.replace(u'<', QStringLiteral("<\u2060"));
}

std::optional<QString> CompileText(
    const QString& text, const TextData& data,
    const std::function<std::optional<QString>(const QString& name)>& readText) {
  // An empty text stays an empty text, whereas one whose placeholders leave nothing behind ends as
  // nullopt below.
  if (text.isEmpty()) return text;
  QString result;
  for (const auto& piece : Tokenizer::Parse(text)) {
    switch (piece.Type) {
      case ParseTokenType::String:
        result += piece.Expression;
        break;
      case ParseTokenType::Variable:
        result += FillVariable(piece, data);
        break;
      case ParseTokenType::Ref:
        // The reference is read even if the piece has a default, so an exception from readText,
        // such as for a circle, isn't covered by that default.
        result += FillReference(piece, readText(piece.Expression));
        break;
      case ParseTokenType::Array:
        result += FillArrayElement(piece, data);
        break;
    }
  }
  if (result.isEmpty()) return std::nullopt;
  return result;
}
