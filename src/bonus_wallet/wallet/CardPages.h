#pragma once

// Whether a page is the last one of a list in the bonus wallet.

#include "core/common/Ref.h"
#include "services/Paging.h"
#include "ui/lists/PagedList.h"

inline bool IsLastPage(const Ref<Paging>& paging, PageRequest page) {
  return !paging || page.PageNo * page.PageSize >= paging->TotalCount;
}
