/*
 * Chooses how to offer languages from the number the site supports. SetData does nothing until
 * site data is there; with two languages it fills the paired buttons, with more it shows the menu
 * button labelled with the language in use.
 */
#include "ui/inputs/LanguageSelector.h"

#include "core/common/EnumExtensions.h"
#include "data/LobbyGameListData.h"

REGISTER_COMPONENT(LanguageSelector);

void LanguageSelector::OnCreate() {
  clicked_ = LanguageBtn->Clicked.Subscribe([this] { ClickLanguageBtn(); });
}

void LanguageSelector::SetData(RectAlignment type, QPointF relativePos) {
  const auto& site = LobbyGameListData::Instance().SiteData;
  if (!site) return;
  Type = type;
  RelativePos = relativePos;

  const auto languages = site->SupportLanguages();
  if (languages.size() == 2) {
    const auto buttons = BilingualBtns.All();
    // The template must hold at least two of these buttons, as at() throws otherwise.
    for (size_t i = 0; i < languages.size(); ++i) buttons.at(i)->SetData(languages.at(i).first);
  } else if (languages.size() > 2) {
    LanguageBtn->setVisible(true);
    LanguageText->SetText(
        BilingualBtn::ShortLabel(EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage)));
  }
}
