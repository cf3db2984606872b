#include "engine/Heap.h"

#include <malloc.h>
#include <sys/mman.h>

#include <cstdint>
#include <cstdlib>

namespace {

constexpr size_t kReserve = 64 << 20;
constexpr size_t kLargePage = 2 << 20;
constexpr size_t kLargestOnHeap = 4 << 20;

}  // namespace

void Heap::Prepare() {
  // One heap for all threads: by default each has its own, which grows page by page.
  mallopt(M_ARENA_MAX, 1);
  // Decoded pictures too find their room on pages that are there already.
  mallopt(M_MMAP_THRESHOLD, kLargestOnHeap);
  // The reserve takes no memory until it is used.
  mallopt(M_TOP_PAD, kReserve);
  void* const block = std::malloc(kLargePage);
  if (!block) return;
  const uintptr_t first = (reinterpret_cast<uintptr_t>(block) + kLargePage - 1) & ~(kLargePage - 1);
  // A failure does no harm: the heap then lies on small pages.
  madvise(reinterpret_cast<void*>(first), kReserve - kLargePage, MADV_HUGEPAGE);
  std::free(block);
}
