#pragma once

// A button with a community's picture, which opens the community's link as it stands. Nothing in the client
// places it.

#include "services/site/CommunityService.h"
#include "ui/UIComponent.h"
#include "ui/pictures/PictureSlot.h"

class SidebarCommunityUnit : public UIComponent {
 public:
  Part<ButtonItem> UnitButton{this, "UnitButton"};
  Part<PictureSlot> CoverImage{this, "CoverImage"};

  using OpenLink = std::function<void(const QString& link)>;
  // defIconImage stands in for a cover that is missing or doesn't load.
  void SetData(const CommunityUnitData& data, const QUrl& defIconImage, OpenLink openLinkAction);
  void UpdateData();
  void Show() { Object()->SetActive(true); }
  void Hide() { Object()->SetActive(false); }

 protected:
  void OnCreate() override;

 private:
  CommunityUnitData data_;
  OpenLink openLinkAction_;
};
