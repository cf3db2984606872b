#include "services/APIService.h"

NameValues& APIService::CommonRequestHeader() {
  static NameValues headers(Qt::CaseInsensitive);
  return headers;
}

void APIService::AddHeader(const QString& key, const QString& value) {
  CommonRequestHeader().Set(key, value);
}

void APIService::AddCommonRequestHeader(ApiOperation& operation) {
  for (const auto& [name, value] : CommonRequestHeader()) operation.Request().Headers.Set(name, value);
}

bool APIService::IsSSL(std::optional<int> port) {
  return port == 443 || port == 8989;
}
