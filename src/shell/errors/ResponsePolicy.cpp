#include "shell/errors/ResponsePolicy.h"

#include "core/api/ApiSettings.h"
#include "core/common/ServerWords.h"
#include "data/PlayerInformation.h"
#include "data/UserNotices.h"
#include "engine/net/Reachability.h"
#include "localization/MessageLibrary.h"
#include "services/LoginEnds.h"
#include "services/WriteReply.h"
#include "services/account/PendingLogout.h"
#include "shell/errors/Outage.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/NoAnswerPrompt.h"
#include "shell/prompts/PromptStack.h"
#include "ui/loading/UILoading.h"

namespace {

constexpr int kTimeoutSeconds = 15;
constexpr int kMaxRetries = 2;

constexpr std::array kErrorPageStatuses = {405, 406, 500, 501, 502, 503, 512,
                                           602, 603, 604, 605, 607, 608, 609};
constexpr std::array kPictureEndings = {".jpg", ".jpeg", ".png", ".webp"};
constexpr std::array kExemptPaths = {
    "/activity-api/recharge/getAllPayAccountMaxBonus",
    "/fund-api/bank/list",
    "/activity-api/recharge/quick",
    "/activity-api/recharge/quickAmountBonus",
    "/activity-api/cashVoucher/canUseList",
    "/fund-api/thirdParty/hobInfo/checkEmailBinding",
    "/fund-api/thirdParty/hobInfo",
    "/player-api/passport/login.html",
    "/player-api/guestToFormal",
};

bool IsOneOf(const auto& values, const auto& value) {
  return std::ranges::find(values, value) != values.end();
}

bool IsPicture(const QString& path) {
  return std::ranges::any_of(kPictureEndings,
                             [&](const char* ending) { return path.contains(QLatin1String(ending)); });
}

QString StatusText(int status) {
  return MessageLibrary::Localizer().GetString(QString::number(status)).value_or(QString());
}

// Whether the player is told in another way: a write's screen says what came of it, and a failure of what
// nobody waits for is only logged.
bool IsToldElsewhere(const ApiRequest& request) {
  return request.SendOnce || request.IsUnasked;
}

int64_t reloadedAt = 0;

// Whether the request is from before the last reload of the application. Nobody waits for its response, and
// what that says of the session is past.
bool IsFromBeforeReload(const ApiResponse& response) {
  return Clock::Instance().Milliseconds() - response.ElapsedMilliseconds.value_or(0) < reloadedAt;
}

// True while no server of the line has answered since the player last tried again.
bool isLineSilent = false;

void TryAgainAfterNoReply() {
  if (Outage::Current().IsOver()) return;
  // If the device has a network, the line is dead, and only a new start finds another.
  if (std::exchange(isLineSilent, true) && Reachability::IsOnline()) return UIGlobal::ReloadApp();
  UIGlobal::DialogManager().TryAgainAfterError();
}

void HandleFailedExchange(const ApiResponse& response) {
  const QString& path = response.Request->Path;
  if (response.IsTimeout) {
    Console::Error(
        QStringLiteral("[Error] Timeout - Api Url : %1, ErrorMessage : %2, ElapsedSeconds : %3")
            .arg(path, response.ErrorMessage, QString::number(response.ElapsedSeconds().value_or(0))));
  } else {
    Console::Error(QStringLiteral("[Error] Api Response Error - Api Url : %1, ErrorMessage : %2")
                       .arg(path, response.ErrorMessage));
    if (DialogManager::IsExcludeAPI(path)) return;
  }
  if (response.Request->IsUnasked) return;
  if (response.Status == 0 && !response.Request->SendOnce) {
    PromptRequest prompt = NoAnswerPrompt();
    prompt.ComfirmAction = TryAgainAfterNoReply;
    UIGlobal::DialogManager().ShowPopPrompt(std::move(prompt));
  }
  if (UILoading* const overlay = UILoading::Current()) overlay->Cancel();
}

// What to tell the player when the body says that the session is lost.
std::optional<QString> ReadSessionLoss(const QByteArray& body) {
  // Nearly every reply lacks the code, and needn't be read a second time.
  if (!body.contains(QByteArray::number(LoginEnds::kLostCode))) return std::nullopt;
  try {
    const auto envelope = Json::Read<JsonValue>(body);
    if (envelope["code"].ToText().toInt() != LoginEnds::kLostCode) return std::nullopt;
    const QString message = envelope["message"].ToText();
    if (message.isEmpty()) return StatusText(610);
    // The text of 610 speaks of another device, which needn't be the reason here.
    const QString reason = ServerWords::ForPlayer(message);
    return reason.isEmpty() ? StatusText(401) : reason;
  } catch (const JsonError&) {
    return std::nullopt;
  }
}

// Whether the response refuses a login that has ended or changed while it was on its way. It says nothing
// about the present one.
bool RefusesFormerLogin(const ApiResponse& response) {
  return (!response.Request->IsOfCurrentSession() || PendingLogout::IsUnderWay()) &&
         (IsOneOf(LoginEnds::kLostStatuses, response.Status) || ReadSessionLoss(response.BodyUtf8()));
}

}  // namespace

Ref<ApiRequest> ResponsePolicy::OnRequest(Ref<ApiRequest> request) {
  request->Timeout = kTimeoutSeconds;
  request->MaxRetries = kMaxRetries;
  return request;
}

Ref<ApiResponse> ResponsePolicy::OnResponse(Ref<ApiResponse> response) {
  const QString& path = response->Request->Path;
  const int status = response->Status;
  if (IsFromBeforeReload(*response)) return response;
  if (status != 0 && response->Request->IsForLine()) isLineSilent = false;
  if (response->Request->IsForLine())
    status == 0 || status / 100 == 5 ? Outage::Current().TakeMissingAnswer() : Outage::Current().TakeAnswer();
  if (response->IsError) HandleFailedExchange(*response);
  if (RefusesFormerLogin(*response)) return response;
  const auto sessionLoss = ReadSessionLoss(response->BodyUtf8());
  if (sessionLoss) UIGlobal::DialogManager().PlayerLoginErrorHandler(*sessionLoss);
  if (status == 200 || IsPicture(path)) return response;
  Console::Warning(QStringLiteral("Status : %1, ErrorMessage : %2, Api Url : %3")
                       .arg(QString::number(status), response->ErrorMessage, path));
  if (status == 0) {
    // For all other paths a prompt has told the player already.
    if (!response->IsTimeout && DialogManager::IsExcludeAPI(path) && !IsToldElsewhere(*response->Request))
      UserNotices::Toast(StatusText(status));
    return response;
  }

  if (response->Request->SendOnce && WriteReply::LeavesOutcomeOpen(*response)) return response;
  if (IsOneOf(LoginEnds::kLostStatuses, status)) {
    if (!sessionLoss && !DialogManager::IsExcludeAPI(path))
      UIGlobal::DialogManager().PlayerLoginErrorHandler(StatusText(status));
  } else if (response->Request->IsUnasked) {
    return response;
  } else if (IsOneOf(kErrorPageStatuses, status)) {
    UIGlobal::DialogManager().ShowHttpErrorStatusWnd(status);
  } else if (!response->Request->SendOnce) {
    UserNotices::Toast(StatusText(status));
  }
  return response;
}

void DialogManager::AddApiConnectRequest() {
  static Subscription requestHook;
  requestHook = Globals::ApiSettings().OnRequest.Subscribe(ResponsePolicy::OnRequest);
}

void DialogManager::AddApiConnectResponse() {
  static const Subscription reloading =
      UIGlobal::Reloading.Subscribe([] { reloadedAt = Clock::Instance().Milliseconds(); });
  Outage::Current().Forget();
  responseHook_ = Globals::ApiSettings().OnResponse.Subscribe(ResponsePolicy::OnResponse);
}

bool DialogManager::IsExcludeAPI(const QString& apiUrl) {
  return std::ranges::any_of(kExemptPaths, [&](const char* path) { return apiUrl == QLatin1String(path); });
}

void DialogManager::PlayerLoginErrorHandler(const QString& errorStatus) {
  static QString told;
  const auto keptAlive = shared_from_this();
  // The site's activities stay: without a logout to announce, nobody would fetch them again.
  PlayerInformation::EndSession();
  if (!LobbyScene::Instance()) return UserNotices::Toast(errorStatus);
  // Nothing that was on its way for the former login is worth waiting for.
  if (UILoading* const overlay = UILoading::Current()) overlay->Cancel();
  if (CheckOpenDialogWnd(PopLoginAndRegisterAssetsName)) return;
  // Further requests of the former login are refused in other words, but one prompt is enough.
  if (!told.isEmpty() && prompts_->IsSaying(told)) return;
  told = errorStatus;
  const auto offerLogin = [] {
    if (!PlayerInformation::Instance().IsLogin()) UIGlobal::DialogManager().ShowPopLogin();
  };
  ShowPopPrompt(
      {.Content = errorStatus, .ComfirmAction = offerLogin, .ShowCloseBtn = true, .EndsWithLogin = true});
}
