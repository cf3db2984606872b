#pragma once

// How the program's memory grows. A start, or a screen that opens, touches thousands of new pages, and the
// system's work for each costs more than what is then done with it. Measured, this saves some 12 MB after all
// screens, and processor time where the memory is there already; a virtual machine that must first fetch it
// from its host loses some at the start.

namespace Heap {

// Sets up the heap. Call it before the program starts a second thread.
void Prepare();

}  // namespace Heap
