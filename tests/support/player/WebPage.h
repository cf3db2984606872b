#pragma once

#include "support/Wait.h"
#include "ui/web/CanvasWebViewHost.h"

// Waits as WaitUntil() does, but longer: the web engine starts processes of its own, which takes a while on a
// busy machine.
template <class Condition>
bool WaitForWeb(Condition condition) {
  return WaitUntil(condition, 60'000);
}

inline bool Becomes(const CanvasWebViewHost& host, CanvasWebViewHost::PageState state) {
  return WaitForWeb([&] { return host.GetPageState() == state; });
}

// Runs a script in the page and returns its result as text.
inline QString AskPage(WebViewItem& page, const QString& script) {
  const Completion<QString> answer;
  page.ExecuteJavaScript(script, [answer](const QString& text) { answer.Set(text); });
  return Await(answer.GetTask(), 60'000);
}

inline bool PageComesTo(WebViewItem& page, const QString& condition) {
  return WaitForWeb([&] { return AskPage(page, condition) == "true"; });
}

// Waits until the window shows the colour at that point. A page takes presses only once it is drawn.
inline bool IsDrawn(QQuickWindow& window, QPoint at, QColor colour) {
  return WaitForWeb([&] { return window.grabWindow().pixelColor(at) == colour; });
}
