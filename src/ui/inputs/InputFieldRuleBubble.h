#pragma once

// A rule under an input, with a tick when it is met and a cross when it isn't. Its template is RuleBubble.

#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

class InputFieldRuleBubble : public SceneComponent {
 public:
  Part<QQuickItem> Wrong{this, "Wrong"};
  Part<QQuickItem> Correct{this, "Correct"};
  Part<TextItem> Text{this, "Text"};

  // The template gives these, in properties of the same names.
  QString WrongKey, CorrectKey;

  // A rule that is not met yet.
  void SetData(const QString& content);
  void SetText(const QString& content) { Text->SetText(content); }
  void SetState(bool isCorrect);

 protected:
  void OnCreate() override;
};
