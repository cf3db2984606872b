/*
 * Connects the button to an action and keeps the subscription.
 */
#include "ui/carousel/CarouselPointCellView.h"

void CarouselPointCellView::SetAction(std::function<void()> action) {
  taps_ = PointToggle->Clicked.Subscribe(std::move(action));
}

REGISTER_COMPONENT(CarouselPointCellView);
