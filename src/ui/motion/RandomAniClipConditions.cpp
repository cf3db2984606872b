/*
 * Chooses the clip's number and announces it whenever PulseItem steps from phase 0: at the first
 * step, after a rest and after a Rewind.
 */
#include "ui/motion/RandomAniClipConditions.h"

#include <QRandomGenerator>

#include "engine/scene/ItemRegistry.h"

REGISTER_ITEM(RandomAniClipConditions, "RandomClips");

std::optional<int> RandomAniClipConditions::GetRandomValue() const {
  std::vector<int> listed;
  for (const QString& piece : randomID.split(u',')) {
    bool isNumber = false;
    const int value = piece.trimmed().toInt(&isNumber);
    // Pieces that are no number are dropped, and a number listed twice is twice as likely.
    if (isNumber) listed.push_back(value);
  }
  if (listed.empty()) return std::nullopt;
  return listed[QRandomGenerator::global()->bounded(static_cast<int>(listed.size()))];
}

void RandomAniClipConditions::OnBeat() {
  // At least 1, as it is a divisor and a bound below.
  const int total = std::max(1, randomTotal_);
  // With 4 clips a listed 6 becomes (4 + 6 - 1) % 4 + 1 = 2; a minus sign is ignored.
  const auto listed = GetRandomValue();
  // 0 stands for the last clip, and a number beyond it goes round.
  randInd_ =
      listed ? (total + std::abs(*listed) - 1) % total + 1 : 1 + QRandomGenerator::global()->bounded(total);
  Q_EMIT ClipChanged();
}
