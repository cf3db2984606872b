#include "ui/BaseCanvasWnd.h"

#include "engine/Console.h"
#include "ui/SwipeBackGesture.h"

void BaseCanvasWnd::SetLayer(int sortingOrder) {
  if (CanvasList.empty()) {
    for (CanvasItem* canvas : CanvasItem::AllIn(Object())) {
      if (canvas->isVisible()) CanvasList.emplace_back(canvas);
    }
  }
  if (CanvasList.empty()) return Console::Error(QStringLiteral("[Fail] BaseWnd Can't found Canvas."));
  const bool single = CanvasList.size() == 1;
  for (const auto& canvas : CanvasList) {
    if (canvas) canvas->SetSortingOrder(single ? sortingOrder : canvas->SortingOrder() + sortingOrder);
  }
}

void BaseCanvasWnd::BindBack(Action closeAction, Swipe swipe) {
  CloseAction = std::move(closeAction);
  if (std::exchange(isBackBound_, true)) return;
  OnTap(BackBtn, &BaseCanvasWnd::ClickCloseBtn);
  SwipeBackGesture* const gesture = SwipeBackGesture::Current();
  if (!gesture || swipe == Swipe::NotTaken) return;
  gesture->PushSwipeRightToLeft(*this, [this, swipe] {
    if (swipe == Swipe::GoesBack) ClickCloseBtn();
  });
}
