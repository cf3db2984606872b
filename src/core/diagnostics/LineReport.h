#pragma once

// Posts a report to the line service. No global hook hears of it, so a report is never reported.

#include "core/api/Api.h"

namespace LineReport {

struct Answer {
  bool IsAccepted = false;
  QString Text;  // the reply's data, or why it failed
};

// Never fails. A request without an address is not sent; a reply without a code counts as a refusal.
Task<Answer> Post(Api::Pointer request, JsonValue body);

template <class Record>
JsonValue AsJson(const Record& record) {
  return Json::Read<JsonValue>(Json::Write(record));
}

}  // namespace LineReport
