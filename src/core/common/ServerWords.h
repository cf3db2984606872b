#pragma once

// What a server gives as its reason, for a text of ours. Some say it in Chinese to everyone.

#include <QString>

namespace ServerWords {

// Stands before a Chinese message of an envelope: who plays in another language reads the text of that key.
inline constexpr QLatin1String kChineseMark("CommonErrorMessage|");

bool AreChinese(const QString& words);
// Without the mark. Empty where they are Chinese and the player reads another language: they go to the log.
QString ForPlayer(const QString& words);

}  // namespace ServerWords
