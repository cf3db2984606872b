#pragma once

// The launch screen's bar and texts. The bar climbs toward its target by itself, never goes back, and asks
// for frames only while it climbs.

#include "engine/Event.h"
#include "engine/scene/SceneComponent.h"
#include "engine/scene/TextItem.h"
#include "ui/widgets/FillItem.h"

class LoadingProgressBar : public SceneComponent {
 public:
  Part<TextItem> LogoText{this, "LogoText"};
  Part<TextItem> PercentageText{this, "PercentageText"};
  Part<FillItem> Progress{this, "Progress"};
  Part<TextItem> LoadStateText{this, "LoadStateText"};
  Part<TextItem> VersionText{this, "VersionText"};
  Part<TextItem> RemindText{this, "RemindText"};

  // Sets the bar's target, from 0 to 100, and a floor to which it jumps at once, or -1 for none.
  void SetRange(float max, float min);
  void SetWaitFrame(int value);
  void Pause();
  float GetCurrent() const { return currentValue_; }
  void SetSliderBar(float percent);

  void SetLoadState(const QString& state);
  void RefreshLoadStateAndDownloadSize(const QString& size);
  void SetRemindText();
  void RefreshVersion();

 protected:
  void OnDestroy() override { frames_.End(); }

 private:
  void Climb();

  float max_ = 0;
  float currentValue_ = 0;
  int waitFrame_ = 1;
  int framesPassed_ = 0;
  QString loadState_;
  Subscription frames_;
};
