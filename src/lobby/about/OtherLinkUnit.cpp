#include "lobby/about/OtherLinkUnit.h"

#include "app/SkinChangSystem.h"
#include "core/assets/FilePathMgr.h"
#include "engine/Console.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(OtherLinkUnit);

void OtherLinkUnit::SetData(const OtherLinkInfoUnit& data) {
  data_ = data;
  // The site's file of links is the same in every language, so a link's name may be the key of a text.
  NameText->SetText(MessageLibrary::Localizer().GetString(data.Name).value_or(data.Name));
  ShowCover();
}

// Shows the skin's picture of that name; without one, the site's.
void OtherLinkUnit::ShowCover() {
  const QString& cover = data_.Cover;
  if (cover.isEmpty()) return Console::Warning("[Warning] OtherLinkUnit - cover is null");
  const qsizetype dot = cover.lastIndexOf('.');
  if (const Sprite sprite = SkinChangSystem::GetAtlasSprite(dot > 0 ? cover.left(dot) : cover).Found) {
    UnitImage->SetSource(sprite.Url);
  } else if (data_.UseCoverRemote) {
    UnitImage->Load(FilePathMgr::GetLayoutImaegPath(cover));
  }
}

void OtherLinkUnit::Follow() {
  if (data_.LinkType == LinkType::CustomLink) {
    OutsidePage::OpenOrHandOver(data_.Link);
  } else if (data_.LinkType != LinkType::InnerLink) {
    Console::Warning("找不到 LinkType : " + EnumExtensions::GetEnumName(data_.LinkType));
  } else if (data_.LinkTarget == LinkTarget2::FAQ) {
    LobbyScene::Instance()->OpenQNAWnd();
  } else {
    Console::Warning("找不到 LinkTarget : " + EnumExtensions::GetEnumName(data_.LinkTarget));
  }
}
