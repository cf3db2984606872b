#pragma once

// Where the line check gets its requests, so that they can be made in another way.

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
