/*
 * Writes the sports provider's page to a file in the data folder and removes it again. The
 * constructor fills the template with the host and the token, and the destructor deletes the file.
 * All pages share one path, so only one SportsPage may exist at a time: a second would delete the
 * first one's file.
 */
#include "lobby/play/SportsPage.h"

#include <QFile>

#include "engine/storage/Paths.h"
#include "start/Application.h"

namespace {

constexpr char kSportsPage[] = R"(
<!DOCTYPE html>
<html lang="en">
  <head>
    <meta charset="UTF-8">
    <meta name="viewport" content="width=device-width, initial-scale=1.0">
    <meta http-equiv="X-UA-Compatible" content="ie=edge">
    <title>LuckySports</title>
    <link rel="stylesheet" href="%1/dist/style.css">
  </head>
  <body>
    <div id="sport-root"></div>
    <script>
      window.onerror = function (message, source, lineno, colno, error) {
        console.log("[LuckySports Error]", message, source, lineno, colno, error);
      };
    </script>
    <script src="%1/dist/LuckySports.umd.js"></script>
    <script>
      var ls = new LuckySports().init({
        target: document.getElementById("sport-root"),
        token: "%2",
        theme: {},
        options: {},
        onLogin: function () {}
      });
    </script>
  </body>
</html>
)";

// Escapes all that could end the literal, or the script around it.
QString ForScriptLiteral(const QString& text) {
  QString escaped;
  for (const QChar character : text) {
    const bool isPlain = character.unicode() < 128 && character.isLetterOrNumber();
    escaped += isPlain ? QString(character) : QString::asprintf("\\u%04x", character.unicode());
  }
  return escaped;
}

QString PagePath() {
  return Paths::Data() + "/lucky.html";
}

}  // namespace

// Removes the page that a crash in mid-game has left, because it holds the player's token.
void Application::RemoveSportsPage() {
  QFile::remove(PagePath());
}

SportsPage::SportsPage(const QString& contentHost, const QString& token) : path_(PagePath()) {
  // NewOnly refuses an existing file, so a leftover has to go first. Creating the file anew also
  // makes the owner-only permissions apply from the start.
  QFile::remove(path_);
  QFile file(path_);
  const QByteArray page = Html(contentHost, token).toUtf8();
  if (file.open(QFile::WriteOnly | QFile::NewOnly, QFile::ReadOwner | QFile::WriteOwner) &&
      file.write(page) == page.size() && file.flush())
    return;
  // No destructor runs after a throwing constructor, so a half-written page has to be removed
  // here.
  file.remove();
  throw std::runtime_error("the sports page can't be written");
}

SportsPage::~SportsPage() {
  QFile::remove(path_);
}

QString SportsPage::Html(const QString& contentHost, const QString& token) {
  const QString host = contentHost.endsWith('/') ? contentHost.chopped(1) : contentHost;
  // Both values go in with one call of arg, so a "%2" inside the host isn't taken for the token's
  // place.
  return QString::fromLatin1(kSportsPage).arg(host.toHtmlEscaped(), ForScriptLiteral(token));
}
