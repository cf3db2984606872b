/*
 * Asks the player in a local prompt whether to go to customer service, and opens the site's page
 * once that is confirmed. OpenPopup passes OpenWebView on as the confirm action; OpenWebView tries
 * the web popup where the site allows it and otherwise falls through to the system browser. Both
 * depend on PageUrl, which reads the address anew at each call.
 */
#include "shell/popups/CustomerServiceController.h"

#include "data/LobbyGameListData.h"
#include "data/SiteSettingData.h"
#include "engine/OutsideAddress.h"
#include "localization/MessageLibrary.h"
#include "shell/popups/DialogManager.h"
#include "shell/popups/OutsidePage.h"
#include "shell/prompts/PromptText.h"

namespace CustomerServiceController {
namespace {

// The address in the site data goes first; the site setting stands in while that data is null or
// its address empty.
QString PageUrl() {
  const auto& site = LobbyGameListData::Instance().SiteData;
  return site && !site->CustomerServiceUrl.isEmpty() ? site->CustomerServiceUrl
                                                     : SiteSettingData::Instance().CustomUrl;
}

}  // namespace

bool HasPage() {
  return !PageUrl().isEmpty();
}

void HideWithoutPage(QQuickItem& button) {
  // This only ever hides: a button hidden here doesn't come back by a later call when an address
  // has arrived.
  if (!HasPage()) button.setVisible(false);
}

void OpenPopup(VersionInfo::Languages useLanguage, QQuickItem* parent) {
  if (useLanguage == VersionInfo::Languages::None) useLanguage = VersionSetup::Version.UseLanguage;
  const auto text = [code = EnumExtensions::GetEnumDescription(useLanguage)](const char* key) {
    return MessageLibrary::Instance().GetDefaultLibraryString(key, code);
  };
  // The parent is held weakly, because it may be destroyed while the question waits for its
  // answer.
  const auto open = [inside = QPointer(parent)] { Forget("customer service", OpenWebView(inside)); };
  UIGlobal::DialogManager().ShowLocalPopPrompt({.Title = text("PopPromptCustomServiceTitle"),
                                                .Content = text("PopPromptCustomServiceContent"),
                                                .ComfirmAction = open,
                                                .ShowCloseBtn = true,
                                                .ComfirmBtnName = text("PopPromptCustomServiceButtonText"),
                                                .Remind = text("PopPromptCustomServiceRemind")},
                                               parent);
}

Task<> OpenWebView(QPointer<QQuickItem> parent) {
  const Ref<PublicConfig> site = LobbyGameListData::Instance().SiteData;
  const QString url = PageUrl();
  DialogManager& dialogs = UIGlobal::DialogManager();
  // Keeps the manager's memory valid across the co_await, so that IsAlive can be asked afterwards.
  const auto keptAlive = dialogs.shared_from_this();
  const bool isInside = !site || site->CustomerServiceRedirectType != CustomerServiceType::OUTSIDE;
  if (isInside && OutsideAddress::ForWebView(url)) {
    if (dialogs.IsDialogLoading(DialogManager::PopWebviewPromptAssetsName)) co_return;
    const auto opening = dialogs.ShowPopWebviewPrompt(url);
    co_await opening;
    if (!dialogs.IsAlive()) co_return;
    // The task also ends normally when the popup couldn't be loaded, so only this check tells
    // success.
    if (dialogs.CheckOpenDialogWnd(DialogManager::PopWebviewPromptAssetsName)) {
      if (parent && parent->window())
        dialogs.DialogWndChangeParent(DialogManager::PopWebviewPromptAssetsName, parent);
      co_return;
    }
  }
  // The system browser also serves when the web popup can't be had, as on the error page before anything is
  // downloaded.
  if (!OutsidePage::OpenOrHandOver(url, url))
    dialogs.ShowLocalPopPrompt({.Content = PromptText("CommonErrorMessage")});
}

}  // namespace CustomerServiceController
