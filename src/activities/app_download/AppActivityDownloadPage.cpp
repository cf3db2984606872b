#include "activities/app_download/AppActivityDownloadPage.h"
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
  android_.Url = androidUrl;
  iOS_.Url = iOSUrl;
  for (const Platform* platform : {&android_, &iOS_}) platform->Block->setVisible(!platform->Url.isEmpty());
}
