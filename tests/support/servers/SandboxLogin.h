#pragma once

#include "data/PlayerInformation.h"
#include "support/Wait.h"
#include "support/servers/SandboxProcess.h"

// Logs an account in at the sandbox and in the client, without a screen or a password.
inline void LogInAt(const SandboxProcess& sandbox, const QString& username = "9000000001") {
  const JsonValue session = sandbox.Control("POST", "session", JsonValue::Object({{"username", username}}));
  PlayerInformation& player = PlayerInformation::Instance();
  PlayerInformation::BeginSession(session["sid"].ToText(), username);
  player.WsToken = session["wsToken"].ToText();
  Await(player.RefreshPlayerInfoData());
}
