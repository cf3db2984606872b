/*
 * Checks how MessageLibrary looks up texts and colours, fills and escapes them, and replaces them
 * with tables from a server. The library and the version setup are global, so the Library fixture
 * resets them before each test and gathers the console output in Warnings. Downloads builds on it
 * with a local server, a signer and a catalogue of table digests. Its tests first put a file on
 * the server, then await the download, then look at the texts, the chosen update and the log.
 */
#include "localization/MessageLibrary.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QRegularExpression>

#include "core/assets/AddressableLoader.h"
#include "core/assets/FilePathMgr.h"
#include "core/assets/SiteFile.h"
#include "engine/assets/AssetSystem.h"
#include "engine/scene/TextItem.h"
#include "support/DataFolder.h"
#include "support/Wait.h"
#include "support/servers/SiteSigner.h"
#include "support/watch/ConsoleLines.h"

namespace {

using Languages = VersionInfo::Languages;

struct Library : testing::Test {
  MessageLibrary& Texts = MessageLibrary::Instance();
  QStringList Warnings;

  Library() {
    MessageLibrary::Localizer().Clear();
    MessageLibrary::TextColorData.clear();
    VersionSetup::Version = {};
    VersionSetup::Version.UseLanguage = Languages::Lang_en_US;
    // Gathers console lines of any level, so a test that compares Warnings as a whole also fails
    // on an unexpected message.
    Console::SetListener([this](ConsoleLevel, const QString& text) { Warnings += text; });
  }
  ~Library() override {
    // The listener holds a pointer to this fixture and must be gone before the fixture is, or a
    // later message would write into freed memory.
    Console::SetListener(nullptr);
    VersionSetup::Version = {};
  }
};

TEST_F(Library, HoldsEveryBuiltInTextInSevenLanguages) {
  Texts.InitializeDefaultLibrary();
  EXPECT_GT(Texts.DefaultSystemLibrarys.size(), 70U);
  static const QRegularExpression kPlaceholder(QStringLiteral("\\{\\w+\\}"));
  for (const auto& row : Texts.DefaultSystemLibrarys) {
    const auto placeholders = [](const QString& text) {
      QStringList found;
      for (auto match = kPlaceholder.globalMatch(text); match.hasNext();) found += match.next().captured();
      // Sorted because a translation may need another word order. Repeated placeholders stay in
      // the list, so their number has to agree as well.
      found.sort();
      return found;
    };
    for (const QString& text :
         {row.EN_US, row.ZH_CN, row.PT_BR, row.TH_TH, row.HI_IN, row.ID_ID, row.BN_BD}) {
      EXPECT_FALSE(text.isEmpty()) << row.Id.toStdString();
      EXPECT_EQ(placeholders(text), placeholders(row.EN_US)) << row.Id.toStdString();
    }
  }
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("Cancel")), QStringLiteral("Cancel"));
  EXPECT_EQ(Texts.GetDefaultLibraryString(QStringLiteral("Cancel"), QStringLiteral("pt_BR")),
            QStringLiteral("Cancelar"));
  // A language the library doesn't have gets the English text.
  EXPECT_EQ(Texts.GetDefaultLibraryString(QStringLiteral("Cancel"), QStringLiteral("fr_FR")),
            QStringLiteral("Cancel"));
  EXPECT_TRUE(Warnings.isEmpty()) << Warnings.join('\n').toStdString();

  VersionSetup::Version.UseLanguage = Languages::Lang_th_TH;
  // Loading again after the change of language replaces the English texts that are already
  // registered under the same keys.
  Texts.InitializeDefaultLibrary();
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("Cancel")), QStringLiteral("ยกเลิก"));
}

TEST_F(Library, FallsBackToEnglishForAnEmptyCell) {
  VersionSetup::Version.UseLanguage = Languages::Lang_pt_BR;
  // Column names are matched without regard to case, as KEY and PT_br show. The JSON holds a
  // backslash followed by n, not a line break: GetTextString turns the pair into a real line
  // break, while GetDefaultLibraryString returns it as stored.
  Texts.SetDefaultStringToMessageLibrary(
      R"({"Items": [{"key": "A", "en_US": "one\\ntwo", "pt_BR": ""}, {"KEY": "B", "PT_br": "dois"}]})");
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("A")), QStringLiteral("one\ntwo"));
  EXPECT_EQ(Texts.GetDefaultLibraryString(QStringLiteral("A")), QStringLiteral("one\\ntwo"));
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("B")), QStringLiteral("dois"));
}

TEST_F(Library, TurnsColourKeysIntoColours) {
  MessageLibrary::TextColorData = {{"a01", "#112233"}};
  // Colour keys and values are filled in one lookup: {a01} becomes #112233 and {Amount} becomes 5.
  // A colour written out stays as it is, and an unknown key such as zz gives FFFFFF.
  const std::pair<const char*, const char*> cases[] = {
      {"Win <color={a01}>{Amount}</color>!", "Win <color=#112233>5</color>!"},
      {"<color=#445566>x</color>", "<color=#445566>x</color>"},
      {"<color={zz}>x</color>", "<color=FFFFFF>x</color>"},
      {"a}>b", "ab"},
  };
  for (const auto& [stored, expected] : cases) {
    // Adding a text under a key that already holds one replaces it, so the cases can share one
    // key.
    Texts.AddLibrary(QStringLiteral("Key"), QString::fromLatin1(stored));
    EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("Key"), {{"Amount", 5}}), QLatin1String(expected))
        << stored;
  }
}

TEST_F(Library, SaysWhatIsMissing) {
  MessageLibrary::TextColorData = {{"a01", "#112233"}};
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("Nowhere")), QString());
  // Texts and colours share their keys. As a01 is already a colour, the text is refused with a
  // warning, and the last check finds nothing stored under it.
  Texts.AddLibrary(QStringLiteral("a01"), QStringLiteral("text"));
  EXPECT_EQ(MessageLibrary::GetSystemColor(QStringLiteral("zz")), QString());
  // The list is compared in order. A missing text gives two lines, the refused key and the missing
  // colour one each.
  EXPECT_EQ(Warnings,
            QStringList({"String Key : Nowhere is null.", "GetTextString - Not to found. stringkey: Nowhere",
                         "己存在相同系統字編號[ a01 ] text", "沒有對應的編號系統顏色:zz"}));
  EXPECT_FALSE(MessageLibrary::Localizer().GetString(QStringLiteral("a01")));
}

TEST_F(Library, KnowsTheColoursOfEverySkin) {
  for (const char* key :
       {"background", "surface", "surfaceRaised", "line", "accent", "accentDeep", "onAccent", "secondary",
        "text", "textMuted", "success", "danger", "overlay", "a01", "com1"}) {
    // Runs from 0 through Skin_BlueBlack_3, so a skin added after that value is tested only once
    // this bound is raised.
    for (int skin = 0; skin <= static_cast<int>(VersionInfo::Skin::Skin_BlueBlack_3); ++skin) {
      VersionSetup::Version.UseSkin = static_cast<VersionInfo::Skin>(skin);
      // Emptied for each skin, so that the colour has to be looked up for the new skin and can't
      // be left over from the one before.
      MessageLibrary::TextColorData.clear();
      EXPECT_NE(MessageLibrary::GetSystemColor(QString::fromLatin1(key)), QString()) << key << " " << skin;
    }
  }
  MessageLibrary::TextColorData.clear();
  Texts.SetTextColorToMessageLibrary(
      R"({"Items": [{"key": "a", "S": "#FF000080"}, {"key": "b", "T": "#000000"}, {"key": "a", "S": "#00FF00"}]})",
      QStringLiteral("S"));
  // The first row of a repeated key wins, so #00FF00 is ignored. Eight digits are read with the
  // alpha last, 80 being 128; QColor's own reading would take the alpha first and give a blue.
  EXPECT_EQ(MessageLibrary::GetColor(QStringLiteral("a")), QColor(255, 0, 0, 128));
  // The row has no column S, and a colour that can't be found is drawn white.
  EXPECT_EQ(MessageLibrary::GetColor(QStringLiteral("b")), QColor(Qt::white));
}

TEST_F(Library, ShowsMarkupOfTextsButNotOfValues) {
  Texts.AddLibrary(QStringLiteral("Key"), QStringLiteral("<b>Hi</b> {name}"));
  TextItem item;
  MessageLibrary::SetTextString(&item, QStringLiteral("Key"), {{"name", "<b>&</b>"}});
  EXPECT_EQ(item.textFormat(), QQuickText::StyledText);
  // The tags of the stored text stay markup, but those of the value are escaped. Each of its
  // opening brackets is also followed by U+2060, an invisible word joiner.
  EXPECT_EQ(item.text(), QStringLiteral("<b>Hi</b> &lt;\u2060b&gt;&amp;&lt;\u2060/b&gt;"));
  // A text from a server that follows is shown as plain text again.
  item.SetText(QStringLiteral("<b>"));
  EXPECT_EQ(item.textFormat(), QQuickText::PlainText);
}

struct Downloads : Library {
  DataFolder Data;
  SiteSigner Operator;
  TestServer Server;
  std::map<QByteArray, TestServer::Answer> Files;

  Downloads() {
    // Files is read at each request, so a test can change an answer at any time without a new
    // handler.
    Server.Handle([this](const TestServer::Received& request) { return Files[request.Path()]; });
    AddressableLoader::SetHostProvider(
        std::make_shared<AddressableHostProvider>(QStringList{Server.Url() + u'/'}));
    // The update tests measure their offers against this version.
    QCoreApplication::setApplicationVersion(QStringLiteral("1.9.0"));
  }
  ~Downloads() override {
    // Host provider and SiteTag are global and would otherwise lead later tests to a server that
    // no longer runs.
    AddressableLoader::SetHostProvider(std::make_shared<AddressableHostProvider>(QStringList()));
    FilePathMgr::SiteTag.clear();
  }
  QByteArray PathOf(const QString& url) const { return url.mid(Server.Url().size()).toUtf8(); }
  // Serves a table, and lists it in a catalogue for as long as the returned object lives.
  std::shared_ptr<void> Put(const QByteArray& path, const QByteArray& table) {
    // The server knows the path with its leading slash, the catalogue without it, hence mid(1)
    // below. Digest and size belong to this very table, so a body put in Files later no longer
    // matches the catalogue.
    Files[path] = {.Body = table};
    const QString digest = QCryptographicHash::hash(table, QCryptographicHash::Sha256).toHex();
    const auto catalog = std::make_shared<const AssetCatalog>(
        std::vector<AssetEntry>(), std::vector<TableInfo>{{path.mid(1), digest, table.size()}});
    AssetSystem::Instance().AddCatalog(catalog);
    // A shared_ptr runs its deleter even for a null pointer, so the empty handle serves to remove
    // the catalogue at the end of its scope. The caller must keep it in a variable, or the
    // catalogue is gone at once.
    return {nullptr, [catalog](void*) { AssetSystem::Instance().RemoveCatalog(catalog); }};
  }
};

TEST_F(Downloads, ReplaceTextsAndColours) {
  const QByteArray texts = PathOf(FilePathMgr::GetSystemTextDataPath()) + "/SystemText_en_US.json";
  const QByteArray colours = PathOf(FilePathMgr::GetSystemColorDataPath()) + "/TextColor.json";
  const auto signedTexts =
      Put(texts, R"({"Items": [{"key": "Title", "text": "one\\ntwo"}, {"key": "", "text": "x"}]})");
  Await(Texts.DownloadMessageDataAsync());
  EXPECT_EQ(MessageLibrary::GetTextString(QStringLiteral("Title")), QStringLiteral("one\ntwo"));

  const QByteArray colourTable = R"({"Items": [{"key": "a01", "Skin_FluorescentBlack": "#112233"}]})";
  const auto signedColours = Put(colours, colourTable);
  Await(Texts.DownloadTextColorDataAsync());
  EXPECT_EQ(MessageLibrary::GetSystemColor(QStringLiteral("a01")), QStringLiteral("#112233"));

  // After a failed download the former texts and colours stay.
  const TestServer::Answer failures[] = {
      {.Status = 404}, {.Body = "<html>"}, {.Body = QByteArray(colourTable).replace("#11", "#99")}};
  // The third failure changes #112233 to #992233. It has the right length and is valid JSON, so
  // only the digest can tell it apart.
  for (const auto& failure : failures) {
    Files[texts] = Files[colours] = failure;
    // Made anew for each failure, so that the count of 1 for each table refers to this round
    // alone.
    const ConsoleLines errors(ConsoleLevel::Error);
    EXPECT_THROW(Await(Texts.DownloadMessageDataAsync()), std::runtime_error) << failure.Body.data();
    EXPECT_THROW(Await(Texts.DownloadTextColorDataAsync()), std::runtime_error) << failure.Body.data();
    EXPECT_EQ(MessageLibrary::GetSystemColor(QStringLiteral("a01")), QStringLiteral("#112233"));
    for (const QByteArray& table : {texts, colours})
      EXPECT_EQ(errors.CountWith(table), 1) << "the log doesn't name " << table.data();
  }
}

TEST_F(Downloads, OfferTheNewestUpdateThatApplies) {
  FilePathMgr::SiteTag = QStringLiteral("7");
  const auto offer = [](const char* site, const char* system, const char* promo, const char* below,
                        const char* version) {
    return QStringLiteral(
               R"({"SiteId":"%1","System":"%2","PromoCode":%3,"MinimumVersion":"%4","Version":"%5","SHA256":"a"})")
        .arg(site, system, promo, below, version);
  };
  // Signs the list it serves, and puts a byte order mark in front, which the reader has to accept.
  const auto newest = [&](const QStringList& offers) {
    const QByteArray path = PathOf(FilePathMgr::GetVersionInfoPath());
    const QByteArray list =
        (QStringLiteral("\uFEFF{\"Items\":[") + offers.join(u',') + QStringLiteral("]}")).toUtf8();
    Files[path] = {.Body = list};
    Files[path + ".sig"] = {.Body = Operator.Sign(path, list)};
    const auto found = Await(Texts.GetNewVersion());
    return found ? found->Version : QStringLiteral("none");
  };
  const QString applies = offer("7", "Android", "null", "1.10", "1.10.0");
  // Versions are compared by number and not as text, where 1.10 would come before 1.9. The newest
  // offer wins wherever it stands in the list.
  EXPECT_EQ(newest({applies, offer("7", "Android", "\"\"", "2.0", "1.11.0"),
                    offer("7", "Android", "\"\"", "2.0", "1.9.5")}),
            QStringLiteral("1.11.0"));
  // Each offer fails on one point: another site, another system, a promo code, and a
  // MinimumVersion equal to the installed 1.9.0, which would have to be lower for the offer to
  // apply.
  EXPECT_EQ(
      newest({offer("8", "Android", "null", "2.0", "2.0"), offer("7", "IOS", "null", "2.0", "2.0"),
              offer("7", "Android", "\"X\"", "2.0", "2.0"), offer("7", "Android", "null", "1.9.0", "2.0")}),
      QStringLiteral("none"));
  EXPECT_EQ(newest({applies, offer("7", "Android", "null", "2.0", "1.11").remove(R"(,"SHA256":"a")")}),
            QStringLiteral("1.10.0"))
      << "nobody vouches for the other's package";

  newest({applies});
  // The added space leaves the JSON readable, but the signature was made for the bytes without it,
  // so the whole list is dropped.
  Files[PathOf(FilePathMgr::GetVersionInfoPath())].Body += ' ';
  EXPECT_FALSE(Await(Texts.GetNewVersion()));
}

TEST_F(Downloads, OfferNothingThatCantBeReadAndNameItInTheLog) {
  FilePathMgr::SiteTag = QStringLiteral("7");
  const QString url = FilePathMgr::GetVersionInfoPath();
  const auto newest = [&](const QByteArray& list) {
    Operator.Serve(Server, {.Body = list});
    HostAnswer answer{};
    const auto found = Await(Texts.GetNewVersion([&](HostAnswer given) { answer = given; }));
    return std::pair(answer, found ? found->Version : QString());
  };
  const QByteArray sound =
      R"({"SiteId":"7","System":"Android","MinimumVersion":"2.0","Version":"2.0","SHA256":"a"})";
  // Each faulty offer has a version starting with 3, so it would beat the sound 2.0 if it were
  // taken. The same start lets the log be searched for it.
  const std::pair<const char*, const char*> faults[] = {
      {R"("Version":"2.0")", R"("Version":"3.x")"},
      {R"("Version":"2.0")", R"("Version":"3.1","Constraint":"yes")"},
      {R"("MinimumVersion":"2.0","Version":"2.0")", R"("MinimumVersion":"soon","Version":"3.2")"}};
  for (const auto& [right, wrong] : faults) {
    const QByteArray faulty = QByteArray(sound).replace(right, wrong);
    const ConsoleLines errors(ConsoleLevel::Error);
    EXPECT_EQ(newest("{\"Items\":[" + faulty + "," + sound + "]}"),
              std::pair(HostAnswer::Given, QString("2.0")))
        << wrong;
    EXPECT_EQ(newest("{\"Items\":[" + faulty + "]}"), std::pair(HostAnswer::Given, QString())) << wrong;
    // One line from each of the two lists above: a faulty offer is logged whether or not a sound
    // one stands beside it.
    EXPECT_EQ(errors.CountWith("Version 3."), 2) << wrong;
  }
  // Here the list itself can't be read, which counts as no answer from the host. A list with
  // nothing but faulty offers still counts as Given.
  for (const char* list : {"", "{}", R"({"Items":"none"})", R"({"code":404})"}) {
    const ConsoleLines errors(ConsoleLevel::Error);
    EXPECT_EQ(newest(list), std::pair(HostAnswer::None, QString())) << list;
    EXPECT_EQ(errors.CountWith(url), 1) << list;
  }
}

// SetUIGradientColors needs no real item, just something with SetImageColor, so this records the
// two colours it is given.
struct GradientEnds {
  QString From, To;
  void SetImageColor(const QString& from, const QString& to) { From = from, To = to; }
};

TEST_F(Library, ColoursGradients) {
  GradientEnds ends;
  MessageLibrary::SetUIGradientColors(&ends, {"a"});
  EXPECT_EQ(ends.From + ends.To, QStringLiteral("aa"));
  // A gradient has two ends: a single colour serves for both, and a third is left out.
  MessageLibrary::SetUIGradientColors(&ends, {"a", "b", "c"});
  EXPECT_EQ(ends.From + ends.To, QStringLiteral("ab"));
}

}  // namespace
