/*
 * Builds a payment provider's page as one HTML text and sends it with status 200. Reply fills the
 * head from the single fields, then appends the rows, the outcome if there is one, and a form with
 * the buttons. A pressed button comes back as a post with its "action", which the code that serves
 * the page has to handle before it builds the next one. Texts are translated and escaped, Figure
 * is only escaped, and Icon and the actions go in as they are, so those must be plain names.
 */
#include "wallet/ProviderPage.h"

#include "server/Translations.h"

namespace {

// The first button in the form gets the filled look through button:first-child, so the order of
// Buttons decides which one stands out.
const char* const ProviderStyle = R"(
*{box-sizing:border-box;margin:0}
body{min-height:100vh;display:grid;place-items:center;padding:20px;color:#1c1934;
  font:16px/1.45 Roboto,'Noto Sans',system-ui,sans-serif;background:radial-gradient(120% 70% at 50% 0,#4a3a96,#151226)}
main{width:100%;max-width:380px;padding:26px 24px 22px;border-radius:22px;background:#fff;box-shadow:0 24px 60px #0007}
header{display:flex;align-items:center;gap:12px;font-size:19px;font-weight:700}
header img{width:42px;height:42px}
header small{margin-left:auto;padding:4px 10px;border-radius:12px;font-size:11px;letter-spacing:.08em;color:#7a5200;background:#ffedbf}
h2{margin-top:28px;font-size:14px;font-weight:400;text-align:center;color:#666380}
h1{margin-bottom:22px;font-size:40px;text-align:center;overflow-wrap:anywhere}
dl{display:flex;justify-content:space-between;gap:16px;padding:11px 0;border-top:1px solid #ecebf3;font-size:14px}
dt{color:#666380}dd{font-weight:500;text-align:right;overflow-wrap:anywhere}
form{margin-top:14px}
button{width:100%;height:50px;margin-top:6px;border:0;border-radius:14px;font:inherit;font-weight:500;color:#666380;background:none;cursor:pointer}
button:first-child{font-weight:700;color:#fff;background:linear-gradient(#7059f0,#5238d6);box-shadow:0 8px 18px #5238d650}
button:active{transform:scale(.98)}
.good,.bad{margin-top:16px;padding:14px;border-radius:14px;font-weight:500;text-align:center}
.good{color:#0b6b3c;background:#dff7e9}.bad{color:#a3222e;background:#fde6e8}
footer{margin-top:16px;font-size:12px;text-align:center;color:#666380}
)";

}  // namespace

HttpReply ProviderPage::Reply(const HttpRequest& request) const {
  // Translates before escaping, because an escaped text would no longer be the English text to
  // look up.
  const auto text = [&request](const QString& english) {
    return TranslationOf(english, request.Language).toHtmlEscaped();
  };
  // All values go into a single arg call, which replaces the markers in one pass. Chained calls
  // would also search the inserted stylesheet and texts for markers.
  QString page =
      QStringLiteral(
          "<!doctype html><meta charset=utf-8>"
          "<meta name=viewport content='width=device-width,initial-scale=1'>"
          "<title>%1</title><style>%2</style><main>"
          "<header><img alt='' src='/demo/pay/%3.png'>%1<small>DEMO</small></header><h2>%4</h2><h1>%5</h1>")
          .arg(text(Provider), QLatin1String(ProviderStyle), Icon, text(Caption), Figure.toHtmlEscaped());
  for (const auto& [name, value] : Rows)
    page += "<dl><dt>" + text(name) + "</dt><dd>" + text(value) + "</dd></dl>";
  if (!Outcome.isEmpty())
    page += QStringLiteral("<p class=%1>%2</p>")
                .arg(QLatin1String(IsGoodOutcome ? "good" : "bad"), text(Outcome));
  // Without an action attribute the form posts to the address of the page itself, so a token in
  // that address comes back with each press.
  page += "<form method=post>";
  for (const auto& [action, label] : Buttons)
    page += QStringLiteral("<button id=%1 name=action value=%1>%2</button>").arg(action, text(label));
  page += "</form><footer>" + text("This is a demonstration. No money moves.") + "</footer></main>";
  return HttpReply::Text(200, "text/html;charset=UTF-8", page.toUtf8());
}
