#pragma once

// The VERSION of CMakeLists.txt.
extern const char* const kApplicationVersion;
