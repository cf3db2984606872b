#pragma once

// The client's version, as CMakeLists.txt sets it.
extern const char* const kApplicationVersion;
