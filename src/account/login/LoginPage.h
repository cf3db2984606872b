#pragma once

// The base of the login popup's pages: it has their way to the popup, a close button, fields that refuse what
// may not be typed, and a submit button that wakes when the form is complete.

#include "account/login/KeyboardUIAdjuster.h"
#include "account/login/PopLoginAndRegister.h"
#include "ui/carousel/CarouselController.h"
#include "ui/inputs/InputFieldButton.h"
#include "ui/inputs/LanguageSelector.h"

class LoginPage : public KeyboardUIAdjuster {
 public:
  Part<ButtonItem> CloseButton{this, "CloseButton"};
  Part<ButtonItem> SubmitButton{this, "SubmitButton"};
  Part<CarouselController> Carousel{this, "Carousel", Optional};
  Part<::LanguageSelector> LanguageSelector{this, "LanguageSelector", Optional};

  void Join(const std::shared_ptr<PopLoginAndRegister>& hub);
  // Keeps what was typed for the page's next opening. Called when a visitor or a guest closes the popup.
  virtual void KeepTyped() const {}

 protected:
  void OnCreate() override;

  virtual bool CanSubmit() const = 0;
  // Tells the player what the form lacks, when he presses Enter and it can't be submitted.
  virtual void TellWhatIsMissing() const {}
  // Sends the form. If it throws, the error is logged and the player is told.
  virtual Task<> Submit() = 0;
  void SetSubmitButtonEnable() { SubmitButton->SetInteractable(CanSubmit()); }

  // The popup that holds this page. A routine that goes on after the popup has closed keeps the pointer.
  std::shared_ptr<PopLoginAndRegister> Hub() const;

  // Keeps `value` equal to the field's text, and lets Enter submit a complete form.
  void BindField(InputFieldButton& field, QString& value, Action changed = {});
  void SubmitByEnter(const InputFieldButton& field);
  // Binds a password field, which also takes back what can't be part of a password.
  void BindPassword(InputFieldButton& field, QString& password, Action changed = {});

  // Closes the popup when a banner was tapped. What was typed is kept, as whenever the popup closes.
  virtual void LeaveForBanner() { CloseButton->Click(); }
  // Shows the site's banners for that page. After a failure or a long wait there are none: late ones would
  // push the form away under the player's finger.
  Task<> GetLoginPopUpCttCarouselAsync(QString placement);
  void PlaceLanguageMenu() const;

  static Task<> LogFailure(Task<> routine);

 private:
  std::weak_ptr<PopLoginAndRegister> hub_;
};
