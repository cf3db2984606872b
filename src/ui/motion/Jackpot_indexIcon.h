#pragma once

// The jackpot's sign, a small slot machine (JackpotIcon in QML). Its three digits are an ornament and mean
// nothing. A template starts what it does, and moves when it raises "run" or "noRun".

#include "core/numbers/Decimal.h"
#include "ui/motion/IndexImgJackpotNumber.h"

class Jackpot_indexIcon : public IndexImgJackpotNumber {
  Q_OBJECT
  Q_PROPERTY(double minPauseTime MEMBER minPauseTime)
  Q_PROPERTY(double maxPauseTime MEMBER maxPauseTime)
  // A movement that was started by a signal is still under way.
  Q_PROPERTY(bool inTransition MEMBER isInTransition)

 public:
  using IndexImgJackpotNumber::IndexImgJackpotNumber;

  static inline QString LastGeneratedNumber;

  double minPauseTime = 0.5;
  double maxPauseTime = 2;
  bool isInTransition = false;

  // A random number of three digits, each from mix to max.
  static int GenerateThreeDigitNumber(int mix, int max);

  // Rolls to the number that was generated last, whatever the target is.
  Task<> SetData(const Decimal& target);
  Task<> PlayAni();
  Task<> PlayAll();
  // Waits until the digits stand, pauses, and then starts a movement or not, at random. Out of sight it
  // starts none.
  Task<> PlayRandomAnimation();
  Task<> PauseAsync(double duration);

  // Starts the animation from a template.
  Q_INVOKABLE void playAni() { Forget("the jackpot's icon", PlayAni()); }
  Q_INVOKABLE void playAll() { Forget("the jackpot's icon", PlayAll()); }
  Q_INVOKABLE void playRandomAnimation() { Forget("the jackpot's icon", PlayRandomAnimation()); }

 Q_SIGNALS:
  void run();
  void noRun();

 private:
  using Pointer = QPointer<Jackpot_indexIcon>;

  static Task<> RollAll(Pointer icon, QString number);
  static Task<> MoveAtRandom(Pointer icon);
  static Task<> MoveAfter(Pointer icon, int milliseconds);

  std::vector<Task<>> waitFinishTask_;
  bool isPlayAll_ = false;
};
