/*
 * Classifies the outcome of a request and copies the exchange into the fields of an issue. Paths,
 * headers, parameters and bodies pass through SecretMask on their way. DetectResponseType also
 * serves LineIssueTracker, for its counters and its choice of what to report.
 */
#include "core/diagnostics/ApiIssue.h"

#include "core/api/ApiSettings.h"
#include "engine/SecretMask.h"

namespace {

// The mask works on the finished JSON text, not on single values. Without pairs the field stays
// empty instead of becoming "{}".
std::optional<QString> MaskedObject(const NameValues& pairs) {
  if (pairs.IsEmpty()) return std::nullopt;
  JsonValue object = JsonValue::Object();
  for (const auto& [name, value] : pairs) object.Set(name, value);
  return SecretMask::Apply(QString::fromUtf8(Json::Write(object)));
}

}  // namespace

ApiResponseType DetectResponseType(const ApiResponse& response) {
  if (response.IsError) {
    if (response.IsTimeout) return ApiResponseType::Timeout;
    // An error without an HTTP status got no usable reply, hence Unknown.
    return response.Status < 1 ? ApiResponseType::Unknown : ApiResponseType::InvalidStatus;
  }
  // Only paths with "__check" have their body examined: it must be "OK", apart from spaces around
  // it.
  const bool isProbe = response.Request->Path.contains("__check");
  return isProbe && response.BodyUtf8().trimmed() != "OK" ? ApiResponseType::InvalidFormat
                                                          : ApiResponseType::Ok;
}

// Inside ApiIssue the member ApiResponse hides the type of that name, so the type needs its "::".
void ApiIssue::Describe(const ::ApiResponse& response) {
  const ApiSettings& line = Globals::ApiSettings();
  ApiIp = line.Ip();
  ApiHost = line.Hostname();
  ApiPort = line.Port().value_or(0);

  const ApiRequest& request = *response.Request;
  NameValues parameters = request.Query;
  for (const auto& [name, value] : request.Form) parameters.Set(name, value);
  ApiPath = SecretMask::Apply(request.Path);
  ApiMethod = request.Action == ApiAction::Post ? "POST" : "GET";
  ApiHeaders = MaskedObject(request.Headers);
  ApiParams = MaskedObject(parameters);

  ApiResponseHeaders = MaskedObject(response.Headers);
  // The body is kept only for a status other than 200.
  if (response.Status != 200) ApiResponse = SecretMask::Apply(response.Body());
  if (response.Status > 0) ApiStatus = response.Status;
  ApiResponseType = static_cast<int>(DetectResponseType(response));
  ApiTime = response.ElapsedMilliseconds.value_or(0);
}
