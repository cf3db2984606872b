#pragma once

#include "ui/UIComponent.h"
#include "ui/text/CountDown.h"

// "Ends in 01:30:00", a form for a CountdownText.
inline QString EndsIn(std::chrono::seconds left) {
  return TextOf("EndsIn") + u' ' + CountDown::Format(left);
}
