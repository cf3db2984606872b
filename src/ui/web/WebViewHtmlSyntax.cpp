/*
 * Builds a whole page from an HTML fragment. GetHtmlSyntax looks up the colours, fills the style,
 * rewrites the fragment's addresses, line breaks and colour tags, and joins them with a security
 * policy and the drag script. VideoDisplay takes the finished page and appends a second script if
 * there is a video. The policy admits both scripts by digest, so each must stand in the page
 * exactly as it was hashed. CanvasWebViewHost reads the messages that the drag script posts.
 */
#include "ui/web/WebViewHtmlSyntax.h"

#include <QCryptographicHash>
#include <QRegularExpression>

#include "core/api/ApiSettings.h"
#include "engine/OutsideAddress.h"
#include "engine/web/WebViewItem.h"
#include "localization/MessageLibrary.h"
#include "ui/text/HtmlToRichText.h"

namespace {

constexpr auto kIgnoreCase = QRegularExpression::CaseInsensitiveOption;

// Takes the policy, the style, the content and the drag script in this order. The policy stands in
// double quotes because it holds single ones. No blank may come between the script tags and %4, as
// the digest covers every character there.
constexpr char kPage[] = R"(
<!DOCTYPE html>
<html lang='en'>
<head>
<meta charset='UTF-8'>
<meta http-equiv='Content-Security-Policy' content="%1">
<meta name='viewport' content='width=device-width, initial-scale=1.0, user-scalable=no'>
<meta http-equiv='X-UA-Compatible' content='ie=edge'>
<meta name='format-detection' content='telephone=no'/>
<style>%2</style>
<title></title>
</head>
<body>
%3
<script>%4</script>
</body>
</html>)";

// The overflow is hidden because the scroll view around the page does the scrolling, and flow-root
// keeps the children's margins inside the measured height. The first rule colours every element
// directly, so the children of a coloured span need the inherit rule, which also outranks the
// colours of links and cells.
constexpr char kStyle[] = R"(
* { color: %1; box-sizing: border-box; word-wrap: break-word; max-width: 100%; }
html, body {
  overflow: hidden; width: 100vw; min-height: 100vh; height: auto; font-size: %2px; background-color: %3;
  color: %1; font-family: Roboto, 'Noto Sans', Arial, sans-serif; line-height: 1.45; margin: 0; padding: 0;
  -webkit-tap-highlight-color: transparent; display: flow-root;
}
h2, li { margin: 0; padding: 0; width: 100%; text-align: left; }
h1, h2, h3, h4 { font-size: 1.13em; font-weight: 600; line-height: 1.3; margin: 0.9em 0 0.4em; }
ul, ol { margin: 0 0 0.8em; padding-left: 1.4em; }
p { padding: 0; text-align: start; margin: 0 0 0.8em; max-width: 100%; }
body > :first-child { margin-top: 0; }
img { display: inline; line-height: 0; min-width: 20px; max-width: 100vw; min-height: 20px; }
a { color: %4; text-decoration: none; }
table {
  margin: 0 0 0.8em; border-collapse: collapse; width: 100%; background-color: %5; font-size: 0.93em;
  table-layout: fixed;
}
th, td { border: 1px solid %8; padding: 8px; text-align: center; color: %6; }
th { background-color: %7; }
span[style] :where(*) { color: inherit; }
iframe, embed { display: none; }
)";

// Reports a finger's drag as a smoothed velocity in CSS pixels per second. A finger that goes up
// 10 pixels in 0.01 seconds has -1000; starting from 0 that gives 0.8 * 0 + 0.2 * -1000 = -200,
// posted as 200. The next equal move gives -360, posted as 360. Two moves within the same
// millisecond count as velocity 0 instead of dividing by 0.
constexpr char kDragScript[] = R"(
(function () {
  const SMOOTHING = 0.8;
  const post = message => %1(JSON.stringify(message));
  let lastY = 0, lastTime = 0, smoothedVelocityY = 0;
  document.addEventListener('touchstart', event => {
    post({type: 'dragStart'});
    lastY = event.touches[0].clientY;
    lastTime = Date.now();
  });
  document.addEventListener('touchmove', event => {
    const y = event.touches[0].clientY, now = Date.now(), deltaTime = (now - lastTime) / 1000;
    const velocityY = deltaTime > 0 ? (y - lastY) / deltaTime : 0;
    smoothedVelocityY = SMOOTHING * smoothedVelocityY + (1 - SMOOTHING) * velocityY;
    lastY = y;
    lastTime = now;
    post({type: 'callDrag', deltaY: -smoothedVelocityY});
  });
  for (const end of ['touchend', 'touchcancel']) document.addEventListener(end, () => post({type: 'dragEnd'}));
  // A late picture and what the player unfolds; neither event bubbles.
  for (const change of ['load', 'toggle']) document.addEventListener(change, () => post({type: 'grown'}), true);
})();
)";

// Muted, since browsers refuse to start a video with sound by themselves. Playing for 50
// milliseconds gets a picture drawn; a refused play() is ignored.
constexpr char kVideoScript[] = R"(
window.addEventListener('DOMContentLoaded', () => {
  for (const video of document.querySelectorAll('video')) {
    video.muted = true;
    video.addEventListener('loadeddata', () => {
      video.play().catch(() => {});
      setTimeout(() => video.pause(), 50);
    });
  }
});
)";

// Both the page and the policy take the script from here, so that the digest fits the text.
QString DragScript() {
  return QString(kDragScript).arg(WebViewItem::PostFunction());
}

QString Digest(const QString& script) {
  return QString::fromLatin1(
      QCryptographicHash::hash(script.toUtf8(), QCryptographicHash::Sha256).toBase64());
}

// Scripts are allowed by their digest; frames and objects would bring scripts of their own. The style hides
// the empty boxes that they leave.
QString SecurityPolicy() {
  // Both digests are listed even if the page has no video. Scripts and inline handlers in the
  // content match neither, so the engine doesn't run them. Without base-uri a base tag could turn
  // relative addresses to another host.
  return QStringLiteral(
             "script-src 'sha256-%1' 'sha256-%2'; frame-src 'none'; object-src 'none'; base-uri 'none'")
      .arg(Digest(DragScript()), Digest(kVideoScript));
}

// The web engine takes no certificate for another host than it asks.
QString LineUrl() {
  const ApiSettings& line = Globals::ApiSettings();
  QUrl url(line.BaseURL());
  if (url.scheme() == "https" && !line.Ip().isEmpty() && !line.Hostname().isEmpty())
    url.setHost(line.Hostname());
  // The slash at the end goes, because Absolute puts its own between base and path.
  return url.toString(QUrl::StripTrailingSlash);
}

// Completes one address from the content. An empty one and a jump within the page, such as "#top",
// stay as typed. What has no scheme after Complete gets that of the base if it starts with two
// slashes; anything else is put behind the base.
QString Absolute(const QString& typed, bool isLink, const QString& baseUrl) {
  static const QRegularExpression kScheme("^[a-z][a-z0-9+.-]*:", kIgnoreCase);
  if (typed.isEmpty() || typed.startsWith('#')) return typed;
  // "photo.bmp" would be the host of a link, but no host is a picture.
  const bool isFile = !isLink && !typed.contains('/');
  const QString address = OutsideAddress::Complete(isFile ? '/' + typed : typed);
  if (address.contains(kScheme)) return address;
  if (address.startsWith("//")) return QUrl(baseUrl).scheme() + ':' + address;
  return baseUrl + (address.startsWith('/') ? "" : "/") + address;
}

QString WithAbsoluteAddresses(const QString& content) {
  // Matches only the address itself, as \K drops all that was read before it. A link is searched
  // for href, the other tags for src. Quoted values are stepped over whole, so a "src=" inside an
  // alt text isn't taken for the attribute.
  static const QRegularExpression kAddress(
      R"(<(?:(?<link>a)|img|source|video)\b(?:[^<>"']|"[^<"]*"|'[^<']*')*?\s(?(<link>)href|src))"
      R"(\s*=\s*["']?\s*\K[^"'\s>]*)",
      kIgnoreCase);
  const QString baseUrl = LineUrl();
  QString rewritten;
  qsizetype done = 0;
  for (const QRegularExpressionMatch& address : kAddress.globalMatch(content)) {
    // Copies what lies between the last address and this one unchanged; done is the end of what
    // has been taken over.
    rewritten += QStringView(content).sliced(done, address.capturedStart() - done);
    rewritten += Absolute(address.captured(), address.hasCaptured("link"), baseUrl);
    done = address.capturedEnd();
  }
  return rewritten + content.sliced(done);
}

// Who types a text without tags that break its lines means the breaks that he has typed.
QString WithLineBreaks(QString content) {
  static const QRegularExpression kBlock(
      "<(p|div|br|h[1-6]|[uod]l|li|table|tr|pre|hr|blockquote|section|article|center|details|style)\\b",
      kIgnoreCase);
  // A tag is matched first and then skipped, so a line break between its attributes stays. "a\nb"
  // becomes "a<br>b", while a text with one block tag is left wholly as it is.
  static const QRegularExpression kBreakOutsideTags("<[a-z/!][^<>]*>(*SKIP)(*FAIL)|\r?\n", kIgnoreCase);
  return content.contains(kBlock) ? content : content.trimmed().replace(kBreakOutsideTags, "<br>");
}

QString Rewritten(const QString& content, const QString& fontColor) {
  // These attributes must go before the colour tags become spans, or the spans would lose their
  // own styles.
  static const QRegularExpression kStyleAttribute(R"(\s*style\s*=\s*"[^"]*")", kIgnoreCase);
  static const QRegularExpression kColorTag("<color=(#[0-9A-Fa-f]{6})>");
  // The body may not hold another opening colour tag, so each pass finds the innermost pairs. In a
  // red text with a green word, the first pass turns the green pair into a span and the second
  // pass the red one.
  static const QRegularExpression kColorSpan(R"(<color=(#[0-9A-Fa-f]{6})>((?:(?!<color=).)*?)</color>)",
                                             QRegularExpression::DotMatchesEverythingOption);
  QString text = HtmlToRichText::WithTypedAddresses(WithLineBreaks(WithAbsoluteAddresses(content)))
                     .remove(kStyleAttribute);
  // Works from the inside out, so that each closing tag closes its own colour.
  while (text.contains(kColorSpan)) text.replace(kColorSpan, R"(<span style="color:\1">\2</span>)");
  // An opening tag still left here has no closing one; its span ends with the element around it.
  return text.replace(kColorTag, R"(<span style="color:\1">)")
      .replace("color:black", "color: " + fontColor)
      .replace("border-color: rgb(0, 0, 0)", "border-color:  " + fontColor);
}

QString ColorOr(const QString& key, const char* otherwise) {
  return MessageLibrary::GetSystemColor(key.isEmpty() ? QLatin1String(otherwise) : key);
}

}  // namespace

namespace WebViewHtmlSyntax {

QString GetHtmlSyntax(const QString& content, const QString& backgroundColorKey, const QString& fontColorKey,
                      const QString& hyperlinkColorKey, const QString& tableBackgroundColorKey,
                      const QString& thBackgroundColorKey, const QString& th_td_ColorKey, int baseFontSize) {
  const QString fontColor = MessageLibrary::GetSystemColor(fontColorKey);
  const QString ground =
      backgroundColorKey.isEmpty() ? "transparent" : MessageLibrary::GetSystemColor(backgroundColorKey);
  // The order follows the numbers in kStyle, not the parameters: the cells' text colour is %6 and
  // comes before the header's ground, %7.
  const QString style = QString(kStyle).arg(
      fontColor, QString::number(baseFontSize), ground, ColorOr(hyperlinkColorKey, "accent"),
      ColorOr(tableBackgroundColorKey, "surfaceRaised"), ColorOr(th_td_ColorKey, "text"),
      ColorOr(thBackgroundColorKey, "accentSoft"), MessageLibrary::GetSystemColor("line"));
  // One call with all four arguments fills the page in a single pass, so a "%1" within the content
  // stays as text.
  return QString(kPage).arg(SecurityPolicy(), style, Rewritten(content, fontColor), DragScript());
}

QString VideoDisplay(const QString& content) {
  static const QRegularExpression kVideo("<video[^>]*>", kIgnoreCase);
  // The second test finds a page that already has the script, so calling this twice adds it once.
  if (!content.contains(kVideo) || content.contains("window.addEventListener('DOMContentLoaded'"))
    return content;
  // Though it follows the closing html tag, the parser still runs it before DOMContentLoaded is
  // raised.
  return content + "\n<script>" + kVideoScript + "</script>";
}

}  // namespace WebViewHtmlSyntax
