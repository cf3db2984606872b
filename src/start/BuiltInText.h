#pragma once

#include "localization/MessageLibrary.h"

// A text of the start. All of these are built into the program, because nothing is downloaded yet.
inline QString BuiltInText(const char* key) {
  return MessageLibrary::Instance().GetDefaultLibraryString(QLatin1String(key));
}
