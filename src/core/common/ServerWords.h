#pragma once

// Reasons that a server gives, made fit to stand in a text of ours. Some servers give them in Chinese to
// everyone.

#include <QString>

namespace ServerWords {

// Stands before a Chinese message of an envelope: who plays in another language reads the text of that key.
inline constexpr QLatin1String kChineseMark("CommonErrorMessage|");

bool AreChinese(const QString& words);
// The words without their mark. Empty for Chinese ones if the player reads another language: these go to the
// log.
QString ForPlayer(const QString& words);

}  // namespace ServerWords
