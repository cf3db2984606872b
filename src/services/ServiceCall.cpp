#include "services/ServiceCall.h"

#include <stdexcept>

#include "services/APIService.h"

ApiOperation::Pointer ServiceCall::Create(const QString& path) {
  auto operation = ApiOperation::Create(path);
  APIService::AddCommonRequestHeader(*operation);
  return operation;
}

void ServiceCall::RequireResponse(const ApiOperation& sent, const char* failure) {
  if (!sent.IsSuccess()) throw std::runtime_error(failure + sent.Request().Path.toStdString());
}
