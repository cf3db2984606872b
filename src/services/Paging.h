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
    return std::tuple(
        Field("firstPage", &Paging::FirstPage, NullSkipped),
        Field("firstPageNumber", &Paging::FirstPageNumber, NullSkipped),
        Field("lastPage", &Paging::LastPage, NullSkipped),
        Field("lastPageNumber", &Paging::LastPageNumber, NullSkipped),
        Field("midBeginPage", &Paging::MidBeginPage, NullSkipped),
        Field("midEndPage", &Paging::MidEndPage, NullSkipped),
        Field("midLength", &Paging::MidLength, NullSkipped),
        Field("nextPage", &Paging::NextPage, NullSkipped),
        Field("pageNumber", &Paging::PageNumber, NullSkipped),
        Field("pageSize", &Paging::PageSize, NullSkipped), Field("prePage", &Paging::PrePage, NullSkipped),
        Field("slider", &Paging::Slider, NullSkipped), Field("totalCount", &Paging::TotalCount, NullSkipped));
  }
};
