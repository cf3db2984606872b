#pragma once

// The menu at the foot of the lobby. A button looks selected once its page has opened, so that a page that
// fails to load leaves the selection where it was.

#include "engine/Clock.h"
#include "shell/bars/MenuUnit.h"

class LobbyBottom : public UIComponent {
 public:
  // Null while no lobby is loaded.
  static LobbyBottom* Current();

  PartList<MenuUnit> MenuUnits{this, "MenuUnit"};

  // Gives the selected button another name and action, or takes them back. The home page needs it, whose
  // button leads to the top while the page is scrolled.
  void SwtichSelectedState(MenuType menuType, bool isSub, Action subAction);

 protected:
  void OnCreate() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void Refresh();
  Task<> RefreshData();
  void SetData();
  void MenuUnitShowReddot();
  void SetSelectedEffectMenu(MenuType type);
  void Click(MenuType type);
  void OpenSportsRebackWaterPage();

  ClockTimer hourly_;
};
