/*
 * Gives a form's text field its look and its editing callbacks. OnCreate reads the colour keys
 * from the template's properties before it paints, then subscribes to the field's begin and end of
 * editing. Both events go through ShowEditing first and then run the screen's action, and all
 * colours end in Paint.
 */
#include "ui/inputs/InputFieldButton.h"

#include <QQmlProperty>

#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(InputFieldButton);

namespace {

// Colours the item, and ends the binding by which a bare text field colours itself.
void Paint(QQuickItem* item, const QString& colorKey) {
  QQmlProperty::write(item, QStringLiteral("color"), InputFieldButton::GetColor(colorKey));
}

}  // namespace

void InputFieldButton::OnCreate() {
  const SceneObject* const look = Object();
  IsSwitchFrameColor = look->property("isSwitchFrameColor").toBool();
  NotSelectKey = look->property("notSelectKey").toString();
  SelectKey = look->property("selectKey").toString();
  TitleNotSelectKey = look->property("titleNotSelectKey").toString();
  TitleSelectKey = look->property("titleSelectKey").toString();
  // Needed even with a fixed frame colour, since ShowEditing then leaves the frame alone.
  SetFirstFrameImageColor(NotSelectKey);
  ShowEditing(false);

  began_ = InputField->BeginEdit.Subscribe([this] {
    ShowEditing(true);
    // The local copy keeps the callable valid if it replaces ActivateInputAction or destroys this
    // component while it runs.
    if (const auto activated = ActivateInputAction) activated();
  });
  ended_ = InputField->EndEdit.Subscribe([this](const QString&) { EndEditInput(); });
}

void InputFieldButton::EndEditInput() {
  // The end of editing can arrive while the component is being torn down, when its parts must no
  // longer be touched.
  if (!IsAlive()) return;
  ShowEditing(false);
  if (const auto ended = EndInputAction) ended();
}

void InputFieldButton::ShowEditing(bool editing) {
  if (IsSwitchFrameColor) SetFirstFrameImageColor(editing ? SelectKey : NotSelectKey);
  if (TitleText) Paint(TitleText.Get(), editing ? TitleSelectKey : TitleNotSelectKey);
}

void InputFieldButton::SetInputText(const QString& value) {
  if (!value.isEmpty()) InputField->SetText(value);
}

void InputFieldButton::SetFirstFrameImageColor(const QString& colorKey) {
  Paint(&*FrameImage, colorKey);
}

void InputFieldButton::SetReadOnlyColor(const QString& colorKey) {
  // Reaches each item named FrameImage, where SetFirstFrameImageColor paints a single one.
  for (QQuickItem* image : FrameImages.All()) Paint(image, colorKey);
}

QColor InputFieldButton::GetColor(const QString& colorKey) {
  return MessageLibrary::GetColor(colorKey, QColor::fromRgbF(0.5F, 0.5F, 0.5F));
}
