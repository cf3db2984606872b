/*
 * Runs the packer and the signing on small source trees and checks the files they write or the
 * complaint they return. An empty answer means success, and otherwise the message has to name the
 * file or key at fault. Packing comes first in the signing tests, because it creates the key pair
 * that signing needs. The tests also hold the packer to stable output: unchanged sources give the
 * same files, and the secret key stays out of what is shipped.
 */
#include <gmock/gmock.h>

#include <QDirIterator>

#include "core/assets/SiteSignature.h"
#include "core/json/Json.h"
#include "engine/assets/Authenticity.h"
#include "engine/storage/AtomicFile.h"
#include "support/servers/PackedSource.h"
#include "support/stage/SourceAssets.h"

namespace {

// One text table with a single key in seven languages. Only the Thai text can be chosen, so that a
// test can leave one language empty or give it other placeholders.
QByteArray Texts(const QByteArray& key, const QByteArray& thai = "ก") {
  return R"({"Items": [{"key": ")" + key + R"(", "en_US": "e", "zh_CN": "z", "pt_BR": "p", "th_TH": ")" +
         thai + R"(", "hi_IN": "h", "id_ID": "i", "bn_BD": "b"}]})";
}

constexpr auto kConfig = "built_in/BuildConfigData.json";

// The repository's own configuration with a fixed skin, layout and language, in which one text is replaced by
// another.
QByteArray Config(const QByteArray& before, const QByteArray& after) {
  auto config = Json::Read<JsonValue>(AtomicFile::Read(SourcePath(QString("assets/") + kConfig)).value());
  config.Set("UseSkin", "Skin_FluorescentBlack");
  config.Set("UseLayout", "Layout_Mode1");
  config.Set("UseLanguage", "en_US");
  // The replacement works on the written JSON, so the text to replace must be spelled as the
  // writer puts it, without blanks. If it isn't found, the configuration stays sound and the
  // packer has nothing to refuse.
  return Json::Write(config).replace(before, after);
}

// All files that the packer has written for the asset hosts, with their content.
QMap<QString, QByteArray> Hosted(const PackedSource& source) {
  const QDir root(source.Build() + "/assets/Android/1.2.0");
  QMap<QString, QByteArray> files;
  for (QDirIterator found(root.path(), QDir::Files, QDirIterator::Subdirectories); found.hasNext();) {
    const QString path = found.next();
    // The paths are relative to the version's folder, so that the results of two runs can be
    // compared directly.
    files.insert(root.relativeFilePath(path), AtomicFile::Read(path).value());
  }
  return files;
}

}  // namespace

TEST(PackerTest, EachLanguageGetsTheTextsOfAllAreasBesideItsCatalogue) {
  const PackedSource source;
  source.Write("texts/a.json", Texts("First"));
  // Here the English text alone has a style sheet with braces and the placeholder {name}. Neither
  // may count as a difference between the languages.
  source.Write("texts/b.json", Texts("Second", "ข").replace("\"e\"", "\"<style>p{a:b}</style>{name}\""));
  ASSERT_EQ(source.Pack(), "") << "an operator's own terms may name him, and bring a style sheet";
  const auto hosted = Hosted(source);
  // The two areas end up in one file for the language, each key with its Thai text alone.
  EXPECT_EQ(hosted["Layout_Mode3/Skin_BlueBlack_3/Lang_th_TH/SystemText_th_TH.json"].toStdString(),
            R"({"Items":[{"key":"First","text":"ก"},{"key":"Second","text":"ข"}]})");
  for (const char* name : {"/catalog_Lang_BN_BD.json", "/SystemText_bn_BD.json"})
    EXPECT_EQ(hosted.keys().filter(QString("Lang_BN_BD") + name).size(), 4 * 17) << name;
}

TEST(PackerTest, RefusesWhatWouldGoWrongOnAPlayersDevice) {
  // Each case spoils one file in a tree that is otherwise sound, and names a part of the expected
  // complaint.
  const struct {
    const char* Path;
    QByteArray Content;
    const char* Complaint;
  } cases[] = {
      {"texts/b.json", Texts("First"), "the key First is also in"},
      {"texts/b.json", Texts("Second", ""), "Second has no text in th_TH"},
      {"texts/b.json", Texts("Second", "{Amount}"), "Second has other placeholders in th_TH"},
      {"texts/b.json", Texts("Second").replace("\"e\"", "\"{Min}\""), "Second has other placeholders in"},
      {"texts/b.json", "{\"Items\": [", "b.json"},
      {"../shipped/sitesConfig.json", R"({"sid": 1,})", "sitesConfig.json: "},
      {"../shipped/sitesConfig.json", R"({"remoteResourceHostOrIPs": "http://host/"})",
       "sitesConfig.json: at 'remoteResourceHostOrIPs'"},
      {"templates/wallet/Row.qml", "Item {}", "lobby/Row.qml and wallet/Row.qml"},
      {"colours/TextColor.json", R"({"Items": [{"key": "a01"}, {"key": "a01"}]})", "the key a01"},
      {"templates/lobby/Home-Layout_Mode9.qml", "Item {}", "there is no layout Layout_Mode9"},
      {kConfig, Config(R"("UseSkin":"Skin_FluorescentBlack")", R"("UseSkin":"Skin_Pink")"),
       R"(BuildConfigData.json: UseSkin can't be "Skin_Pink". It is one of Skin_FluorescentBlack, )"},
      {kConfig, Config("Layout_Mode1", "Layout_Mode2"),
       "Layout_Mode2 can't wear Skin_FluorescentBlack, only Skin_BlueBlack_2"},
      {kConfig, Config("bn_BD", "bn-BD"), R"(SupportsLanguages of Skin_FluorescentBlack can't be "bn-BD")"},
      {kConfig, Config(R"({"Skin":"Skin_RedBlack")", R"({"Skin":"Skin_BlueBlack")"),
       "supportSkins has Skin_BlueBlack twice"},
  };
  // The two files written first are there for the cases to collide with: the key First in a second
  // table, and a second Row.qml in another area. The case's own file comes last.
  for (const auto& [path, content, complaint] : cases) {
    const PackedSource source;
    source.Write("texts/a.json", Texts("First"));
    source.Write("templates/lobby/Row.qml", "Item {}");
    source.Write(path, content);
    EXPECT_THAT(source.Pack().toStdString(), testing::HasSubstr(complaint));
  }
}

TEST(PackerTest, OnlyAChangedContentChangesWhatIsHosted) {
  const PackedSource source;
  source.Write("templates/lobby/Home.qml", "Item {}");
  ASSERT_EQ(source.Pack(), "");
  const auto first = Hosted(source);

  // Written again with the same content, which gives the file a new time but must not change the
  // output.
  source.Write("templates/lobby/Home.qml", "Item {}");
  ASSERT_EQ(source.Pack(), "");
  EXPECT_TRUE(Hosted(source) == first);

  source.Write("templates/lobby/Home.qml", "Text {}");
  ASSERT_EQ(source.Pack(), "");
  QStringList changed;
  const auto second = Hosted(source);
  for (const auto& [path, bytes] : second.asKeyValueRange()) {
    // A path that is new in the second run has no former content and counts as changed too. The
    // first part of the path is enough to tell the areas apart.
    if (first.value(path) != bytes) changed << path.section('/', 0, 0);
  }
  // One changed template leads to exactly two changed files, one below Layout_Normal and one among
  // the bundles.
  EXPECT_EQ(changed.join(' ').toStdString(), "Layout_Normal bundles");
  EXPECT_EQ(second.size(), first.size()) << "the former bundle is gone";
}

// Packing leaves a secret key in the signing folder and its public half in the shipped one.
// Neither the group nor others may read the secret, and the shipped folder must hold nothing but
// the public half.
TEST(PackerTest, TheSecretHalfOfTheKeyStaysBehind) {
  const PackedSource source;
  ASSERT_EQ(source.Pack(), "");
  const QString keyFile = source.Build() + "/signing/catalog_key";
  EXPECT_FALSE(QFile::permissions(keyFile) & (QFile::ReadGroup | QFile::ReadOther));
  EXPECT_EQ(QDir(source.Build() + "/shipped").entryList(QDir::Files), QStringList{"catalog_key.pub"});
  EXPECT_NE(QByteArray::fromBase64(AtomicFile::Read(source.Build() + "/shipped/catalog_key.pub").value()),
            AtomicFile::Read(keyFile).value());
}

TEST(PackerTest, SignsAFileOfTheOperatorAndTouchesNothingElse) {
  const PackedSource source;
  const QDir site(source.Path("../Sites/MervoxAssets"));  // a "Sites" further up in the path doesn't count
  const QString settings = site.filePath("Sites/7/SiteSetting.json");
  AtomicFile::Write(settings, "{}");
  // Before the first packing there is no key. Signing must refuse, and must not make a key of its
  // own on the way.
  EXPECT_THAT(source.Sign(settings).toStdString(), testing::HasSubstr("there is no signing key"));
  EXPECT_FALSE(QFile::exists(source.Build())) << "a key that no client knows";

  ASSERT_EQ(source.Pack(), "");
  const QString ofAnother = source.Build() + "/assets/of-the-host.json";
  AtomicFile::Write(ofAnother, "{}");
  // A signature file has two words: the time of signing and the signature in Base64.
  const auto signature = [&](const QString& path) {
    return AtomicFile::Read(site.filePath(path + ".sig")).value().simplified().split(' ');
  };
  const QByteArray kNothing = R"({"Items": []})";
  for (const char* path : {"Sites/7/SiteSetting.json", "VersionInfo.json"}) {
    AtomicFile::Write(site.filePath(path), kNothing);
    ASSERT_EQ(source.Sign(site.filePath(path)), "");
    // The signed content joins the path within the site's folder, the time and the bytes. A
    // signature therefore doesn't fit another file or another time.
    EXPECT_TRUE(Authenticity::IsSigned(
        SiteSignature::Content(path, signature(path)[0].toLongLong(), kNothing),
        QByteArray::fromBase64(signature(path)[1]),
        QByteArray::fromBase64(AtomicFile::Read(source.Build() + "/shipped/catalog_key.pub").value())))
        << path;
  }
  EXPECT_TRUE(QFile::exists(ofAnother));
  // A file outside the two known places is refused, even in the packer's own output folder.
  EXPECT_THAT(source.Sign(ofAnother).toStdString(), testing::HasSubstr("is neither"));

  // The new signature must be later than the last one, even if the machine's clock has been put back.
  AtomicFile::Write(settings + ".sig", "9000000000000 x");
  // The last time lies far ahead of the clock, so the new one is the last plus one: 9000000000000
  // becomes 9000000000001.
  ASSERT_EQ(source.Sign(settings), "");
  EXPECT_EQ(signature("Sites/7/SiteSetting.json")[0], "9000000000001");
  // A file that can't be parsed is refused before it gets a signature.
  AtomicFile::Write(settings, "{,}");
  EXPECT_THAT(source.Sign(settings).toStdString(), testing::HasSubstr("SiteSetting.json: "));
}

TEST(PackerTest, SignsNothingThatNoClientCanReadOrTake) {
  const PackedSource source;
  ASSERT_EQ(source.Pack(), "");
  // A SHA-256 digest in hex has 64 digits. Capitals are accepted, but not the file name that
  // checksum tools write behind it.
  const QByteArray digest(64, 'a');
  const QByteArray sound =
      R"({"Items": [{"Version": "2.0", "MinimumVersion": "1.9.3", "Constraint": true, "SiteId": "7", )"
      R"("System": "Android", "URL": "https://h.example/a.apk", "SHA256": ")" +
      digest + R"("}]})";
  // Each case changes one detail of the sound file. An empty complaint marks content that has to
  // be signed, such as a file that starts with a byte order mark, or an iOS entry without a
  // digest. An Android entry is tested with its digest, and an iOS entry still needs its URL.
  const struct {
    const char* Name;
    QByteArray Content;
    const char* Complaint;
  } cases[] = {
      {"VersionInfo.json", sound, ""},
      {"VersionInfo.json", QByteArray(sound).replace("2.0", "2"),
       R"(Version: "2" is no version such as 1.2.3)"},
      {"VersionInfo.json", QByteArray(sound).replace("2.0", "v2.0.0"), R"(Version: "v2.0.0")"},
      {"VersionInfo.json", QByteArray(sound).replace("MinimumVersion", "Minimum"), "MinimumVersion: "},
      {"VersionInfo.json", QByteArray(sound).replace("true", R"("yes")"), "'Constraint'"},
      {"VersionInfo.json", "{}", "Items is missing"},
      {"VersionInfo.json", "\xEF\xBB\xBF" + sound, ""},
      {"VersionInfo.json", QByteArray(sound).replace(digest, digest.toUpper()), ""},
      {"VersionInfo.json", QByteArray(sound).replace(digest, digest + "  a.apk"), "SHA256: "},
      {"VersionInfo.json", QByteArray(sound).replace("Android", "Linux"),
       R"(System: "Linux" is not "Android")"},
      {"VersionInfo.json", QByteArray(sound).replace("Android", "IOS").replace(digest, ""), ""},
      {"VersionInfo.json", QByteArray(sound).replace("Android", "IOS").replace("URL", "Link"), "URL: "},
      {"VersionInfo.json", QByteArray(sound).replace("https://", ""), "URL: "},
      {"VersionInfo.json", QByteArray(sound).replace("SiteId", "Site"), "SiteId: "},
      {"Sites/7/SiteSetting.json", R"({"supportsLanguages": "en_US"})", "'supportsLanguages'"},
  };
  for (const auto& [name, content, complaint] : cases) {
    const QString file = source.Path(name);
    AtomicFile::Write(file, content);
    // Each string contains the empty one, so for the accepted cases this line proves nothing. The
    // next one decides.
    EXPECT_THAT(source.Sign(file).toStdString(), testing::HasSubstr(complaint)) << content.toStdString();
    // Removing succeeds only if a signature was written. This checks that refused files got none,
    // and clears the way for the next case, which often uses the same name.
    EXPECT_EQ(QFile::remove(file + ".sig"), *complaint == '\0') << content.toStdString();
  }
}

TEST(PackerTest, PacksForOneVersionThatClientsCanRead) {
  const PackedSource source;
  // The complaint points to CMakeLists.txt, where the version is set. A single number is too
  // short, while 2.0 is enough.
  EXPECT_THAT(source.Pack("2").toStdString(), testing::HasSubstr(R"(CMakeLists.txt: "2" is no version)"));
  for (const QString version : {"2.0", "1.9"}) {
    ASSERT_EQ(source.Pack(version), "");
    // The second round packs 1.9 into the same build folder, and the folder of 2.0 must be gone
    // afterwards.
    EXPECT_EQ(QDir(source.Build() + "/assets/Android").entryList(QDir::AllEntries | QDir::NoDotAndDotDot),
              QStringList{version});
  }
}
