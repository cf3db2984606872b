#pragma once

#include <QString>

// What tells this build of the program from every other: the digest that the linker left in it, in hex.
QString BuildId();
