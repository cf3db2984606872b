#include "services/wallet/PayFormModels.h"

#include <QRegularExpression>

#include "engine/Console.h"

namespace {

// Replaces each vowel sign or joiner by the letter before it, because `\w` matches only letters and a name
// needs these signs. After a plain Latin letter, as in an address, they are a mistake and stay.
QString InLetters(const QString& typed) {
  QString name = typed.normalized(QString::NormalizationForm_C);
  for (qsizetype i = 1; i < name.size(); ++i) {
    const bool isSign = name[i].isMark() || name[i].category() == QChar::Other_Format;
    if (isSign && name[i - 1].unicode() > 127) name[i] = name[i - 1];
  }
  return name;
}

}  // namespace

bool TransferFieldData::Accepts(const QString& value) const {
  const QString trimmed = value.trimmed();
  if (trimmed.isEmpty()) return !IsRequire;
  // A name may have any letters, but a number only the digits that every server reads.
  const bool isNumber = TipsRule.contains(QLatin1String(R"(\d)"));
  const QRegularExpression rule(TipsRule, isNumber ? QRegularExpression::NoPatternOption
                                                   : QRegularExpression::UseUnicodePropertiesOption);
  if (rule.isValid()) return rule.match(isNumber ? trimmed : InLetters(trimmed)).hasMatch();
  // The server checks the value, too: its broken rule must not lock the player out.
  Console::Warning("The rule of the field " + FieldKey + " is unreadable: " + rule.errorString());
  return true;
}
