#include "localization/Localization.h"

#include "localization/Tokenizer.h"

namespace {

QString FillVariable(const ParsedToken& piece, const TextData& data) {
  if (const QString* const text = data.AsText()) return AsPlainValue(*text);
  const TextData value = data.GetPropertyValue(piece.Expression);
  if (const QString* const text = value.AsText()) return AsPlainValue(*text);
  if (const QStringList* const texts = value.AsList()) return AsPlainValue(texts->join(QStringLiteral(", ")));
  if (piece.DefaultValue && !piece.DefaultValue->isEmpty()) return *piece.DefaultValue;
  return QStringLiteral("[参数缺少有效的属性 %1]").arg(piece.Expression);
}

QString FillArrayElement(const ParsedToken& piece, const TextData& data) {
  const TextData value = data.GetPropertyValue(piece.Expression);
  const QStringList* const texts = value.AsList();
  if (!texts || *piece.Index < 0 || *piece.Index >= texts->size())
    throw std::out_of_range("索引超出数组范围");
  return AsPlainValue(texts->at(*piece.Index));
}

}  // namespace

// An invisible character behind each "<" keeps it from opening a tag.
QString AsPlainValue(QString value) {
  return value.replace(u'<', QStringLiteral("<\u2060"));
}

std::optional<QString> CompileText(
    const QString& text, const TextData& data,
    const std::function<std::optional<QString>(const QString& name)>& readText) {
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
        result += readText(piece.Expression).value_or(piece.DefaultValue.value_or(QString()));
        break;
      case ParseTokenType::Array:
        result += FillArrayElement(piece, data);
        break;
    }
  }
  if (result.isEmpty()) return std::nullopt;
  return result;
}
