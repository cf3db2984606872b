#pragma once

// Cuts a long text with markup into pieces that can each be shown alone.

#include <QStringList>

namespace RichTextChunks {

// Cuts the text behind the first ">" from maxLength on, so that no tag is torn. A chunk opens the tags that
// are open where it begins and closes those that are open at its end. One of nothing but tags and blanks is
// empty.
QStringList SmartSplitRichText(const QString& input, qsizetype maxLength);

}  // namespace RichTextChunks
