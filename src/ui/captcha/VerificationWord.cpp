/*
 * Places numbered marks on a picture and shows the result of a word captcha. A mark is first sized
 * and hidden by SetData, then placed and shown by SetInCanvasPosition.
 */
#include "ui/captcha/VerificationWord.h"

REGISTER_COMPONENT(VerificationWorldPoint);
REGISTER_COMPONENT(VerificationWord);

void VerificationWorldPoint::SetData(int index, qreal wordWidth, qreal widthScale) {
  PointIndex = index;
  IndexText->SetText(QString::number(index + 1));
  // The mark is square: a width of 40 at a scale of 0.5 gives 20 by 20.
  Object()->setSize(QSizeF(wordWidth, wordWidth) * widthScale);
  Object()->SetActive(false);
}

void VerificationWorldPoint::SetInCanvasPosition(QPointF position, QQuickItem* container) {
  Object()->setParentItem(container);
  // An item's position is its top left corner, so half the mark's size is taken off to centre it.
  Object()->setPosition(container->mapFromScene(position) - Object()->boundingRect().center());
  Object()->SetActive(true);
}

void VerificationWord::ShowResult(bool flag) {
  SuccessResult->setVisible(flag);
  FailureResult->setVisible(!flag);
}

void VerificationWord::DelectWorldPoints() {
  for (const auto& point : std::exchange(WorldPoints, {})) {
    if (point->IsAlive()) point->Destroy();
  }
}

void VerificationWord::MakeWorldPoint() {
  DelectWorldPoints();
  PointIndex = 0;
}
