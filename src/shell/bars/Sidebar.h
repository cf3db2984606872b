#pragma once

// What the top bar asks of the side menu; defined beside that.
namespace Sidebar {

void Open();
void Close();
// Whether anything waits behind one of its entries.
bool HasTips();

}  // namespace Sidebar
