/*
 * Keeps the client's texts and skin colours by key, fills both from built-in or downloaded JSON
 * tables, and picks the newest update from the host's list. Texts pass through ToNewLine into the
 * Localizer; on lookup their colour tags are resolved first and the placeholders are filled after
 * that. Colours live in TextColorData: a lookup that finds it empty loads the built-in table,
 * while a finished download replaces the whole table. AddLibrary checks text keys against
 * TextColorData, so what it refuses depends on the colours loaded by then.
 */
#include "localization/MessageLibrary.h"

#include <QFile>
#include <QRegularExpression>

#include "core/assets/FilePathMgr.h"
#include "core/assets/SiteFile.h"
#include "core/common/LocalSettingData.h"
#include "engine/Mistake.h"
#include "engine/scene/TextItem.h"
#include "localization/AssetTable.h"
#include "localization/HtmlColor.h"
#include "localization/LanguageColumns.h"
#include "localization/RichText.h"

namespace {

const QString kDuplicateColorKey = QStringLiteral("重複的顏色key : ");

template <class Row>
struct Table {
  std::optional<std::vector<Row>> Items;
  static constexpr auto Fields() { return std::tuple(Field("Items", &Table::Items)); }
};

// JSON without "Items", such as a host's own error document, is an error and no empty table.
template <class Row>
std::vector<Row> ReadRows(const QByteArray& json) {
  auto rows = Json::Read<Table<Row>>(json).Items;
  if (!rows) throw JsonError("the table has no rows");
  // The explicit move is needed, because *rows isn't the plain name of a local and would be copied
  // on return.
  return std::move(*rows);
}

// The prefix ":/" leads QFile to the resources compiled into the program. A missing name throws
// std::runtime_error, which a handler for JsonError alone doesn't catch.
QByteArray ReadResource(const QString& name) {
  QFile file(QStringLiteral(":/text/") + name);
  if (!file.open(QIODevice::ReadOnly)) {
    throw std::runtime_error("the program holds no file " + name.toStdString());
  }
  return file.readAll();
}

// Each failed check logs a warning and leaves the element with the colour it had.
void SetColorProperty(QObject* element, const QString& colorKey, const char* caller) {
  if (!element) return Console::Warning(QLatin1String(caller) + QStringLiteral(" but Text is Null"));
  const QString text = MessageLibrary::GetSystemColor(colorKey);
  if (text.isEmpty()) return Console::Warning(QStringLiteral("Not MatchColorKey:") + colorKey);
  const QColor color = ParseHtmlColor(text);
  if (!color.isValid()) return Console::Warning(QStringLiteral("the colour can't be read: ") + text);
  // inherits() also accepts classes derived from PictureItem.
  element->setProperty(element->inherits("PictureItem") ? "tint" : "color", color);
}

// Tags that name a colour key get the skin's colour: <color={a01}> becomes <color=#F5C451>. Any "}>" outside
// such a tag is removed.
QString ResolveColorKeys(const QString& text) {
  // The key may hold no "<", so a match can't run on from an unfinished tag into the next one.
  static const QRegularExpression kTag(QStringLiteral("<color=\\{([^<]*?)\\}>"));
  static const QString kTagEnd = QStringLiteral("}>");
  QString result;
  qsizetype at = 0;
  for (auto found = kTag.globalMatch(text); found.hasNext();) {
    const auto match = found.next();
    const QString color = MessageLibrary::GetSystemColor(match.captured(1));
    // Cleans only the text between the tags: "a}>b" becomes "ab". Cleaning the whole text
    // beforehand would cut the ends off the colour tags, and none would match.
    result += text.mid(at, match.capturedStart() - at).remove(kTagEnd);
    result += QStringLiteral("<color=%1>").arg(color.isEmpty() ? QStringLiteral("FFFFFF") : color);
    at = match.capturedEnd();
  }
  return result + text.mid(at).remove(kTagEnd);
}

// The version that a record of the list of updates offers to this installation. None if it is meant for
// others, or if it can't be read, of which the log tells.
std::optional<VersionUpdateInformation> OfferIn(const JsonValue& record) {
  // The try covers a single record, so a bad one doesn't keep GetNewVersion from looking at the
  // others.
  try {
    auto offer = record.As<VersionUpdateInformation>();
    const QString& promoCode = LocalSettingData::Instance().AgentInfo.PromoCode;
    const bool applies = offer.SiteId == FilePathMgr::SiteTag && offer.System == u"Android" &&
                         offer.PromoCode.compare(promoCode, Qt::CaseInsensitive) == 0 &&
                         offer.CoversInstalledVersion();
    if (!applies) return std::nullopt;
    // Checked only once the record is known to apply, so a missing SHA256 in a record for others
    // logs no error.
    if (offer.SHA256.isEmpty()) throw std::runtime_error("its record has no SHA256");
    // GetNewVersion compares versions outside any try, so a bad one has to fail here.
    offer.OfferedVersion();  // throws if it is no version
    return offer;
  } catch (const std::exception& error) {
    Console::Error(QStringLiteral("Version %1 isn't offered: %2")
                       .arg(record["Version"].ToText(), QString::fromUtf8(error.what())));
    return std::nullopt;
  }
}

}  // namespace

static_assert(HasEveryLanguage<MessageLibrary::DefaultStringType>());

const QString& MessageLibrary::DefaultStringType::In(const QString& language) const {
  return InLanguage(*this, language, EN_US);
}

// The local static is built at the first call, so code that runs during static initialisation can
// use it too. All texts share this one instance.
ILocalization<VersionInfo::Languages>& MessageLibrary::Localizer() {
  static StringLocalization<VersionInfo::Languages> localizer;
  return localizer;
}

QString MessageLibrary::GetTextString(const QString& key, const TextData& data) {
  const auto text = GetChangeRTFColorString(key, data);
  if (text && !text->isEmpty()) return *text;
  Console::Warning(QStringLiteral("GetTextString - Not to found. stringkey: ") + key);
  return {};
}

// Colour keys are resolved before the data comes in, because the Tokenizer would read the braces
// in a colour tag as a placeholder. The data itself doesn't pass through ResolveColorKeys.
std::optional<QString> MessageLibrary::GetChangeRTFColorString(const QString& name, const TextData& data,
                                                               const QString& scope) {
  const auto stored = Localizer().GetDictionaryString(false, name);
  if (!stored) {
    // A key that names a colour is not reported, though it gives an empty text as well.
    if (!TextColorData.contains(name)) Mistake::Report(QStringLiteral("String Key : %1 is null.").arg(name));
    return QString();
  }
  return Localizer().Complie(ResolveColorKeys(std::get<QString>(*stored)), data, scope, name);
}

QString MessageLibrary::GetDefaultLibraryString(const QString& key, const QString& language) const {
  // If two rows share an Id, the first one is found.
  const auto row = std::find_if(DefaultSystemLibrarys.begin(), DefaultSystemLibrarys.end(),
                                [&](const DefaultStringType& known) { return known.Id == key; });
  if (row == DefaultSystemLibrarys.end()) {
    Mistake::Report(QStringLiteral("kay : %1,找不到預設文字").arg(key));
    return {};
  }
  return row->In(language.isEmpty() ? EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage)
                                    : language);
}

QString MessageLibrary::GetSystemColor(const QString& colorKey) {
  return Instance().GetTextColor(colorKey);
}

QString MessageLibrary::GetTextColor(const QString& colorKey) {
  // An empty table counts as not loaded. If a download has filled it before the first lookup, the
  // built-in colours aren't read.
  if (TextColorData.isEmpty()) InitializeDefaultTextColor();
  const auto found = TextColorData.constFind(colorKey);
  if (found != TextColorData.cend()) return *found;
  Mistake::Report(QStringLiteral("沒有對應的編號系統顏色:") + colorKey);
  return {};
}

QColor MessageLibrary::GetColor(const QString& colorKey, const QColor& fallback) {
  const QColor color = ParseHtmlColor(GetSystemColor(colorKey));
  // The fallback also serves when the key is known but its colour text can't be parsed.
  return color.isValid() ? color : fallback;
}

void MessageLibrary::SetTextString(TextItem* text, const QString& key, const TextData& data) {
  if (!text) return Console::Warning(QStringLiteral("SetTextString but Text is Null"));
  // Without a text the element is emptied and doesn't keep its old one.
  RichText::Show(*text, GetChangeRTFColorString(key, data).value_or(QString()));
}

void MessageLibrary::SetTextColor(QObject* text, const QString& colorKey) {
  SetColorProperty(text, colorKey, "SetTextColor");
}

// Differs from SetTextColor only in the name that the warning carries.
void MessageLibrary::SetGraphicColor(QObject* element, const QString& colorKey) {
  SetColorProperty(element, colorKey, "SetGraphicColor");
}

void MessageLibrary::InitializeDefaultLibrary() {
  SetDefaultStringToMessageLibrary(ReadResource(QStringLiteral("default_string.json")));
}

// All languages stay in DefaultSystemLibrarys, but only the current one goes to the Localizer, so
// a change of language needs another call. If the JSON can't be read, ReadRows throws before the
// old rows are replaced.
void MessageLibrary::SetDefaultStringToMessageLibrary(const QByteArray& json) {
  DefaultSystemLibrarys = ReadRows<DefaultStringType>(json);
  const QString language = EnumExtensions::GetEnumDescription(VersionSetup::Version.UseLanguage);
  for (const auto& row : DefaultSystemLibrarys) Localizer().SetString(row.Id, ToNewLine(row.In(language)));
}

void MessageLibrary::InitializeDefaultTextColor() {
  // Read before the table is cleared, so a missing resource throws and leaves the old colours in
  // place.
  const QByteArray json = ReadResource(VersionSetup::Version.TextColorAddressable());
  TextColorData.clear();
  SetTextColorToMessageLibrary(json, EnumExtensions::GetEnumName(VersionSetup::Version.UseSkin));
}

// Doesn't clear the table; InitializeDefaultTextColor does that before it calls this.
void MessageLibrary::SetTextColorToMessageLibrary(const QByteArray& json, const QString& skin) {
  AssetTable::AddSkinColumn(TextColorData, json, skin, kDuplicateColorKey);
}

Task<> MessageLibrary::DownloadMessageDataAsync() {
  // Remembered before the co_await, since the setting may change while the download is pending.
  const auto language = VersionSetup::Version.UseLanguage;
  const QByteArray json = co_await AssetTable::Download(
      FilePathMgr::GetSystemTextDataPath() + u'/' + VersionSetup::Version.SystemTextAddressable(),
      "DownloadMessageDataAsync Error");
  // After a change of language a newer download brings the texts that count.
  if (language == VersionSetup::Version.UseLanguage) SetJsonToMessageLibrary(json);
}

Task<> MessageLibrary::DownloadTextColorDataAsync() {
  const QByteArray json = co_await AssetTable::Download(
      FilePathMgr::GetSystemColorDataPath() + u'/' + VersionSetup::Version.TextColorAddressable(),
      "DownloadTextColorDataAsync Error");
  // Filled on the side and moved in at the end, so lookups during the download still see the old
  // colours, and an exception leaves them untouched.
  QHash<QString, QString> colors;
  // The skin is read after the wait, so the column is that of the skin in use when the file
  // arrives.
  AssetTable::AddSkinColumn(colors, json, EnumExtensions::GetEnumName(VersionSetup::Version.UseSkin),
                            kDuplicateColorKey);
  TextColorData = std::move(colors);
}

void MessageLibrary::SetJsonToMessageLibrary(const QByteArray& json) {
  // The whole table is parsed before the first row is added, so unreadable JSON changes no text.
  for (const auto& row : ReadRows<MessageJsonType>(json)) AddLibrary(row.Id, row.Text);
}

void MessageLibrary::AddLibrary(const QString& key, const QString& text) {
  // Texts may not take the key of a colour. Only colours loaded so far are compared.
  if (TextColorData.contains(key)) {
    Console::Warning(QStringLiteral("己存在相同系統字編號[ %1 ] %2").arg(key, text));
  } else if (key.isEmpty()) {
    Console::Warning(QStringLiteral("不存在的textID : "));
  } else {
    Localizer().SetString(key, ToNewLine(text));
  }
}

// The callback is taken by value, so the coroutine holds its own copy across the co_await. It is
// called before the newest offer is chosen, also when no record was read.
Task<std::optional<VersionUpdateInformation>> MessageLibrary::GetNewVersion(
    std::function<void(HostAnswer)> onAnswer) {
  const QString url = FilePathMgr::GetVersionInfoPath();
  SiteFile file = co_await SiteFile::Download(url);
  std::vector<JsonValue> records;
  try {
    // A file that isn't genuine is not parsed: the records stay empty, and the callback gets the
    // answer as it came.
    if (file.IsGenuine()) records = ReadRows<JsonValue>(file.Bytes);
  } catch (const JsonError& error) {
    Console::Error(QStringLiteral("%1 can't be read: %2").arg(url, QString::fromUtf8(error.what())));
    // A list that can't be read is reported to the callback like a missing answer.
    file.Answer = HostAnswer::None;
  }
  if (onAnswer) onAnswer(file.Answer);

  std::optional<VersionUpdateInformation> newest;
  for (const JsonValue& record : records) {
    auto offer = OfferIn(record);
    // Only a higher version replaces the one held, so of equal versions the first in the list
    // wins: with 1.2, 1.4 and 1.4 the second record is returned.
    if (offer && (!newest || offer->OfferedVersion() > newest->OfferedVersion())) newest = std::move(offer);
  }
  co_return newest;
}

// Works on its own copy of the text. There is no escape: a doubled backslash before "n" becomes
// one backslash and a line break.
QString MessageLibrary::ToNewLine(QString text) {
  return text.replace(QStringLiteral("\\n"), QStringLiteral("\n"));
}
