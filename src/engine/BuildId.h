#pragma once

#include <QString>

// Identifies this build of the program: the digest that the linker left in it, in hex.
QString BuildId();
