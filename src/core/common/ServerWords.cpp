/*
 * Sorts the words of a server's reply by script and by meaning, and lets through to the player
 * only a reason that can be read. ForPlayer builds on the other checks and on the language in
 * VersionSetup::Version; what it holds back goes to the console.
 */
#include "core/common/ServerWords.h"

#include <QRegularExpression>
#include <algorithm>

#include "core/common/VersionInfo.h"
#include "engine/Console.h"

bool ServerWords::AreChinese(const QString& words) {
  return std::ranges::any_of(words, [](QChar letter) { return letter >= u'\u4E00' && letter <= u'\u9FFF'; });
}

bool ServerWords::AreOfSuccess(const QString& words) {
  // The pattern spans the whole text, give or take a leading space and trailing punctuation:
  // "Request successful!" matches, "not successful" doesn't. An empty text doesn't match either.
  static const QRegularExpression success(
      QStringLiteral(R"(^\s*((request|operation) )?(success(ful(ly)?)?|succeeded|ok|(操作|请求)?成功|)"
                     R"(sucesso|สำเร็จ|सफल|berhasil|sukses|সফল)\W*$)"),
      QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
  return success.match(words).hasMatch();
}

bool ServerWords::AreReason(const QString& words) {
  return !words.trimmed().isEmpty() && !AreOfSuccess(words);
}

QString ServerWords::ForPlayer(const QString& words) {
  // The mark goes first, since the pattern for success is anchored to the start of the text.
  const QString said = words.startsWith(kChineseMark) ? words.mid(kChineseMark.size()) : words;
  const bool isReadable =
      !AreChinese(said) || VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_zh_CN;
  if (isReadable && !AreOfSuccess(said)) return said;
  Console::Error(QStringLiteral("API Error ： ") + said);
  return {};
}
