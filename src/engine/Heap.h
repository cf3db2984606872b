#pragma once

// How the program's memory grows. A start, or a screen that opens, touches thousands of new pages, and the
// system's work for each costs more than what is then done with it.

namespace Heap {

// Before there is a second thread.
void Prepare();

}  // namespace Heap
