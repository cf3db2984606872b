/*
 * Tries the system browser first, and falls back on a prompt from which the player can copy the
 * address.
 */
#include "wallet/payment/OutsidePage.h"

#include "engine/OutsideAddress.h"
#include "shell/popups/DialogManager.h"
#include "ui/UIComponent.h"

bool OutsidePage::OpenOrHandOver(const QString& address, const QString& about) {
  if (!OutsideAddress::MayOpen(address)) return false;
  if (OutsideAddress::OpenInSystemBrowser(address)) return true;
  const QString advice = TextOf("NoBrowserContent");
  UIGlobal::DialogManager().ShowPopPrompt({.Title = TextOf("NoBrowserTitle"),
                                           .Content = about.isEmpty() ? advice : about + "\n\n" + advice,
                                           .ComfirmAction = [address] { CopyWithToast(address); },
                                           .ShowCloseBtn = true,
                                           .ComfirmBtnName = TextOf("PayPageCopyAddress"),
                                           .OpenBackgroundClose = false});
  // The prompt counts as success too. False is left for an address that MayOpen refuses, and
  // OutsideWallet::OpenPage relies on this to show the server's message only then.
  return true;
}
