#include "start/PopUpdateVersionProgress.h"

#include "app/UIGlobal.h"
#include "shell/popups/DialogManager.h"
#include "start/BuiltInText.h"

REGISTER_COMPONENT(PopUpdateVersionProgress);

void PopUpdateVersionProgress::OnCreate() {
  for (ButtonItem* button : {BackgroundBtn.Get(), CloseBtn.Get()}) {
    clicks_.push_back(button->Clicked.Subscribe([this] { AskToLeave(); }));
  }
}

void PopUpdateVersionProgress::SetData(bool constraint, Action cancelLoad, Action onClose) {
  constraint_ = constraint;
  cancelLoad_ = std::move(cancelLoad);
  closeAction_ = std::move(onClose);
  CloseBtn->setVisible(!constraint);
  ContentText->SetText(BuiltInText("LoadingSystemAssets") + "...");
  PercentText->SetText(QStringLiteral("0%"));
  ShowProgress(0);
}

void PopUpdateVersionProgress::ShowProgress(float downloadProgress) {
  downloadProgress_ = downloadProgress;
  Percent->SetTargetValue(100 * downloadProgress);
  PercentImg->SetValue(downloadProgress);
}

void PopUpdateVersionProgress::AskToLeave() {
  if (constraint_) return;
  if (downloadProgress_ >= 1) return Action(closeAction_)();
  const auto stop = [cancelLoad = cancelLoad_, close = closeAction_] {
    cancelLoad();
    close();
  };
  // The question opens inside this popup, so that it goes when the download ends by itself.
  UIGlobal::DialogManager().ShowLocalPopPrompt({.Title = BuiltInText("PopPromptTitleImportant"),
                                                .Content = BuiltInText("CancelLoadContent"),
                                                .ComfirmAction = stop,
                                                .ShowCancelBtn = true,
                                                .ComfirmBtnName = BuiltInText("CancelDownload"),
                                                .CancelBtnName = BuiltInText("ContinueDownload")},
                                               Object());
}
