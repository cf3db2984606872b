#pragma once

// The family of pictures, by name. README.md lists them.

#include "ui/art/Easel.h"

namespace Art {

using Picture = void (*)(const Easel&);

// Null for an unknown name.
Picture Find(const QString& name);

}  // namespace Art
