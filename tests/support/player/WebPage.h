#pragma once

#include "support/Wait.h"
#include "ui/web/CanvasWebViewHost.h"

// The web engine starts processes of its own, which takes a while on a loaded machine.
template <class Condition>
bool WaitForWeb(Condition condition) {
  return WaitUntil(condition, 60'000);
}

inline bool Becomes(const CanvasWebViewHost& host, CanvasWebViewHost::PageState state) {
  return WaitForWeb([&] { return host.GetPageState() == state; });
}

// What the script gives in the page, as text.
inline QString AskPage(WebViewItem& page, const QString& script) {
  const Completion<QString> answer;
  page.ExecuteJavaScript(script, [answer](const QString& text) { answer.Set(text); });
  return Await(answer.GetTask(), 60'000);
}

inline bool PageComesTo(WebViewItem& page, const QString& condition) {
  return WaitForWeb([&] { return AskPage(page, condition) == "true"; });
}

// Whether the window comes to show that colour there. A page takes presses only once it is drawn.
inline bool IsDrawn(QQuickWindow& window, QPoint at, QColor colour) {
  return WaitForWeb([&] { return window.grabWindow().pixelColor(at) == colour; });
}
