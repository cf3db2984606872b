/*
 * Shows the pictures of an activity's description in a popup with a web view. SetData attaches the
 * listeners before it starts Load, so that they are there when the page arrives. Load fetches the
 * description and closes the popup if there is none. SetWebView then reduces the description to
 * its picture tags, wraps them in the common page and shows it.
 */
#include "agent/centre/description/PopNotLogInAgentActivity.h"

#include <QRegularExpression>

#include "data/DataOrToast.h"
#include "engine/storage/AtomicFile.h"
#include "engine/storage/Paths.h"
#include "services/activity/offers/CustomActivity.h"
#include "shell/popups/DialogManager.h"
#include "ui/web/WebViewHtmlSyntax.h"

REGISTER_COMPONENT(PopNotLogInAgentActivity);

void DialogManager::ShowPopNotLogInAgentActivity(const QString& activityId, Action closeAction) {
  Show<PopNotLogInAgentActivity>(PopNotLogInAgentActivityAssetsName, std::move(closeAction), activityId);
}

void PopNotLogInAgentActivity::SetData(const QString& activityId, Action closeAction) {
  BindClose(std::move(closeAction));
  // Comes after BindClose, so that the close action is already bound when the popup closes for
  // want of an id.
  if (activityId.isEmpty()) return Close();
  Listen(HostWebView->ConsoleMessageLogged,
         [](const QString& line) { Console::Info("[WebView Console] " + line); });
  Listen(HostWebView->LoadEnded, [this](bool isShown) {
    if (isShown) HostWebView->AdaptiveSize();
  });
  Run(Load(activityId));
}

Task<> PopNotLogInAgentActivity::Load(QString activityId) {
  const auto info = co_await DataOrToast("the agents' description",
                                         ActivityService::GetCustomActivityInfoAsync(activityId));
  if (!info || info->Description.isEmpty()) co_return Close();
  // The player may have closed the popup during the request.
  if (IsAlive()) SetWebView(info->Description);
}

void PopNotLogInAgentActivity::SetWebView(const QString& description) {
  const QString pictures = PictureTags(description);
  const QString page = GetHtmlSyntax(pictures);
  const QString path = Paths::Data() + "/NotLogInAgentActivity.html";
  // Written even without pictures, so that the page of an earlier activity doesn't stay in the
  // file.
  const bool isWritten = AtomicFile::Write(path, page.toUtf8());
  if (pictures.isEmpty()) return hasNoPictures_.Set(true);
  // If the file can't be written, the same page is shown from memory.
  isWritten ? HostWebView->ShowFile(path) : HostWebView->ShowHtml(page);
}

QString PopNotLogInAgentActivity::PictureTags(const QString& description) {
  constexpr auto kAnyCase = QRegularExpression::CaseInsensitiveOption;
  // The closing quote must be the same as the opening one, and a source without quotes isn't
  // found. The white space before src keeps data-src from matching.
  static const QRegularExpression kPicture(R"(<img\b[^>]*?\ssrc\s*=\s*(['"])(.*?)\1[^>]*>)", kAnyCase);
  // Matches a source with a scheme other than http, https or data:image/, and such a picture is
  // left out. "images/a.png" has no scheme and stays.
  static const QRegularExpression kOtherScheme("^(?!https?://|data:image/)[a-z][a-z0-9+.-]*:", kAnyCase);
  QString tags;
  for (const QRegularExpressionMatch& picture : kPicture.globalMatch(description)) {
    // The ampersand is decoded first because toHtmlEscaped encodes it again: "a?x=1&amp;y=2" would
    // otherwise end with "&amp;amp;". Single quotes are replaced here, since toHtmlEscaped leaves
    // them alone.
    const QString source = picture.captured(2).trimmed().replace("&amp;", "&").replace('\'', "%27");
    if (!source.isEmpty() && !source.contains(kOtherScheme))
      tags += "<img src=\"" + source.toHtmlEscaped() + "\">\n";
  }
  return tags;
}

// Puts the pictures into the common page, which completes relative sources. The line breaks between the tags
// go, because that page would show them.
QString PopNotLogInAgentActivity::GetHtmlSyntax(const QString& pictureTags) {
  using namespace WebViewHtmlSyntax;
  // The rule that fits pictures to the width goes in before "</style>", so it depends on the
  // common page having a style block.
  return WebViewHtmlSyntax::GetHtmlSyntax(QString(pictureTags).remove('\n'), kBackgroundColorKey,
                                          kFontColorKey, {}, {}, {}, {}, kFontSize)
      .replace("</style>", "img { display: block; width: 100%; height: auto; }\n</style>");
}
