#pragma once

// The block that stands beside the items of every list that comes in pages.

#include "core/json/Json.h"

struct Paging {
  bool FirstPage = false;
  Decimal FirstPageNumber;
  bool LastPage = false;
  Decimal LastPageNumber;
  Decimal MidBeginPage;
  Decimal MidEndPage;
  Decimal MidLength;
  int32_t NextPage = 0;
  int32_t PageNumber = 0;
  int32_t PageSize = 0;
  int32_t PrePage = 0;
  Decimal Slider;
  int32_t TotalCount = 0;

  static constexpr auto Fields() {
    return AllSkipNull(Field("firstPage", &Paging::FirstPage),
                       Field("firstPageNumber", &Paging::FirstPageNumber),
                       Field("lastPage", &Paging::LastPage), Field("lastPageNumber", &Paging::LastPageNumber),
                       Field("midBeginPage", &Paging::MidBeginPage), Field("midEndPage", &Paging::MidEndPage),
                       Field("midLength", &Paging::MidLength), Field("nextPage", &Paging::NextPage),
                       Field("pageNumber", &Paging::PageNumber), Field("pageSize", &Paging::PageSize),
                       Field("prePage", &Paging::PrePage), Field("slider", &Paging::Slider),
                       Field("totalCount", &Paging::TotalCount));
  }
};

// Whether a reply only lists something, as all in pages do. The server may give null for an empty list.
template <class T>
inline constexpr bool IsList = requires(T list) { list.Paging; };
