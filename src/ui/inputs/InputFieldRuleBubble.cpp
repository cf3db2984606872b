/*
 * Shows whether an input rule is met by switching two icons and the text's colour together.
 */
#include "ui/inputs/InputFieldRuleBubble.h"

#include "localization/MessageLibrary.h"

REGISTER_COMPONENT(InputFieldRuleBubble);

void InputFieldRuleBubble::OnCreate() {
  WrongKey = Object()->property("wrongKey").toString();
  CorrectKey = Object()->property("correctKey").toString();
  // Must follow the two reads above, since SetState looks its colour up by these keys.
  SetState(false);
}

void InputFieldRuleBubble::SetData(const QString& content) {
  SetText(content);
  SetState(false);
}

void InputFieldRuleBubble::SetState(bool isCorrect) {
  Text->SetColor(MessageLibrary::GetColor(isCorrect ? CorrectKey : WrongKey));
  Correct->setVisible(isCorrect);
  Wrong->setVisible(!isCorrect);
}
