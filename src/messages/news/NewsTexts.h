#pragma once

// How messages and their times are written.

#include "services/news/NewsModels.h"

namespace NewsTexts {

// A title or content without its tags, and with the emoji that it names by escapes.
QString Readable(const QString& text);
// The time of day, "Yesterday", month and day, or the date. Empty for what is no time.
QString PublishTime(const NewsCenterUnitData& category, SiteTime now);
// Empty for a message without a time.
QString CreatedTime(const NewsCenterDetailData& message);
// The same in a category's list, where readers of Bengali have a form of their own.
QString ListedTime(const NewsCenterDetailData& message);

}  // namespace NewsTexts
