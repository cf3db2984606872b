#pragma once

#include "localization/MessageLibrary.h"

// All that the start says is built into the program: nothing is downloaded yet.
inline QString BuiltInText(const char* key) {
  return MessageLibrary::Instance().GetDefaultLibraryString(QLatin1String(key));
}
