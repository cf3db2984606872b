#pragma once

// The captcha whose piece is slid into its gap. The answer is the record of the drag.

#include "engine/scene/Property.h"
#include "engine/scene/TouchAreaItem.h"
#include "ui/captcha/VerificationPage.h"

class VerificationSlide : public VerificationPage {
 public:
  static constexpr int64_t MinSampleIntervalMs = 4;

  Part<PictureItem> PuzzleImage{this, "PuzzleImage"};
  Part<QQuickItem> DragFrameRect{this, "DragFrameRect"};
  Part<TouchAreaItem> DragBtn{this, "DragBtn"};
  // Shows the movement until the player makes it.
  Part<QQuickItem> FingerObj{this, "FingerObj"};

  Event<const CheckCaptchaTrack&> Answered;

  bool SetData(const VerificationInitialData& data) override;
  void ShowResult(bool flag) override;

 protected:
  void OnCreate() override;

 private:
  void OnSlideDown(QPointF pointer);
  void OnSlideDrag(QPointF pointer);
  void OnSlideUp();
  void SetSlideInitial();
  void MoveHandle(double x);
  void AddPoint(const char* type);
  int64_t Elapsed() const;

  QSizeF puzzleSize_;  // the puzzle piece's size in the server's pixels
  bool tracking_ = false;
  double offset_ = 0;
  int64_t startedAt_ = 0;
  CheckCaptchaTrack track_;
  Property<QSizeF> puzzleSizeProperty_{this, "puzzleSize"};
  Property<QString> phaseProperty_{this, "phase"};
};
