#pragma once

// The folder in which QML keeps what it has compiled. QML uses those files unchecked, so a damaged one would
// crash a start or spoil a screen: an entry is kept only if it is as a run that ended in order has left it.

namespace CompiledTemplates {

// Before the first template is read, and at the program's end.
void Open();
void Close();

void Clear();

}  // namespace CompiledTemplates
