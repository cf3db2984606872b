#pragma once

// What the pages of the login popup have in common: their hub, a close button, fields that refuse what may
// not be typed, and a submit button that wakes when the form is complete.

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
  // For its next opening, when a visitor closes the popup.
  virtual void KeepTyped() const {}

 protected:
  void OnCreate() override;

  virtual bool CanSubmit() const = 0;
  // For Enter in a form that can't be submitted.
  virtual void TellWhatIsMissing() const {}
  // Its error is logged and told.
  virtual Task<> Submit() = 0;
  void SetSubmitButtonEnable() { SubmitButton->SetInteractable(CanSubmit()); }

  // A routine that goes on after the popup has closed holds on to it.
  std::shared_ptr<PopLoginAndRegister> Hub() const;

  // The value follows the field. Enter submits a complete form.
  void BindField(InputFieldButton& field, QString& value, Action changed = {});
  void SubmitByEnter(const InputFieldButton& field);
  // Puts back what can't be part of a password.
  void BindPassword(InputFieldButton& field, QString& password, Action changed = {});

  // What has been typed stays, as whenever the popup closes.
  virtual void LeaveForBanner() { CloseButton->Click(); }
  // The site's banners for that place. There are none after a failure, nor when they take long: they would
  // keep the player waiting, or push the form away under his finger.
  Task<> GetLoginPopUpCttCarouselAsync(QString placement);
  void PlaceLanguageMenu() const;

  static Task<> LogFailure(Task<> routine);

 private:
  std::weak_ptr<PopLoginAndRegister> hub_;
};
