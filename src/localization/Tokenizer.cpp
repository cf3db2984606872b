/*
 * Splits a text into the pieces from which its placeholders can be filled. Tokenize cuts it at the
 * operator characters, and Parse goes through the tokens and tries a placeholder at each opening
 * brace that isn't the last token. The Parse functions for the three kinds differ only in the
 * pattern they hand to ParseExpressions. Whatever forms no placeholder comes out as ordinary text.
 */
#include "localization/Tokenizer.h"

#include <array>

#include "engine/Console.h"

namespace {

struct Operator {
  char16_t Character;
  TokenType Type;
};
// The dot is not among them, so a path such as "player.name" stays one STRING token.
constexpr std::array kOperators = {
    Operator{u'%', TokenType::MOD},           Operator{u'#', TokenType::NUMBER_SIGN},
    Operator{u':', TokenType::COLON},         Operator{u'[', TokenType::LEFT_BRACKET},
    Operator{u']', TokenType::RIGHT_BRACKET}, Operator{u'{', TokenType::LEFT_CURLY},
    Operator{u'}', TokenType::RIGHT_CURLY},
};

const Operator* FindOperator(QChar character) {
  for (const auto& known : kOperators) {
    if (character == known.Character) return &known;
  }
  return nullptr;
}

// The names are indexed by the enum's value, so they must stand in the order of TokenType.
QString NameOf(TokenType type) {
  static constexpr std::array kNames = {"MOD",        "NUMBER_SIGN",  "DOT",
                                        "COLON",      "LEFT_BRACKET", "RIGHT_BRACKET",
                                        "LEFT_CURLY", "RIGHT_CURLY",  "STRING"};
  return QString::fromLatin1(kNames[static_cast<size_t>(type)]);
}

constexpr TokenExpr Need(TokenType type) {
  return {type};
}
constexpr TokenExpr Capture(TokenType type) {
  return {type, true};
}
constexpr TokenExpr Maybe(TokenType type) {
  return {type, false, true};
}
// When the token is absent this still adds an empty value, so the later captures keep their fixed
// places in Values.
constexpr TokenExpr MaybeCapture(TokenType type) {
  return {type, true, true};
}

// The placeholder that begins at the index, or none where the "{" stands for itself.
std::optional<ParsedToken> ParsePlaceholder(int& index, const std::vector<Token>& tokens) {
  // Needs a token after the brace, which Parse ensures with isLast.
  const TokenType next = tokens[index + 1].Type;
  if (next == TokenType::STRING) {
    const auto result = Tokenizer::ParseVariables(index, tokens);
    // The index moves only after success. If the parser throws, it still points at the brace,
    // which Parse then emits as text.
    index = result.EndIndex + 1;
    return ParsedToken{ParseTokenType::Variable, result.Values[1], *result.Values[0], {}};
  }
  if (next == TokenType::NUMBER_SIGN) {
    const auto result = Tokenizer::ParseRef(index, tokens);
    index = result.EndIndex + 1;
    return ParsedToken{ParseTokenType::Ref, result.Values[1], *result.Values[0], {}};
  }
  if (next == TokenType::MOD) {
    const auto result = Tokenizer::ParseArray(index, tokens);
    index = result.EndIndex + 1;
    // Values holds the name, the index and the part after the colon, in this order. An index that
    // is no number becomes 0.
    return ParsedToken{ParseTokenType::Array, result.Values[2], *result.Values[0], result.Values[1]->toInt()};
  }
  // Another operator after the brace is no error and gives no warning. In "{{a}" the first brace
  // is text and the second begins the placeholder.
  return std::nullopt;
}

}  // namespace

// "Hi {name:N2}" gives "Hi ", "{", "name", ":", "N2" and "}". Each character lands in exactly one
// token, so the values joined together are the input again.
std::vector<Token> Tokenizer::Tokenize(const QString& input) {
  std::vector<Token> tokens;
  int begin = 0;
  const auto endText = [&](int end) {
    // Empty stretches give no token, so adjacent operators are neighbours in the list.
    if (end > begin) tokens.push_back({TokenType::STRING, input.mid(begin, end - begin), begin});
  };
  for (int i = 0; i < input.size(); ++i) {
    const Operator* const known = FindOperator(input[i]);
    if (!known) continue;
    endText(i);
    tokens.push_back({known->Type, input[i], i});
    begin = i + 1;
  }
  endText(static_cast<int>(input.size()));
  return tokens;
}

std::vector<ParsedToken> Tokenizer::Parse(const QString& text) {
  const auto tokens = Tokenize(text);
  std::vector<ParsedToken> pieces;
  // The loop has no step of its own, because ParsePlaceholder moves the index past the whole
  // placeholder.
  for (int i = 0; i < static_cast<int>(tokens.size());) {
    const bool isLast = i + 1 == static_cast<int>(tokens.size());
    if (tokens[i].Type == TokenType::LEFT_CURLY && !isLast) {
      try {
        if (auto placeholder = ParsePlaceholder(i, tokens)) {
          pieces.push_back(std::move(*placeholder));
          continue;
        }
      } catch (const InvalidTokenError& error) {
        Console::Warning(QString::fromUtf8(error.what()));
      }
    }
    // After a failed placeholder only the brace is emitted here and reading goes on with the next
    // token. "{a" therefore gives a warning and the pieces "{" and "a".
    pieces.push_back({ParseTokenType::String, {}, tokens[i].Value, {}});
    ++i;
  }
  return pieces;
}

// Reads "{name}" or "{name:N2}". A second colon fits no pattern, so "{t:HH:mm}" throws.
ParsedResult Tokenizer::ParseVariables(int index, const std::vector<Token>& tokens) {
  static const std::vector<TokenExpr> kPattern = {Need(TokenType::LEFT_CURLY), Capture(TokenType::STRING),
                                                  Maybe(TokenType::COLON), MaybeCapture(TokenType::STRING),
                                                  Need(TokenType::RIGHT_CURLY)};
  return ParseExpressions(index, tokens, kPattern);
}

ParsedResult Tokenizer::ParseRef(int index, const std::vector<Token>& tokens) {
  static const std::vector<TokenExpr> kPattern = {
      Need(TokenType::LEFT_CURLY), Need(TokenType::NUMBER_SIGN),    Capture(TokenType::STRING),
      Maybe(TokenType::COLON),     MaybeCapture(TokenType::STRING), Need(TokenType::RIGHT_CURLY)};
  return ParseExpressions(index, tokens, kPattern);
}

// "{%list[2]:N2}" captures "list", "2" and "N2".
ParsedResult Tokenizer::ParseArray(int index, const std::vector<Token>& tokens) {
  static const std::vector<TokenExpr> kPattern = {
      Need(TokenType::LEFT_CURLY), Need(TokenType::MOD),
      Capture(TokenType::STRING),  Need(TokenType::LEFT_BRACKET),
      Capture(TokenType::STRING),  Need(TokenType::RIGHT_BRACKET),
      Maybe(TokenType::COLON),     MaybeCapture(TokenType::STRING),
      Need(TokenType::RIGHT_CURLY)};
  return ParseExpressions(index, tokens, kPattern);
}

// Matches the pattern in one pass from left to right, without going back. For "{name}" at index 0,
// EndIndex becomes 2 and Values holds "name" and an empty value.
ParsedResult Tokenizer::ParseExpressions(int index, const std::vector<Token>& tokens,
                                         const std::vector<TokenExpr>& pattern) {
  ParsedResult result;
  int position = index;
  const auto count = static_cast<int>(tokens.size());
  for (const auto& element : pattern) {
    if (position < count && tokens[position].Type == element.Type) {
      if (element.Valueable) result.Values.emplace_back(tokens[position].Value);
      // EndIndex keeps the matched token's index while the position moves on, so callers continue
      // at EndIndex + 1.
      result.EndIndex = position++;
    } else if (element.Nullable) {
      if (element.Valueable) result.Values.emplace_back(std::nullopt);
    } else if (position < count) {
      throw InvalidTokenError(QStringLiteral("无效的表达式,期望操作符 %1 实际操作符 %2")
                                  .arg(NameOf(element.Type), NameOf(tokens[position].Type)));
    } else {
      throw InvalidTokenError(
          QStringLiteral("无效的表达式, 结束位置缺少必要操作符 %1").arg(NameOf(element.Type)));
    }
  }
  return result;
}
