#pragma once

// The input of a form: a text field with a title, whose frame and title show that it is being edited and
// whether it is right. Its template is InputField; the password, phone and code fields are kinds of it.
//
//   Part<InputFieldButton> NameField{this, "NameField"};
//   NameField->EndInputAction = [this] { CheckName(NameField->InputField->Text()); };

#include <functional>

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextFieldItem.h"
#include "engine/scene/TextItem.h"
#include "ui/inputs/InputFieldClearButton.h"
#include "ui/inputs/PasswordInputFieldButton.h"

class InputFieldButton : public SceneComponent {
 public:
  Part<TextFieldItem> InputField{this, "InputField"};
  Part<QQuickItem> FrameImage{this, "FrameImage"};
  PartList<QQuickItem> FrameImages{this, "FrameImage"};
  Part<TextItem> TitleText{this, "FieldTitle", Optional};
  Part<InputFieldClearButton> Clear{this, "Clear", Optional};
  Part<PasswordInputFieldButton> Eye{this, "Eye", Optional};

  // The colours are set by then, so a mark that these set stays.
  std::function<void()> ActivateInputAction;
  std::function<void()> EndInputAction;

  // The template gives these, in properties of the same names.
  bool IsSwitchFrameColor = true;
  QString NotSelectKey, SelectKey, TitleNotSelectKey, TitleSelectKey;

  // Begins the editing, unless the field is read-only.
  void ClickButton() { InputField->Activate(); }
  // An empty value leaves the text as it is.
  void SetInputText(const QString& value);

  // Marks the field as wrong or right.
  void SetFirstFrameImageColor(const QString& colorKey);
  void SetReadOnlyColor(const QString& colorKey);
  // Grey when unknown.
  static QColor GetColor(const QString& colorKey);

 protected:
  void OnCreate() override;

 private:
  void EndEditInput();
  void ShowEditing(bool editing);

  Subscription began_, ended_;
};
