#include "services/WriteReply.h"

#include "core/api/ApiPaths.h"
#include "localization/MessageLibrary.h"
#include "services/LoginEnds.h"

namespace {

// Claims of what a new player was promised. They are sent by themselves after a login, and stay due until the
// server itself has answered.
constexpr std::array kWelcomeClaims = {ApiPaths::GetRegisterBonusUrl, ApiPaths::GetLoginBonusUrl,
                                       ApiPaths::RegisterWheelRedeemUrl,
                                       ApiPaths::GetRecommendRouletteRedeemUrl};

// The text that tells the player of this HTTP status, if there is one.
QString ReasonOf(const ApiResponse& response) {
  // The text for 401 speaks of a session that has ended, but who logs in or registers has none.
  if (response.Status == 401 && response.Request->Headers.Value("SID").isEmpty()) return {};
  return MessageLibrary::Localizer().GetString(QString::number(response.Status)).value_or(QString());
}

// Makes the body a refusal with a code and a reason. A proxy's error page holds neither, and some of the
// platform's own replies lack the reason.
void TakeAsRefusal(ApiResponse& response) {
  QString code = QString::number(response.Status);
  QString reason = ReasonOf(response);
  try {
    const auto envelope = Json::Read<JsonValue>(response.BodyUtf8());
    // The status says that the write was turned away, the body that it was done: nobody knows.
    if (envelope["code"].ToText() == u"200") return response.SetBody(QByteArray());
    if (!envelope["code"].ToText().isEmpty()) code = envelope["code"].ToText();
    if (!envelope["message"].ToText().isEmpty()) reason = envelope["message"].ToText();
  } catch (const JsonError&) {
  }
  if (reason.isEmpty()) reason = MessageLibrary::GetTextString("CommonErrorMessage");
  response.SetBody(Json::Write(JsonValue::Object({{"code", code}, {"message", reason}})));
}

}  // namespace

bool WriteReply::LeavesOutcomeOpen(const ApiResponse& response) {
  const int status = response.Status;
  return status / 100 == 5 || status == 408 ||
         (std::ranges::count(kWelcomeClaims, response.Request->Path) > 0 &&
          std::ranges::count(LoginEnds::kLostStatuses, status) == 0);
}

void WriteReply::PutStatusIntoBody(ApiResponse& response) {
  if (response.Status / 100 == 2 || response.Status == 0) return;
  if (LeavesOutcomeOpen(response)) {
    response.SetBody(QByteArray());
  } else {
    TakeAsRefusal(response);
  }
}
