// The functions of DialogManager for the two popups of an application update.

#include "app/UIGlobal.h"
#include "shell/popups/DialogManager.h"
#include "start/PopUpdateVersion.h"
#include "start/PopUpdateVersionProgress.h"

namespace {

bool IsOpen(const std::shared_ptr<SceneComponent>& popup) {
  return popup && popup->IsAlive();
}

DialogManager::Action Closer(const std::shared_ptr<SceneComponent>& popup,
                             DialogManager::Action closeAction) {
  return [weak = std::weak_ptr(popup), closeAction = std::move(closeAction)] {
    const auto closing = weak.lock();
    if (!IsOpen(closing)) return;
    if (closeAction) Guarded("closing a popup", closeAction);
    closing->Destroy();
  };
}

}  // namespace

void DialogManager::ShowPopUpdateVersion(const VersionUpdateInformation& data, Action callBack,
                                         Action closeAction) {
  if (IsOpen(PopUpdateVersionInstance)) return;
  const auto popup =
      Scene::Make<PopUpdateVersion>(UIGlobal::BuiltInTemplate("PopUpdateVersion"), Canvas.Get());
  PopUpdateVersionInstance = popup;
  popup->SetData(data, std::move(callBack), Closer(popup, std::move(closeAction)));
}

void DialogManager::ShowVersionProgress(bool constraint, Action callBack, Action cancelLoad) {
  if (IsOpen(VersionProgress)) return;
  const auto popup = Scene::Make<PopUpdateVersionProgress>(
      UIGlobal::BuiltInTemplate("PopUpdateVersionProgress"), Canvas.Get());
  VersionProgress = popup;
  popup->SetData(constraint, std::move(cancelLoad), Closer(popup, nullptr));
  if (callBack) callBack();
}

void DialogManager::SetVersionProgress(float downloadProgress) {
  if (IsOpen(VersionProgress))
    static_cast<PopUpdateVersionProgress&>(*VersionProgress).ShowProgress(downloadProgress);
}

void DialogManager::CloseVersionProgress() {
  if (IsOpen(VersionProgress)) VersionProgress->Destroy();
}
