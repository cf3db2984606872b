#include "engine/OutsideAddress.h"

#include <unistd.h>

#include <QDesktopServices>
#include <QProcess>
#include <QRegularExpression>
#include <QStandardPaths>

#include "engine/Clock.h"
#include "engine/Console.h"

namespace OutsideAddress {

namespace {

// How xdg-open ends without a program for an address. After a while it may be the browser's own code.
constexpr int kToolMissing = 3;
constexpr int kActionFailed = 4;
constexpr int kOpenerMilliseconds = 10'000;

std::function<bool(const QUrl&)> testLauncher;

// The log gets only the scheme: the rest of an address may carry a token.
void LogRefusal(const char* by, const QUrl& url) {
  Console::Error(QStringLiteral("%1 did not open an address of the scheme \"%2\"")
                     .arg(QString::fromUtf8(by), url.scheme()));
}

// Qt would run the same, but takes its mere start for a success.
Task<bool> Launch(QUrl url) {
  if (testLauncher) co_return testLauncher(url);
  const QString opener = QStandardPaths::findExecutable(QStringLiteral("xdg-open"));
  if (opener.isEmpty()) co_return QDesktopServices::openUrl(url);

  const Completion<bool> opened;
  // The browser stays when the client goes, and so does this object, which would end it.
  auto* const process = new QProcess;
  process->setChildProcessModifier([] { setsid(); });
  process->setStandardInputFile(QProcess::nullDevice());
  process->setStandardOutputFile(QProcess::nullDevice());
  process->setStandardErrorFile(QProcess::nullDevice());
  QObject::connect(process, &QProcess::finished, process, [process, opened](int code) {
    process->deleteLater();
    opened.Set(code != kToolMissing && code != kActionFailed);
  });
  QObject::connect(process, &QProcess::errorOccurred, process, [process, opened] {
    if (process->error() != QProcess::FailedToStart) return;
    process->deleteLater();
    opened.Set(false);
  });
  const ClockTimer patience = Clock::Instance().After(kOpenerMilliseconds, [opened] { opened.Set(true); });
  process->start(opener, {QString::fromLatin1(url.toEncoded())});
  co_return co_await opened.GetTask();
}

}  // namespace

QString Complete(const QString& address) {
  // A file beside the page looks much like one.
  static const QRegularExpression kHost(
      R"(^(?!-)([\w-]+\.)+(?!(html?|php|aspx?|jsp|pdf|txt|apk|png|jpe?g|gif|webp|svg|mp4)\b))"
      R"([^\W\d][\w-]+(:\d{1,5})?(?=[/?#]|$))",
      QRegularExpression::CaseInsensitiveOption | QRegularExpression::UseUnicodePropertiesOption);
  static const QRegularExpression kBarePercent("%(?![0-9A-Fa-f]{2})");
  QString whole = address.trimmed();
  if (whole.contains(kHost)) whole.prepend("https://");
  return whole.replace(kBarePercent, "%25");
}

bool MayOpen(const QString& address) {
  static const QStringList kRefusedSchemes = {"", "about", "data", "file", "javascript", "vbscript"};
  const QUrl url(Complete(address));
  return url.isValid() && !kRefusedSchemes.contains(url.scheme());
}

Task<bool> OpenInSystemBrowser(QString address) {
  const QUrl url(Complete(address));
  const bool opened = MayOpen(address) && co_await Launch(url);
  if (!opened) LogRefusal("the system browser", url);
  co_return opened;
}

std::optional<QUrl> ForWebView(const QString& address) {
  const QUrl url(Complete(address));
  if (url.isValid() && !url.host().isEmpty() && (url.scheme() == "http" || url.scheme() == "https"))
    return url;
  LogRefusal("the web view", url);
  return std::nullopt;
}

bool IsSameServer(const QUrl& from, const QUrl& to) {
  const auto portOf = [](const QUrl& url) { return url.port(url.scheme() == "https" ? 443 : 80); };
  if (from.host() != to.host()) return false;
  if (from.scheme() == to.scheme()) return portOf(from) == portOf(to);
  return from.scheme() == "http" && portOf(from) == 80 && to.scheme() == "https" && portOf(to) == 443;
}

void SetLauncher(std::function<bool(const QUrl&)> launcher) {
  testLauncher = std::move(launcher);
}

}  // namespace OutsideAddress
