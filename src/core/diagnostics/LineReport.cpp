/*
 * Sends one JSON body and turns each outcome, be it a missing address, a failed request, a refusal
 * or an exception, into an Answer, so callers check IsAccepted and need no try of their own.
 */
#include "core/diagnostics/LineReport.h"

Task<LineReport::Answer> LineReport::Post(Api::Pointer request, JsonValue body) {
  if (request->Request().Path.isEmpty()) co_return Answer{.Text = "no report server is set"};
  try {
    request->Events(false, false)->DebugMode(false)->ContentType(ApiContentType::Json);
    co_await request->Post(QString::fromUtf8(Json::Write(body)));
    if (!request->IsSuccess()) co_return Answer{.Text = request->Response()->ErrorMessage};
    const auto reply = Json::Read<JsonValue>(request->Response()->BodyUtf8());
    const bool isAccepted = reply["code"].ToInt64(-1) == 0;
    co_return Answer{isAccepted, reply[isAccepted ? "data" : "message"].ToText()};
  } catch (...) {
    // A reply that is no JSON ends here too, because Read throws for it.
    co_return Answer{.Text = DescribeError(std::current_exception())};
  }
}
