#pragma once

// Turns an HTML fragment into the markup of RichText.h, with line breaks, bullets and plain-text tables.

#include <QString>

namespace HtmlToRichText {

// Whether the text holds HTML. Colour tags alone don't make it so: the program's own texts have them, too.
bool IsHtml(const QString& content);

// HTML in which "<help@site.example>", "<www.site.example>" and "<https://site.example>" are words: whoever
// types an address so means no tag.
QString WithTypedAddresses(QString html);

// No size in the result is below `fontSize`. Nothing in the client calls it.
QString ConvertHtmlToRichText(const QString& html, int fontSize);
// What an operator has typed, or written in an editor, for a HrefText: a tap on a link reports its whole
// address. Sizes and colours were chosen for another page, and go.
QString WithLinks(const QString& text);
// The words alone, in their lines. Escaped tags go, too: they are what an editor has saved, not what it
// wrote.
QString ToPlainText(const QString& html);

}  // namespace HtmlToRichText
