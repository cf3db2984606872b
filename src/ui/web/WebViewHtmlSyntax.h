#pragma once

// Wraps an HTML fragment from the server into a whole page that looks like the texts around it: in the skin's
// colours, without a ground or margins of its own. Such a page runs no script but the two of this file.

#include <QString>

namespace WebViewHtmlSyntax {

// The background of screens that don't choose their own.
inline constexpr char kBackgroundColorKey[] = "";
inline constexpr char kFontColorKey[] = "com1";
inline constexpr int kFontSize = 15;

// Makes a page from the content. The font's key may not be empty; the other keys may.
QString GetHtmlSyntax(const QString& content, const QString& backgroundColorKey, const QString& fontColorKey,
                      const QString& hyperlinkColorKey, const QString& tableBackgroundColorKey,
                      const QString& thBackgroundColorKey, const QString& th_td_ColorKey, int baseFontSize);

// Makes the videos of a page show their first frame.
QString VideoDisplay(const QString& content);

}  // namespace WebViewHtmlSyntax
