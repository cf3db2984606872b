/*
 * Turns the text of a category's publish time into a UtcTime, counting it in Unix milliseconds.
 */
#include "services/news/NewsModels.h"

UtcTime NewsCenterUnitData::PublishTime() const {
  bool isWhole = false;
  const int64_t milliseconds = PublishTimeString.toLongLong(&isWhole);
  // An empty text also ends here, since toLongLong reports failure for it.
  if (!isWhole) throw std::invalid_argument("the category's publishTime is no whole number");
  return UtcTime(std::chrono::milliseconds(milliseconds));
}
