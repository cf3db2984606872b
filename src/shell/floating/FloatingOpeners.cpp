// How the popup manager brings up the group of floating buttons and the one for customer service.

#include "shell/floating/FloatingActionButtonManager.h"
#include "shell/lobby/LobbyScene.h"
#include "shell/popups/CustomerServiceController.h"
#include "shell/popups/DialogManager.h"
#include "ui/floating/FloatingLayer.h"

namespace {

Task<> ShowGroup(QQuickItem* root) {
  if (!LobbyScene::Instance()) co_return;
  if (!FloatingActionButtonManager::Instance()) {
    const QString key = "FloatingActionButtons";
    co_await UIGlobal::LoadObject(key, root, true);
  }
  // The group or the lobby may have gone while the group was loading.
  if (auto* const manager = FloatingActionButtonManager::Instance())
    LobbyScene::Instance() ? manager->Init() : manager->Destroy();
}

void SetUpServiceButton(SceneObject& object) {
  object.setObjectName("FBACustomService");
  auto* const button = object.GetComponent<UIButtonDraggable>();
  if (!button) throw std::runtime_error("the template carries another component");
  button->SetClick([] { CustomerServiceController::OpenPopup(); });
}

}  // namespace

void DialogManager::ShowAllFAB(bool isShow) {
  if (!isShow) return FloatingLayer::Hide(FloatingLayer::Reason::Game);
  FloatingLayer::Release(FloatingLayer::Reason::Game);
  Forget("ShowAllFAB", ShowGroup(FloatingButtonsRoot.Get()));
  // The layer tells whether the button is there: clearing the popups forgets the button's key, but leaves the
  // button.
  if (!CustomerServiceController::HasPage() || !FloatingActionButtonRect->childItems().isEmpty()) return;
  Forget("ShowAllFAB", LoadDialogInstance(FloatingActionButtonUnitAssetsName, SetUpServiceButton,
                                          FloatingActionButtonRect.Get()));
}

void LobbyScene::EndFloatingButtons() {
  if (auto* const manager = FloatingActionButtonManager::Instance()) manager->Destroy();
}

FloatingActionButtonManager* DialogManager::FloatingActionButtonManagerInstance() const {
  return FloatingActionButtonManager::Instance();
}
