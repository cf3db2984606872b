/*
 * Ties the task component to the popup, so that closing the component closes the popup too.
 */
#include "lobby/play/TaskProgressWnd.h"

REGISTER_COMPONENT(TaskProgressWnd);

void TaskProgressWnd::SetActions(Action giveUpFinishAction, Action closeAction) {
  BindClose(std::move(closeAction));
  JackpotTaskProgressComponent->SetOnGiveUpFinish(std::move(giveUpFinishAction)).SetOnClose([this] {
    Close();
  });
}
