#include "data/UserNotices.h"

#include "core/common/ServerWords.h"
#include "engine/Console.h"
#include "engine/Guard.h"
#include "engine/Unasked.h"
#include "engine/net/Reachability.h"
#include "localization/MessageLibrary.h"
#include "services/ServiceCall.h"

namespace UserNotices {
namespace {

QString NoAnswerText() {
  return MessageLibrary::GetTextString(Reachability::IsOnline() ? "ServiceConnenctFail"
                                                                : "NetworkConnenctFail");
}

void ToastUnless(bool isAside, const QString& message) {
  if (isAside) return Console::Warning(QStringLiteral("refused in the background: ") + message);
  Toast(message.isEmpty() ? NoAnswerText() : message);
}

}  // namespace

void Toast(const QString& text) {
  const bool isNoReason = ServerWords::AreOfSuccess(text);
  if (ShowToast) ShowToast(isNoReason ? MessageLibrary::GetTextString("CommonErrorMessage") : text, 2);
}

void ToastSuccess(const QString& text) {
  if (ShowToast) ShowToast(text, 2);
}

void ToastRefusal(const QString& message) {
  ToastUnless(Unasked::IsNow(), message);
}

void ToastReason(const QString& words) {
  const QString reason = ServerWords::ForPlayer(words);
  Toast(reason.isEmpty() ? MessageLibrary::GetTextString("CommonErrorMessage") : reason);
}

void ToastFailure(const QString& message, bool isWrite) {
  ToastUnless(isWrite ? Unasked::IsNow() && message.isEmpty() : Unasked::Now() != Asked::Open, message);
}

void ToastNoAnswer(bool wasNeverSent, const QString& ifUnknown) {
  if (!wasNeverSent) return Toast(ifUnknown);
  Toast(NoAnswerText());
}

void ToastFault(const QString& text) {
  Console::Error(text);
  ToastFailure(MessageLibrary::GetTextString("CommonErrorMessage"));
}

void ShowFailure(const char* place, std::exception_ptr error) {
  LogError(place, error);
  QString text;
  try {
    std::rethrow_exception(error);
  } catch (const NoAnswer&) {
  } catch (const JsonError&) {
  } catch (...) {
    text = DescribeError(error);
  }
  ToastRefusal(text);
}

}  // namespace UserNotices
