#include "start/ApplicationVersion.h"

const char* const kApplicationVersion = APPLICATION_VERSION;
