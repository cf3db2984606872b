/*
 * Finds runs of emoji by one shared pattern, and either removes them or puts a tag named after
 * their code points in their place.
 */
#include "ui/fonts/device/EmojiSpriteReplacer.h"

#include <QRegularExpression>

namespace {

const QRegularExpression& EmojiRegex() {
  // The variation selector FE0F and the joiner 200D belong to the class, or a joined emoji would
  // fall apart into several tags.
  static const QRegularExpression kEmoji(
      QStringLiteral(R"([\x{10000}-\x{10FFFF}\p{So}\p{Sk}\x{FE0F}\x{200D}]+)"));
  return kEmoji;
}

}  // namespace

QString EmojiSpriteReplacer::ReplaceEmojisWithSprites(const QString& input) {
  QString result;
  qsizetype copied = 0;
  for (const auto& match : EmojiRegex().globalMatch(input)) {
    result += input.mid(copied, match.capturedStart() - copied) + "<sprite name=\"" +
              GetEmojiSpriteName(match.captured()) + "\"/>";
    copied = match.capturedEnd();
  }
  return result + input.mid(copied);
}

QString EmojiSpriteReplacer::GetEmojiSpriteName(const QString& emoji) {
  QStringList points;
  for (const uint point : emoji.toUcs4()) points << QString::number(point, 16);
  return points.join(u'-');
}

QString EmojiSpriteReplacer::WithoutEmojis(QString text) {
  return text.remove(EmojiRegex());
}
