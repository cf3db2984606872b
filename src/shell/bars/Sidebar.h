#pragma once

// The side menu for the top bar, which lies one floor below it. Defined in
// messages/sidebar/SidebarController.cpp.
namespace Sidebar {

void Open();
void Close();
// Whether anything waits for the player behind one of the menu's entries.
bool HasTips();

}  // namespace Sidebar
