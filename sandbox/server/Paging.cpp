/*
 * Cuts one page out of a list and describes its place among the others, after bringing the asked
 * number and size into range.
 */
#include "server/Paging.h"

#include <algorithm>

JsonValue PageOf(const std::vector<JsonValue>& records, int64_t number, int64_t size) {
  const int64_t total = static_cast<int64_t>(records.size());
  // A size of 0 would divide by zero below.
  size = std::clamp<int64_t>(size, 1, 1000);
  number = std::max<int64_t>(number, 1);
  // Rounds up: 45 records at 20 a page make (45 + 19) / 20 = 3 pages. An empty list still has one.
  const int64_t last = std::max<int64_t>((total + size - 1) / size, 1);
  // Page 3 of those starts at 40 and ends at 45. Any page after the last is empty, and capping the
  // number first keeps a huge one from overflowing the product.
  const int64_t begin = std::min((std::min(number, last + 1) - 1) * size, total);
  const int64_t end = std::min(begin + size, total);
  return JsonValue::Object({{"paging", JsonValue::Object({{"firstPage", number == 1},
                                                          {"firstPageNumber", 1},
                                                          {"lastPage", number >= last},
                                                          {"lastPageNumber", last},
                                                          {"nextPage", std::min(number + 1, last)},
                                                          {"pageNumber", number},
                                                          {"pageSize", size},
                                                          {"prePage", std::max<int64_t>(number - 1, 1)},
                                                          {"totalCount", total}})},
                            {"model", JsonValue::Array({records.begin() + begin, records.begin() + end})}});
}
