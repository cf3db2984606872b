/*
 * Compares an offered version with the installed one, reads the end of the deferral as device time
 * and picks the release notes. The text fields are parsed anew on each call, so a changed field
 * takes effect at once.
 */
#include "localization/VersionUpdateInformation.h"

#include <QCoreApplication>
#include <QDateTime>

#include "core/common/AppVersion.h"
#include "localization/LanguageColumns.h"

namespace {

QVersionNumber InstalledVersion() {
  return AppVersion::Parse(QCoreApplication::applicationVersion());
}

}  // namespace

QVersionNumber VersionUpdateInformation::OfferedVersion() const {
  return AppVersion::Parse(Version);
}

bool VersionUpdateInformation::IsNewer() const {
  return OfferedVersion() > InstalledVersion();
}

bool VersionUpdateInformation::CoversInstalledVersion() const {
  return AppVersion::Parse(MinimumVersion) > InstalledVersion();
}

std::optional<DeviceTime> VersionUpdateInformation::DeferralEnd() const {
  const QDateTime moment = QDateTime::fromString(DeferralExpiration.trimmed(), Qt::ISODateWithMs);
  // A text with a zone or an offset names an instant, which the clock's local offset moves to wall
  // clock time. One without a zone is wall clock time already and goes on to the patterns.
  if (moment.isValid() && moment.timeSpec() != Qt::LocalTime) {
    const UtcTime utc{std::chrono::milliseconds(moment.toMSecsSinceEpoch())};
    return DeviceTime(utc.time_since_epoch() + Clock::Instance().LocalOffset(utc));
  }
  const QString text = DeferralExpiration.simplified().replace('/', '-').replace('T', ' ');
  // A pattern must match the whole text. A date alone fits only the last one and gives midnight.
  for (const char* pattern : {"yyyy-M-d H:m:s.z", "yyyy-M-d H:m:s", "yyyy-M-d H:m", "yyyy-M-d"}) {
    // The text is read as UTC, which has no hour that summer time leaves out.
    const QDateTime face = QDateTime::fromString(text + 'Z', QLatin1String(pattern) + 't');
    if (face.isValid()) return DeviceTime(std::chrono::milliseconds(face.toMSecsSinceEpoch()));
  }
  return std::nullopt;
}

QString VersionUpdateInformation::GetContent(VersionInfo::Languages language) const {
  return InLanguage(*this, EnumExtensions::GetEnumDescription(language), Lang_en_US);
}
