#pragma once

// What the top bar asks of the side menu; defined beside that.
namespace Sidebar {

void Open();
void Close();

}  // namespace Sidebar
