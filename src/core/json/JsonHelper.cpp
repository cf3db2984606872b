/*
 * Pipes a JSON text from the parser straight into a writer that lays it out anew, and tells
 * whether a JSON value holds nothing.
 */
#include "core/json/JsonHelper.h"

#include <rapidjson/prettywriter.h>
#include <rapidjson/reader.h>

namespace {

struct Indenter : rapidjson::PrettyWriter<rapidjson::StringBuffer> {
  using PrettyWriter::PrettyWriter;
  // The library's own would put the number in quotes.
  bool RawNumber(const char* literal, rapidjson::SizeType length, bool) {
    return RawValue(literal, length, rapidjson::kNumberType);
  }
};

}  // namespace

QByteArray JsonHelper::Indent(const QByteArray& json) {
  // Numbers pass through as their literal text, so 1.10 stays 1.10. The iterative mode keeps deep
  // nesting off the call stack.
  constexpr auto kFlags = rapidjson::kParseNumbersAsStringsFlag | rapidjson::kParseIterativeFlag;
  rapidjson::StringBuffer indented;
  Indenter writer(indented);
  writer.SetIndent(' ', 2);
  rapidjson::StringStream text(json.constData());
  if (rapidjson::Reader().Parse<kFlags>(text, writer).IsError()) throw JsonError("the text is no JSON");
  return {indented.GetString(), static_cast<qsizetype>(indented.GetSize())};
}

bool JsonHelper::IsNullOrEmpty(const JsonValue& token) {
  // A number has a text even when it is 0, so 0 does not count as empty.
  return token.ToText().isEmpty() && token.Items().empty() && token.Members().empty();
}
