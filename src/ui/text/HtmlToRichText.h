#pragma once

// Turns an HTML fragment into the markup of RichText.h, with line breaks, bullets and plain-text tables.

#include <QString>

namespace HtmlToRichText {

// No size in the result is below `fontSize`.
QString ConvertHtmlToRichText(const QString& html, int fontSize);

}  // namespace HtmlToRichText
