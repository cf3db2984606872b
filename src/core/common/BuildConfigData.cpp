/*
 * Reads the build's configuration from the program's resources and checks it before anyone can use
 * it. The JSON is first read into plain texts, which are then matched to members of the
 * enumerations, so a wrong name is reported together with the names that would do. The skins' rows
 * are put into the enumeration's order, and last the skin is checked against the layout. Any fault
 * ends in an exception, so no half-valid configuration gets out.
 */
#include "core/common/BuildConfigData.h"

#include <QFile>

#include "core/json/Json.h"

namespace {

struct SkinRow {
  QString Skin;
  QStringList SupportsLanguages;

  static constexpr auto Fields() {
    return std::tuple(Field("Skin", &SkinRow::Skin), Field("SupportsLanguages", &SkinRow::SupportsLanguages));
  }
};

struct ConfigFile {
  QString UseSkin;
  QString UseLayout;
  QString UseLanguage;
  std::vector<SkinRow> SupportSkins;

  static constexpr auto Fields() {
    return std::tuple(Field("UseSkin", &ConfigFile::UseSkin), Field("UseLayout", &ConfigFile::UseLayout),
                      Field("UseLanguage", &ConfigFile::UseLanguage),
                      Field("supportSkins", &ConfigFile::SupportSkins));
  }
};

// Being [[noreturn]], it lets MemberOf end without a return value.
[[noreturn]] void Refuse(const QString& reason) {
  throw std::runtime_error(reason.toStdString());
}

// Finds a member of an enumeration by its name or its description, but never "None".
template <class Enum>
Enum MemberOf(const QString& field, const QString& text) {
  QStringList known;
  for (const auto& member : EnumTexts<Enum>) {
    const QString name = EnumExtensions::GetEnumName(member.Value);
    if (name == QLatin1String("None")) continue;
    if (text == name || text == EnumExtensions::GetEnumDescription(member.Value)) return member.Value;
    known << name;
  }
  Refuse(QStringLiteral("%1 can't be \"%2\". It is one of %3")
             .arg(field, text, known.join(QLatin1String(", "))));
}

std::vector<BuildConfigData::SupportSkin> SkinsOf(const std::vector<SkinRow>& rows) {
  using Skin = VersionInfo::Skin;
  // Collects the rows by skin, so the file may list them in any order.
  std::map<Skin, BuildConfigData::SupportSkin> skins;
  for (const SkinRow& row : rows) {
    const auto [skin, isNew] =
        skins.try_emplace(MemberOf<Skin>(QStringLiteral("supportSkins: Skin"), row.Skin));
    // Compares members, not texts: a skin listed once by its name and once by its description is
    // refused as well.
    if (!isNew) Refuse("supportSkins has " + row.Skin + " twice");
    if (row.SupportsLanguages.isEmpty()) Refuse("supportSkins gives " + row.Skin + " no language");
    for (const QString& language : row.SupportsLanguages)
      skin->second.SupportsLanguages.push_back(
          MemberOf<VersionInfo::Languages>("SupportsLanguages of " + row.Skin, language));
  }
  std::vector<BuildConfigData::SupportSkin> inOrder;
  // CurrentSkin uses the skin's number as an index into this list, so each skin needs its entry,
  // in the enumeration's order. A skin without a row is refused here rather than shifting those
  // after it.
  for (const auto& member : EnumTexts<Skin>) {
    if (!skins.contains(member.Value))
      Refuse("supportSkins lacks " + EnumExtensions::GetEnumName(member.Value));
    inOrder.push_back(skins[member.Value]);
  }
  return inOrder;
}

QStringList SkinsFor(VersionInfo::Layout layout) {
  QStringList skins;
  for (const auto& skin : EnumTexts<VersionInfo::Skin>) {
    if (BuildConfigData::LayoutOf(skin.Value) == layout) skins << EnumExtensions::GetEnumName(skin.Value);
  }
  return skins;
}

}  // namespace

BuildConfigData& BuildConfigData::BuildConfig() {
  // Read once, on the first call. If that throws, the variable stays uninitialised and the next
  // call tries again. All callers share this one object, so a skin chosen later shows everywhere.
  static BuildConfigData config = [] {
    QFile file(QStringLiteral(":/BuiltIn/BuildConfigData.json"));
    if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error("the build has no configuration");
    return Read(file.readAll());
  }();
  return config;
}

// A skin of any layout but the first carries that layout's number at the end of its name.
VersionInfo::Layout BuildConfigData::LayoutOf(VersionInfo::Skin skin) {
  // The layout follows from the name alone, so a new skin for the second or third layout must end
  // in "_2" or "_3", or it counts as one of the first.
  const QString name = EnumExtensions::GetEnumName(skin);
  if (name.endsWith(QLatin1String("_2"))) return VersionInfo::Layout::Layout_Mode2;
  if (name.endsWith(QLatin1String("_3"))) return VersionInfo::Layout::Layout_Mode3;
  return VersionInfo::Layout::Layout_Mode1;
}

BuildConfigData BuildConfigData::Read(const QByteArray& file) {
  const auto written = Json::Read<ConfigFile>(file);
  BuildConfigData config{
      .UseSkin = MemberOf<VersionInfo::Skin>(QStringLiteral("UseSkin"), written.UseSkin),
      .UseLayout = MemberOf<VersionInfo::Layout>(QStringLiteral("UseLayout"), written.UseLayout),
      .UseLanguage = MemberOf<VersionInfo::Languages>(QStringLiteral("UseLanguage"), written.UseLanguage),
      .supportSkins = SkinsOf(written.SupportSkins),
  };
  // Layout_Normal goes with every skin. Otherwise both must agree: Layout_Mode2 with a skin whose
  // name ends in "_3" is refused, and the message lists the skins that end in "_2".
  if (config.UseLayout != VersionInfo::Layout::Layout_Normal && config.UseLayout != LayoutOf(config.UseSkin))
    Refuse(QStringLiteral("%1 can't wear %2, only %3")
               .arg(written.UseLayout, written.UseSkin, SkinsFor(config.UseLayout).join(" or ")));
  return config;
}
