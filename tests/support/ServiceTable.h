#pragma once

// The services against a real sandbox, as a table:
//
//   TEST_F(SandboxServices, DepositCalls) {
//     LogIn();
//     Expect("GET /fund-api/channels", {"amount=100"}, DepositService::GetChannels(100),
//            [](const auto& data) { EXPECT_EQ(data->List.size(), 4); });
//   }

#include <gmock/gmock.h>

#include "support/SandboxProcess.h"
#include "support/ServiceFixture.h"

struct SandboxServices : ServiceFixture {
  SandboxServices();

  // The demonstration account, unless another is named.
  void LogIn(const QString& username = "9000000001");
  void LogInAsNewPlayer();

  // The call must succeed, have gone to "METHOD /path", and carry each of the texts in its query or body.
  template <class Reply, class Check>
  void Expect(const QString& route, const QStringList& sent, Task<Reply> call, Check checkData) {
    SCOPED_TRACE(route.toStdString());
    const Reply reply = Await(std::move(call));
    ASSERT_TRUE(reply);
    ASSERT_TRUE(reply->IsSuccess()) << reply->Message.toStdString();
    ExpectRequest(route, sent);
    checkData(reply->Data);
  }
  void ExpectRequest(const QString& route, const QStringList& sent) const;

  SandboxProcess Sandbox;
};
