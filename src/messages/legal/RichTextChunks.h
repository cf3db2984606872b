#pragma once

// Cuts a long text with markup into pieces that can each be shown alone.

#include <QStringList>

namespace RichTextChunks {

// A cut moves on to just behind the next ">". A chunk opens the tags that are open where it begins and closes
// those that are open at its end; one of nothing but tags and blanks is empty.
QStringList SmartSplitRichText(const QString& input, qsizetype maxLength);

}  // namespace RichTextChunks
