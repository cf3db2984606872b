/*
 * Reads the GNU build ID from the notes of the running program in memory and returns it as hex
 * digits, or an empty text if there is no such note.
 */
#include "engine/BuildId.h"

#include <link.h>

#include <span>

namespace {

int FindBuildIdNote(dl_phdr_info* program, size_t, void* digest) {
  for (const auto& segment : std::span(program->dlpi_phdr, program->dlpi_phnum)) {
    if (segment.p_type != PT_NOTE) continue;
    // Name and content are each filled up to a multiple of 4 bytes: 5 becomes 8, while 4 stays 4.
    const auto padded = [](size_t size) { return (size + 3) / 4 * 4; };
    // The segment's address is relative to where the program was loaded, so that base is added.
    const auto* place = reinterpret_cast<const char*>(program->dlpi_addr + segment.p_vaddr);
    for (const char* const end = place + segment.p_memsz; place + sizeof(ElfW(Nhdr)) <= end;) {
      const auto* note = reinterpret_cast<const ElfW(Nhdr)*>(place);
      const char* const content = place + sizeof(*note) + padded(note->n_namesz);
      if (note->n_type == NT_GNU_BUILD_ID)
        *static_cast<QByteArray*>(digest) = QByteArray(content, note->n_descsz);
      place = content + padded(note->n_descsz);
    }
  }
  return 1;  // the program comes first; its libraries don't count
}

}  // namespace

QString BuildId() {
  QByteArray digest;
  dl_iterate_phdr(FindBuildIdNote, &digest);
  return QString::fromLatin1(digest.toHex());
}
