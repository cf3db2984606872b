// The page of the customer service: a chat that knows the answers to the usual questions.

#include "account/Faq.h"
#include "platform/Area.h"
#include "server/Translations.h"

namespace {

// "{{chat}}" in the page stands for its texts, as JSON.
const char* const kChatPage = R"page(<!doctype html>
<meta charset=utf-8>
<meta name=viewport content="width=device-width,initial-scale=1">
<link rel=icon href="data:,">
<style>
*{box-sizing:border-box;margin:0}
body{height:100vh;display:flex;flex-direction:column;color:#1c1934;background:#f3f2f9;font:15px/1.45 Roboto,'Noto Sans',system-ui,sans-serif}
header{display:flex;align-items:center;gap:12px;padding:14px 18px;color:#fff;background:linear-gradient(100deg,#4a3a96,#7059f0)}
header img{width:40px;height:40px}
header b{display:block;font-size:17px}
header span{font-size:13px;opacity:.85}
#talk{flex:1;overflow:auto;padding:16px;display:flex;flex-direction:column;gap:10px}
#talk p{max-width:85%;padding:11px 15px;border-radius:18px 18px 18px 5px;background:#fff;box-shadow:0 1px 4px #1c193418;overflow-wrap:anywhere}
#talk p.own{align-self:flex-end;border-radius:18px 18px 5px 18px;color:#fff;background:#5f49e0}
#usual{display:flex;flex-direction:column;align-items:flex-end;gap:8px}
#usual button{min-height:44px;padding:8px 16px;border:1px solid #5f49e0;border-radius:22px;font:inherit;text-align:right;color:#4b37c4;background:#fff;cursor:pointer}
form{display:flex;gap:8px;padding:10px 14px;background:#fff}
input{flex:1;min-width:0;height:46px;padding:0 16px;border:1px solid #cfcbe4;border-radius:23px;font:inherit;outline:0}
input:focus{border-color:#5f49e0}
form button{width:46px;height:46px;border:0;border-radius:50%;font-size:20px;color:#fff;background:#5f49e0;cursor:pointer}
button:active{transform:scale(.97)}
</style>
<header><img alt="" src="/demo/icons/chips.png"><div><b id=name></b><span id=line></span></div></header>
<div id=talk><div id=usual></div></div>
<form><input maxlength=300 autocomplete=off><button>➤</button></form>
<script>
const chat = {{chat}};
const $ = id => document.getElementById(id), input = document.querySelector('input');

function say(text, isOwn) {
  const bubble = document.createElement('p');
  bubble.textContent = text;
  if (isOwn) bubble.className = 'own';
  $('talk').insertBefore(bubble, $('usual'));
  $('talk').scrollTop = $('talk').scrollHeight;
}
function ask(question, answer) {
  say(question, true);
  setTimeout(() => say(answer), 500);
}

document.title = $('name').textContent = chat.name;
$('line').textContent = chat.line;
input.placeholder = chat.hint;
say(chat.greeting);
for (const [question, answer] of chat.usual) {
  const button = $('usual').appendChild(document.createElement('button'));
  button.textContent = question;
  button.onclick = () => (button.remove(), ask(question, answer));
}
document.querySelector('form').onsubmit = event => {
  event.preventDefault();
  if (input.value.trim()) ask(input.value.trim(), chat.reply);
  input.value = '';
};
</script>
)page";

// Fills the page's template with its texts in the language of the request. The questions travel
// with their answers, so the script replies from what it already has and sends nothing back to the
// server.
HttpReply ChatPage(const Platform& platform, const HttpRequest& request) {
  // The English text is itself the key of the translation. Changing the wording of a text here
  // means that its translations have to be changed along with it.
  const auto text = [&request](const char* english) { return TranslationOf(english, request.Language); };
  JsonValue usual = JsonValue::Array();
  // Each entry is a pair in the order question, answer, because the script takes it apart by
  // position and not by key.
  for (const auto& [question, answer] : QuestionsAndAnswers())
    usual.Append(JsonValue::Array({text(question), text(answer)}));
  // The script reads these members by name: name, line, greeting, hint, reply and usual. A key
  // renamed here has to be renamed in the page too. "reply" answers whatever the player types,
  // while the answers in "usual" belong to the buttons.
  const JsonValue chat = JsonValue::Object(
      {{"name", platform.Site["siteName"]},
       {"line", text("Customer service")},
       {"greeting", text("Hello! What can we do for you?")},
       {"hint", text("Write a message")},
       {"reply", text("Thank you for your message. This is a demonstration, so nobody will read it.")},
       {"usual", usual}});
  const QByteArray texts = Json::Write(chat).replace('<', "\\u003c");
  // The replacement works on a fresh copy of the template, so the placeholder is still there for
  // the next request.
  return HttpReply::Text(200, "text/html; charset=utf-8", QByteArray(kChatPage).replace("{{chat}}", texts));
}

}  // namespace

SANDBOX_AREA(ServicePage) {
  router.Get("/service", [&](const HttpRequest& request) { return ChatPage(platform, request); });
}
