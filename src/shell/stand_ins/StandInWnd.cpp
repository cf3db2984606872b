#include "shell/stand_ins/StandInWnd.h"

REGISTER_COMPONENT(StandInWnd);

void StandInWnd::SetData(const QString& name, Action closeAction) {
  // Set first, so that the name stays when the dictionary lacks the key, such as "SidebarTitle".
  TitleText->SetText(name);
  if (const QString key = name + "Title"; MessageLibrary::Localizer().GetDictionaryString(false, key))
    TitleText->SetTextKey(key);
  BindBack(std::move(closeAction));
  for (ButtonItem* button : BackButtons.All()) OnTap(button, &StandInWnd::Close);
}
