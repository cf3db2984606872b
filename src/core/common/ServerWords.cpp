#include "core/common/ServerWords.h"

#include <algorithm>

#include "core/common/VersionInfo.h"
#include "engine/Console.h"

bool ServerWords::AreChinese(const QString& words) {
  return std::ranges::any_of(words, [](QChar letter) { return letter >= u'\u4E00' && letter <= u'\u9FFF'; });
}

QString ServerWords::ForPlayer(const QString& words) {
  const QString said = words.startsWith(kChineseMark) ? words.mid(kChineseMark.size()) : words;
  if (!AreChinese(said) || VersionSetup::Version.UseLanguage == VersionInfo::Languages::Lang_zh_CN)
    return said;
  Console::Error(QStringLiteral("API Error ： ") + said);
  return {};
}
