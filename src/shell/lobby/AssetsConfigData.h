#pragma once

// What the lobby knows of one of its windows before it is loaded.

#include <QLatin1String>
#include <optional>

enum class MenuType { Home, Sport, Jackpot, Activity, Account, Recommend, Deposit, VIP, Bonus, Login };

enum class WndPlace {
  Window,       // on its own above everything, loaded behind the black overlay
  Content,      // in the area between the bars
  FullContent,  // in the area that covers the bars too
};

struct AssetsConfigData {
  // The key of the window's template, and the window's key in the stack.
  const char* AssetsName;
  WndPlace Place = WndPlace::Window;
  // The tab that the window selects.
  std::optional<MenuType> Menu;
  // The template exists once for each layout.
  bool UseVersionLayout = false;
};
