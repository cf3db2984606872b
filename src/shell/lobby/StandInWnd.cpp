/*
 * Fills a plain window with a title and gives it its ways out. The back buttons, the swipe and the
 * confirm button all end in the same closeAction.
 */
#include "shell/lobby/StandInWnd.h"

#include "localization/MessageLibrary.h"
#include "ui/SwipeBackGesture.h"

REGISTER_COMPONENT(StandInWnd);

void StandInWnd::SetData(const QString& name, std::function<void()> closeAction,
                         std::function<void()> confirmAction) {
  TitleText->SetText(name);
  if (const QString key = name + "Title"; MessageLibrary::Localizer().GetDictionaryString(false, key))
    TitleText->SetTextKey(key);
  for (ButtonItem* button : BackButtons.All()) clicks_.push_back(button->Clicked.Subscribe(closeAction));
  if (ConfirmButton && confirmAction) {
    ConfirmButton->setVisible(true);
    // The confirm action runs first, while the window is still open.
    clicks_.push_back(ConfirmButton->Clicked.Subscribe([confirmAction, closeAction] {
      Guarded("confirming a popup", confirmAction);
      closeAction();
    }));
  }
  if (auto* const swipe = SwipeBackGesture::Current()) swipe->PushSwipeRightToLeft(*this, closeAction);
}

void StandInWnd::OnDestroy() {
  // Takes back what SetData pushed, so that the gesture no longer leads to this window.
  if (auto* const swipe = SwipeBackGesture::Current()) swipe->PopSwipeRightToLeft(*this);
}
