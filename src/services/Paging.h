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

// Whether a record is only a list, as all that come in pages are. For an empty list the server may give null.
template <class T>
inline constexpr bool IsList = requires(T list) { list.Paging; };
