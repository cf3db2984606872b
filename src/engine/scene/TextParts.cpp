/*
 * Cuts a text into parts from front to back, each as long as LengthOfFirst allows.
 */
#include "engine/scene/TextParts.h"

#include <QTextBoundaryFinder>

namespace {

qsizetype LengthOfFirst(QStringView text, qsizetype most) {
  if (text.size() <= most) return text.size();
  const QStringView room = text.first(most);
  for (const QChar end : {u'\n', u' '}) {
    if (const qsizetype found = room.lastIndexOf(end); found >= 0) return found + 1;
  }
  // The last cluster may go on beyond the room, so it is left to the next part; at least 1 keeps
  // Split moving.
  QTextBoundaryFinder letters(QTextBoundaryFinder::Grapheme, room);
  letters.toEnd();
  return std::max<qsizetype>(letters.toPreviousBoundary(), 1);
}

}  // namespace

// With most = 5, "ab cdefgh" gives "ab ", "cdef" and "gh".
QStringList TextParts::Split(const QString& text, qsizetype most) {
  if (text.size() <= most) return {text};
  QStringList parts;
  for (qsizetype at = 0; at < text.size();) {
    const QStringView part = QStringView(text).mid(at, LengthOfFirst(QStringView(text).mid(at), most));
    at += part.size();
    parts += (at < text.size() && part.endsWith(u'\n') ? part.chopped(1) : part).toString();
  }
  return parts;
}
