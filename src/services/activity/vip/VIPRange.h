#pragma once

#include <QStringList>

// "VIP3~VIP5" as VIP3, VIP4, VIP5. Empty for a text that is no range, or one of more than 1,000 grades.
QStringList GradesOfVIPRange(const QString& range);
