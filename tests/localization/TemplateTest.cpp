/*
 * Checks the template language of the texts and the store that keeps them by key, scope and
 * locale. A lookup picks the stored text, falls back to other locales if need be, and then
 * compiles it with the data of the caller, which may pull in further texts by reference. Store
 * gives each test an empty localization of its own; Fill compiles a text without storing it, and
 * ErrorOf turns an exception into a string to compare.
 */
#include <gtest/gtest.h>

#include "core/common/VersionInfo.h"
#include "localization/Localization.h"
#include "localization/Tokenizer.h"

namespace {

using Languages = VersionInfo::Languages;

struct Store : testing::Test {
  StringLocalization<Languages> Localization;
  ILocalization<Languages>& Texts = Localization;

  std::string Fill(const char* text, const TextData& data = {}) {
    // Shows a missing result as "(none)", to tell it from an empty one: an empty template gives an
    // empty text, while {empty}, whose value is empty, gives no result.
    return Texts.Complie(QString::fromUtf8(text), data, {}, {})
        .value_or(QStringLiteral("(none)"))
        .toStdString();
  }
  template <class Call>
  static std::string ErrorOf(Call call) {
    try {
      call();
    } catch (const std::exception& error) {
      return error.what();
    }
    // Returned when nothing was thrown, so a missing exception fails the comparison with the
    // expected message.
    return "no error";
  }
};

TEST_F(Store, FillsPlaceholders) {
  Texts.SetString(QStringLiteral("Other"), QStringLiteral("other {name}"));
  const TextData data = {{"Currency", "R$"},
                         {"Deposit", "100.00"},
                         {"name", "Ana"},
                         {"count", 3},
                         {"one", 1},
                         {"none", nullptr},
                         {"empty", ""},
                         {"list", QStringList{"a", "b", "c"}},
                         {"item", {{"subitem", TextData{{"c", "deep"}}}}}};
  // A part after a colon is the default for a null, a missing reference or a path through null.
  // With a question mark, 1 takes the first form and 3 the second. An index that isn't a number
  // counts as 0, so the list gives "ba". Spaces belong to the name, and what doesn't parse stays
  // as written.
  const std::pair<const char*, const char*> cases[] = {
      {"Deposit {Currency} {Deposit}", "Deposit R$ 100.00"},
      {"{count}", "3"},
      {"{none:Guest}", "Guest"},
      {"{count} {count?day|days}, {one} {one?day|days}", "3 days, 1 day"},
      {"{missing}", "[参数缺少有效的属性 missing]"},
      {"{item.subitem.c}", "deep"},
      {"{none.c:x}", "x"},
      {"<{#Other}>", "<other Ana>"},
      {"{#Missing:x}|{#Missing}|", "x||"},
      {"{%list[1]}{%list[x]}", "ba"},
      {"{ name }", "[参数缺少有效的属性  name ]"},
      {"{}", "{}"},
      {"{:x}", "{:x}"},
      {"{#}", "{#}"},
      {"{name", "{name"},
      {"{name:a:b}", "{name:a:b}"},
      {"Time 10:30, 5% #1 [x]", "Time 10:30, 5% #1 [x]"},
      {"", ""},
      {"{empty}", "(none)"},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(Fill(text, data), expected) << text;
  // Data that is a single value and not an object fills each name with that value.
  EXPECT_EQ(Fill("{name} {other}", "abc"), "abc abc");
}

TEST(TextDataTest, AJsonObjectFillsPlaceholdersWithItsNumbersAsTheyWereSent) {
  const auto data = TextData::FromJson(Json::Read<JsonValue>(
      QByteArray(R"({"order": {"amount": 10.50, "note": null}, "ranks": ["gold", "silver"]})")));
  // 10.50 keeps its last zero, which it would lose on the way through a double.
  EXPECT_EQ(CompileText("{order.amount} {order.note:-} {%ranks[1]}", data, nullptr), "10.50 - silver");
}

TEST_F(Store, ValuesArePlainText) {
  const TextData data = {{"name", "<color=#FF0000>{Deposit}</color>"}};
  // A value isn't compiled again, so the {Deposit} inside it stays. The word joiner after each of
  // its opening brackets keeps it from being read as a tag.
  EXPECT_EQ(Fill("<b>{name}</b>", data), "<b><\u2060color=#FF0000>{Deposit}<\u2060/color></b>");
}

TEST_F(Store, RefusesWhatLeadsNowhere) {
  Texts.SetString(QStringLiteral("Self"), QStringLiteral("{#Self}"));
  Texts.SetString(QStringLiteral("A"), QStringLiteral("{#B}"));
  Texts.SetString(QStringLiteral("B"), QStringLiteral("{#A}"));
  Texts.SetString(QStringLiteral("Twice"), QStringLiteral("{#Leaf}{#Leaf}"));
  Texts.SetString(QStringLiteral("Leaf"), QStringLiteral("x"));
  const TextData data = {{"list", QStringList{"a"}}, {"text", "a"}};
  EXPECT_EQ(ErrorOf([&] { Texts.GetString(QStringLiteral("Self")); }), "循环引用");
  EXPECT_EQ(ErrorOf([&] { Texts.GetString(QStringLiteral("A")); }), "循环引用");
  // Using a text twice side by side is no circle. Only a text that leads back to itself is
  // refused, and that happens on reading, not when it is stored.
  EXPECT_EQ(Texts.GetString(QStringLiteral("Twice")), QStringLiteral("xx"));
  // A number outside the list is an error, unlike a word in its place, and so is an index into
  // something that isn't a list.
  for (const char* text : {"{%list[3]}", "{%list[-1]}", "{%text[0]}"}) {
    EXPECT_EQ(ErrorOf([&] { Fill(text, data); }), "索引超出数组范围") << text;
  }
}

TEST_F(Store, KeepsLocalesAndScopesApart) {
  const auto name = QStringLiteral("Name");
  const auto scope = QStringLiteral("Scope");
  Texts.SetString(name, QStringLiteral("plain"));
  Texts.SetString(name, QStringLiteral("thai"), {}, Languages::Lang_th_TH);
  EXPECT_EQ(Texts.GetString(name), QStringLiteral("plain"));
  EXPECT_EQ(Texts.GetString(name, {}, {}, Languages::Lang_th_TH), QStringLiteral("thai"));
  // The unscoped text of the same locale doesn't stand in for a scoped one.
  EXPECT_EQ(Texts.GetString(name, {}, scope, Languages::Lang_th_TH), QStringLiteral("plain"));
  EXPECT_EQ(Texts.GetString(QStringLiteral("Other")), std::nullopt);

  // The callback locale is the last resort.
  Texts.SetLocaleCallback(Languages::Lang_pt_BR, Languages::Lang_en_US);
  Texts.SetString(QStringLiteral("Other"), QStringLiteral("english"), {}, Languages::Lang_en_US);
  Texts.SetLocale(Languages::Lang_pt_BR);
  EXPECT_EQ(Texts.GetString(QStringLiteral("Other")), QStringLiteral("english"));
  // A locale can't be its own callback, as the search would lead back to where it began.
  EXPECT_THROW(Texts.SetLocaleCallback(Languages::Lang_pt_BR, Languages::Lang_pt_BR), std::invalid_argument);
}

TEST_F(Store, TellsTextsFromArrays) {
  Texts.SetArray(QStringLiteral("List"), {QStringLiteral("{a}"), QStringLiteral("b")});
  Texts.SetString(QStringLiteral("Text"), QStringLiteral("x"));
  EXPECT_EQ(Texts.GetArray(QStringLiteral("List"), {{"a", "1"}}), QStringList({"1", "b"}));
  // Asking for the wrong kind throws, so it can't be mistaken for a missing key, which gives
  // nullopt.
  EXPECT_EQ(ErrorOf([&] { Texts.GetString(QStringLiteral("List")); }),
            "读取为 String 失败,请尝试使用 GetArray 获取本地化资源");
  EXPECT_EQ(ErrorOf([&] { Texts.GetArray(QStringLiteral("Text")); }),
            "读取为 Array 失败,请尝试使用 GetString 获取本地化资源");
}

TEST_F(Store, LoadsALocaleWithItsCallback) {
  struct Loader : ILocaleLoader {
    explicit Loader(const char* text) : Text(text) {}
    void Load(ILocaleSetter& setter) override { LocaleSetterExtensions::LoadFromJsonData(setter, Text, {}); }
    QByteArray Text;
  };
  Texts.SetString(QStringLiteral("Old"), QStringLiteral("x"));
  Texts.SetLocale(Languages::Lang_th_TH, {}, true);
  EXPECT_TRUE(Texts.GetString(QStringLiteral("Old"))) << "without a loader nothing is cleared";

  Texts.RegisterLoader(
      Languages::Lang_th_TH,
      std::make_shared<Loader>(R"({"a": {"b": {"c": "x"}}, "list": ["1", "2"], "number": 5.0})"));
  Texts.RegisterLoader(Languages::Lang_en_US, std::make_shared<Loader>(R"({"only": "english"})"));
  Texts.SetLocaleCallback(Languages::Lang_th_TH, Languages::Lang_en_US);
  Texts.SetLocale(Languages::Lang_th_TH, {}, true);
  // A missing text becomes an empty string here, which is what the check of Old expects once the
  // loader has replaced the former texts.
  const auto thai = [&](const char* name) {
    return Texts.GetString(QString::fromLatin1(name), {}, {}, Languages::Lang_th_TH).value_or(QString());
  };
  // Nested objects are flattened into keys joined by dots. The text "only" exists in the English
  // table alone and is reached through the callback locale.
  EXPECT_EQ(thai("a.b.c"), QStringLiteral("x"));
  EXPECT_EQ(thai("number"), QStringLiteral("5.0"));
  EXPECT_EQ(thai("only"), QStringLiteral("english"));
  EXPECT_EQ(thai("Old"), QString());
  EXPECT_EQ(Texts.GetArray(QStringLiteral("list"), {}, {}, Languages::Lang_th_TH), QStringList({"1", "2"}));
}

}  // namespace
