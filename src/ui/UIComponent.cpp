#include "ui/UIComponent.h"

#include <QClipboard>
#include <QGuiApplication>

namespace {

Task<> TellFailure(Task<> routine) {
  try {
    co_await routine;
  } catch (const ObjectGone&) {
    throw;
  } catch (...) {
    UserNotices::ToastFailure({});
    throw;
  }
}

Task<> KeepBusy(QPointer<ButtonItem> button, std::function<Task<>()> routine) {
  button->SetBusy(true);
  const auto release = qScopeGuard([&button] {
    if (button) button->SetBusy(false);
  });
  co_await routine();
}

}  // namespace

void CopyWithToast(const QString& text) {
  if (text.isEmpty()) return;
  QGuiApplication::clipboard()->setText(text);
  UserNotices::ToastSuccess(TextOf("CopySuccess"));
}

void UIComponent::Run(Task<> routine) {
  Forget("a screen's routine", TellFailure(std::move(routine)));
}

void UIComponent::RunOnTap(ButtonItem* button, std::function<Task<>()> routine) {
  Listen(button->Clicked, [button, routine = std::move(routine)] {
    if (!button->IsBusy()) Run(KeepBusy(button, routine));
  });
}

void ClosableComponent::Close() {
  const auto alive = weak_from_this().lock();
  // A component that is gone runs no close action: another window may stand in its place by now.
  if (!IsAlive()) return;
  // The player has seen the page below before, so he doesn't wait for what it loads anew.
  const auto afterwards = Unasked::Afterwards();
  if (const Action close = std::exchange(CloseAction, {})) close();
}
