/*
 * Checks an operator's file the way a client reads it, then writes a signature beside it.
 * SignSiteFile works out the path on the hosts, lets CheckAsAClient parse the bytes by the kind of
 * file, and signs path, moment and bytes together. The signature is written last, so a file that
 * fails a check keeps its former one.
 */
#include "SiteFileSigner.h"

#include <QDateTime>
#include <QRegularExpression>
#include <stdexcept>

#include "Checked.h"
#include "OutputTree.h"
#include "SigningKey.h"
#include "core/assets/SiteSignature.h"
#include "core/common/AppVersion.h"
#include "localization/VersionUpdateInformation.h"
#include "services/site/SiteSettingInfo.h"

namespace {

void Want(const char* member, const QString& value, const char* pattern, const char* meaning) {
  // The pattern has to cover the whole value: "12a" fails against \d+, though it contains digits.
  const QRegularExpression whole(QRegularExpression::anchoredPattern(QLatin1String(pattern)));
  if (!whole.match(value).hasMatch())
    throw std::runtime_error(
        QStringLiteral("%1: \"%2\" is not %3").arg(member, value, meaning).toStdString());
}

// Reads the list of offers as a client does. One that no client can read would never be offered, and a forced
// update that can't be loaded would keep every player out.
void CheckOffers(const JsonValue& list) {
  if (!list["Items"].IsArray()) throw std::runtime_error("Items is missing");
  for (const JsonValue& item : list["Items"].Items()) {
    const auto offer = item.As<VersionUpdateInformation>();
    Checked("Version", [&] { AppVersion::Parse(offer.Version); });
    Checked("MinimumVersion", [&] { AppVersion::Parse(offer.MinimumVersion); });
    Want("SiteId", offer.SiteId, "\\d+", "the sid of a site");
    Want("System", offer.System, "Android|IOS", "\"Android\", which stands for this client, or \"IOS\"");
    const bool isForThisClient = offer.System == u"Android";
    // An offer for Android needs an http or https address and a digest; one for IOS needs just
    // some address.
    Want("URL", offer.URL, isForThisClient ? "(?i)https?://.+" : ".+", "the package's address");
    if (isForThisClient)
      Want("SHA256", offer.SHA256, "[0-9A-Fa-f]{64}", "the package's digest alone, 64 hexadecimal digits");
  }
}

void CheckAsAClient(const QString& path, const QByteArray& bytes) {
  // The parsed values are dropped, as a failure shows by throwing. Files with other names pass
  // with the plain JSON check that SignSiteFile makes before.
  if (path.endsWith("VersionInfo.json")) CheckOffers(Json::Read<JsonValue>(bytes));
  if (path.endsWith("SiteSetting.json")) Json::Read<SiteSettingInfo>(bytes);
}

}  // namespace

void SignSiteFile(const QDir& build, const QString& file) {
  const QString path = SiteSignature::PathOf(QFileInfo(file).absoluteFilePath());
  if (path.isEmpty())
    throw std::runtime_error(file.toStdString() + " is neither a VersionInfo.json nor below a folder Sites");
  ReadJson(file);
  const QByteArray bytes = ReadFile(file);
  Checked(file, [&] { CheckAsAClient(path, bytes); });

  // Clients take none that is older than what they have seen, whatever this machine's clock says.
  const QString signatureFile = file + SiteSignature::kSuffix;
  const QByteArray former = QFile::exists(signatureFile) ? ReadFile(signatureFile) : QByteArray();
  // If the former signature says 5000 and the clock 4000, the new moment is 5001. Without a former
  // signature the text is empty, toLongLong gives 0, and the clock wins over 1.
  const qint64 moment =
      std::max(QDateTime::currentMSecsSinceEpoch(), former.split(' ').first().toLongLong() + 1);
  // SigningKey throws when the build has no key, before WriteFile touches the former signature.
  WriteFile(signatureFile, SigningKey(build).SignFile(path, moment, bytes));
}
