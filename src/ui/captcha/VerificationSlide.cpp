/*
 * Turns the drag of a handle into a captcha answer. Pressing starts a new track, moving shifts
 * handle and piece and samples the piece's position, and releasing completes the track and raises
 * Answered. The tracking flag ties these steps together: without an accepted press, moves and
 * releases are ignored. After the answer the piece stays where it was dropped until SetData puts
 * it back.
 */
#include "ui/captcha/VerificationSlide.h"

#include <QDateTime>

#include "core/common/ImageTool.h"
#include "engine/Clock.h"

REGISTER_COMPONENT(VerificationSlide);

namespace {

QString UtcText() {
  return QDateTime::fromMSecsSinceEpoch(Clock::Instance().Now().time_since_epoch().count(), Qt::UTC)
      .toString(Qt::ISODateWithMs);
}

}  // namespace

void VerificationSlide::OnCreate() {
  VerificationPage::OnCreate();
  subscriptions_.push_back(DragBtn->Pressed.Subscribe([this](QPointF at) { OnSlideDown(at); }));
  subscriptions_.push_back(DragBtn->Dragged.Subscribe([this](QPointF at) { OnSlideDrag(at); }));
  subscriptions_.push_back(DragBtn->Released.Subscribe([this](QPointF) { OnSlideUp(); }));
  subscriptions_.push_back(DragBtn->Cancelled.Subscribe([this] {
    // Once the handle is released tracking is off, so a late cancel doesn't wipe an answer that is
    // being checked.
    if (tracking_) SetSlideInitial();
  }));
}

bool VerificationSlide::SetData(const VerificationInitialData& data) {
  const CaptchaData& captcha = *data.CaptchaData;
  const QImage piece = ImageTool::Base64ToSprite(captcha.SliderImage);
  // The piece is tested first, so that a captcha without one leaves the background and id
  // unchanged.
  if (piece.isNull() || !SetBackground(data)) return false;
  puzzleSize_ = SizeOf(piece, {captcha.SliderImageWidth, captcha.SliderImageHeight});
  PuzzleImage->SetImage(piece);
  puzzleSizeProperty_.Set(puzzleSize_);
  SetSlideInitial();
  FingerObj->setVisible(true);
  return true;
}

void VerificationSlide::SetSlideInitial() {
  tracking_ = false;
  MoveHandle(0);
  phaseProperty_.Set("idle");
}

// Handle and piece reach their ends together.
void VerificationSlide::MoveHandle(double x) {
  const double slideEnd = DragFrameRect->width() - DragBtn->width();
  // The share of the way covered, from 0 to 1. With a frame of 300 and a handle of 50, x = 125
  // gives 0.5; a piece of 80 on a background of 400 then stands at 160. A frame no wider than its
  // handle keeps both at 0.
  const double way = slideEnd > 0 ? std::clamp(x / slideEnd, 0.0, 1.0) : 0;
  DragBtn->setX(way * slideEnd);
  PuzzleImage->setX(way * (BackgroundImage->width() - PuzzleImage->width()));
}

void VerificationSlide::OnSlideDown(QPointF pointer) {
  if (isLocked_) return;
  FingerObj->setVisible(false);
  phaseProperty_.Set("pressed");
  tracking_ = true;
  // Where the finger holds the handle. Subtracting it in each drag keeps the handle from jumping
  // under the finger.
  offset_ = DragFrameRect->mapFromScene(pointer).x() - DragBtn->x();
  startedAt_ = Clock::Instance().Milliseconds();
  track_ = {.id = id_, .startSlidingTime = UtcText()};
  AddPoint("down");
}

void VerificationSlide::OnSlideDrag(QPointF pointer) {
  if (!tracking_) return;
  MoveHandle(DragFrameRect->mapFromScene(pointer).x() - offset_);
  // The list is never empty here, because the press has already added its "down" point. Samples
  // closer together than the interval move the piece but are not recorded.
  if (Elapsed() - track_.trackList.back().t >= MinSampleIntervalMs) AddPoint("move");
}

void VerificationSlide::OnSlideUp() {
  if (!std::exchange(tracking_, false)) return;
  // A piece at 150 on a background shown 300 wide and stated as 600 wide is at 300 in the server's
  // pixels. A result that rounds to 0 counts as no attempt and resets the slide.
  const double inServerPixels = PuzzleImage->x() * backgroundSize_.width() / BackgroundImage->width();
  if (std::nearbyint(inServerPixels) <= 0) return SetSlideInitial();
  // Added whatever the interval, so that the track ends at the final position.
  AddPoint("up");
  track_.endSlidingTime = UtcText();
  // The server wants the background as it was shown, and the piece as it was sent.
  track_.bgImageWidth = static_cast<int32_t>(BackgroundImage->width());
  track_.bgImageHeight = static_cast<int32_t>(BackgroundImage->height());
  track_.templateImageWidth = static_cast<int32_t>(puzzleSize_.width());
  track_.templateImageHeight = static_cast<int32_t>(puzzleSize_.height());
  Answered.Raise(track_);
}

void VerificationSlide::AddPoint(const char* type) {
  track_.trackList.push_back({static_cast<int32_t>(PuzzleImage->x()), 0, Elapsed(), type});
}

int64_t VerificationSlide::Elapsed() const {
  return Clock::Instance().Milliseconds() - startedAt_;
}

void VerificationSlide::ShowResult(bool flag) {
  phaseProperty_.Set(flag ? "success" : "failure");
}
