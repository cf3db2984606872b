#include "messages/sidebar/SidebarPanel.h"

#include "data/LobbyGameListData.h"
#include "engine/storage/Paths.h"

REGISTER_COMPONENT(SidebarPanel);

void SidebarPanel::SetData(const Action& closeAction, const Action& onClickAction) {
  OnTap(CloseButton, closeAction);
  OnTap(CloseBackgroundButton, closeAction);
  for (SidebarSection* section : Sections.All()) section->OnClickAction = onClickAction;

  const QImage& logo = LobbyGameListData::Instance().LogoSprite;
  logo.isNull() ? IconImage->SetSource(QUrl::fromLocalFile(Paths::Shipped() + "/app_logo.png"))
                : IconImage->SetImage(logo);
}

void SidebarPanel::UpdateView() {
  for (SidebarSection* section : Sections.All()) section->UpdateView();
}
