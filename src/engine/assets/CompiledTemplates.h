#pragma once

// The folder in which QML keeps what it has compiled. QML uses those files unchecked, so a damaged one would
// crash every start: they are thrown away after each run that has not ended in order.

namespace CompiledTemplates {

// Before the first template is read, and at the program's end.
void Open();
void Close();

void Clear();

}  // namespace CompiledTemplates
