/*
 * Keeps a community and the action for its link, which a tap runs if both are there; SetData only
 * stores them, so UpdateData must follow to load the picture.
 */
#include "messages/sidebar/SidebarCommunityUnit.h"

#include "core/assets/FilePathMgr.h"

REGISTER_COMPONENT(SidebarCommunityUnit);

void SidebarCommunityUnit::OnCreate() {
  OnTap(UnitButton, [this] {
    if (!data_.LinkUrl.isEmpty() && openLinkAction_) openLinkAction_(data_.LinkUrl);
  });
}

void SidebarCommunityUnit::SetData(const CommunityUnitData& data, const QUrl& defIconImage,
                                   OpenLink openLinkAction) {
  data_ = data;
  openLinkAction_ = std::move(openLinkAction);
  CoverImage->SetFallback(defIconImage);
}

void SidebarCommunityUnit::UpdateData() {
  if (!data_.IconUrl.isEmpty()) return CoverImage->Load(FilePathMgr::GetCommunityImaegPath(data_.IconUrl));
  // Without a cover the slot is left to its fallback, and the warning comes only when that is
  // missing too.
  CoverImage->Load({});
  if (CoverImage->Fallback().isEmpty())
    Console::Warning(QStringLiteral("Can't found Cover and Default. ") + data_.IconUrl);
}
