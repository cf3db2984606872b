#pragma once

// Wraps an HTML fragment from the server into a whole page in the skin's colours. Such a page runs no script
// but the two of this file.

#include <QString>

namespace WebViewHtmlSyntax {

// Where a screen doesn't choose its own.
inline constexpr char kBackgroundColorKey[] = "a01";
inline constexpr char kFontColorKey[] = "com1";
inline constexpr int kFontSize = 16;

// The link and table keys may be empty.
QString GetHtmlSyntax(const QString& content, const QString& backgroundColorKey, const QString& fontColorKey,
                      const QString& hyperlinkColorKey, const QString& tableBackgroundColorKey,
                      const QString& thBackgroundColorKey, const QString& th_td_ColorKey, int baseFontSize);

// Makes the videos of a page show their first frame.
QString VideoDisplay(const QString& content);

}  // namespace WebViewHtmlSyntax
