#include "data/UserNotices.h"

#include "engine/Guard.h"
#include "localization/MessageLibrary.h"

namespace UserNotices {

void Toast(const QString& text) {
  if (ShowToast) ShowToast(text, 2);
}

void ShowFailure(const char* place, std::exception_ptr error) {
  LogError(place, error);
  const QString text = DescribeError(error);
  Toast(text.isEmpty() ? MessageLibrary::GetTextString("ServiceConnenctFail") : text);
}

}  // namespace UserNotices
