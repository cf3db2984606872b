/*
 * Packs each row into a map with the keys cells, marked and icon, and sets heads first.
 */
#include "kit/activity/TierTable.h"

REGISTER_COMPONENT(TierTable);

void TierTable::SetData(const QStringList& heads, const std::vector<Row>& rows) {
  QVariantList shown;
  for (const Row& row : rows)
    shown.append(QVariantMap{{"cells", row.Cells}, {"marked", row.IsMarked}, {"icon", row.Icon}});
  heads_.Set(heads);
  rows_.Set(shown);
}
