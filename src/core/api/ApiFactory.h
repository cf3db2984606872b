#pragma once

// Makes the requests of the line check, so that a caller can have them made in another way.

#include "core/api/Api.h"

class IApiFactory {
 public:
  virtual ~IApiFactory() = default;
  virtual Api::Pointer Create(const QString& pathOrUri, bool pathOnly = false) = 0;
};

class ApiFactory : public IApiFactory {
 public:
  Api::Pointer Create(const QString& pathOrUri, bool pathOnly = false) override {
    return Api::Create(pathOrUri, pathOnly);
  }
};
