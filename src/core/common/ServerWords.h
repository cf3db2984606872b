#pragma once

// What a server gives as its reason, for a text of ours. Some say it in Chinese to everyone.

#include <QString>

namespace ServerWords {

// Stands before a Chinese message of an envelope: who plays in another language reads the text of that key.
inline constexpr QLatin1String kChineseMark("CommonErrorMessage|");

bool AreChinese(const QString& words);
// Whether they are only the word that many servers send with every success, also with one whose data says no.
bool AreOfSuccess(const QString& words);
// The reason without the mark. Empty where it is none, or Chinese and the player reads another language: it
// goes to the log.
QString ForPlayer(const QString& words);

}  // namespace ServerWords
