#pragma once

// A line of the toast window. It fades in, stays and fades out.

#include "engine/Task.h"
#include "engine/scene/Property.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"

struct ToastData {
  QString NoticeStr;
  double WaitTime = 0;      // seconds from the beginning of the fade-in to that of the fade-out
  bool Repeatable = false;  // may follow a toast of the same text
  bool ExclamationMark = false;
};

class ToastUnit : public SceneComponent {
 public:
  Part<TextItem> ToastText{this, "ToastText"};

  void SetData(const ToastData& data);
  double ComputeHeight(const ToastData& data);
  // Shows the line. The task ends when the line is to fade out.
  Task<> Appear();
  Task<> Disappear();
  bool EndAnimation() const { return EndAnim; }

 private:
  Task<> FadeTo(double opacity, double seconds);

  double WaitTime = 1;
  bool EndAnim = false;
  Property<bool> markedProperty_{this, "marked"};
};
