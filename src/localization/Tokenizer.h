#pragma once

// The template language of the texts: {name}, {name:default}, {#OtherText:default} and {%list[1]}, and for
// what agrees with a count {name?day|days}. Whatever forms no complete placeholder is copied as it stands.

#include <QString>
#include <QStringList>
#include <optional>
#include <stdexcept>
#include <vector>

enum class TokenType {
  MOD = 0,
  NUMBER_SIGN = 1,
  DOT = 2,
  COLON = 3,
  LEFT_BRACKET = 4,
  RIGHT_BRACKET = 5,
  LEFT_CURLY = 6,
  RIGHT_CURLY = 7,
  STRING = 8,
};

struct Token {
  TokenType Type;
  QString Value;
  int Cursor;  // where the token begins in the text
  bool operator==(const Token&) const = default;
};

// One element of a placeholder's pattern.
struct TokenExpr {
  TokenType Type;
  bool Valueable = false;  // its text is part of the result
  bool Nullable = false;   // it may be missing
};

struct ParsedResult {
  std::vector<std::optional<QString>> Values;
  int EndIndex = 0;  // the last token looked at
  bool operator==(const ParsedResult&) const = default;
};

enum class ParseTokenType { Variable = 0, Ref = 1, Array = 2, String = 3 };

struct ParsedToken {
  ParseTokenType Type;
  std::optional<QString> DefaultValue;
  QString Expression;  // a property's path, a text's name, or the literal text
  std::optional<int> Index;
  bool operator==(const ParsedToken&) const = default;
};

struct InvalidTokenError : std::runtime_error {
  explicit InvalidTokenError(const QString& message) : std::runtime_error(message.toStdString()) {}
};

namespace Tokenizer {

std::vector<Token> Tokenize(const QString& input);
std::vector<ParsedToken> Parse(const QString& text);

// Each reads one kind of placeholder, whose "{" is at the index, and throws InvalidTokenError when it is
// incomplete.
ParsedResult ParseVariables(int index, const std::vector<Token>& tokens);
ParsedResult ParseRef(int index, const std::vector<Token>& tokens);
ParsedResult ParseArray(int index, const std::vector<Token>& tokens);
ParsedResult ParseExpressions(int index, const std::vector<Token>& tokens,
                              const std::vector<TokenExpr>& pattern);

}  // namespace Tokenizer
