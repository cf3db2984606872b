#pragma once

#include "core/json/Json.h"

// {"paging":…, "model":…} with the records of one page; pages are numbered from 1.
JsonValue PageOf(const std::vector<JsonValue>& records, int64_t number, int64_t size);
