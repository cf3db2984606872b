/*
 * Leads a tap on the button to the customer service question.
 */
#include "shell/popups/CustomerServiceButton.h"

#include "shell/popups/CustomerServiceController.h"

REGISTER_COMPONENT(CustomerServiceButton);

void CustomerServiceButton::OnCreate() {
  tap_ = Button->Clicked.Subscribe([] { CustomerServiceController::OpenPopup(); });
}
