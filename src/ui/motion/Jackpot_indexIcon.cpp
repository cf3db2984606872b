/*
 * Draws a three-digit number, rolls the reels to it one after another, and later raises run or
 * noRun for the template. PlayAni stores the number in LastGeneratedNumber, a static that all
 * icons share, and SetData reads it from there. RollAll collects the reels' tasks in
 * waitFinishTask_ and MoveAtRandom waits for those it finds, so the roll has to be started first.
 * The coroutines are static and hold a QPointer, because the icon may be gone after any wait.
 */
#include "ui/motion/Jackpot_indexIcon.h"

#include <QRandomGenerator>

#include "data/activity/ActivityData.h"
#include "engine/scene/ItemRegistry.h"
#include "ui/motion/RandomPause.h"

REGISTER_ITEM(Jackpot_indexIcon, "JackpotIcon");

namespace {

constexpr int kLookAgainMilliseconds = 100;

}  // namespace

int Jackpot_indexIcon::GenerateThreeDigitNumber(int mix, int max) {
  // max is capped before mix is clamped to it, so each digit stays within 9: 12 and 15 both become
  // 9 and give 999.
  max = std::min(max, 9);
  mix = std::clamp(mix, 0, std::max(max, 0));
  int number = 0;
  for (int i = 0; i < 3; ++i) number = 10 * number + QRandomGenerator::global()->bounded(mix, max + 1);
  // Leading zeros are kept, 7 becoming "007", because RollAll takes one character for each reel.
  LastGeneratedNumber = QStringLiteral("%1").arg(number, 3, 10, QLatin1Char('0'));
  return number;
}

Task<> Jackpot_indexIcon::SetData(const Decimal&) {
  return RollAll(this, LastGeneratedNumber);
}

Task<> Jackpot_indexIcon::RollAll(Pointer icon, QString number) {
  const auto reels = icon->JackpotNnmbers;
  for (qsizetype i = 0; i < reels.size(); ++i) {
    // A null reel uses up its digit, so the others keep their places in the number.
    if (!reels[i]) continue;
    if (i >= number.size()) co_return;
    icon->waitFinishTask_.push_back(reels[i]->SetData(number[i].digitValue()));
    // The reels start 30 to 90 milliseconds apart, as the bound 10 is exclusive.
    co_await Delay(10 * QRandomGenerator::global()->bounded(3, 10));
    if (!icon) co_return;
  }
  ActivityData::Instance().EndFirstOpenJackpot();
}

Task<> Jackpot_indexIcon::PlayAni() {
  return SetData(GenerateThreeDigitNumber(0, 6));
}

Task<> Jackpot_indexIcon::PlayAll() {
  // The first call only sets the flag; another one before MoveAtRandom clears it raises noRun.
  if (std::exchange(isPlayAll_, true)) Q_EMIT noRun();
  return Delay(kLookAgainMilliseconds);
}

Task<> Jackpot_indexIcon::PlayRandomAnimation() {
  return MoveAtRandom(this);
}

Task<> Jackpot_indexIcon::MoveAtRandom(Pointer icon) {
  // Takes the tasks out of the icon before waiting, so the next roll begins with an empty list and
  // the wait doesn't need the icon.
  co_await WhenAll(std::exchange(icon->waitFinishTask_, {}));
  while (icon && icon->isInTransition) co_await Delay(kLookAgainMilliseconds);
  if (!icon) co_return;
  co_await MoveAfter(icon, static_cast<int>(RandomPauseMilliseconds(icon->minPauseTime, icon->maxPauseTime)));
  if (icon) icon->isPlayAll_ = false;
}

Task<> Jackpot_indexIcon::PauseAsync(double duration) {
  return MoveAfter(this, static_cast<int>(std::llrint(1000 * duration)));
}

Task<> Jackpot_indexIcon::MoveAfter(Pointer icon, int milliseconds) {
  co_await Delay(milliseconds);
  if (!icon) co_return;
  // Sight is checked after the pause, when the movement would begin. In sight the chance is even.
  if (IsInSight(*icon) && QRandomGenerator::global()->generateDouble() < 0.5) {
    Q_EMIT icon->run();
  } else {
    Q_EMIT icon->noRun();
  }
}
