/*
 * Sends an address out of the program, or shows a prompt with a copy button when the system
 * browser does not take it. OpenOrHandOver tests the address and starts the coroutine without
 * waiting for it, so its true means that the attempt began, not that a page opened. The web view's
 * own OpenOutside and TakeWhatIsNoPage both go through it.
 */
#include "shell/popups/OutsidePage.h"

#include "engine/OutsideAddress.h"
#include "engine/scene/Wishes.h"
#include "engine/web/WebViewItem.h"
#include "shell/popups/DialogManager.h"
#include "shell/prompts/PromptText.h"
#include "ui/UIComponent.h"

namespace {

// Both strings come by value: the coroutine may still be waiting when the caller's strings are
// gone.
Task<> OpenOrGiveToCopy(QString address, QString about) {
  if (co_await OutsideAddress::OpenInSystemBrowser(address)) co_return;
  const QString advice = PromptText("NoBrowserContent");
  PromptRequest request{.Title = PromptText("NoBrowserTitle"),
                        .Content = about.isEmpty() ? advice : about + "\n\n" + advice,
                        .ComfirmAction = [address] { CopyWithToast(address); },
                        .ShowCloseBtn = true,
                        .ComfirmBtnName = PromptText("PayPageCopyAddress"),
                        .OpenBackgroundClose = false};
  DialogManager& dialogs = UIGlobal::DialogManager();
  // The error page lies over all but the built-in prompt.
  dialogs.HttpErrorStatusWndInstance() ? dialogs.ShowLocalPopPrompt(std::move(request))
                                       : dialogs.ShowPopPrompt(std::move(request));
}

}  // namespace

bool OutsidePage::OpenOrHandOver(const QString& address, const QString& about) {
  if (!OutsideAddress::MayOpen(address)) return false;
  // A browser takes its time, and hasty taps would open the page in as many tabs.
  const Wishes::Order once;
  Forget("an outside page", OpenOrGiveToCopy(address, about));
  return true;
}

Subscription OutsidePage::TakeWhatIsNoPage(WebViewItem& view, const QString& address,
                                           std::function<void()> close) {
  return view.LoadEnded.Subscribe([&view, address, close](bool succeeded) {
    if (!succeeded) return;
    // A load that succeeds and still leaves about:blank has put no page in the view. The view
    // closes only if the address may be opened outside.
    view.ExecuteJavaScript("location.href", [address, close](const QString& page) {
      if (page == "about:blank" && OpenOrHandOver(address)) close();
    });
  });
}

void WebViewItem::OpenOutside(const QString& address) const {
  OutsidePage::OpenOrHandOver(address);
}
