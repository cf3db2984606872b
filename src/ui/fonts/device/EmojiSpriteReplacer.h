#pragma once

// Turns the emoji of a text into tags that name their sprites. Nothing in the client calls it.

#include <QString>

namespace EmojiSpriteReplacer {

// Adjacent emoji become one tag.
QString ReplaceEmojisWithSprites(const QString& input);
// The emoji's code points, as in "1f579-fe0f".
QString GetEmojiSpriteName(const QString& emoji);
QString WithoutEmojis(QString text);

}  // namespace EmojiSpriteReplacer
