#include "activities/app_download/AppActivityDownloadPage.h"
#include "engine/OutsideAddress.h"
#include "shell/popups/OutsidePage.h"

REGISTER_COMPONENT(AppActivityDownloadPage);

void AppActivityDownloadPage::OnCreate() {
  for (const Platform* platform : {&android_, &iOS_}) {
    OnTap(platform->DownloadBtn, [platform] { OutsidePage::OpenOrHandOver(platform->Url); });
    OnTap(platform->CopyBtn, [platform] { CopyWithToast(platform->Url); });
  }
  SetData({}, {});
}

void AppActivityDownloadPage::SetData(const QString& androidUrl, const QString& iOSUrl) {
  // The player sends the copied address to his phone as a text, in which only a whole address becomes a link.
  android_.Url = OutsideAddress::Complete(androidUrl);
  iOS_.Url = OutsideAddress::Complete(iOSUrl);
  for (const Platform* platform : {&android_, &iOS_}) platform->Block->setVisible(!platform->Url.isEmpty());
}
