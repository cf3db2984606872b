#pragma once

// The texts of messages and of their times, as the player reads them.

#include "services/news/NewsModels.h"

namespace NewsTexts {

// A message's title or content as plain text, with emoji in place of the escapes that name them.
QString Readable(const QString& text);
// When the category's latest message came: the time of day, "Yesterday", month and day, or the date. Empty
// when the server gives no time.
QString PublishTime(const NewsCenterUnitData& category, SiteTime now);
// When the message was written. Empty for a message without a time.
QString CreatedTime(const NewsCenterDetailData& message);
// The message's time as a category's list shows it, where readers of Bengali have a form of their own.
QString ListedTime(const NewsCenterDetailData& message);

}  // namespace NewsTexts
