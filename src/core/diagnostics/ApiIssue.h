#pragma once

// An ApiIssue reports to the line service a request that failed, was slow or got a wrong answer.

#include "core/api/ApiResponse.h"
#include "core/lines/DiagnosticRecords.h"

enum class ApiResponseType { Ok = 0, Timeout = 1, InvalidStatus = 2, InvalidFormat = 3, Unknown = 4 };

ApiResponseType DetectResponseType(const ApiResponse& response);

struct ApiIssue : DeviceBaseInfo {
  QString ApiIp;
  QString ApiPath;
  QString ApiHost;
  int ApiPort = 0;
  std::optional<QString> ApiHeaders;  // like the parameters and the reply's headers, a JSON object as text
  std::optional<QString> ApiParams;
  std::optional<QString> ApiResponse;
  int ApiResponseType = 0;
  int64_t ApiTime = 0;  // milliseconds
  std::optional<int> ApiStatus;
  QString ApiMethod;
  std::optional<QString> ApiResponseHeaders;
  std::optional<QString> PingResult;

  // Takes the exchange and the present line. Secrets are masked as in the log.
  void Describe(const ::ApiResponse& response);

  static constexpr auto Fields() {
    using Self = ApiIssue;
    return std::tuple_cat(
        DeviceBaseInfo::Fields(),
        std::tuple(Field("api_ip", &Self::ApiIp), Field("api_path", &Self::ApiPath),
                   Field("api_host", &Self::ApiHost), Field("api_port", &Self::ApiPort),
                   Field("api_headers", &Self::ApiHeaders), Field("api_params", &Self::ApiParams),
                   Field("api_response", &Self::ApiResponse),
                   Field("api_response_type", &Self::ApiResponseType), Field("api_time", &Self::ApiTime),
                   Field("api_status", &Self::ApiStatus), Field("api_method", &Self::ApiMethod),
                   Field("api_response_headers", &Self::ApiResponseHeaders),
                   Field("ping_result", &Self::PingResult)));
  }
};
