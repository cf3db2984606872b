/*
 * Declares a popup that keeps the name it opened with, the chosen avatar and the units on offer
 * between opening and saving.
 */
#pragma once

// The popup in which the player changes nickname and avatar.

#include "engine/scene/Scene.h"
#include "ui/BasePopup.h"
#include "ui/inputs/InputFieldButton.h"
#include "ui/pictures/PictureSlot.h"

// Defined in the .cpp file; a vector of shared_ptr needs no more than this declaration here.
class EditAvatarUnit;

class EditNameWnd : public BasePopup {
 public:
  static constexpr int CHAR_LIMIT = 50;

  Part<PictureSlot> Preview{this, "Preview"};
  Part<InputFieldButton> NameInputField{this, "NameField"};
  Part<TemplateItem> EditAvatarUnitTemplate{this, "EditAvatarUnitTemplate"};
  Part<QQuickItem> AvatarContent{this, "AvatarContent"};
  Part<QQuickItem> AvatarSpinner{this, "AvatarSpinner"};
  Part<ButtonItem> ConfirmButton{this, "ConfirmButton"};
  Part<ButtonItem> CancelButton{this, "CancelButton"};

  // onConfirm gets the name that was saved.
  void SetData(std::function<void(const QString&)> onConfirm, Action onClose);

 private:
  Task<> LoadAvatars();
  void SelectAvatar(const QString& iconPath);
  Task<> Save();

  QString OldName;
  // Empty as long as neither a profile nor a tap has supplied an avatar; Save then uses the
  // profile's.
  QString iconPath_;
  std::vector<std::shared_ptr<EditAvatarUnit>> EditAvatarUnits;
  std::function<void(const QString&)> OnConfirmAction;
};
