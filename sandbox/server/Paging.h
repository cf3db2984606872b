#pragma once

#include "core/json/Json.h"

// One page of a list as the platform's replies hold it: {"paging":…, "model":…}. Pages are numbered from 1.
JsonValue PageOf(const std::vector<JsonValue>& records, int64_t number, int64_t size);
