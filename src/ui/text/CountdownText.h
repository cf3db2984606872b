#pragma once

// A text that counts down. In a template it is a CountdownLabel, or a CountdownTag with a plate and a clock.
//
//   Part<CountdownText> TimeText{this, "TimeText"};
//   TimeText->Start(activity.EndTime(), [this] { Reload(); });
//
// It rests while it can't be seen: an end that falls into that time is told when it shows again.

#include "ui/text/CountDown.h"
#include "ui/text/UITextString.h"

class CountdownText : public UITextString {
  Q_OBJECT
  Q_PROPERTY(bool running READ IsRunning NOTIFY Ticked)
  Q_PROPERTY(qint64 secondsLeft READ SecondsLeft NOTIFY Ticked)

 public:
  explicit CountdownText(QQuickItem* parent = nullptr) : UITextString(parent) {}

  // Another form than "30:00:00", such as a sentence around it.
  std::function<QString(std::chrono::seconds left)> Format = CountDown::Format;

  // Replaces the count before it. A deadline that has passed reads zero and runs no action.
  void Start(CountDown::Deadline deadline, std::function<void()> endAction = {});
  // Leaves the text as it stands.
  void Stop();

  bool IsRunning() const { return countDown_.IsRunning(); }
  qint64 SecondsLeft() const { return left_.count(); }

 Q_SIGNALS:
  void Ticked();

 protected:
  void itemChange(ItemChange change, const ItemChangeData& value) override;

 private:
  CountDown countDown_;
  std::chrono::seconds left_{};
};
