#pragma once

// The side menu as the player sees it: the site's logo, three sections and the communities.

#include "engine/scene/PictureItem.h"
#include "messages/sidebar/SidebarSection.h"
#include "ui/menus/UISidebar.h"

class SidebarPanel : public UIComponent {
 public:
  Part<UISidebar> Slide{this, "Sidebar"};
  Part<PictureItem> IconImage{this, "IconImage"};
  Part<ButtonItem> CloseButton{this, "SidebarCloseButton"};
  Part<ButtonItem> CloseBackgroundButton{this, "CloseBackgroundButton"};
  PartList<SidebarSection> Sections{this, "Section"};

  // closeAction closes the menu. onClickAction runs before an entry opens its page.
  void SetData(const Action& closeAction, const Action& onClickAction);
  void OpenView(bool isOpen);
  void UpdateView();

 protected:
  void OnDestroy() override;

 private:
  void BlurTheLobby();

  Part<PictureItem> DepthOfField{this, "DepthOfField"};
};
