#pragma once

#include "core/cache/CacheFactory.h"
#include "data/PlayerInformation.h"
#include "services/account/AccountService.h"
#include "support/SandboxProcess.h"
#include "support/Wait.h"

// Logs an account in, without a screen and without its password.
inline void LogInAt(const SandboxProcess& sandbox, const QString& username = "9000000001") {
  const JsonValue session = sandbox.Control("POST", "session", JsonValue::Object({{"username", username}}));
  PlayerInformation& player = PlayerInformation::Instance();
  PlayerInformation::BeginSession(session["sid"].ToText());
  player.WsToken = session["wsToken"].ToText();
  Await(player.RefreshPlayerInfoData());
}

// Verifies the phone of who is logged in, without a screen and without claiming its reward.
inline void VerifyPhoneAt(const SandboxProcess& sandbox, const QString& phone) {
  Await(AccountService::SendActivityVerifyCode(phone, "+91"));
  Await(
      AccountService::VerifyPlayerPhone(phone, sandbox.Control("GET", "code?to=" + phone)["code"].ToText()));
  CacheFactory::GetInstance(CacheProvider::Memory)
      .RemoveCache(QStringList{AccountService::PlayerInfoCacheKey});
  Await(PlayerInformation::Instance().RefreshPlayerInfoData());
}
