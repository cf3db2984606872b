#include "services/wallet/PayFormModels.h"

#include <QRegularExpression>

#include "engine/Console.h"

bool TransferFieldData::Accepts(const QString& value) const {
  const QString trimmed = value.trimmed();
  if (trimmed.isEmpty()) return !IsRequire;
  // A name may have any letters, but a number only the digits that every server reads.
  const auto letters = TipsRule.contains(QLatin1String(R"(\d)"))
                           ? QRegularExpression::NoPatternOption
                           : QRegularExpression::UseUnicodePropertiesOption;
  const QRegularExpression rule(TipsRule, letters);
  if (rule.isValid()) return rule.match(trimmed).hasMatch();
  // The server checks the value, too: its broken rule must not lock the player out.
  Console::Warning("The rule of the field " + FieldKey + " is unreadable: " + rule.errorString());
  return true;
}
