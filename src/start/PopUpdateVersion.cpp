#include "start/PopUpdateVersion.h"

#include "app/UIGlobal.h"
#include "core/common/LocalTime.h"
#include "core/text/Culture.h"
#include "start/APKUpdater.h"
#include "start/BuiltInText.h"

REGISTER_COMPONENT(PopUpdateVersion);

using namespace std::chrono_literals;

void PopUpdateVersion::OnCreate() {
  for (ButtonItem* button : {ComfirmBtn.Get(), EnforceBtn.Get()}) {
    clicks_.push_back(button->Clicked.Subscribe([this] { Download(); }));
  }
  for (ButtonItem* button : {BackgroundBtn.Get(), CancelBtn.Get(), CloseBtn.Get()}) {
    clicks_.push_back(button->Clicked.Subscribe([this] { Leave(); }));
  }
}

void PopUpdateVersion::SetData(const VersionUpdateInformation& data, Action callBack, Action onClose) {
  versionInfoData_ = data;
  callBack_ = std::move(callBack);
  closeAction_ = std::move(onClose);
  if (!data.IsNewer()) return Leave();

  ContentText->SetText(
      BuiltInText("PopUpdateVersion").replace("{Version}", data.OfferedVersion().toString()) + '\n' +
      data.GetContent(VersionSetup::Version.UseLanguage));
  Refresh();
}

void PopUpdateVersion::Refresh() {
  const std::optional<DeviceTime> expiration = versionInfoData_.DeferralEnd();
  isForced_ = versionInfoData_.Constraint || (expiration && *expiration <= LocalTime::Now());

  TitleText->SetText(
      BuiltInText(isForced_ ? "VersionUpdataDownloadMajorVersion" : "VersionUpdataDownloadNewVer"));
  EnforceBtn->setVisible(isForced_);
  for (ButtonItem* button : {ComfirmBtn.Get(), CancelBtn.Get(), CloseBtn.Get()})
    button->setVisible(!isForced_);
  BackgroundBtn->SetInteractable(!isForced_);
  CountdownText->setVisible(!isForced_ && expiration);
  if (isForced_ || !expiration) return;

  const auto remaining = *expiration - LocalTime::Now();
  CountdownText->SetText(QStringLiteral("%1 %2:%3")
                             .arg(BuiltInText("DeferralExpirationTime"),
                                  QString::number(std::chrono::floor<std::chrono::days>(remaining).count()),
                                  Culture::Invariant().Format(remaining, QStringLiteral(R"(hh\:mm\:ss)"))));
  countdown_ = Clock::Instance().After(std::min<int64_t>(1000, remaining.count()), [this] { Refresh(); });
}

void PopUpdateVersion::Leave() {
  const Action close = std::exchange(closeAction_, nullptr);
  if (const Action goOn = std::exchange(callBack_, nullptr)) goOn();
  if (close) close();
}

void PopUpdateVersion::Download() {
  Forget("the update", UIGlobal::APKUpdater().DownloadAndInstall(versionInfoData_, callBack_, closeAction_));
}
