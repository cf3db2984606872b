#pragma once

// What the wallet's lists share.

#include "core/common/Ref.h"
#include "services/Paging.h"
#include "ui/lists/PagedList.h"

inline bool IsLastPage(const Ref<Paging>& paging, PageRequest page) {
  return !paging || page.PageNo * page.PageSize >= paging->TotalCount;
}
