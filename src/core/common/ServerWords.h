#pragma once

// Reasons that a server gives, made fit to stand in a text of ours. Some servers give them in Chinese to
// everyone.

#include <QString>

namespace ServerWords {

// Stands before a Chinese message of an envelope: who plays in another language reads the text of that key.
inline constexpr QLatin1String kChineseMark("CommonErrorMessage|");

bool AreChinese(const QString& words);
// Whether the words are only those that many servers send with every success, also with one whose data says
// no.
bool AreOfSuccess(const QString& words);
// Whether the words give a reason for a failure. Many servers fill in the same member of a reply with every
// success, too.
bool AreReason(const QString& words);
// The reason without its mark. Empty where it is none, and for a Chinese one if the player reads another
// language: that goes to the log.
QString ForPlayer(const QString& words);

}  // namespace ServerWords
