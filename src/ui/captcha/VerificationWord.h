#pragma once

// The page for tapping words in a picture, with the numbered markers of the taps. The servers have no format
// for its answer, so it accepts no captcha, and the popup offers another.

#include "engine/scene/Scene.h"
#include "engine/scene/TextItem.h"
#include "ui/captcha/VerificationPage.h"

class VerificationWorldPoint : public SceneComponent {
 public:
  Part<TextItem> IndexText{this, "IndexText"};
  int PointIndex = -1;

  // Prepares the mark, which stays hidden.
  void SetData(int index, qreal wordWidth, qreal widthScale);
  // Shows the mark in the container, with its middle at that point of the window.
  void SetInCanvasPosition(QPointF position, QQuickItem* container);
  // The middle of the mark, measured from the container's top left.
  QPointF PointAnchoredPos() const { return Object()->position() + Object()->boundingRect().center(); }
};

class VerificationWord : public VerificationPage {
 public:
  Part<QQuickItem> SuccessResult{this, "WordSuccess"};
  Part<QQuickItem> FailureResult{this, "WordFailure"};
  Part<TemplateItem> WorldPointTemplate{this, "WorldPointTemplate"};
  std::vector<std::shared_ptr<VerificationWorldPoint>> WorldPoints;
  int PointIndex = -1;

  bool SetData(const VerificationInitialData&) override { return false; }
  void ShowResult(bool flag) override;
  void DelectWorldPoints();
  // Begins a new row of markers.
  void MakeWorldPoint();
};
