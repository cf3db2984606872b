#include "shell/popups/CustomerServiceController.h"

#include "localization/MessageLibrary.h"
#include "shell/popups/DialogManager.h"

namespace CustomerServiceController {

void OpenPopup(VersionInfo::Languages useLanguage, QQuickItem* parent) {
  if (useLanguage == VersionInfo::Languages::None) useLanguage = VersionSetup::Version.UseLanguage;
  const auto text = [code = EnumExtensions::GetEnumDescription(useLanguage)](const char* key) {
    return MessageLibrary::Instance().GetDefaultLibraryString(key, code);
  };
  UIGlobal::DialogManager().ShowLocalPopPrompt({.Title = text("PopPromptCustomServiceTitle"),
                                                .Content = text("PopPromptCustomServiceContent"),
                                                .ShowCloseBtn = true,
                                                .ComfirmBtnName = text("PopPromptCustomServiceButtonText"),
                                                .Remind = text("PopPromptCustomServiceRemind")},
                                               parent);
}

}  // namespace CustomerServiceController
