/*
 * Ties the client to a sandbox server: its address becomes the base URL, and sessions are made
 * through the control interface without a password. LogIn ends the former session before it stores
 * the new one.
 */
#include "support/ServiceTable.h"

SandboxServices::SandboxServices() {
  Globals::ApiSettings().SetBaseURL(Sandbox.Url());
  // Bonuses are in the balance at once. A test of the bonus wallet chooses the model that has one.
  Sandbox.Control("PUT", "site", JsonValue::Object({{"withdrawAuditModel", "WITHDRAWAL_AUDIT"}}));
}

void SandboxServices::LogIn(const QString& username) {
  PlayerInformation::EndSession();
  const JsonValue session = Sandbox.Control("POST", "session", JsonValue::Object({{"username", username}}));
  auto& player = PlayerInformation::Instance();
  player.SID = session["sid"].ToText();
  player.WsToken = session["wsToken"].ToText();
  // The header must be set before the two refreshes, whose requests go out under this session.
  Globals::ApiSettings().DefaultHeaders.Set("SID", player.SID);
  Await(player.RefreshAmountInfo());
  Await(player.RefreshPlayerInfoData());
}

void SandboxServices::LogInAsNewPlayer() {
  Sandbox.Control("POST", "account",
                  JsonValue::Object({{"username", "9000000002"}, {"password", "fresh1234"}}));
  LogIn("9000000002");
}

// The route is a method and a path: "POST /a/b" looks up the last request to "/a/b" and expects
// "POST".
void SandboxServices::ExpectRequest(const QString& route, const QStringList& sent) const {
  const JsonValue request = Sandbox.LastRequest(route.section(' ', 1));
  EXPECT_EQ(request["method"].ToText().toStdString(), route.section(' ', 0, 0).toStdString());
  const QString fields = request["query"].ToText() + '\n' + request["body"].ToText();
  for (const QString& text : sent) EXPECT_THAT(fields.toStdString(), testing::HasSubstr(text.toStdString()));
}
