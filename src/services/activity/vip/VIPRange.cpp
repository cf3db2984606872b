/*
 * Expands the text of a grade range into a list of grade names.
 */
#include "services/activity/vip/VIPRange.h"

QStringList GradesOfVIPRange(const QString& range) {
  constexpr int64_t kMostGrades = 1000;
  // "VIP3~VIP5" becomes "~3~~5", then 3 and 5; "VIP3" alone gives one number, used as both ends.
  const QStringList numbers =
      QString(range).replace(QLatin1String("VIP"), QLatin1String("~")).split('~', Qt::SkipEmptyParts);
  if (numbers.isEmpty()) return {};
  bool hasFirst = false;
  bool hasLast = false;
  const int64_t first = numbers.first().toInt(&hasFirst);
  const int64_t last = numbers.last().toInt(&hasLast);
  // The difference is taken in 64 bits, so it can't overflow.
  if (!hasFirst || !hasLast || last - first >= kMostGrades) return {};

  QStringList grades;
  for (int64_t number = first; number <= last; ++number) grades.append("VIP" + QString::number(number));
  return grades;
}
