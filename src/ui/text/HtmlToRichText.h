#pragma once

// Turns an HTML fragment into the markup of RichText.h, with line breaks, bullets and plain-text tables.

#include <QString>

namespace HtmlToRichText {

// No size in the result is below `fontSize`.
QString ConvertHtmlToRichText(const QString& html, int fontSize);
// For what an editor has written, before it is converted: a picture would leave its address behind, a link
// would lose its own, and a <div> or a heading would run into the next.
QString InLines(const QString& html);
// What an editor has written, for a HrefText: a tap on a link reports its whole address. Sizes and colours
// were chosen for another page, and go.
QString WithLinks(const QString& html);
// The words alone, in their lines. Escaped tags go, too: they are what an editor has saved, not what it
// wrote.
QString ToPlainText(const QString& html);

}  // namespace HtmlToRichText
