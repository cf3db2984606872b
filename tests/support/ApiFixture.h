#pragma once

#include <gtest/gtest.h>

#include "core/api/ApiOperation.h"
#include "support/TestServer.h"
#include "support/Wait.h"

// Runs an exchange to its end.
inline Ref<ApiResponse> Await(const ApiOperation::Pointer& operation) {
  if (!WaitUntil([&] { return operation->IsDone(); })) throw std::runtime_error("the exchange did not end");
  return operation->Response();
}

// A local server that is the line, with fresh settings and cookies.
struct ApiFixture : testing::Test {
  ApiFixture() {
    Globals::ApiSettings() = ApiSettings();
    Globals::ClearCookies();
    Server.BecomeLine();
  }
  ~ApiFixture() override {
    Globals::ApiSettings() = ApiSettings();
    Globals::ClearCookies();
  }
  TestServer Server;
};
